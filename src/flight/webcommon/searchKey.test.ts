import type { Criteria } from '../store/types';
import { createListingDeeplink } from './linkBackToResults';
import { getSearchKey, updateSearchDeeplink } from './searchKey';

const QUERY = '?d1=LAX&r1=JFK&dt1=06/15/2025&ad=1&cl=Coach';

test.each([
  ['a query with a search id', `${QUERY}&sid=12345`, ''],
  ['a query in lower case', QUERY.toLowerCase(), getSearchKey(QUERY)],
  ['an incomplete second flight', `${QUERY}&d2=JFK&d3=A&r3=B&dt3=C`, getSearchKey(QUERY)],
  ['children under ten', `${QUERY}&childage=c0-5c1-9`, `${getSearchKey(QUERY)}7-7`],
  [
    'children in a merged query',
    updateSearchDeeplink(`${QUERY}&childage=c0-5`, ''),
    `${getSearchKey(QUERY)}7`,
  ],
  ['an infant and an older child', `${QUERY}&childage=c0-10c1-1L`, getSearchKey(QUERY)],
])('getSearchKey returns the right key for %s', (_name, query, key) => {
  expect(getSearchKey(query)).toBe(key);
});

test('a redirect replaces only the search parameters of the current query', () => {
  const current = '?sid=7&d1=A&r1=B&dt1=1&d2=B&r2=C&dt2=2&test=on';
  expect(updateSearchDeeplink('/?d1=x&r1=y&dt1=3&ad=2', current)).toBe('&d1=X&r1=Y&dt1=3&test=on&ad=2');
  expect(updateSearchDeeplink('/?d1=x', current, 'whole=1')).toBe('whole=1');
});

test('the link back to the results uses the flight dates exactly as written', () => {
  const flight = {
    originAirportCode: 'LAX',
    destinationAirportCode: 'JFK',
    flightDate: '2025-12-31T23:30:00',
  };
  const numTravelers = {
    adults: 3,
    seniors: 1,
    children: 2,
    seatInfants: 1,
    lapInfants: 0,
    childAge: ['', 7],
  };
  const criteria = { tripType: 1, seatClass: 1, flights: [flight], numTravelers } as Criteria;
  expect(createListingDeeplink(criteria)).toBe(
    't=f&tripType=1&ad=3&se=1&ch=2&infs=1&infl=0&childAge=c1-7&class=1&segments=LAXJFK20251231&pos=us&ulang=en',
  );
  expect(createListingDeeplink({ ...criteria, flights: [] })).toBe('&pos=us&ulang=en');
});
