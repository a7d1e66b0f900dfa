import { named } from '../../../common/records/named';
import type { TripAddBundle } from '../../domain/records/tripAddProducts';
import type { AnswerCallback } from '../frame/createRequestEffect';

export const TripAddExtrasActionTypes = named(
  'GET_TRIP_ADD_EXTRAS',
  'FETCH_TRIP_ADD_EXTRAS',
  'UPDATE_TRIP_ADD_EXTRAS',
  'FAILED_TRIP_ADD_EXTRAS',
  'SHOW_PURCHASED_TRIP_ADD_EXTRAS',
  'RESET_TRIP_ADD_EXTRAS',
);
const types = TripAddExtrasActionTypes;

export type TripAddRequest = { TransactionGuid?: string };
export type TripAddAnswer = { Offer?: TripAddBundle };

export const getTripAddExtras = (requestBody: TripAddRequest, callback?: AnswerCallback<TripAddAnswer>) => ({
  type: types.GET_TRIP_ADD_EXTRAS,
  payload: { requestBody, callback },
});
export const updateShowPurchasedTripAddExtras = (show: boolean) => ({
  type: types.SHOW_PURCHASED_TRIP_ADD_EXTRAS,
  payload: { show },
});
export const resetTripAddExtras = () => ({ type: types.RESET_TRIP_ADD_EXTRAS, payload: {} });
