import { hasAllExtraBaggagesPurchased } from '../../../domain/baggage/bagsOnSale';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import { hasAllSeatsPurchasedForTrip } from '../../../domain/seats/boughtSeats';
import { getIsSeatMapAvailable } from '../../../domain/seats/readSeatMap';
import { getAddonsSourceMappingSelector } from '../../../domain/state/tripsSelectors';
import type { TripsState } from '../../../domain/state/tripsState';
import { AncillaryServiceNames } from '../../../domain/vocabulary/additionalServices';
import { getBaggageDataSelector } from '../../baggage/baggageSelectors';
import { getSeatMapSelector } from '../../seatMap/seatMapSelectors';

export type Propensities = readonly { type?: string; value: number }[] | null;

const NONE = 'NA';

/**
 * Returns the type of the top recommendation, or "NA" if there is none. Skips seats and bags if no more of them can be
 * bought.
 */
export function leadingOffer(
  state: TripsState,
  trip: MaybeTrip,
  guid?: string,
  ranking?: Propensities,
): string {
  const seatMap = getSeatMapSelector(state);
  const bags = getBaggageDataSelector(state);
  const isOpen: Readonly<Record<string, boolean | undefined>> = {
    [AncillaryServiceNames.SEAT]:
      getIsSeatMapAvailable(seatMap) && !hasAllSeatsPurchasedForTrip(trip, seatMap, guid),
    [AncillaryServiceNames.BAGGAGE]: Boolean(bags?.IsBaggageAvailable) && !hasAllExtraBaggagesPurchased(bags),
  };
  const first = (ranking ?? []).find(({ type = '' }) => isOpen[type] ?? true);
  return (first && first.value > 0 && first.type) || NONE;
}

/** Returns the place in the app from which an item was added to the cart. */
export function sourceOf(state: TripsState, key: string | number): string | undefined {
  const source = getAddonsSourceMappingSelector(state)?.[key];
  return typeof source === 'string' ? source : undefined;
}
