import type { PopUp } from '../../flight/store/popUp';
import { hashOf, pageAddress, setPageHash } from '../links/pageAddress';

const TYPES = [
  'UPDATE_USER_EMAIL',
  'UPDATE_MY_TRIP_USER_MAIL',
  'SEND_MY_TRIP_EMAIL',
  'SEND_SINGLE_TRIP_EMAIL',
  'UPDATE_MY_TRIPS',
  'SHOW_POPUP',
  'HIDE_POPUP',
  'SET_ONEWAY_RETURN_DATE',
  'UPDATE_SIGNIN_VISIBILITY',
  'UPDATE_ORIGIN',
  'UPDATE_DESTINATION',
  'UPDATE_DATE',
  'UPDATE_EXACT_DATE',
  'UPDATE_ACTIVETAB',
  'UPDATE_SLIDER_DATE',
  'FLEXIBLE_DATE',
  'UPDATE_FARE_SLIDER',
  'UPDATE_STOP_COUNT',
  'UPDATE_REGISTER_USER_TYPE',
  'UPDATE_PROMO_CODE',
  'ADD_DISCLAIMER',
  'UPDATE_FLIGHT_DURATION',
  'UPDATE_LAYOVER_DURATION',
  'ADD_WISHLIST_DEALS',
  'DELETE_WISHLIST_DEALS',
  'DELETE_ALL_WISHLIST_DEALS',
  'TOGGLE_POPUP',
  'UPDATE_TRAVEL_INTREST',
  'UPDATE_DEPARTURE_DAY',
  'UPDATE_ARRIVAL_DAY',
  'SIMPLIFY_HOME',
  'SHOW_NEW_FOOTER',
  'CALL_CENTER_CALLBACK_POPUP',
  'SHOW_HIDE_CALL_CENTER_CALLBACK_POPUP',
  'ASSIGN_TEST',
  'HOTEL_CUG',
  'NEW_PACKAGE_QUORVEL',
  'ACTIVE_SALE_NUMBER',
  'FALL_PROMOTION',
  'HOLIDAY_PROMOTION',
  'GEO_DETAILS',
] as const;

export type Type = (typeof TYPES)[number];

/**
 * Action types of the home widgets. Reducers match the text of a type, so several slices can handle the same action.
 */
export const ActionType = Object.freeze(Object.fromEntries(TYPES.map((type) => [type, type]))) as {
  readonly [Name in Type]: Name;
};

export const withPayload =
  <Payload = unknown>(type: Type) =>
  (payload: Payload) => ({ type, payload });

export const setOneWayReturnDate = withPayload<boolean>(ActionType.SET_ONEWAY_RETURN_DATE);
export const hidePopup = () => ({ type: ActionType.HIDE_POPUP });

/** Shows a pop-up and marks it in the page's address, so that going back closes the pop-up. */
export function showPopup(payload: Partial<PopUp>) {
  const address = pageAddress();
  setPageHash(address.includes('#') ? `${hashOf(address)}|popup` : 'popup');
  return { type: ActionType.SHOW_POPUP, payload };
}
