import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { takeLatest } from '../../../kit/store/guardedRuns';
import type { BaggageAnswer } from '../../domain/records/baggageAnswer';
import { ANCILLARY_BOOKING_MEDIUM } from '../../domain/vocabulary/payments';
import { createRequestEffect, isError, RequestFailure, type RequestRow } from '../frame/createRequestEffect';
import { endedBy } from '../frame/endedBy';
import { withPaidBags } from '../purchase/paidInOffers';
import { type BaggageRequest, BaggageActionTypes as types } from './baggageActions';

/** The action types decide which slice stores the response. */
const baggage = (
  start: string,
  updated: string,
  failed: string,
): RequestRow<BaggageRequest, BaggageAnswer> => ({
  start,
  call: ({ transactionGUID, enableBaggageFeePerBaggage }) => {
    if (!transactionGUID) throw new RequestFailure();
    return {
      method: 'POST',
      url: `${getBaseUrls().BAGGAGE_POSTBOOKING}/GetBaggageData`,
      data: {
        Source: ANCILLARY_BOOKING_MEDIUM.SERVICE_MODE_PAGE,
        TransactionGuid: transactionGUID,
        ProvideBaggageFeePerBag: enableBaggageFeePerBaggage,
      },
    };
  },
  readOptions: {
    untouched: ['BookBaggageSelections'],
    keepsNull: true,
    indexedLists: ['BaggageSegments', 'PassengerBaggage'],
  },
  isFailure: isError,
  noAnswerError: 'Not getting baggage data.',
  done: (answer, { transactionGUID }) => ({
    type: updated,
    payload: { baggageData: { ...withPaidBags(answer, transactionGUID), transactionGUID } },
  }),
  failed,
  defaultError: 'Baggage data API failure.',
});

export const GetBaggageData = createRequestEffect({
  ...baggage(types.FETCH_BAGGAGE_DATA, types.UPDATE_BAGGAGE_DATA, types.FAILED_BAGGAGE_DATA),
  result: 'GETBAGGAGEDATA_API_RESULT',
  error: 'GETBAGGAGEDATA_API_ERROR',
});

export const GetUpcomingBaggageData = createRequestEffect({
  ...baggage(
    types.FETCH_UPCOMING_BAGGAGE_DATA,
    types.UPDATE_UPCOMING_BAGGAGE_DATA,
    types.FAILED_UPCOMING_BAGGAGE_DATA,
  ),
  result: 'GET_UPCOMING_BAGGAGEDATA_API_RESULT',
  error: 'GET_UPCOMING_BAGGAGEDATA_API_ERROR',
});

export function* BaggageSaga() {
  yield takeLatest(types.GET_BAGGAGE_DATA, endedBy('RESET_CONFIRMATION', GetBaggageData));
  yield takeLatest(
    types.GET_UPCOMING_BAGGAGE_DATA,
    endedBy('RESET_UPCOMING_BOOKING_DATA', GetUpcomingBaggageData),
  );
}
