import { commonInitialState } from '../frame/commonState';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { type CarDeals, CarActionTypes as types } from './carActions';

export type CarState = { carLoader: boolean; cars?: CarDeals; carError?: string };

const init: CarState = { carLoader: false, cars: undefined, carError: undefined };

export const CarReducer = createTripsReducer<CarState>(
  { ...commonInitialState, ...init },
  {
    ...requestFields<CarState>(
      { result: 'cars', loader: 'carLoader', error: 'carError' },
      { started: types.FETCH_CAR_DEALS, succeeded: types.UPDATE_CAR_DEALS, failed: types.FAILED_CAR_DEALS },
    ),
    [types.RESET_CARS]: () => init,
  },
);
