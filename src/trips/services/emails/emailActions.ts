import { named } from '../../../common/records/named';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';

export const EmailItineraryActionTypes = named(
  'SEND_EMAIL_ITINERARY',
  'FETCH_EMAIL_ITINERARY',
  'UPDATE_EMAIL_ITINERARY',
  'FAILED_EMAIL_ITINERARY',
);
export const EmailReceiptActionTypes = named(
  'SEND_EMAIL_RECEIPT',
  'SEND_EMAIL_RECEIPT_REQUEST',
  'SEND_EMAIL_RECEIPT_SUCCESS',
  'SEND_EMAIL_RECEIPT_FAILURE',
);

export type EmailItineraryRequest = { BookingGuid?: string; PortalId?: number; EmailIds?: string[] };
export type ReceiptAnswer = { success?: boolean };

export const sendEmailItinerary = (payload: EmailItineraryRequest, callback?: AnswerCallback) =>
  requestAction(EmailItineraryActionTypes.SEND_EMAIL_ITINERARY, payload, callback);
export const sendEmailReceipt = (payload: { guid?: string }, callback?: AnswerCallback<ReceiptAnswer>) =>
  requestAction(EmailReceiptActionTypes.SEND_EMAIL_RECEIPT, payload, callback);
