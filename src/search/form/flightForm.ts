import { FEWEST_FLIGHTS } from '../../common/tables/searchLimits';
import { searchFormActionTypes as types } from '../../flight/store/searchForm/actionTypes';
import type { FlightSearchDetails, LocationSuggestion, Segment, TripType } from '../../flight/store/types';

export type { Criteria } from '../../flight/store/types';
export type { FlightSearchDetails, Segment, TripType };

export type PlaceField = 'FROM' | 'TO';

/** Fields of a flight that can be updated, with the types of their new values. */
export type SegmentValues = {
  SEGMENT: Segment;
  FROM: LocationSuggestion;
  TO: LocationSuggestion;
  DATE: Segment['date'];
  /** "hhmm" */
  TIME: string;
};
export type SegmentField = keyof SegmentValues;

/** "IL" is an infant on a lap, "IS" an infant on a seat. "CHILDAGE" also needs the child's index. */
export type TravelerType = 'ADULTS' | 'SENIORS' | 'CHILD' | 'CHILDAGE' | 'IL' | 'IS';

// Actions that change the search form in the store.

export const updateFlightSearchDetailsAction = (flightSearchDetails: FlightSearchDetails) => ({
  type: types.UPDATE_FLIGHT_SEARCH_DETAILS,
  flightSearchDetails,
});

export const updateTripTypeAction = (tripType: TripType, multicitySegmentCount = FEWEST_FLIGHTS) => ({
  type: types.UPDATE_TRIPTYPE,
  tripType,
  multicitySegmentCount,
});

export const updateSegmentsAction = <Field extends SegmentField>(
  segIndex: number,
  segField: Field,
  value: SegmentValues[Field],
) => ({ type: types.UPDATE_SEGMENTS, segIndex, segField, value });

/**
 * Adds a flight to the form. The default is a copy of the initial form's first flight, which is empty unless the host
 * has set `widgetInitialState`.
 */
export const addSegmentAction = (value?: Segment) => ({ type: types.ADD_SEGMENTS, value });

export const deleteSegmentAction = (indexToRemove: number) => ({
  type: types.DELETE_SEGMENTS,
  indexToRemove,
});

export const clearSelectedDatesAction = () => ({ type: types.CLEAR_SELECTED_DATES });

export const updateTravelersAction = (
  travelerType: TravelerType,
  value: number | string,
  index?: number,
) => ({
  type: types.UPDATE_TRAVELERS,
  travelerType,
  value,
  index,
});

export const updateServiceClassAction = (serviceClass: number) => ({
  type: types.UPDATE_SERVICECLASS,
  serviceClass,
});

export const updateSearchDirectFlightOption = (isDirectFlight: boolean) => ({
  type: types.UPDATE_SEARCH_DIRECT_FLIGHT,
  isDirectFlight,
});

export const clearInputText = (segIndex: number, field: PlaceField | 'Airline') => ({
  type: types.CLEAR_INPUT_TEXT,
  segIndex,
  field,
});

export const clearAllFlightSegment = () => ({ type: types.CLEAR_ALL_FLIGHT_SEGMENT });

export const returnToOrFromCity = (isOpenJaw: boolean) => ({ type: types.ADD_OPEN_JAW_SEGMENT, isOpenJaw });

export const clearTravel = () => ({ type: types.CLEAR_TRAVELERS });

export const enableTravelerClassAction = (payload: boolean) => ({ type: 'ENABLE_TRAVELER_CLASS', payload });

export const updateEmailAction = (email: string) => ({ type: types.UPDATE_EMAIL, email });

export const updateAirlineAction = (airline: { CodeID: string; CodeName: string }) => ({
  type: types.UPDATE_AIRLINE,
  airline,
});

/** Returns the current form from the store. The props of a widget that has left the screen may be outdated. */
const readForm = () => (_dispatch: unknown, getState: () => { flightSearchDetails: FlightSearchDetails }) =>
  getState().flightSearchDetails;

/**
 * Action creators that change or read the form, named after the flight widget's props. Meant for `bindActionCreators`.
 */
export const flightFormDispatch = {
  updateTripType: updateTripTypeAction,
  addSegment: addSegmentAction,
  updateSegments: updateSegmentsAction,
  deleteSegments: deleteSegmentAction,
  updateTravelers: updateTravelersAction,
  updateServiceClass: updateServiceClassAction,
  clearSelectedDates: clearSelectedDatesAction,
  clearTravel,
  updateFlightSearchDetails: updateFlightSearchDetailsAction,
  clearInputText,
  readForm,
};

type Dispatching<Creators> = {
  [Name in keyof Creators]: Creators[Name] extends (...values: infer Values) => unknown
    ? (...values: Values) => void
    : never;
};

export type UpdateSegments = <Field extends SegmentField>(
  segIndex: number,
  segField: Field,
  value: SegmentValues[Field],
) => void;

export type FlightFormDispatch = Omit<
  Dispatching<typeof flightFormDispatch>,
  'updateSegments' | 'readForm'
> & {
  updateSegments: UpdateSegments;
  readForm(): FlightSearchDetails;
};

/** Form of the web site's flight widget. The form in the store has more fields. */
export type WidgetForm = Pick<
  FlightSearchDetails,
  'segments' | 'travelers' | 'serviceClass' | 'preferredAirline' | 'tripType' | 'isDirectFlight' | 'isOpenJaw'
> & { returnDate?: null };
