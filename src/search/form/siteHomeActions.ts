/*
 * Creates the actions with which the home widgets change the store. Plain creators either pass
 * their one argument on as the payload or put their arguments into named fields by position. The
 * thunks at the end decide first whether there is anything to dispatch: two wait for an answer
 * from the server, and one looks at the notes already in the state. Apart from one global flag
 * about bookings, results reach the rest of the program through dispatched actions.
 */
import type { ThunkAction } from '@reduxjs/toolkit';
import type { UnknownAction } from 'redux';
import type { FlightState } from '../../flight/store';
import { get, post, type WidgetRequest } from '../client/widgetClient';
import { ActionType, type Type, withPayload } from './homeActions';

/** Returns an action creator whose arguments become the given fields of the payload, in the same order. */
const withFields =
  <Fields extends string[]>(type: Type, ...fields: Fields) =>
  (...values: { [Place in keyof Fields]: unknown }) => ({
    type,
    payload: Object.fromEntries(fields.map((field, place) => [field, values[place]])) as Record<
      Fields[number],
      unknown
    >,
  });

/**
 * The new address is kept by two slices, `userActivity` and `userSessionData`, which both handle
 * this type.
 */
export const updateUserEmail = withPayload<string>(ActionType.UPDATE_USER_EMAIL);

export const addDeals = withPayload(ActionType.ADD_WISHLIST_DEALS);
export const deleteDeal = withPayload(ActionType.DELETE_WISHLIST_DEALS);
export const togglePopUp = withPayload(ActionType.TOGGLE_POPUP);
export const enableCallBackPopup = withPayload(ActionType.CALL_CENTER_CALLBACK_POPUP);
export const showHideCallBackPopup = withPayload(ActionType.SHOW_HIDE_CALL_CENTER_CALLBACK_POPUP);
export const fallSeasonPromotions = withPayload(ActionType.FALL_PROMOTION);
export const holidaySeasonPromotion = withPayload(ActionType.HOLIDAY_PROMOTION);
export const showActiveSalePhoneNumber = withPayload(ActionType.ACTIVE_SALE_NUMBER);
export const hasNewPackageQuorvel = withPayload(ActionType.NEW_PACKAGE_QUORVEL);
export const updateGeoDetails = withPayload(ActionType.GEO_DETAILS);

/**
 * The order of the names is the order of the arguments, so moving a name here changes what
 * existing calls store.
 */
export const updateRegisterUserType = withFields(
  ActionType.UPDATE_REGISTER_USER_TYPE,
  'personType',
  'hasActiveBooking',
);
/**
 * `updateDateFields([1], [2], 'May', 2025)` gives the payload `{ ddates: [1], rdates: [2],
 * monthname: 'May', year: 2025 }`.
 */
export const updateDateFields = withFields(ActionType.UPDATE_DATE, 'ddates', 'rdates', 'monthname', 'year');
export const updateExactDateFields = withFields(
  ActionType.UPDATE_EXACT_DATE,
  'exactStartDate',
  'exactEndDate',
  'calIndex',
);
export const updateActivetab = withFields(ActionType.UPDATE_ACTIVETAB, 'activetab');
export const updateDateSliderFieldsFn = withFields(ActionType.UPDATE_SLIDER_DATE, 'slidevals');
export const updateFareSlider = withFields(ActionType.UPDATE_FARE_SLIDER, 'fareValue');
export const updateStopType = withFields(ActionType.UPDATE_STOP_COUNT, 'stopCount');
export const updateFlightDuration = withFields(ActionType.UPDATE_FLIGHT_DURATION, 'flightDuration');
export const updateLayoverDuration = withFields(ActionType.UPDATE_LAYOVER_DURATION, 'layoverDuration');
export const updateTravelIntrestType = withFields(ActionType.UPDATE_TRAVEL_INTREST, 'travelThemes');
export const updateDepFlightDayTag = withFields(ActionType.UPDATE_DEPARTURE_DAY, 'depFlightDayTag');
export const updateArrFlightDayTag = withFields(ActionType.UPDATE_ARRIVAL_DAY, 'arrFlightDayTag');

export const deleteAllDeals = () => ({ type: ActionType.DELETE_ALL_WISHLIST_DEALS });

