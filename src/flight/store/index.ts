import type { ThunkAction, ThunkDispatch } from '@reduxjs/toolkit';
import { combineReducers, type Reducer, type UnknownAction } from 'redux';
import { resetOnPersonLeft } from '../../common/person';
import { createAirContextReducer } from './airContext';
import { advisoriesReducer, airAmenitiesReducer, socialNudgeReducer } from './amenities';
import { bookingMidScreenReducer } from './bookingMidScreen';
import { bookingNextReducer } from './bookingNext';
import { ccdUpdateCardReducer } from './ccdUpdateCard';
import { myTripsReducer } from './findBooking/myTrips';
import { forterReducer, fraudSecurityReducer } from './fraud';
import type { HomeActivity } from './homeActivity';
import { hotelReducer } from './hotel';
import { airListingReducer } from './listing';
import { airPaymentReducer } from './payment';
import { personalState } from './personalState';
import { popUpReducer } from './popUp';
import { creatFSDReducer } from './searchForm';
import { currencyReducer, userReducer, userSessionReducer } from './session';
import { userActivityReducer } from './userActivity';
import { ztrPlusReducer } from './ztrPlus';

export const airReducers = {
  airContext: createAirContextReducer(globalThis.platform),
  flightSearchDetails: creatFSDReducer,
  currencyDetails: currencyReducer,
  userDetails: userReducer,
  userSessionData: userSessionReducer,
  ztrPlusData: ztrPlusReducer,
  airListing: airListingReducer,
  popUp: popUpReducer,
  userActivity: userActivityReducer,
  myTrips: myTripsReducer,
  airPayment: airPaymentReducer,
  airAmenities: airAmenitiesReducer,
  socialNudgeAPI: socialNudgeReducer,
  advisoryAPI: advisoriesReducer,
  bookingMidScreenData: bookingMidScreenReducer,
  forter: forterReducer,
  fraudSecurityData: fraudSecurityReducer,
  hotel: hotelReducer,
  ccdUpdateCard: ccdUpdateCardReducer,
  bookingNext: bookingNextReducer,
};

type StateOf<Reducers> = {
  [Key in keyof Reducers]: Reducers[Key] extends (state: never, action: never) => infer State ? State : never;
};

export type FlightState = StateOf<typeof airReducers> & { homeActivityReducer: HomeActivity };

export type FlightDispatch = ThunkDispatch<FlightState, undefined, UnknownAction>;
export type FlightThunk<Result = void> = ThunkAction<Result, FlightState, undefined, UnknownAction>;

type SliceReducers = Record<string, Reducer>;

/**
 * Creates the root reducer of the store. An extra slice replaces the slice with the same key, or is added at the end.
 */
export function createNativeReducer<Extra extends SliceReducers = Record<never, never>>(extra?: Extra) {
  const reducers = { ...airReducers, ...extra } as typeof airReducers & Extra;
  return resetOnPersonLeft(combineReducers(reducers), personalState);
}
