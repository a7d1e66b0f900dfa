import type { Reducer } from 'redux';
import type { FlightState } from '../store';
import { myBookingsReducer } from '../store/findBooking/myBookings';
import { homeActivityReducer } from '../store/homeActivity';
import { creatFSDReducer } from '../store/searchForm/appForm';
import { nativeStore } from './nativeStore';

/** A store that all roots of the flight app and the home screen can run on. A host may add slices of its own. */
export const hostStore = (initialState?: Partial<FlightState> | null, slices?: Record<string, Reducer>) =>
  nativeStore(initialState, {
    flightSearchDetails: creatFSDReducer,
    homeActivityReducer,
    myBookings: myBookingsReducer,
    ...slices,
  });
