import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { takeLatest } from '../../../kit/store/guardedRuns';
import { ANCILLARY_BOOKING_MEDIUM } from '../../domain/vocabulary/payments';
import { createRequestEffect, hasErrorStatus, RequestFailure } from '../frame/createRequestEffect';
import { ApplicationId, XClientID } from '../frame/requestSources';
import { BookingDetailsCredentials } from '../openBooking/bookingCredentials';
import { type LoungePurchaseRequest, LoungeAccessActionTypes as types } from './loungeActions';

export const PurchaseLoungeAccess = createRequestEffect<LoungePurchaseRequest>({
  start: types.PURCHASE_LOUNGE_ACCESS_REQUEST,
  isPurchase: true,
  headers: ({ portal }) => {
    const { UserName, Password } = BookingDetailsCredentials;
    return { 'x-client-id': XClientID, Portal: portal ? String(portal) : undefined, UserName, Password };
  },
  call: ({ transactionId, supplierCode, engine, lstLounggeInfo, lstPriceDetailAOSInfo }) => {
    if (!transactionId) throw new RequestFailure();
    return {
      method: 'POST',
      url: `${getBaseUrls().CONFIRMATION}/BookLoungeDetails`,
      data: {
        ApplicationId: String(ApplicationId),
        TransactionId: transactionId,
        RequestSource: String(ANCILLARY_BOOKING_MEDIUM.SERVICE_MODE_PAGE),
        SupplierCode: supplierCode,
        Engine: engine,
        Pnr: '',
        PaymentProcessor: '',
        AffiliateCode: [],
        UserId: '',
        lstLounggeInfo,
        lstPriceDetailAOSInfo,
        lstPassengerDetails: [],
      },
    };
  },
  error: (error) => logEvent(EventNames.BOOK_LOUNGE_ACCESS_ERROR, {}, { error }),
  isFailure: hasErrorStatus,
  noAnswerError: 'Not getting response from Lounge Purchase API.',
  done: (purchaseLoungeResponse) => ({
    type: types.PURCHASE_LOUNGE_ACCESS_SUCCESS,
    payload: { purchaseLoungeResponse },
  }),
  failed: types.PURCHASE_LOUNGE_ACCESS_FAILED,
  defaultError: 'Lounge Purchase API failure.',
});

export function* LoungeSaga() {
  yield takeLatest(types.PURCHASE_LOUNGE_ACCESS, PurchaseLoungeAccess);
}
