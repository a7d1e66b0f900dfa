import type { LoungeInfo, TripFlight } from '../../domain/records/confirmationTrip';
import { BoundTypeValue } from '../../domain/vocabulary/bookingKinds';

export type BoundFlight = TripFlight & { bound?: string | number };

const boundText = (bound?: string | number | null) => BoundTypeValue(Number(bound)) || String(bound ?? '');

/**
 * The flight of each of a traveller's entries. They name only number and direction, which two flights may share: the
 * n-th entry is then for the n-th of them.
 */
export function flightsOfLounges(
  entries: readonly LoungeInfo[] | null | undefined,
  flights: readonly BoundFlight[],
): (BoundFlight | undefined)[] {
  const left = [...flights];
  return (entries ?? []).map((entry) => {
    const named = left.filter(({ flightNumber }) => flightNumber === entry?.flightNumber);
    const way = boundText(entry?.flightBoundType);
    const flight = named.find(({ bound }) => boundText(bound) === way) ?? named[0];
    if (flight) left.splice(left.indexOf(flight), 1);
    return flight;
  });
}
