/*
 * Builds the form that the flight widget starts with, from a given form or from built-in defaults.
 * The flights of a given form are first reduced to a fixed set of fields, and other missing values
 * are then taken from the defaults. No state is kept between calls, and each call creates its own
 * default form.
 */
import { ANY_TIME } from '../../flight/store/searchForm/segments';
import type { FlightSearchDetails, Segment } from '../../flight/store/types';
import type { WidgetForm } from './flightForm';

const emptySegment: Segment = {
  origin: '',
  originText: '',
  originCountoryCode: '',
  originTimeZone: '',
  destinationTimeZone: '',
  destination: '',
  destinationText: '',
  destinationCountoryCode: '',
  date: null,
  departureTime: ANY_TIME,
};

/**
 * Both flights are spread copies of `emptySegment`, so changing one leaves the other and later
 * forms alone.
 */
export const getFSDInitialState = (): WidgetForm => ({
  segments: [
    { ...emptySegment, floctype: '' },
    { ...emptySegment, tloctype: '' },
  ],
  travelers: { adults: 1, seniors: 0, child: 0, infantsOnLap: 0, infantsOnSeat: 0, childAge: [] },
  serviceClass: 1,
  preferredAirline: { code: null, value: null },
  tripType: 'ROUNDTRIP',
  isDirectFlight: false,
  isOpenJaw: false,
  returnDate: null,
});

/** Returns a form's flights with only the widget's own fields. The form may come from a host or a web page. */
export function getWidgetSegments(form?: { segments?: Segment[] | null } | null): Segment[] {
  const segments = form?.segments;
  // One null entry rejects the entire list, because the mapping below reads fields of each flight.
  if (!Array.isArray(segments) || !segments.every(Boolean)) return [];
  return segments.map((segment) => ({
    origin: segment.origin,
    originText: segment.originText,
    originCountoryCode: segment.originCountoryCode,
    originTimeZone: segment.originTimeZone,
    destinationTimeZone: segment.destinationTimeZone,
    destination: segment.destination,
    destinationText: segment.destinationText,
    destinationCountoryCode: segment.destinationCountoryCode,
    date: segment.date || null,
    departureTime: segment.departureTime || ANY_TIME,
  }));
}

/**
 * An empty list of flights is replaced by the two blank ones, and a `serviceClass` of 0 becomes 1.
 * `isOpenJaw` is false whatever the form says, and `returnDate` is only present when no form is
 * given.
 */
export function getWidgetInitialState(form?: Partial<FlightSearchDetails> | null): WidgetForm {
  const initial = getFSDInitialState();
  if (!form) return initial;
  const segments = getWidgetSegments(form);
  return {
    segments: segments.length ? segments : initial.segments,
    travelers: form.travelers || initial.travelers,
    serviceClass: form.serviceClass || initial.serviceClass,
    preferredAirline: form.preferredAirline || initial.preferredAirline,
    tripType: form.tripType || initial.tripType,
    isDirectFlight: form.isDirectFlight || initial.isDirectFlight,
    isOpenJaw: false,
  };
}
