/*
 * Builds the search form's reducer, its initial form and the defaults of its optional filters.
 * Flight changes go to the functions from `createSegmentChanges` and traveller changes to
 * `changeTravelers`; the reducer then merges the result into the form and derives the flags that
 * depend on it. Action values lie beside the type, so every change receives the action itself.
 * Host settings are read when an action arrives, but the host's initial form is read just once, at
 * creation.
 */
import { createReducer, takeFields } from '../reducers';
import type { FlightSearchDetails, PreferredAirline, Segment, TripType } from '../types';
import { searchFormActionTypes as types } from './actionTypes';
import { createSegmentChanges, emptySegment, isDomestic, type SegmentChange } from './segments';
import { changeTravelers, type TravelerChange } from './travelers';

type Form = FlightSearchDetails;

/**
 * Marks a cleared airline. The built-in initial form has null instead, so readers must accept
 * both.
 */
const noAirline: PreferredAirline = { code: null, value: null };

/**
 * Creates the store's slice for the search form. With `keepsLocationTypes`, the form also remembers the type of each
 * place, and the host may choose to keep the preferred airline when a place changes.
 */
export function createSearchForm({ keepsLocationTypes }: { keepsLocationTypes: boolean }) {
  // A form from the host is used as it is, without filling in fields that it lacks. Setting the
  // global later has no effect on a form already created.
  const initialForm: Form = globalThis.widgetInitialState ?? {
    segments: [
      { ...emptySegment, ...(keepsLocationTypes ? { floctype: '' } : {}) },
      { ...emptySegment, ...(keepsLocationTypes ? { tloctype: '' } : {}) },
    ],
    travelers: { adults: 1, seniors: 0, child: 0, infantsOnLap: 0, infantsOnSeat: 0, childAge: null },
    serviceClass: 1,
    preferredAirline: null,
    tripType: 'ROUNDTRIP',
    isDirectFlight: false,
    isOpenJaw: false,
    isDomesticSearch: true,
    isFlexibleDate: false,
    travelerClass: false,
    email: '',
  };
  // New flights copy the form's first flight, so its other fields carry over, but a date from the
  // host's first search must not.
  const template = { ...(initialForm.segments[0] ?? emptySegment), date: null };
  const segmentsAfter = createSegmentChanges(template, keepsLocationTypes);

  function getDefaultOptionalSearch(serviceClass: number): Partial<Form> {
    // When the airline is kept, its key is left out of the result, so spreading the result over
    // the form does not touch it.
    const keepsAirline = keepsLocationTypes && globalThis.FEATURES?.resetAirlineOnChange;
    return {
      ...(keepsAirline ? {} : { preferredAirline: noAirline }),
      isDirectFlight: false,
      serviceClass: globalThis.FEATURES?.PreservingClassType ? serviceClass : 1,
    };
  }

  const reducer = createReducer<Form>(
    initialForm,
    {
      // The new form replaces the old one, with two exceptions. The domestic flag is derived from
      // the countries, and the old flag stays if they are unknown. `in` tells a form without
      // `isFlexibleDate`, which keeps the old value, from one that sets it to undefined.
      [types.UPDATE_FLIGHT_SEARCH_DETAILS]: (form, action: { flightSearchDetails: Form }) => {
        const next = action.flightSearchDetails;
        return {
          ...next,
          isDomesticSearch: isDomestic(next.segments, form.isDomesticSearch),
          isFlexibleDate: 'isFlexibleDate' in next ? next.isFlexibleDate : form.isFlexibleDate,
        };
      },
      [types.UPDATE_TRIPTYPE]: (form, action: { tripType: TripType; multicitySegmentCount: number }) => {
        const { tripType, multicitySegmentCount } = action;
        // `form` must still hold the old trip type here, because the new flights depend on both
        // the old type and the new one.
        const segments = segmentsAfter.forTrip(form, tripType, multicitySegmentCount);
        // Choosing a round trip again keeps an open jaw, but coming from one-way or multi-city
        // does not bring it back.
        const staysOpenJaw =
          tripType === 'ROUNDTRIP'
            ? form.tripType === 'ROUNDTRIP'
            : !['ONEWAYTRIP', 'MULTICITY'].includes(tripType);
        return { ...form, tripType, segments, isOpenJaw: staysOpenJaw && form.isOpenJaw };
      },
      [types.ADD_SEGMENTS]: (form, { value }: { value?: Segment }) => ({
        ...form,
        segments: [...form.segments, value ?? { ...template }],
      }),
      [types.DELETE_SEGMENTS]: (form, { indexToRemove }: { indexToRemove: number }) => ({
        ...form,
        segments: form.segments.filter((_, index) => index !== indexToRemove),
      }),
      [types.UPDATE_SEGMENTS]: (form, action: SegmentChange) => {
        const segments = segmentsAfter.change(form, action);
        const isPlace = action.segField === 'FROM' || action.segField === 'TO';
        // A new date or time does not reset the options. A new place does, unless this setting is
        // on.
        const keepsOptions = globalThis.torvikSetting?.ApplicationSettings?.DisabledResetFlightMoreOptions;
        return {
          ...form,
          ...(isPlace && !keepsOptions ? getDefaultOptionalSearch(form.serviceClass) : {}),
          segments,
          isDomesticSearch: isDomestic(segments, form.isDomesticSearch),
        };
      },
      [types.CLEAR_SELECTED_DATES]: (form) => ({
        ...form,
        segments: form.segments.map((segment) => ({ ...segment, date: null })),
      }),
      // Clearing the airline leaves the flights and the other options alone, while clearing a
      // place also resets the options.
      [types.CLEAR_INPUT_TEXT]: (form, { segIndex, field }: { segIndex: number; field: string }) =>
        field === 'Airline'
          ? { ...form, preferredAirline: noAirline }
          : {
              ...form,
              ...getDefaultOptionalSearch(form.serviceClass),
              segments: segmentsAfter.clearPlace(form, segIndex, field),
            },
      // Each flight stays in the list with all its fields set to null, including the departure
      // time.
      [types.CLEAR_ALL_FLIGHT_SEGMENT]: (form) => ({
        ...form,
        ...getDefaultOptionalSearch(form.serviceClass),
        segments: form.segments.map(
          (segment) =>
            Object.fromEntries(Object.keys(segment).map((field) => [field, null])) as unknown as Segment,
        ),
      }),
      [types.UPDATE_TRAVELERS]: (form, action: TravelerChange) => ({
        ...form,
        travelers: changeTravelers(form.travelers, action),
      }),
      // Goes back to the travellers of the initial form, which may be the host's. The class
      // becomes 1 even if the host preserves it when a place changes.
      [types.CLEAR_TRAVELERS]: (form) => ({ ...form, travelers: initialForm.travelers, serviceClass: 1 }),
      [types.UPDATE_AIRLINE]: (form, { airline }: { airline: { CodeID: string; CodeName: string } }) => ({
        ...form,
        preferredAirline: { code: airline.CodeID, value: airline.CodeName },
      }),
      [types.UPDATE_SERVICECLASS]: takeFields('serviceClass'),
      [types.UPDATE_SEARCH_DIRECT_FLIGHT]: takeFields('isDirectFlight'),
      [types.ADD_OPEN_JAW_SEGMENT]: takeFields('isOpenJaw'),
      [types.UPDATE_EMAIL]: takeFields('email'),
      // This value does sit under `payload`, so it has to be unpacked from the action here.
      ENABLE_TRAVELER_CLASS: (form, { payload }: { payload: boolean }) => ({
        ...form,
        travelerClass: payload,
      }),
    },
    { payloadOf: (action) => action, comparesContent: true },
  );

  return { initialForm, getDefaultOptionalSearch, reducer };
}
