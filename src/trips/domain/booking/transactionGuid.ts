import type { MaybeTrip } from '../records/confirmationTrip';
import { getBooking } from './getBooking';

/** Of a trip in the lists, of the booking in front or of an answer, which spell it in two ways. */
export const getTransactionGuidFromTrip = (
  trip?: { TransactionGuid?: string; TransactionGUID?: string } | null,
): string => trip?.TransactionGuid || trip?.TransactionGUID || '';

/** Of a trip's first booking. */
export const getTransactionGuidFromConfirmationTrip = (trip?: MaybeTrip): string =>
  getBooking(trip).transaction?.transactionGUID || '';
