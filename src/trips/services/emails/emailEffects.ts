import { BookingSource } from '../../../common/tables/bookingSources';
import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { takeEvery, takeLatest } from '../../../kit/store/guardedRuns';
import { CategoryGuid, createNeedHelpEffect } from '../frame/createNeedHelpEffect';
import { createRequestEffect, RequestFailure } from '../frame/createRequestEffect';
import { XClientID } from '../frame/requestSources';
import { BookingDetailsCredentials } from '../openBooking/bookingCredentials';
import {
  type EmailItineraryRequest,
  EmailItineraryActionTypes as itinerary,
  type ReceiptAnswer,
  EmailReceiptActionTypes as receipt,
} from './emailActions';

export const SendEmailItinerary = createRequestEffect<EmailItineraryRequest>({
  start: itinerary.FETCH_EMAIL_ITINERARY,
  headers: ({ PortalId }) => ({
    portal: PortalId ? String(PortalId) : undefined,
    'x-client-id': XClientID,
  }),
  call: ({ BookingGuid, PortalId, EmailIds = [] }) => {
    if (!BookingGuid) throw new RequestFailure('BookingGuid not found!');
    const { UserName, Password, ApplicationId } = BookingDetailsCredentials;
    return {
      method: 'POST',
      url: `${getBaseUrls().CONFIRMATION}/SendConfirmationEmail`,
      data: {
        BookingGuid,
        PortalId,
        EmailIds: EmailIds.join(';'),
        ClientCredentials: { UserName, Password, BookingSource: BookingSource.SERVICE_MODE, ApplicationId },
      },
    };
  },
  result: 'SENDEMAILITINERARY_API_RESULT',
  error: 'SENDEMAILITINERARY_API_ERROR',
  acceptsEmptyAnswer: true,
  noAnswerError: '',
  done: (answer, { EmailIds = [] }, { message }) => {
    if (!answer) throw new RequestFailure(message || globalThis.iLn.SelfServeResources.EmailFailedFeedback);
    const response = typeof answer === 'string' || Array.isArray(answer) ? answer : undefined;
    return {
      type: itinerary.UPDATE_EMAIL_ITINERARY,
      payload: { emailItinerary: { response, emailIDs: EmailIds } },
    };
  },
  failed: itinerary.FAILED_EMAIL_ITINERARY,
  defaultError: '',
});

export const SendEmailReceipt = createNeedHelpEffect<ReceiptAnswer>({
  start: receipt.SEND_EMAIL_RECEIPT_REQUEST,
  path: (guid) => `/actions/SendInvoice/${guid}/${CategoryGuid.SEND_INVOICE}`,
  result: 'SENDINVOICE_API_RESULT',
  error: 'SENDINVOICE_API_ERROR',
  isFailure: ({ response }) => !response?.success,
  noAnswerError: 'Not getting response from SendInvoice API.',
  done: () => ({ type: receipt.SEND_EMAIL_RECEIPT_SUCCESS, payload: {} }),
  failed: receipt.SEND_EMAIL_RECEIPT_FAILURE,
  defaultError: 'SendInvoice API failure.',
});

export function* EmailItinerarySaga() {
  yield takeLatest(itinerary.SEND_EMAIL_ITINERARY, SendEmailItinerary);
}
export function* EmailReceiptSaga() {
  // `takeLatest` would drop a receipt that still waits for its token when the receipt of another booking is requested.
  yield takeEvery(receipt.SEND_EMAIL_RECEIPT, SendEmailReceipt);
}
