import { readWallClock, writeWallClock } from '../../../common/time/wallClock';
import type { BoundOfJourney, JourneyDetails, JourneyLeg, TripListItem } from '../records/tripListItem';
import { BoundType, BoundTypeValue } from '../vocabulary/bookingKinds';
import { sortFlights } from './times';

type Journey = JourneyDetails | null | undefined;

/** Returns the first leg of a bound, from any of the three formats in which the lists send a journey. */
export function getFirstFlightForBoundType(journey: Journey, bound: number): JourneyLeg | null | undefined {
  const list = Array.isArray(journey) ? (journey as (BoundOfJourney & JourneyLeg)[]) : undefined;
  const summary = list?.find((one) => one.bound === bound || one.bound === (BoundTypeValue(bound) || bound));
  if (summary) return summary.firstFlight;

  const flights = journey && !Array.isArray(journey) ? journey.flights : undefined;
  const first = sortFlights(
    (flights ?? []).filter((flight) => flight.boundTypeId === bound),
    (flight) => flight.departureDateTime,
  )[0];
  if (first) return first;

  const legs = (list ?? []).filter((leg) => leg.BoundTypeId === bound);
  return sortFlights(legs, (leg) => leg.FromDateTime)[0] ?? null;
}

type JourneySummary = Pick<
  JourneyLeg,
  | 'FromCityCode'
  | 'FromDateTime'
  | 'ToCityCode'
  | 'ToDateTime'
  | 'FromCityName'
  | 'FromCountryCode'
  | 'ToCityName'
  | 'ToCountryCode'
  | 'DepartureTime'
  | 'ArrivalTime'
  | 'DepartureTerminal'
  | 'ArrivalTerminal'
>;

/** Returns the leg's own value, even if it is null or empty. Only undefined is replaced. */
const firstDefined = <Value>(value: Value, other: Value): Value => (value === undefined ? other : value);

function clockTime(dateTime?: string): string {
  const time = readWallClock(dateTime);
  return time ? writeWallClock(time, 'hh:MM TT') : '';
}

const start = (leg: JourneyLeg) => ({
  cityCode: firstDefined(leg.FromCityCode, leg.sourceCity),
  dateTime: firstDefined(leg.FromDateTime, leg.departureDateTime),
  cityName: firstDefined(leg.FromCityName, leg.sourceCityName),
  countryCode: firstDefined(leg.FromCountryCode, leg.sourceCountryName),
  time: firstDefined(leg.DepartureTime, clockTime(leg.departureDateTime)),
  terminal: firstDefined(leg.DepartureTerminal, leg.departureTerminal),
});

const end = (leg: JourneyLeg): ReturnType<typeof start> => ({
  cityCode: firstDefined(leg.ToCityCode, leg.destinationCity),
  dateTime: firstDefined(leg.ToDateTime, leg.arrivalDateTime),
  cityName: firstDefined(leg.ToCityName, leg.destinationCityName),
  countryCode: firstDefined(leg.ToCountryCode, leg.destinationCountryName),
  time: firstDefined(leg.ArrivalTime, clockTime(leg.arrivalDateTime)),
  terminal: firstDefined(leg.ArrivalTerminal, leg.arrivalTerminal),
});

/**
 * Returns the journey from the departure to the start of the return flight, which is the time of a stay. Without a
 * return flight, the journey ends with the arrival of the first leg.
 */
export function getJourneyData(journey?: Journey): JourneySummary {
  const outboundFlight = getFirstFlightForBoundType(journey, BoundType.OUTBOUND);
  const inboundFlight = getFirstFlightForBoundType(journey, BoundType.INBOUND);
  const first = outboundFlight ?? inboundFlight;
  if (!first) return {};

  const from = start(first);
  const to = outboundFlight && inboundFlight ? start(inboundFlight) : end(first);
  return {
    FromCityCode: from.cityCode,
    FromDateTime: from.dateTime,
    ToCityCode: to.cityCode,
    ToDateTime: to.dateTime,
    FromCityName: from.cityName,
    FromCountryCode: from.countryCode,
    ToCityName: to.cityName,
    ToCountryCode: to.countryCode,
    DepartureTime: from.time,
    ArrivalTime: to.time,
    DepartureTerminal: from.terminal,
    ArrivalTerminal: to.terminal,
  };
}

export const getDestinationFromTrip = (item?: TripListItem | null) => ({
  cityCode: item?.ToCityCode,
  timestamp: item?.ToDateTime,
  cityName: item?.ToCityName || item?.ToCity,
  arrivalTime: item?.ArrivalTime,
});
