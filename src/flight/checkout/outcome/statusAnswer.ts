import type { BookingStatusAnswer } from '../../analytics/ga4/items';
import type { FlightPrice } from '../../store/payment/priceDetails';
import type { Contract } from '../../store/types';

/** Data about a booking from the booking service. Which fields are present depends on `Message`. */
export type StatusData = Partial<BookingStatusAnswer> & {
  // Sold out
  soldOutMessage?: string;
  /** -1 if no brand was selected. */
  selectedBrandOrderId?: number;
  // Booked
  BookingGUID?: string;
  BookingNumber?: number;
  PackageTid?: number;
  /** The card was declined after the booking and must be replaced. */
  isCcd?: boolean;
  isCcdNative?: boolean;
  isFraudReviewBooking?: boolean;
  bookingNextShow?: boolean;
  bookingNextAffirmShow?: boolean;
  bookingNextAppleShow?: boolean;
  bookingNextVenmoShow?: boolean;
  IsTestBooking?: boolean;
  paymentmethod?: string;
  IsInsuranceAdded?: boolean;
  isPriceDropAssistanceAdded?: boolean;
  IsBaggageAdded?: boolean;
  IsSeatAdded?: boolean;
  IsTravelAssistClassicAdded?: boolean;
  IsFlexibleTicketAdded?: boolean;
  IsPlatinumSupportPackageAdded?: boolean;
  IsPremiumSupportPackageAdded?: boolean;
  IsUpgradedToUpperClass?: boolean;
  IsAlternateDate?: boolean;
  IsNearByAirport?: boolean;
  // A changed price
  ContractDetail?: Contract;
  PriceDetails?: FlightPrice;
  PaymentDetails?: { cardType: string; cardNumber: string };
  // Checks of the card
  jwtToken?: string;
  CardVerificationRedirectURL?: string;
  ZeroAuthErrorMessage?: string;
};

export type StatusAnswer = {
  Message: string;
  Data?: StatusData | null;
  /** By index: new price, old price, "True" for a loan, an unused entry, and the amount that points pay. */
  Errors?: string[] | null;
  RedirectURL?: string;
};

/** True while the booking has no outcome. */
export const isInProgress = ({ Message }: StatusAnswer) =>
  ['INPROGRESS', 'RECOMMENDVERIFICATION'].includes(Message);
/** True if the session has expired. The response then says nothing about the booking. */
export const isSessionOver = ({ Message }: StatusAnswer) =>
  ['RESULTEXPIRED', 'SESSIONTIMEOUT'].includes(Message);

/** Query of the wait page, which names the booked contract. */
export type WaitQuery = { locatorkey?: string; cid?: string; checkgtm?: string };

/** Returns the current price of the booking's fare, or undefined if the response contains no valid amount. */
export const newFarePrice = ({ Data, Errors }: StatusAnswer): number | undefined =>
  [Errors?.[0], Data?.PriceDetails?.totalPriceWithDisount]
    .map((amount) => (amount ? Number(amount) : undefined))
    .find((amount) => amount !== undefined && amount >= 0);
