import type { HttpResult } from '../../common/http/apiRequest';
import type { Currency } from '../../platform/globals';
import type { CarDeal, CarDealsResponse, CarSearchCriteria, CarUser, CarVerification } from '../carRecords';

export const carActionTypes = {
  GET_CAR_DEALS: 'GET_CAR_DEALS',
  FETCH_CAR_DEALS: 'FETCH_CAR_DEALS',
  UPDATE_CAR_DEALS: 'UPDATE_CAR_DEALS',
  FAILED_CAR_DEALS: 'FAILED_CAR_DEALS',
  VERIFY_CAR_DEAL: 'VERIFY_CAR_DEAL',
  VERIFY_CAR_DEAL_REQUEST: 'VERIFY_CAR_DEAL_REQUEST',
  VERIFY_CAR_DEAL_SUCCESS: 'VERIFY_CAR_DEAL_SUCCESS',
  VERIFY_CAR_DEAL_FAILURE: 'VERIFY_CAR_DEAL_FAILURE',
  /** Ignores the response of a running verification. */
  DROP_CAR_VERIFICATION: 'DROP_CAR_VERIFICATION',
  REMOVE_CAR_DEAL: 'REMOVE_CAR_DEAL',
  SET_SELECTED_CURRENCY: 'SET_SELECTED_CURRENCY',
  RESET_CARS: 'RESET_CARS',
} as const;
const T = carActionTypes;

type RequestIds = Omit<CarUser, 'Culture'> & { locatorKey?: string | null };

export type CarDealsRequest = RequestIds & {
  flowType?: number;
  flightTripType?: number;
  searchCriteriaResponse?: CarSearchCriteria;
  /** The selected car, which stays first in the list. */
  verifiedCarData?: CarDeal;
};
export type VerifyCarDealRequest = RequestIds & { carId: string };

/** Called with the response before the store is updated. */
export type CarCallback<Body> = (result: HttpResult<Body>) => void;

/** Returns an action creator for a request. The sagas send the request and store its result. */
const requestActionCreator =
  <Type extends string, Request, Body>(type: Type) =>
  (request: Request, callback?: CarCallback<Body>) => ({ type, payload: { payload: request, callback } });

export const getCarDeals = requestActionCreator<'GET_CAR_DEALS', CarDealsRequest, Partial<CarDealsResponse>>(
  T.GET_CAR_DEALS,
);
export const verifyCarDeal = requestActionCreator<'VERIFY_CAR_DEAL', VerifyCarDealRequest, CarVerification>(
  T.VERIFY_CAR_DEAL,
);
export const dropCarVerification = () => ({ type: T.DROP_CAR_VERIFICATION, payload: {} });
export const updateCarDeals = (cars: CarDealsResponse) => ({ type: T.UPDATE_CAR_DEALS, payload: { cars } });
export const removeCarDeal = () => ({ type: T.REMOVE_CAR_DEAL, payload: {} });
export const resetCars = () => ({ type: T.RESET_CARS, payload: {} });
export const setSelectedCurrency = (selectedCurrency: Currency | undefined) => ({
  type: T.SET_SELECTED_CURRENCY,
  payload: { selectedCurrency },
});
