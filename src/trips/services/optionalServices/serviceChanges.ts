import { getFlightsV2 } from '../../domain/booking/tripFlights';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { ContractDetail } from './optionalServicesActions';

type Code = string | null | undefined;

const isChanged = (chosen: Code, stored: Code): boolean => Boolean(chosen) && chosen !== stored;
export const isMealPreferenceChanged = isChanged;
export const isSpecialRequestChanged = isChanged;

/** Frequent-flyer number for one airline of the booking. */
export type FrequentFlyerEntry = { code?: string; value: string };
type Entries = readonly FrequentFlyerEntry[];

export const isFrequentFlyerEntered = (entries: Entries = [], initial: Entries = []): boolean =>
  entries.some(({ value }) => value?.trim()) && JSON.stringify(entries) !== JSON.stringify(initial);

/** Returns whether there are changes to save. */
export const validUpdateOptionalServiceRequest = (
  meal: Code,
  request: Code,
  entries: Entries,
  storedMeal: Code,
  storedRequest: Code,
  initialEntries: Entries,
): boolean =>
  isMealPreferenceChanged(meal, storedMeal) ||
  isSpecialRequestChanged(request, storedRequest) ||
  isFrequentFlyerEntered(entries, initialEntries);

/** Returns the airlines of a booking, with one entry for each system (`engine`) that sold their flights. */
export function getContractDetailsFromConfirmation(trip?: MaybeTrip, guid?: string | null): ContractDetail[] {
  const pairs = new Map<string, ContractDetail>();
  for (const { airlineCode: airline, engine } of getFlightsV2(trip, guid)) {
    const name = `${airline} ${engine}`;
    if (!pairs.has(name)) pairs.set(name, { airline, engine });
  }
  return [...pairs.values()];
}
