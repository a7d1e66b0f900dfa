import type { HttpResult } from '../../../common/http/apiRequest';
import type { BaggageSelection, PassengerSummary } from '../../domain/records/baggageAnswer';
import type { ConfirmationTrip } from '../../domain/records/confirmationTrip';
import type { SeatMapPassenger } from '../../domain/records/seatMapResponse';
import type { BookSeatEntry } from '../../domain/seats/seatCart';

/** Card details as typed by the traveller. They exist only in the form, in memory and in the request. */
export type NewCardDetails = {
  cardNumber?: string;
  /** Month and two-digit year: "07/31". */
  cardExpiry?: string;
  cardCvv?: string;
  cardType?: string;
  cardHolderName?: string;
};

/** Card of the booking. A new card is charged with the same billing address. */
export type SavedCardDetails = {
  paymentID?: string | number;
  cardNumber?: string;
  cardType?: string;
  billingPhone?: string;
  street1?: string;
  street2?: string;
  city?: string;
  state?: string;
  zip?: string;
  country?: string;
};

export type CategoryAmounts = {
  baggageTotalAmount?: number;
  addOnsTotalAmount?: number;
  seatTotalAmount?: number;
  tripAddExtraTotalAmount?: number;
};

/** Everything that one press on "pay" buys for a booking. */
export type CartPurchaseRequest = {
  transactionGUID?: string;
  transactionId?: string | number;
  portalId?: number;
  bookingPriceDetails?: object[];
  bookBaggageSelectionList?: BaggageSelection[];
  paxList?: PassengerSummary[];
  bookSeatsList?: BookSeatEntry[];
  passengers?: SeatMapPassenger[];
  tripAddExtrasAdded?: boolean;
  engineId?: number;
  paxIds?: string[];
  categoryAmountDetails?: CategoryAmounts;
  newCardDetails?: NewCardDetails;
  savedCardDetails?: SavedCardDetails;
  confirmationTrip?: ConfirmationTrip;
  /** One of `PaymentTypeSelection`. */
  paymentTypeSelected?: number;
  nonCardBooking?: boolean;
  isDLocalBooking?: boolean;
  dLocalCurrencyInfo?: { ChargeCurrency?: string; CurrencyConversionRatio?: number | string };
  enableBaggageFeePerBaggage?: boolean;
};

export type SoldAddOn = { Type?: string; Purchased?: boolean };

/** Result of each purchase, or an empty record if there was no such purchase. */
export type CartPurchaseResults = {
  baggageResult: Partial<HttpResult>;
  ancillaryResult: Partial<HttpResult<SoldAddOn[]>>;
  seatSelectionResult: Partial<HttpResult>;
  tripAddResult: Partial<HttpResult> & { purchasedAsBundle?: boolean };
};