/**
 * Takes the change event of a checkbox, so it can be used directly as a handler once bound to
 * `dispatch`. The payload is the plain boolean, not the event.
 */
export const flexibleDate = (event: { target: { checked: boolean } }) => ({
  type: ActionType.FLEXIBLE_DATE,
  payload: event.target.checked,
});

type Area = {
  Text: string;
  Code?: string;
  AreaType?: string;
  RegionCode?: string;
  StateCode?: string;
  CountryCode?: string;
};

/**
 * An empty string clears the origin: both fields become null, so reducers still receive both keys.
 */
export const updateOriginField = (place: Area | '') => ({
  type: ActionType.UPDATE_ORIGIN,
  payload: place ? { otext: place.Text, ocode: place.Code } : { otext: null, ocode: null },
});

/**
 * Picks the code that fits the kind of area. A state with `StateCode` 'NV' and `RegionCode` 'W'
 * gives 'NV'. Any other type, or none, falls through to the region's code, which may be undefined.
 */
function areaCode({ AreaType, RegionCode, StateCode, CountryCode }: Area) {
  if (AreaType === 'State') return StateCode;
  return AreaType === 'Country' ? CountryCode : RegionCode;
}

/**
 * When the destination is cleared, the payload has no `areaType` key at all.
 */
export const updateDestinationField = (place: Area | '') => ({
  type: ActionType.UPDATE_DESTINATION,
  payload: place
    ? { dtext: place.Text, dcode: areaCode(place), areaType: place.AreaType }
    : { dtext: null, dcode: null },
});

type Disclaimer = {
  disclaimerType: string;
  disclaimerContent: string;
  priority: number;
  isActive: boolean;
};
/** State of stores that show a footer. The footer's notes are in a slice that the flight app does not have. */
type HomeState = FlightState & { footerDisclaimer?: { footerDisclaimerList?: Disclaimer[] } };
/**
 * The third argument of these thunks is typed as undefined, so they must get all they need from
 * `dispatch`, `getState` and their own parameters.
 */
type HomeThunk<Result = void> = ThunkAction<Result, HomeState, undefined, UnknownAction>;

export const updateSignInVisibility =
  (isVisible: boolean): HomeThunk =>
  (dispatch) => {
    dispatch({ type: ActionType.UPDATE_SIGNIN_VISIBILITY, payload: isVisible });
  };

export const fetchRegisterUserType =
  (endpoint: WidgetRequest): HomeThunk<Promise<void>> =>
  async (dispatch) => {
    const answer = await get<{ PersonType: unknown; HasActiveBooking: boolean } | null>(endpoint);
    // Without data nothing is dispatched, and both the store and the global flag keep their
    // earlier values.
    if (!answer?.data) return;
    const { PersonType, HasActiveBooking } = answer.data;
    dispatch(updateRegisterUserType(PersonType, HasActiveBooking));
    // Set after the dispatch, so code that runs during the dispatch still sees the previous value.
    globalThis.hasActiveBooking = HasActiveBooking;
  };

/**
 * Posts the request and stores the first entry of the answer; further entries are ignored.
 */
export const getPromoCode =
  (request: object): HomeThunk<Promise<void>> =>
  async (dispatch) => {
    const answer = await post<unknown[] | null>('promoCode', request);
    // An answer that is not a list, or is an empty one, leaves the stored promo code as it was.
    if (!Array.isArray(answer?.data) || !answer.data.length) return;
    dispatch({ type: ActionType.UPDATE_PROMO_CODE, payload: answer.data[0] });
  };

/** Adds a note to the footer, unless the footer already has one of the same type. */
export const addFooterDisclaimer =
  (disclaimerType: string, disclaimerContent: string, priority: number, isActive = true): HomeThunk =>
  (dispatch, getState) => {
    // In a store without the footer slice the list counts as empty, so the action is still
    // dispatched.
    const disclaimers = getState().footerDisclaimer?.footerDisclaimerList ?? [];
    // Only the type is compared. A second 'fees' note with other content or priority is dropped,
    // and the first one stays.
    if (disclaimers.some((disclaimer) => disclaimer.disclaimerType === disclaimerType)) return;
    const payload: Disclaimer = { disclaimerType, disclaimerContent, priority, isActive };
    dispatch({ type: ActionType.ADD_DISCLAIMER, payload });
  };
