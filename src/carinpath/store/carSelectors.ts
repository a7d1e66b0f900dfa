import type { CarState } from './carReducers';

type State = Partial<CarState>;

export const getCarsSelector = (state: State) => state.CarReducer?.cars;
export const getCarLoaderSelector = (state: State) => state.CarReducer?.carLoader;
export const getCarErrorSelector = (state: State) => state.CarReducer?.carError;
export const getVerifyCarSelector = (state: State) => state.CarReducer?.verifyCar;
export const getVerifyCarLoaderSelector = (state: State) => state.CarReducer?.verifyCarLoader;
export const getVerifyCarErrorSelector = (state: State) => state.CarReducer?.verifyCarError;
export const selectIsCarGone = (state: State) => state.CarReducer?.isCarGone;
export const getSelectedCurrencySelector = (state: State) => state.CurrencyReducer?.selectedCurrency;

/** Id of the car that was added to the trip. */
export const selectVerifiedCarId = (state: State) => getVerifyCarSelector(state)?.CarDetails?.CarId;
