/*
 * Computes the list of flights after each change to the search form, without altering the old
 * list. A plain round trip stores its return as a real second flight, so edits are applied first
 * and the return is then rebuilt from the first flight. Open-jaw and multi-city trips skip that
 * step, and there a new destination only moves the start of the next flight. The caller stores the
 * returned list and sets the trip type itself.
 */
import { addDays } from '../../../common/time/dates';
import type { FlightSearchDetails, LocationSuggestion, Segment, TripType } from '../types';
import { arrivalOf, asArrival, asDeparture, noPlace, reversed, suggestedPlace } from './formPlaces';

export type SegmentChange = { segIndex: number; segField: string; value: unknown };

/** Departure time of a flight if the traveller has no preference. */
export const ANY_TIME = '1100';

export const emptySegment: Segment = {
  ...asDeparture(noPlace),
  ...asArrival(noPlace),
  date: null,
  departureTime: ANY_TIME,
};

/** Returns a new flight that starts where the last one ended, a week later. */
export const flightAfter = (last: Segment): Segment => ({
  ...last,
  ...asDeparture(arrivalOf(last)),
  ...asArrival(noPlace),
  floctype: last.tloctype,
  tloctype: '',
  date: last.date ? addDays(last.date, 7) : null,
});

/**
 * An index outside the list changes nothing, so callers may pass `segIndex + 1` for the last
 * flight. Flights that are not changed keep their objects.
 */
const changeAt = (segments: Segment[], index: number, change: (segment: Segment) => Segment) =>
  segments.map((segment, place) => (place === index ? change(segment) : segment));

/** True if the return flight is simply the reversed outbound flight. */
const mirrorsReturn = ({ tripType, isOpenJaw }: FlightSearchDetails) =>
  tripType === 'ROUNDTRIP' && !isOpenJaw;

/**
 * Looks at the first flight alone. US to US gives true and US to CA gives false; if either country
 * is missing, the caller's value is returned.
 */
export function isDomestic([first]: Segment[], otherwise: boolean): boolean {
  if (!first?.originCountoryCode || !first.destinationCountoryCode) return otherwise;
  return first.originCountoryCode === 'US' && first.destinationCountoryCode === 'US';
}

/** Creates the functions that change the flights of the form. New flights are copies of the template. */
export function createSegmentChanges(template: Segment, keepsLocationTypes: boolean) {
  // Gives an empty record when types are not kept, so the key never appears in the flight.
  const locationType = (type: 'floctype' | 'tloctype', value: string | undefined) =>
    keepsLocationTypes ? { [type]: value } : {};

  const mirrorReturn = (segments: Segment[]) => {
    const first = segments[0];
    if (!first) return segments;
    const places = { ...reversed(first), ...locationType('tloctype', first.tloctype || first.floctype) };
    // Only the places are overwritten, so the return keeps its own date and departure time. With a
    // single flight there is nothing to mirror.
    return changeAt(segments, 1, (segment) => ({ ...segment, ...places }));
  };

  const setPlace = (segments: Segment[], { segIndex, segField, value }: SegmentChange) => {
    const location = value as LocationSuggestion;
    const place = suggestedPlace(location);
    if (segField === 'FROM') {
      const type = locationType('floctype', location.Type || location.floctype || '');
      return changeAt(segments, segIndex, (segment) => ({ ...segment, ...asDeparture(place), ...type }));
    }
    const type = locationType('tloctype', location.Type || location.tloctype || '');
    const changed = changeAt(segments, segIndex, (segment) => ({ ...segment, ...asArrival(place), ...type }));
    // The next flight starts here, unless the traveller picked another place for it. If a place was only typed, its
    // code and text are equal.
    return changeAt(changed, segIndex + 1, (next) =>
      next.origin && next.origin !== next.originText ? next : { ...next, ...asDeparture(place) },
    );
  };

  // An unknown field returns the same list. 'SEGMENT' swaps in a whole flight, so the value must
  // be complete.
  const setValue = (segments: Segment[], change: SegmentChange): Segment[] => {
    const { segIndex, value } = change;
    switch (change.segField) {
      case 'SEGMENT':
        return changeAt(segments, segIndex, () => value as Segment);
      case 'DATE':
        return changeAt(segments, segIndex, (segment) => ({ ...segment, date: value as Segment['date'] }));
      case 'TIME':
        return changeAt(segments, segIndex, (segment) => ({ ...segment, departureTime: value as string }));
      case 'FROM':
      case 'TO':
        return setPlace(segments, change);
      default:
        return segments;
    }
  };

  return {
    change(form: FlightSearchDetails, change: SegmentChange): Segment[] {
      const segments = setValue(form.segments, change);
      // The mirror runs last and wins. On a plain round trip from LAX to JFK, picking BOS as the
      // origin of the return gives JFK again.
      return mirrorsReturn(form) ? mirrorReturn(segments) : segments;
    },

    clearPlace(form: FlightSearchDetails, segIndex: number, end: string): Segment[] {
      if (end !== 'FROM' && end !== 'TO') return form.segments;
      // The same place appears at opposite ends of the two flights. Clearing the origin of LAX to
      // JFK leaves '-JFK' and, for the return, 'JFK-'. Dates stay.
      const [emptied, mirrored, type] =
        end === 'FROM'
          ? [asDeparture(noPlace), asArrival(noPlace), locationType('floctype', '')]
          : [asArrival(noPlace), asDeparture(noPlace), locationType('tloctype', '')];
      const segments = changeAt(form.segments, segIndex, (segment) => ({ ...segment, ...emptied, ...type }));
      return mirrorsReturn(form)
        ? changeAt(segments, 1, (segment) => ({ ...segment, ...mirrored }))
        : segments;
    },

    forTrip(form: FlightSearchDetails, tripType: TripType, count: number): Segment[] {
      // The template stands in when the form has no flights.
      const first = form.segments[0] ?? template;
      if (tripType === 'ONEWAYTRIP') return form.segments.slice(0, 1);
      if (tripType === 'ROUNDTRIP') {
        // The return is new here, so it takes its date and time from the template and its places
        // from the first flight.
        if (form.tripType === 'ONEWAYTRIP') return [...form.segments, { ...template, ...reversed(first) }];
        // From multi-city, the first two flights remain and the second is turned into the return
        // but keeps its date: LAX-JFK and JFK-ORD on 300 become LAX-JFK and JFK-LAX on 300. A form
        // that is already a round trip stays as it is.
        return form.tripType === 'MULTICITY' ? mirrorReturn(form.segments.slice(0, 2)) : form.segments;
      }
      if (tripType !== 'MULTICITY') return form.segments;
      // The mirrored destination was not the traveller's own choice for a second leg, so it is
      // cleared with the date. An open-jaw return is kept whole.
      const segments = mirrorsReturn(form)
        ? changeAt(form.segments, 1, (segment) => ({ ...segment, ...asArrival(noPlace), date: '' }))
        : [...form.segments];
      // Each added flight starts where the one before it ends. With a count of 3, LAX-JFK and
      // 'JFK-' are followed by a flight with both ends blank. A list that is already longer is not
      // cut.
      while (segments.length < count) {
        const start = arrivalOf(segments.at(-1) ?? template);
        segments.push({ ...template, ...asDeparture(start), ...asArrival(noPlace) });
      }
      return segments;
    },
  };
}
