import { getUniqueAirlinesFromTrips } from '../../domain/booking/tripFlights';
import type { Trip } from '../../domain/records/confirmationTrip';

// The words in which the forecast of purchases is asked for.

export const getAirlineCode = (trips?: readonly Trip[] | null): string =>
  getUniqueAirlinesFromTrips(trips ?? [])
    .filter(Boolean)
    .join('|');

export const getPaxCount = (
  passengers: readonly { paxType?: string }[] | null | undefined,
  paxType: string,
): number => passengers?.filter((passenger) => passenger.paxType === paxType).length ?? 0;

const tiers = ['Platinum', 'Gold', 'Silver', 'Bronze'];

/** The best one is 1, none is 0. */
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
