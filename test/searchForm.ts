import type { FlightSearchDetails, Segment, Travelers } from '../src/flight/store/types';

/** Returns the local midnight of a day such as "2025-03-07" in seconds, as the search form stores dates. */
export const day = (text: string) => new Date(`${text}T00:00:00`).getTime() / 1000;

export const flight = (
  from: string,
  to: string,
  date: string | number | null = null,
  more: Partial<Segment> = {},
): Segment => ({
  origin: from,
  originText: from && `${from} - City, US`,
  originCountoryCode: 'US',
  originTimeZone: `${from}/zone`,
  originMCity: '',
  destination: to,
  destinationText: to && `${to} - City, US`,
  destinationCountoryCode: 'US',
  destinationTimeZone: `${to}/zone`,
  destinationMCity: '',
  date: typeof date === 'string' ? day(date) : date,
  departureTime: '1100',
  ...more,
});

export const party = (travelers: Partial<Travelers> = {}): Travelers => ({
  adults: 1,
  seniors: 0,
  child: 0,
  infantsOnLap: 0,
  infantsOnSeat: 0,
  childAge: [],
  ...travelers,
});

/** Returns the values of a search form, by default for a round trip in economy. */
export const searchForm = (form: Partial<FlightSearchDetails>): FlightSearchDetails => ({
  segments: [flight('', ''), flight('', '')],
  travelers: party(),
  serviceClass: 1,
  preferredAirline: { code: null, value: null },
  tripType: 'ROUNDTRIP',
  isDirectFlight: false,
  isOpenJaw: false,
  isDomesticSearch: true,
  isFlexibleDate: false,
  travelerClass: false,
  email: '',
  ...form,
});
