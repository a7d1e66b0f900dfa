/*
 * Converts between a flight's origin and destination fields and one neutral `Place` record.
 * Suggestions become places, and places are written to either end of a flight, so copying an
 * arrival to the next departure takes one read and one write. The results hold only place fields,
 * so spreading them over a flight keeps its date and time.
 */
import type { LocationSuggestion, Segment } from '../types';

export type Place = { code: string; text: string; country: string; timeZone?: string; metro?: string };

export const noPlace: Place = { code: '', text: '', country: '', timeZone: '', metro: '' };

export const suggestedPlace = (location: LocationSuggestion): Place => ({
  code: location.Code,
  text: location.Text,
  country: location.CountoryCode,
  timeZone: location.Timezone,
  metro: location.MCity,
});

export const departureOf = (segment: Segment): Place => ({
  code: segment.origin,
  text: segment.originText,
  country: segment.originCountoryCode,
  timeZone: segment.originTimeZone,
  metro: segment.originMCity,
});

export const arrivalOf = (segment: Segment): Place => ({
  code: segment.destination,
  text: segment.destinationText,
  country: segment.destinationCountoryCode,
  timeZone: segment.destinationTimeZone,
  metro: segment.destinationMCity,
});

export const asDeparture = (place: Place) => ({
  origin: place.code,
  originText: place.text,
  originCountoryCode: place.country,
  originTimeZone: place.timeZone,
  originMCity: place.metro,
});

export const asArrival = (place: Place) => ({
  destination: place.code,
  destinationText: place.text,
  destinationCountoryCode: place.country,
  destinationTimeZone: place.timeZone,
  destinationMCity: place.metro,
});

/**
 * A flight from LAX to JFK gives the fields of JFK to LAX. Location types are not swapped here.
 */
export const reversed = (segment: Segment) => ({
  ...asDeparture(arrivalOf(segment)),
  ...asArrival(departureOf(segment)),
});
