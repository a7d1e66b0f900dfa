import type { RecentSearch } from './hostState';

type SearchRecord = {
  flightType?: string;
  seatClass?: number;
  numTravelers?: Record<string, unknown>;
  flights?: { originAirportCode: string; destinationAirportCode: string; flightDate: string }[];
};

const most = 4;
const tripTypes: Readonly<Record<string, number>> = { ONE_WAY: 1, ROUND_TRIP: 2, MULTI_CITY: 4 };

const dayText = (day: string) =>
  new Date(`${day}T00:00:00Z`).toLocaleDateString('en-US', {
    month: 'short',
    day: 'numeric',
    timeZone: 'UTC',
  });

function describe({
  flights = [],
  flightType = '',
  seatClass,
  numTravelers = {},
}: SearchRecord): RecentSearch | undefined {
  if (!flights.length) return undefined;
  const legs = flights.map(({ originAirportCode: from, destinationAirportCode: to, flightDate }) => {
    const day = String(flightDate).slice(0, 10);
    return { name: `${from} to ${to}`, day: dayText(day), segment: from + to + day.replaceAll('-', '') };
  });
  const segments = legs.map(({ segment }) => segment);
  const count = (name: string) => Number(numTravelers[name]) || 0;
  const ages = [numTravelers.childAge ?? []].flat().map((age, index) => (age ? `c${index}-${age}` : ''));
  const search =
    `?tripType=${tripTypes[flightType] ?? ''}` +
    `&ad=${count('adults')}&se=${count('seniors')}&ch=${count('children')}&infs=${count('seatInfants')}` +
    `&infl=${count('lapInfants')}&class=${seatClass ?? 1}&airpref=&curr=&segments=${segments.join('-')}` +
    `&childAge=${ages.join('')}`;
  const names = flightType === 'ROUND_TRIP' ? legs.slice(0, 1) : legs;
  const days = new Set([legs[0]!.day, legs.at(-1)!.day]);
  return {
    key: segments.join(),
    title: `${names.map(({ name }) => name).join(', ')} · ${[...days].join(' – ')}`,
    search,
  };
}

export function addRecentSearch(searches: RecentSearch[], record: SearchRecord): RecentSearch[] {
  const added = describe(record);
  return added ? [added, ...searches.filter(({ key }) => key !== added.key)].slice(0, most) : searches;
}
