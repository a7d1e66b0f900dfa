import { getBooking } from '../../domain/booking/getBooking';
import type { MaybeTrip, TransactionId } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import { TripType } from '../../domain/vocabulary/bookingKinds';

type Item = TripListItem | null | undefined;

/** The trip lists have several field names for the booking's number. */
export const getTransactionIdFromTrip = (trip?: Item): TransactionId =>
  trip?.TransactionId || trip?.TransactionID || trip?.BookingId || '';

export const getTransactionIdFromConfirmationTrip = (trip?: MaybeTrip, guid?: string | null): TransactionId =>
  getBooking(trip, guid).transaction?.transactionID || '';

const tripTypes: Readonly<Record<string, keyof typeof TripType | undefined>> = {
  Upcoming: TripType.UPCOMING,
  Completed: TripType.COMPLETED,
  Cancelled: TripType.CANCELLED,
};

export const getTripTypeFromBooking = (booking?: Item): keyof typeof TripType | undefined =>
  tripTypes[booking?.BookingType ?? ''];

export const getFlightTripTypeFromBooking = (booking?: Item): number | undefined => booking?.TripType;
export const getFlowTypeFromBooking = (booking?: Item): number | undefined => booking?.FlowType;
