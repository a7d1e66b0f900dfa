import { type FlownFlights, flownFlights } from '../offers/flownFlights';
import type { MaybeTrip } from '../records/confirmationTrip';
import type { TripsState } from './tripsState';

type Select<Value> = (state: TripsState) => Value;

/**
 * The selector of what a partner offers for a booking, without that for which it is too late. Asked at each reading: the
 * flight may leave while the page is open.
 */
export function stillSold<Offer>(
  offerOf: Select<Offer>,
  tripOf: Select<MaybeTrip>,
  rest: (offer: NonNullable<Offer>, flown: FlownFlights) => Offer,
): Select<Offer> {
  let last: { offer: Offer; flown: FlownFlights; left: Offer } | undefined;
  return (state) => {
    const offer = offerOf(state);
    const flown = flownFlights(tripOf(state));
    if (!offer || !flown.ids.length) return offer;
    if (last?.offer !== offer || last.flown !== flown) last = { offer, flown, left: rest(offer, flown) };
    return last.left;
  };
}
