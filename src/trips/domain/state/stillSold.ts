import { type FlownFlights, flownFlights } from '../offers/flownFlights';
import type { MaybeTrip } from '../records/confirmationTrip';
import type { TripsState } from './tripsState';

type Select<Value> = (state: TripsState) => Value;

/**
 * Returns a selector of a partner's offer for a booking, without the parts that are too late to buy. Departures are
 * checked at every read, because a flight may leave while the page is open.
 */
export function stillSold<Offer>(
  offerOf: Select<Offer>,
  tripOf: Select<MaybeTrip>,
  withoutFlown: (offer: NonNullable<Offer>, flown: FlownFlights) => Offer,
): Select<Offer> {
  let last: { offer: Offer; flown: FlownFlights; left: Offer } | undefined;
  return (state) => {
    const offer = offerOf(state);
    const flown = flownFlights(tripOf(state));
    if (!offer || !flown.ids.length) return offer;
    if (last?.offer !== offer || last.flown !== flown)
      last = { offer, flown, left: withoutFlown(offer, flown) };
    return last.left;
  };
}
