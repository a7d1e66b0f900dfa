import { named } from '../../../common/records/named';
import type { TripListItem } from '../../domain/records/tripListItem';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';

export const FrontBookingActionTypes = named(
  'GET_FRONT_BOOKING',
  'GET_FRONT_BOOKING_IN_BACKGROUND',
  'FRONT_BOOKING_REQUEST',
  'SET_FRONT_BOOKING_GUID',
  'FRONT_BOOKING_SUCCESS',
  'SET_FRONT_BOOKING',
  'FRONT_BOOKING_FAILED',
  'FRONT_BOOKING_CHECKED',
  'UPDATE_FRONT_BOOKING_LOGGED_EVENTS',
  'RESET_FRONT_BOOKING_LOGGED_EVENTS',
  'RESET_FRONT_BOOKING',
);

export type FrontBookingRequest = { guid?: string };

export const getFrontBooking = (payload: FrontBookingRequest, callback?: AnswerCallback<TripListItem>) =>
  requestAction(FrontBookingActionTypes.GET_FRONT_BOOKING, payload, callback);
/** The response only goes to the callback and is not stored. */
export const getFrontBookingInBackground = (
  payload: FrontBookingRequest,
  callback?: AnswerCallback<TripListItem>,
) => requestAction(FrontBookingActionTypes.GET_FRONT_BOOKING_IN_BACKGROUND, payload, callback);
export const setFrontBookingRequest = () => ({
  type: FrontBookingActionTypes.FRONT_BOOKING_REQUEST,
  payload: {},
});
export const setFrontBooking = (frontBooking: TripListItem) => ({
  type: FrontBookingActionTypes.SET_FRONT_BOOKING,
  payload: { frontBooking },
});
export const updateFrontBookingLoggedEvents = (logEvent: string) => ({
  type: FrontBookingActionTypes.UPDATE_FRONT_BOOKING_LOGGED_EVENTS,
  payload: { logEvent },
});
export const resetFrontBookingLoggedEvents = () => ({
  type: FrontBookingActionTypes.RESET_FRONT_BOOKING_LOGGED_EVENTS,
  payload: {},
});
export const resetFrontBooking = () => ({ type: FrontBookingActionTypes.RESET_FRONT_BOOKING });
