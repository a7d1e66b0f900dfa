/** `paidFor` and `paymentMethod` use the services' own names. */
export type PaymentLine = {
  paidFor?: string;
  paymentMethod?: string;
  processor?: string;
  /** Masked by the service. */
  cardNumber?: string;
};

/** `name` is shown if the app has no text for `code`. */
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
  /** What was bought from the airline, such as seats, bags and lounges. */
  soldAncillaries?: SoldService[];
  /** Discount from a promo code, a gift card or points. Never above 0. */
  discount?: number;
  bundles?: string[];
  /**
   * Prices before taxes: a line for each passenger type (see `FlightPricePaxs`), for the rooms, for the rental car or
   * for the ride. `amount` covers the whole `quantity`.
   */
  priceLines?: { type?: string; quantity?: number; amount?: number }[];
  /** In a package, `product` is the part that the tax belongs to. */
  taxes?: { code?: string; product?: string; amount?: number }[];
  totalPrice?: number;
  holdPrice?: number;
};
