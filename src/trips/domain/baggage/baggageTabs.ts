import { getFlightSegmentsForTabbar } from '../booking/flightSegments';
import type { BaggageAnswer } from '../records/baggageAnswer';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getBaggageSegments } from './bagsOnSale';

/** `baggageSegmentId` is the `orderID` of the flight. Bought bags are found by that number. */
type BaggageTab = { id: number; title: string; baggageSegmentId?: number };

export function getBaggageSegmentsForTabbar(trip?: MaybeTrip, answer?: BaggageAnswer | null): BaggageTab[] {
  const flights = getFlightSegmentsForTabbar(trip);
  const titles = getBaggageSegments(answer).map(({ Origin, Destination }, place) =>
    Origin && Destination ? `${Origin} - ${Destination}` : (flights[place]?.title ?? ''),
  );
  // Every flight has a baggage allowance to show, even if no bags are on sale.
  if (!titles.length)
    return flights.map((flight, id) => ({ id, title: flight.title, baggageSegmentId: flight.id }));
  return titles.map((title, id) => {
    // A booking can contain the same route twice.
    const earlier = titles.slice(0, id).filter((other) => other === title).length;
    const flight =
      flights.filter((other) => other.title === title)[earlier] ??
      flights.find((other) => other.title.includes(`${getBaggageSegments(answer)[id]?.Origin} - `));
    return { id, title, baggageSegmentId: flight?.id };
  });
}
