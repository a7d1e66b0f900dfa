import { connectServices } from '../../../../test/standIn';
import { listingStore } from '../listing.fixture';
import type { ListingData } from '../listingData';
import { fetchSearchAirlines } from './airlines';
import { impressionRecord } from './impressionRecord';
import { pathPart } from './locationService';
import { propensityBand, sendEvents, sendPageTimeEvents } from './searchAnalytics';

test.each([
  [null, '0-10'],
  ['10', '0-10'],
  ['10.5', '10-20'],
  ['90', '80-90'],
  ['95', '90-100'],
  ['abc', '-1'],
])('a propensity of %p is reported as %s', (score, band) => {
  expect(propensityBand(score)).toBe(band);
});

const flights = [
  { originCity: 'Los Angeles', destinationAirportCode: 'JFK' },
  { originAirportCode: 'JFK', destinationCity: 'Boston' },
];
const answer = (tripType: number) =>
  ({ sid: 7, contracts: [], criteria: { tripType, flights, numTravelers: {} } }) as unknown as ListingData;

test('a finished search reports its loading time once, and that nothing was found', async () => {
  const events: [unknown, unknown][] = [];
  globalThis.NativeUtility = {
    logQXEvent: (_category: unknown, action: unknown, _label: unknown, value: unknown) =>
      events.push([action, value]),
    logGAEvent() {},
    logGA4Event() {},
  } as never;
  globalThis.isEditSearch = true;
  globalThis.startListingSearchTime = Date.now() - 500;
  for (const tripType of [4, 2]) {
    sendPageTimeEvents(answer(tripType));
    await sendEvents(answer(tripType));
  }
  const told = events.map(([action]) => action);
  expect(told.filter((action) => action === 'listing_time_loaded')).toHaveLength(1);
  expect(told.filter((action) => action === 'edit_search_complete')).toHaveLength(1);
  expect(told.filter((action) => action === 'no_result_found_on_search_completed')).toHaveLength(2);
  expect(events[0]?.[1]).toMatchObject({ orgCity: 'Los Angeles', desCity: 'Boston', editsearch: true });
  globalThis.NativeUtility = undefined;
});

test('codes taken from a link cannot change the path of a request', async () => {
  expect(['AA,DL', '../x?y', '..', ''].map(pathPart)).toEqual(['AA,DL', '..%2Fx%3Fy', '', '']);
  const { sent } = connectServices();
  await listingStore().dispatch(fetchSearchAirlines('..', 'JFK'));
  expect(sent).toEqual([]);
});

test('no impression record is created on a phone', async () => {
  const search = { criteria: answer(1).criteria!, contracts: [] };
  await expect(impressionRecord('listing_search', search, {})).rejects.toThrow();
});
