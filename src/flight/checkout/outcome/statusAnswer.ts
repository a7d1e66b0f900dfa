import type { BookingStatusAnswer } from '../../analytics/ga4/items';
import type { FlightPrice } from '../../store/payment/priceDetails';
import type { Contract } from '../../store/types';

/** What the book service tells of a booking; which fields it holds depends on `Message`. */
export type StatusData = Partial<BookingStatusAnswer> & {
  // Sold out
  soldOutMessage?: string;
  /** -1 for none. */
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
  /** The new price, the old one, "True" for a loan, nothing, what points pay. */
  Errors?: string[] | null;
  RedirectURL?: string;
};

/** It has no end yet. */
export const isOpen = ({ Message }: StatusAnswer) =>
  ['INPROGRESS', 'RECOMMENDVERIFICATION'].includes(Message);
/** With these the service tells nothing of the booking. */
export const isSessionOver = ({ Message }: StatusAnswer) =>
  ['RESULTEXPIRED', 'SESSIONTIMEOUT'].includes(Message);

/** The contract that the wait's address names. */
export type WaitQuery = { locatorkey?: string; cid?: string; checkgtm?: string };

/** What the fare of a booking costs now; nothing where the service tells no sum that anybody could pay. */
export const newFarePrice = ({ Data, Errors }: StatusAnswer): number | undefined =>
  [Errors?.[0], Data?.PriceDetails?.totalPriceWithDisount]
    .map((sum) => (sum ? Number(sum) : undefined))
    .find((sum) => sum !== undefined && sum >= 0);
