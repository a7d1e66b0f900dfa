import type { MaybeTrip } from '../records/confirmationTrip';
import { getBooking } from './getBooking';

/** Returns the guid of a trip in the lists, of the open booking or of a response. The field has two spellings. */
export const getTransactionGuidFromTrip = (
  trip?: { TransactionGuid?: string; TransactionGUID?: string } | null,
): string => trip?.TransactionGuid || trip?.TransactionGUID || '';

export const getTransactionGuidFromConfirmationTrip = (trip?: MaybeTrip): string =>
  getBooking(trip).transaction?.transactionGUID || '';
