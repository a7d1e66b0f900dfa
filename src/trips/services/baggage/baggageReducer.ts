import type { BaggageAnswer } from '../../domain/records/baggageAnswer';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { BaggageActionTypes as types } from './baggageActions';

export type BaggageState = {
  /** Contains the guid of the booking for which the bags were requested. */
  baggageData?: BaggageAnswer;
  baggageDataLoader: boolean;
  baggageDataError?: string;
  /** Events that are logged once per booking and have been logged already. */
  loggedEvents: string[];
  /** For each flight, whether all passengers take the same bags. */
  selectSameBaggage: Record<string, boolean>;
};

const init: BaggageState = {
  baggageData: undefined,
  baggageDataLoader: false,
  baggageDataError: undefined,
  loggedEvents: [],
  selectSameBaggage: {},
};

export const BaggageReducer = createTripsReducer<BaggageState>(init, {
  ...requestFields<BaggageState>(
    { result: 'baggageData', loader: 'baggageDataLoader', error: 'baggageDataError' },
    {
      started: types.FETCH_BAGGAGE_DATA,
      succeeded: types.UPDATE_BAGGAGE_DATA,
      failed: types.FAILED_BAGGAGE_DATA,
    },
    { clearsAtStart: true },
  ),
  [types.UPDATE_BAGGAGE_LOGGED_EVENTS]: ({ payload }) => ({ loggedEvents: payload }),
  [types.UPDATE_SELECT_SAME_BAGGAGE]: ({ payload }) => ({ selectSameBaggage: payload }),
  [types.RESET_BAGGAGE_DATA]: () => init,
});
