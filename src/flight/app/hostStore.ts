import type { Reducer } from 'redux';
import type { FlightState } from '../store';
import { myBookingsReducer } from '../store/findBooking/myBookings';
import { homeActivityReducer } from '../store/homeActivity';
import { creatFSDReducer } from '../store/searchForm/appForm';
import { nativeStore } from './nativeStore';

/** Creates a store for all roots of the flight app and for the home screen. A host can add its own slices. */
export const hostStore = (initialState?: Partial<FlightState> | null, slices?: Record<string, Reducer>) =>
  nativeStore(initialState, {
    flightSearchDetails: creatFSDReducer,
    homeActivityReducer,
    myBookings: myBookingsReducer,
    ...slices,
  });
