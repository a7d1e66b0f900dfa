import type { ContractFlight, ContractTrip, Criteria } from '../../../store/types';

/** One flight of the search, with the field names of the travel requirements widget. */
export type TripDetails = {
  originAirportCode: string;
  originCountry?: string;
  originCountryName?: string;
  departureDate: string;
  destinationAirportCode: string;
  destinationCountry?: string;
  destinationCountryName?: string;
  arrivalDate: string;
};

type Trips = readonly Pick<ContractTrip, 'ListOfFlight'>[];
type Search = Pick<Criteria, 'flights' | 'isInternationalSearch'>;

/**
 * Returns one entry for each flight searched for, with the airports and dates of the fare. If the fare has no such
 * flight, those of the search are used.
 */
export function getTripsDetails(criteria: Search, trips: Trips): TripDetails[] {
  return criteria.flights.map((searched, index) => {
    const flights = trips[index]?.ListOfFlight ?? [];
    const first = flights[0];
    const last = flights.at(-1);
    return {
      originAirportCode: first?.DepartureAirport ?? searched.originAirportCode,
      originCountry: first ? first.DepartureCountryCode : searched.originCountoryCode,
      originCountryName: first ? first.DepartureCountryName : searched.originCountryName,
      departureDate: first?.departDate ?? searched.flightDate,
      destinationAirportCode: last?.ArrivalAirport ?? searched.destinationAirportCode,
      destinationCountry: last ? last.ArrivalCountryCode : searched.destinationCountoryCode,
      destinationCountryName: last ? last.ArrivalCountryName : searched.destinationCountryName,
      arrivalDate: last?.arrivalDate ?? searched.flightDate,
    };
  });
}

type SegmentType = 'OUTBOUND' | 'RETURN';
type Segment = {
  segmentType: SegmentType;
  segmentSubType?: 'TRANSIT';
  origin: { airportCode: string };
  destination: { airportCode: string };
};

/**
 * On international trips, the way to the first stop is a segment of its own, because travellers may have to pass a
 * border there.
 */
function sherpaV2Segment(
  flights: readonly ContractFlight[],
  segmentType: SegmentType,
  isInternational: boolean,
): Segment[] {
  const first = flights[0];
  const last = flights.at(-1);
  if (!first || !last) return [];
  const segment = (from: string, to: string, isTransit = false): Segment => ({
    segmentType,
    ...(isTransit && { segmentSubType: 'TRANSIT' }),
    origin: { airportCode: from },
    destination: { airportCode: to },
  });
  const { DepartureAirport, ArrivalAirport } = first;
  if (!isInternational || flights.length === 1) return [segment(DepartureAirport, last.ArrivalAirport)];
  return [segment(DepartureAirport, ArrivalAirport, true), segment(ArrivalAirport, last.ArrivalAirport)];
}

/** Returns one request for both the outbound and the return flight. */
export const sherpaV2Request = (language: string, trips: Trips, criteria: Search) => ({
  placement: 'mmb',
  language,
  segments: trips
    .slice(0, 2)
    .flatMap(({ ListOfFlight }, index) =>
      sherpaV2Segment(
        ListOfFlight,
        index === 0 ? 'OUTBOUND' : 'RETURN',
        Boolean(criteria.isInternationalSearch),
      ),
    ),
});
