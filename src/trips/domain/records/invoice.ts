/** One payment of a booking. Names of the methods and of what was paid for are the services' own. */
export type PaymentLine = {
  paidFor?: string;
  paymentMethod?: string;
  processor?: string;
  /** Masked by the service. */
  cardNumber?: string;
};

/** The name stands in for a code that the app has no text for. */
export type SoldService = { name?: string; code?: string; amount?: number };

/** Amounts are in the booking's own currency. */
export type Invoice = {
  transactionCulture?: { displayCurrency?: string; displayCurrencyRate?: number };
  currency?: string;
  currencyCodeAtBooking?: string;
  currencyRatio?: number;
  /** Present when the booking was charged in a local currency. */
  dLocalCurrencyInfo?: { chargeCurrency?: string | null } | null;
  paymentDetails?: { listOfPayments?: PaymentLine[] };
  soldAdditionalServices?: SoldService[];
  /** Seats, bags and lounges. */
  soldAncillaries?: SoldService[];
  /** What a code, a gift card or points paid: 0 or less. */
  discount?: number;
  bundles?: string[];
  /** The fare: an amount for all passengers of a kind, as in `FlightPricePaxs`, for the rooms or for the rental. */
  priceLines?: { type?: string; quantity?: number; amount?: number }[];
  /** The product tells the taxes of a package apart. */
  taxes?: { code?: string; product?: string; amount?: number }[];
  totalPrice?: number;
  holdPrice?: number;
};
