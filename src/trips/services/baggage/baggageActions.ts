import { named } from '../../../common/records/named';
import type { BaggageAnswer } from '../../domain/records/baggageAnswer';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';

export const BaggageActionTypes = named(
  'GET_BAGGAGE_DATA',
  'FETCH_BAGGAGE_DATA',
  'UPDATE_BAGGAGE_DATA',
  'FAILED_BAGGAGE_DATA',
  'RESET_BAGGAGE_DATA',
  'UPDATE_BAGGAGE_LOGGED_EVENTS',
  'UPDATE_SELECT_SAME_BAGGAGE',
  // For the booking on the home screen
  'GET_UPCOMING_BAGGAGE_DATA',
  'FETCH_UPCOMING_BAGGAGE_DATA',
  'UPDATE_UPCOMING_BAGGAGE_DATA',
  'FAILED_UPCOMING_BAGGAGE_DATA',
);
const types = BaggageActionTypes;

export type BaggageRequest = { transactionGUID?: string; enableBaggageFeePerBaggage?: boolean };
type BaggageCallback = AnswerCallback<BaggageAnswer>;

export const getBaggageData = (payload: BaggageRequest, callback?: BaggageCallback) =>
  requestAction(types.GET_BAGGAGE_DATA, payload, callback);
export const getUpcomingBaggageData = (payload: BaggageRequest, callback?: BaggageCallback) =>
  requestAction(types.GET_UPCOMING_BAGGAGE_DATA, payload, callback);
export const resetBaggageData = () => requestAction(types.RESET_BAGGAGE_DATA);
export const updateBaggageLoggedEvents = (events: string[]) =>
  requestAction(types.UPDATE_BAGGAGE_LOGGED_EVENTS, events);
export const updateSelectSameBaggageForSegment = (choices: Record<string, boolean>) =>
  requestAction(types.UPDATE_SELECT_SAME_BAGGAGE, choices);
