import { useEffect } from 'react';
import { flownFlights, nextFlight } from '../../domain/offers/flownFlights';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { setActiveSegment } from '../../services/seatMap/seatMapActions';
import { getActiveSeatSegmentIdSelector } from '../../services/seatMap/seatMapSelectors';

/** Shows the seats of the next flight that has not left yet. The traveller can still select the others. */
export function useNextFlight(trip?: MaybeTrip): void {
  const isLoaded = Boolean(trip?.bookings?.length);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the booking has loaded
  useEffect(() => {
    const active = getActiveSeatSegmentIdSelector(tripsState()) ?? 0;
    const next = nextFlight(trip);
    if (next !== active && flownFlights(trip).ids.includes(active)) dispatchTrips(setActiveSegment(next));
  }, [isLoaded]);
}
