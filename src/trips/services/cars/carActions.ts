import { named } from '../../../common/records/named';
import type { carSearchCriteria } from '../../domain/offers/carRecommendation';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';

export const CarActionTypes = named(
  'GET_SEARCH_CRITERIA',
  // No reducer handles these two
  'SEARCH_CRITERIA_SUCCESS',
  'SEARCH_CRITERIA_FAILURE',
  'GET_CAR_DEALS',
  'FETCH_CAR_DEALS',
  'UPDATE_CAR_DEALS',
  'FAILED_CAR_DEALS',
  'RESET_CARS',
);
const types = CarActionTypes;

/** Time and place for which the service would search for a car, based on the flight. */
export type CarSearch = Readonly<Record<string, unknown>>;

export type CarRequest = Partial<ReturnType<typeof carSearchCriteria>> & {
  tripType?: string;
};
export type CarDealsRequest = CarRequest & { searchCriteriaResponse?: CarSearch | null };

export type CarDeals = {
  CarAvails?: object[];
  TransactionId?: string | number | null;
  [field: string]: unknown;
};

export const getSearchCriteria = (payload: CarRequest, callback?: AnswerCallback<CarSearch>) =>
  requestAction(types.GET_SEARCH_CRITERIA, payload, callback);
export const getCarDeals = (payload: CarDealsRequest) => ({
  type: types.GET_CAR_DEALS,
  payload: { payload },
});
export const resetCars = () => ({ type: types.RESET_CARS, payload: {} });
