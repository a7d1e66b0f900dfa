import { addRecentSearch } from './recentSearches';

const flight = (originAirportCode: string, destinationAirportCode: string, day: string) => ({
  originAirportCode,
  destinationAirportCode,
  flightDate: `2099-11-${day}T00:00:00`,
});
const out = flight('LAX', 'FCO', '15');

// The host's numbers for trip types differ from those in links.
it.each([
  ['ONE_WAY', 1, 1, [out], 'LAX to FCO · Nov 15'],
  ['ROUND_TRIP', 0, 2, [out, flight('FCO', 'LAX', '25')], 'LAX to FCO · Nov 15 – Nov 25'],
  ['MULTI_CITY', 2, 4, [out, flight('CDG', 'LAX', '25')], 'LAX to FCO, CDG to LAX · Nov 15 – Nov 25'],
])(
  'a recent search of type %s is reopened with its trip type and travellers',
  (flightType, tripType, inLink, flights, title) => {
    const numTravelers = { adults: 1, children: 1, childAge: ['5'] };
    const [search] = addRecentSearch([], { flightType, tripType, flights, numTravelers } as object);
    expect(search?.title).toBe(title);
    const link = new URLSearchParams(search?.search);
    expect([link.get('tripType'), link.get('ch'), link.get('childAge')]).toEqual([`${inLink}`, '1', 'c0-5']);
  },
);
