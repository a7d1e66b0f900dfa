import { commonInitialState } from '../frame/commonState';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { type HotelAnswer, type HotelParams, HotelActionTypes as types } from './hotelActions';

export type HotelState = {
  hotelLoader: boolean;
  hotels?: HotelAnswer;
  hotelError?: string;
  hotelParams: HotelParams;
};

const init: HotelState = {
  hotelLoader: false,
  hotels: undefined,
  hotelError: undefined,
  hotelParams: { location: undefined, count: 0, minPrice: 0, totalCount: 0 },
};

export const HotelReducer = createTripsReducer<HotelState>(
  { ...commonInitialState, ...init },
  {
    ...requestFields<HotelState>(
      { result: 'hotels', loader: 'hotelLoader', error: 'hotelError' },
      { started: types.FETCH_HOTELS, succeeded: types.UPDATE_HOTELS, failed: types.FAILED_HOTELS },
    ),
    [types.UPDATE_HOTEL_PARAMS]: ({ hotelParams }) => ({ hotelParams }),
    [types.RESET_HOTELS]: () => init,
  },
);
