import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { takeEvery } from '../../../kit/store/guardedRuns';
import type { FlightTerminals } from '../../domain/records/flightTerminals';
import { guidInAddress, inQuery } from '../frame/addressValues';
import { createRequestEffect, RequestFailure } from '../frame/createRequestEffect';
import { endedBy } from '../frame/endedBy';
import { type TerminalRequest, TerminalActionTypes as types } from './terminalActions';

export const GetTerminalInfo = createRequestEffect<TerminalRequest, FlightTerminals[]>({
  start: types.FETCH_TERMINAL_INFO,
  needsSession: 'quietly',
  call: ({ guid, fromCity, toCity }) => {
    if (!guid) throw new RequestFailure('Guid is required');
    const query = `TransactionGuid=${guidInAddress(guid)}&FromCity=${inQuery(fromCity)}&ToCity=${inQuery(toCity)}`;
    return { method: 'POST', url: `${getBaseUrls().KESTROVA_V1}/trips/terminal?${query}`, data: {} };
  },
  result: 'TERMINAL_API_RESULT',
  error: 'TERMINAL_API_ERROR',
  noAnswerError: 'Cannot get terminal info at the moment.',
  done: (payload) => ({ type: types.UPDATE_TERMINAL_INFO, payload }),
  failed: types.TERMINAL_INFO_FAILED,
  defaultError: 'Terminal API failure.',
});

export function* TerminalSaga() {
  // Both directions of a trip are requested in parallel.
  yield takeEvery(types.GET_TERMINAL_INFO, endedBy('RESET_CONFIRMATION', GetTerminalInfo));
}
