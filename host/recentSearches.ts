import type { RecentSearch } from './hostState';

type SearchRecord = {
  tripType?: string | number;
  seatClass?: number;
  numTravelers?: Record<string, unknown>;
  flights?: { originAirportCode: string; destinationAirportCode: string; flightDate: string }[];
};

const most = 4;

function describe({
  flights = [],
  tripType,
  seatClass,
  numTravelers = {},
}: SearchRecord): RecentSearch | undefined {
  const first = flights[0];
  if (!first) return undefined;
  const segments = flights.map(
    (flight) =>
      flight.originAirportCode +
      flight.destinationAirportCode +
      String(flight.flightDate).slice(0, 10).replaceAll('-', ''),
  );
  const count = (name: string) => Number(numTravelers[name]) || 0;
  const search =
    `?tripType=${{ ONEWAYTRIP: 1, ROUNDTRIP: 2, MULTICITY: 4 }[String(tripType)] ?? tripType}` +
    `&ad=${count('adults')}&se=${count('seniors')}&ch=${count('children')}&infs=${count('seatInfants')}` +
    `&infl=${count('lapInfants')}&class=${seatClass ?? 1}&airpref=&curr=&segments=${segments.join('-')}`;
  return {
    key: segments.join(),
    title: `${first.originAirportCode} to ${first.destinationAirportCode}`,
    search,
  };
}

/** The newest search first, each once. */
export function keepRecentSearch(kept: RecentSearch[], record: SearchRecord): RecentSearch[] {
  const added = describe(record);
  return added ? [added, ...kept.filter(({ key }) => key !== added.key)].slice(0, most) : kept;
}
