import { takeLatest } from '../../../kit/store/guardedRuns';
import { CategoryGuid, createNeedHelpEffect } from '../frame/createNeedHelpEffect';
import { hasErrorStatus } from '../frame/createRequestEffect';
import { type NeedHelpAction, RefundDetailsActionTypes as types } from './refundActions';
import { refundDetailsFromResponse } from './refundRecords';

export const GetRefundDetails = createNeedHelpEffect<NeedHelpAction[]>({
  start: types.REFUND_DETAILS_REQUEST,
  path: (guid) => `/Actions/${CategoryGuid.REFUND_DETAILS}/${guid}`,
  result: 'ACTIONSREFUNDDETAILS_API_RESULT',
  error: 'ACTIONSREFUNDDETAILS_API_ERROR',
  isFailure: hasErrorStatus,
  noAnswerError: 'Not getting response from Refund Details API.',
  done: (actions) => ({
    type: types.REFUND_DETAILS_SUCCESS,
    payload: { refundDetails: refundDetailsFromResponse(actions)?.refund_request_detail },
  }),
  failed: types.REFUND_DETAILS_FAILURE,
  defaultError: 'Refund Details API failure.',
});

export function* RefundDetailsSaga() {
  yield takeLatest(types.REFUND_DETAILS, GetRefundDetails);
}
