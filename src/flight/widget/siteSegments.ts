import type { FlightSearchDetails, PlaceField, Segment } from '../../search/form/flightForm';
import { flightValidation } from '../webcommon/flightValidation';
import { isPlaceText } from '../webcommon/helpers/text';

/** Error messages of one flight by field. Empty or missing if the field is valid. */
export type SegmentCheck = { RETURN?: string; DEPART?: string; FROM?: string; TO?: string };

// The form fills this table with the texts of the current language.
const messages = flightValidation.globalMessage.flight;

/** True if the text is no place but only a number or a single letter. */
export const isNumberOrCode = (text: string): boolean => !isPlaceText(text);

export function validateCityAirport(text: string, side: PlaceField): string | undefined {
  const isOrigin = side === 'FROM';
  if (!text) return isOrigin ? messages.emptyOrigin : messages.emptyDestination;
  if (isNumberOrCode(text)) return isOrigin ? messages.invalidOrigin : messages.invalidDestination;
  return undefined;
}

export function validateLocations(segment: Segment): Pick<SegmentCheck, PlaceField> {
  const FROM = validateCityAirport(segment.originText, 'FROM');
  const TO = validateCityAirport(segment.destinationText, 'TO');
  const isSamePlace =
    (segment.origin || segment.originText) === (segment.destination || segment.destinationText);
  return !FROM && !TO && isSamePlace ? { FROM: messages.sameOriginAndDestination, TO } : { FROM, TO };
}

export function validateDate(date: Segment['date'] | undefined, kind: 'DEPART' | 'RETURN'): string {
  if (date) return '';
  return kind === 'DEPART' ? messages.emptyDepartureDate : messages.emptyReturnDate;
}

export function validateDateOrder(segments: Segment[], index: number): string | undefined {
  const date = segments[index]?.date;
  const before = segments[index - 1]?.date;
  return date && before && date < before ? messages.invalidDepartureDate : undefined;
}

export function validateSegmentDate(
  form: FlightSearchDetails,
  segment: Segment,
  index: number,
): Pick<SegmentCheck, 'DEPART' | 'RETURN'> {
  const isPlainRoundTrip = form.tripType === 'ROUNDTRIP' && !form.isOpenJaw;
  if (isPlainRoundTrip && index === 1) return {};
  const check: SegmentCheck = { DEPART: validateDate(segment.date, 'DEPART') };
  if (isPlainRoundTrip && index === 0) check.RETURN = validateDate(form.segments[1]?.date, 'RETURN');
  if (!check.DEPART && !check.RETURN) check.DEPART = validateDateOrder(form.segments, index);
  return check;
}

export const validateSegments = (form: FlightSearchDetails): SegmentCheck[] =>
  form.segments.map((segment, index) => ({
    ...validateSegmentDate(form, segment, index),
    ...validateLocations(segment),
  }));

/** Returns the form with the trip type that matches its two flights: a round trip, an open jaw or a multi-city trip. */
export function updateSearchTripType(form: FlightSearchDetails): FlightSearchDetails {
  const [outbound, inbound] = form.segments;
  if (!outbound || !inbound || form.segments.length !== 2) return form;
  const endsAtStart = outbound.origin === inbound.destination;
  const leavesFromArrival = outbound.destination === inbound.origin;
  return {
    ...form,
    tripType: endsAtStart || leavesFromArrival ? 'ROUNDTRIP' : 'MULTICITY',
    isOpenJaw: endsAtStart !== leavesFromArrival,
  };
}
