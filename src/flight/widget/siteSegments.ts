import type { FlightSearchDetails, PlaceField, Segment } from '../../search/form/flightForm';
import { flightValidation } from '../webcommon/flightValidation';
import { isPlaceText } from '../webcommon/helpers/text';

/** The messages of one flight, field by field; an empty text where a field was checked and is right. */
export type SegmentCheck = { RETURN?: string; DEPART?: string; FROM?: string; TO?: string };

// The form fills this table with the texts of the current language.
const messages = flightValidation.globalMessage.flight;

/** Whether a text is a bare number or a single letter typed by hand and no place. */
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

/** The form with the trip type that its two flights make: a return, an open jaw or two separate flights. */
export function updateSearchTripType(form: FlightSearchDetails): FlightSearchDetails {
  const [out, back] = form.segments;
  if (!out || !back || form.segments.length !== 2) return form;
  const endsAtStart = out.origin === back.destination;
  const leavesFromArrival = out.destination === back.origin;
  return {
    ...form,
    tripType: endsAtStart || leavesFromArrival ? 'ROUNDTRIP' : 'MULTICITY',
    isOpenJaw: endsAtStart !== leavesFromArrival,
  };
}
