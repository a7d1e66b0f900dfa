import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { takeLatest } from '../../../kit/store/guardedRuns';
import { inQuery } from '../frame/addressValues';
import { createRequestEffect, hasErrorStatus, RequestFailure } from '../frame/createRequestEffect';
import { endedBy } from '../frame/endedBy';
import { type InvoiceFile, type InvoiceRequest, InvoiceActionTypes as types } from './invoiceActions';

export const GetInvoice = createRequestEffect<InvoiceRequest, InvoiceFile>({
  start: types.FETCH_INVOICE,
  needsSession: 'quietly',
  call: ({ bookingNumber }) => {
    if (!bookingNumber) throw new RequestFailure('Booking number is required');
    return {
      method: 'POST',
      url: `${getBaseUrls().KESTROVA_V1}/Trips/DownloadInvoice?bookingNumber=${inQuery(bookingNumber)}`,
      data: { bookingNumber },
    };
  },
  result: (responseResults) => logEvent('downloadinvoice_api_result', { responseResults }),
  error: (errorMessage) => logEvent('downloadinvoice_api_error', { errorMessage }),
  isFailure: hasErrorStatus,
  noAnswerError: 'Not getting response from Invoice API.',
  done: (file, { bookingNumber }) => ({
    type: types.UPDATE_INVOICE,
    payload: { invoice: { ...file, bookingNumber } },
  }),
  failed: types.FAILED_INVOICE,
  defaultError: 'Invoice API failure.',
});

export function* InvoiceSaga() {
  yield takeLatest(types.GET_INVOICE, endedBy(types.RESET_INVOICE, GetInvoice));
}
