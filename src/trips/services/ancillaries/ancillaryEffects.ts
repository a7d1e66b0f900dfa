import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { takeLatest } from '../../../kit/store/guardedRuns';
import {
  createRequestEffect,
  hasErrorStatus,
  RequestFailure,
  type RequestRow,
} from '../frame/createRequestEffect';
import { endedBy } from '../frame/endedBy';
import { withPaidServices } from '../purchase/paidInOffers';
import {
  type AncillariesAnswer,
  type AncillariesRequest,
  AncillaryActionTypes as types,
} from './ancillaryActions';

type Row = RequestRow<AncillariesRequest, AncillariesAnswer>;

const request: Pick<Row, 'call' | 'readOptions' | 'isFailure' | 'noAnswerError' | 'defaultError'> = {
  call: ({ transactionID, optionalServiceList, flowType, getPropensity }) => {
    if (!transactionID) throw new RequestFailure();
    return {
      method: 'POST',
      url: `${getBaseUrls().ADDITIONAL_SERVICES}/api/AdditionalServices/GetAdditionalServiceDetails`,
      data: {
        TransactionId: transactionID,
        OptionalServiceList: optionalServiceList,
        FlowType: flowType,
        getPropensity,
      },
    };
  },
  readOptions: { untouched: ['BookingPriceDetails'] },
  isFailure: hasErrorStatus,
  noAnswerError: 'Not getting ancillaries data.',
  defaultError: 'Ancillaries data API failure.',
};

/** Stores the response. The callback derives from it what the screens show. */
export const GetAncillariesData = createRequestEffect<AncillariesRequest, AncillariesAnswer>({
  ...request,
  start: types.FETCH_ANCILLARIES,
  result: 'GETADDITIONALSERVICEDETAILS_API_RESULT',
  error: 'GETADDITIONALSERVICEDETAILS_API_ERROR',
  done: ({ OptionalServices }) => ({
    type: types.UPDATE_ANCILLARIES,
    payload: { ancillaries: withPaidServices(OptionalServices) },
  }),
  failed: types.FAILED_ANCILLARIES,
});

/** Requests the add-ons of the booking on the home screen. Only the callback receives the response. */
export const GetUpcomingAncillariesData = createRequestEffect<AncillariesRequest, AncillariesAnswer>({
  ...request,
  result: 'GET_UPCOMING_ADDITIONALSERVICEDETAILS_API_RESULT',
  error: 'GET_UPCOMING_ADDITIONALSERVICEDETAILS_API_ERROR',
  done: () => undefined,
});

export function* AncillarySaga() {
  yield takeLatest(types.GET_ANCILLARIES, endedBy('RESET_CONFIRMATION', GetAncillariesData));
  yield takeLatest(types.GET_UPCOMING_ANCILLARIES, GetUpcomingAncillariesData);
}
