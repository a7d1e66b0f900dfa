import type { LoungeInfo, TripFlight } from '../../domain/records/confirmationTrip';
import { BoundTypeValue } from '../../domain/vocabulary/bookingKinds';

export type BoundFlight = TripFlight & { bound?: string | number };

const boundText = (bound?: string | number | null) => BoundTypeValue(Number(bound)) || String(bound ?? '');

/**
 * Returns the flight for each of a traveller's lounge entries. Entries name only a flight number and a direction, which
 * two flights may share. The first such entry then belongs to the first of these flights, the second to the next.
 */
export function flightsOfLounges(
  entries: readonly LoungeInfo[] | null | undefined,
  flights: readonly BoundFlight[],
): (BoundFlight | undefined)[] {
  const left = [...flights];
  return (entries ?? []).map((entry) => {
    const named = left.filter(({ flightNumber }) => flightNumber === entry?.flightNumber);
    const direction = boundText(entry?.flightBoundType);
    const flight = named.find(({ bound }) => boundText(bound) === direction) ?? named[0];
    if (flight) left.splice(left.indexOf(flight), 1);
    return flight;
  });
}
