import type { MaybeTrip } from '../records/confirmationTrip';
import { FlightTripType } from '../vocabulary/bookingKinds';
import { getFlights } from './tripFlights';

type FlightSegmentTab = { id?: number; title: string; airlinePNR?: string };

/** Returns a route such as "JFK - ORD". An unknown end is left out. */
export const routeText = (from?: string | null, to?: string | null): string =>
  [from, to].filter(Boolean).join(' - ');

export const getFlightSegmentsForTabbar = (trip?: MaybeTrip): FlightSegmentTab[] =>
  getFlights(trip).map(({ orderID, sourceCity, destinationCity, airlinePNR }) => ({
    id: orderID,
    title: routeText(sourceCity, destinationCity),
    airlinePNR,
  }));

const tripTypeTexts = {
  [FlightTripType.ROUND_TRIP]: 'RoundTrip',
  [FlightTripType.MULTI_CITY]: 'MultiCity',
  [FlightTripType.OPEN_JAW]: 'OpenJaw',
  [FlightTripType.ONE_WAY]: 'OneWay',
  [FlightTripType.ONE_WAY_AND_ROUND_TRIP]: 'OneWayAndRoundTrip',
} as const;

export const getFlightTripType = (tripType?: number): string =>
  globalThis.iLn.SelfServeResources[
    tripTypeTexts[tripType as keyof typeof tripTypeTexts] ?? 'UnknownTripType'
  ];
