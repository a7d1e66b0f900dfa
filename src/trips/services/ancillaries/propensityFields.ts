import { getUniqueAirlinesFromTrips } from '../../domain/booking/tripFlights';
import type { Trip } from '../../domain/records/confirmationTrip';

// Values for the purchase forecast, in the format of its service.

export const getAirlineCode = (trips?: readonly Trip[] | null): string =>
  getUniqueAirlinesFromTrips(trips ?? [])
    .filter(Boolean)
    .join('|');

export const getPaxCount = (
  passengers: readonly { paxType?: string }[] | null | undefined,
  paxType: string,
): number => passengers?.filter((passenger) => passenger.paxType === paxType).length ?? 0;

const tiers = ['Platinum', 'Gold', 'Silver', 'Bronze'];

/** Returns 1 for the best tier, and 0 for no tier. */
export const getTier = (tier?: string): number => tiers.indexOf(tier ?? '') + 1;

const classes: Readonly<Record<string, string>> = {
  C: 'BUSINESS',
  F: 'FIRST',
  W: 'PREMIUMECONOMY',
  BUSINESS: 'BUSINESS',
  PREMIUMECONOMY: 'PREMIUMECONOMY',
  FIRST: 'FIRST',
};

export const getClassOfService = (code?: string): string => classes[code ?? ''] ?? 'ECONOMY';

const tripTypes = ['NONE', 'ONEWAYTRIP', 'ROUNDTRIP', 'OPENJAW', 'MULTICITY', 'ALL', 'ONEWAYANDROUNDTRIP'];

export const getTripType = (tripType?: number): string => tripTypes[tripType ?? -1] ?? '';
