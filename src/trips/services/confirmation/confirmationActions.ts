import { named } from '../../../common/records/named';
import type { ConfirmationTrip } from '../../domain/records/confirmationTrip';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';

export const ConfirmationActionTypes = named(
  'GET_CONFIRMATION_TRIP',
  'FETCH_CONFIRMATION_TRIP',
  'UPDATE_CONFIRMATION_TRIP',
  'FAILED_CONFIRMATION_TRIP',
  'RESET_CONFIRMATION',
  // For the booking on the home screen
  'GET_UPCOMING_CONFIRMATION_TRIP',
  'FETCH_UPCOMING_CONFIRMATION_TRIP',
  'UPDATE_UPCOMING_CONFIRMATION_TRIP',
  'FAILED_UPCOMING_CONFIRMATION_TRIP',
  'RESET_UPCOMING_BOOKING_DATA',
  // The next four are for the printable page of the booking
  'GET_CONFIRMATION_PRINT',
  'FETCH_CONFIRMATION_PRINT',
  'UPDATE_CONFIRMATION_PRINT',
  'FAILED_CONFIRMATION_PRINT',
  'UPDATE_PREV_CONFIRMATION_TRIP',
  'UPDATE_LOGGED_EVENTS',
  'UPDATE_ADDONS_SOURCE_MAPPING',
  'GET_CURRENCY_RATIOS',
  'FETCH_CURRENCY_RATIOS',
  'SET_CURRENCY_RATIOS',
  'FAILED_CURRENCY_RATIOS',
  'SET_OTHER_BOOKING_DETAILS_API_CALLED',
);
const types = ConfirmationActionTypes;

export type ClientCredentials = { ApplicationId: number; UserName: string; Password: string };
export type ConfirmationRequest = {
  data?: { BookingGuid?: string; ClientCredentials: ClientCredentials };
  portalId?: number;
};
export type ConfirmationAnswer = { data?: ConfirmationTrip };
type ConfirmationCallback = AnswerCallback<ConfirmationAnswer>;

export const getConfirmationTrip = (payload: ConfirmationRequest, callback?: ConfirmationCallback) =>
  requestAction(types.GET_CONFIRMATION_TRIP, payload, callback);
export const getUpcomingConfirmationTrip = (payload: ConfirmationRequest, callback?: ConfirmationCallback) =>
  requestAction(types.GET_UPCOMING_CONFIRMATION_TRIP, payload, callback);
export const updatePrevConfirmationTrip = (prevConfirmationTrip?: ConfirmationTrip) => ({
  type: types.UPDATE_PREV_CONFIRMATION_TRIP,
  payload: { prevConfirmationTrip },
});
export const getConfirmationPrint = (payload: { guid?: string }) => ({
  type: types.GET_CONFIRMATION_PRINT,
  payload: { payload },
});
/** Also cancels the running requests of the open booking. */
export const resetConfirmation = () => ({ type: types.RESET_CONFIRMATION, payload: {} });
export const resetUpcomingConfirmation = () => ({ type: types.RESET_UPCOMING_BOOKING_DATA, payload: {} });
export const updateLoggedEvents = (events: string[]) => ({
  type: types.UPDATE_LOGGED_EVENTS,
  payload: { events },
});
export const updateAddOnsSourceMapping = (addon: string | number, source?: string) => ({
  type: types.UPDATE_ADDONS_SOURCE_MAPPING,
  payload: { addon, source },
});
export const getCurrencyRatios = () => ({ type: types.GET_CURRENCY_RATIOS, payload: {} });
export const setOtherBookingDetailsAPICalled = (otherBookingDetailsAPICalled: boolean) => ({
  type: types.SET_OTHER_BOOKING_DETAILS_API_CALLED,
  payload: { otherBookingDetailsAPICalled },
});
