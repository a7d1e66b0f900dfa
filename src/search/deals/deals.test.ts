/*
 * Tests how service records become deals, and how the functions that request deals call the
 * client, reject and log. `get` and `post` are mocked, so nothing is sent: a test queues an
 * answer, calls a function and checks its result, the arguments of the request and the logged
 * actions. `row` supplies one record with replaceable fields, and `deals` wraps copies of it in an
 * answer of the client's shape.
 */
import { get, post } from '../client/widgetClient';
import { type DealRow, normalizeDeal } from './normalizeDeal';
import {
  getExploreHotelDeals,
  getGeoSuperDeals,
  getMapDeals,
  getMapDealsOnInteractivity,
  getRSFallbackDeals,
} from './siteDeals';
import { getWishlistDeals, setWishlistDeals } from './wishlist';

jest.mock('../client/widgetClient', () => ({ get: jest.fn(), post: jest.fn() }));

const log = jest.fn();
/**
 * Lists the logged actions in order, so a test can also prove that nothing else was logged.
 */
const actions = () => log.mock.calls.map(([{ Action }]) => Action);
/**
 * The cast allows a partial record. Fields left out here, such as the coordinates, are undefined
 * in the result.
 */
const row = (more: Partial<DealRow> = {}) =>
  ({
    totalFare: 120,
    originCityCode: 'NYC',
    destCityCode: 'LON',
    currencySymbol: '£',
    departureDate: '2026-03-05',
    listingDeepLink: '/air/listing?d1=x&class=1',
    superDeal: { bucket: 'Green', yellowRangeLower: 1, yellowRangeHigher: 2 },
    ...more,
  }) as DealRow;
const deals = (count: number) => {
  const data = { rows: Array.from({ length: count }, () => row()), searchedOnUtc: '', uniqueResponseID: 'r' };
  return { status: 200, data, headers: {} };
};

beforeEach(() => {
  // A reset also drops queued answers, so one that a test did not use cannot reach the next test.
  jest.resetAllMocks();
  globalThis.AnalyticsServiceLogEvent = log;
});

// 120.5 becomes the text "120.5", whose decimals "5" are filled up to "50". 120 has no decimals
// and gets "00". The dot stays with the whole amount.
test.each([
  [120, 'LON £120.', '00'],
  [120.5, 'LON £120.', '50'],
  [120.25, 'LON £120.', '25'],
])('a fare of %d is split into whole amount and decimals', (totalFare, destCityPrice, decimalPrice) => {
  expect(normalizeDeal(row({ totalFare }), 0)).toMatchObject({ destCityPrice, decimalPrice });
});

test("a deal's listing link contains its cities, and super deal data can be left out", () => {
  // `d1` keeps its place and only its value x is replaced. The three missing parameters are added
  // at the end.
  expect(normalizeDeal(row(), 0).listingDeepLink).toBe('/air/listing?d1=NYC&class=1&d2=LON&r1=LON&r2=NYC');
  expect(normalizeDeal(row({ listingDeepLink: '/l' }), 0).listingDeepLink).toBe(
    '/l?d1=NYC&d2=LON&r1=LON&r2=NYC',
  );
  expect(normalizeDeal(row(), 0).superDealInfo.indicatorType).toBe('Green');
  expect(normalizeDeal(row(), 0, true).superDealInfo).toEqual({});
});

test('explore filters are sent only when they exclude something', async () => {
  jest.mocked(post).mockResolvedValue(deals(1));
  // Months count from 0, so this is 5 March, expected below as 03-05-2026.
  const day = new Date(2026, 2, 5);
  const explore = (fare: number, hours: number) =>
    getMapDealsOnInteractivity('NYC', undefined, 1, 2, 3, 4, day, day, 7, fare, undefined, hours, hours);
  // 2000 and 12 are the values that exclude nothing. One less of each, as in the next call, has to
  // be sent.
  expect((await explore(2000, 12)).deals).toHaveLength(1);
  expect((await explore(1999, 11)).refID).toBe('r');
  const [[, open], [, narrow]] = jest.mocked(post).mock.calls as [[string, object], [string, object]];
  expect(Object.keys(open)).not.toEqual(expect.arrayContaining(['totalFare']));
  expect(open).toMatchObject({ fromDate: '03-05-2026', tripDuration: '7' });
  expect(narrow).toMatchObject({ totalFare: '1999', totalFlightDuration: '11', totalLayoverDuration: '11' });
});

test('too few deals, an unreadable response or none reject with the expected reason', async () => {
  jest.mocked(get).mockResolvedValueOnce(deals(2));
  await expect(getMapDeals('NYC', '7/x')).rejects.toBeNull();
  // The slash in "7/x" is encoded, so it stays part of one path segment.
  expect(get).toHaveBeenCalledWith({ name: 'mapDeals', url: 'NYC/7%2Fx' });
  jest.mocked(get).mockResolvedValueOnce(deals(1));
  await expect(getGeoSuperDeals()).rejects.toBeUndefined();
  // Undefined is what the client returns after a failed request.
  jest.mocked(get).mockResolvedValueOnce(undefined);
  await expect(getRSFallbackDeals()).rejects.toBeInstanceOf(Error);
  jest.mocked(get).mockResolvedValueOnce({ status: 200, data: 'no JSON', headers: {} });
  await expect(getExploreHotelDeals('LON')).rejects.toBeNull();
  // The four rejections together leave just these two events.
  expect(actions()).toEqual(['noresponse', 'no_deal']);
});

test('fallback deals for recent searches are general ones, or those of an airport on request', async () => {
  jest.mocked(get).mockResolvedValue(deals(2));
  expect(await getRSFallbackDeals()).toMatchObject({ dealType: 'staticDeals', uniqueResponseID: 'r' });
  expect(get).toHaveBeenLastCalledWith('recentSearchFallbackDeals');
  const { deals: found } = await getRSFallbackDeals('exploreDeals');
  // Unlike the map deals of `findMapDeals`, these keep their super deal data.
  expect(found[0]!.properties.superDealInfo.indicatorType).toBe('Green');
  expect(get).toHaveBeenLastCalledWith(expect.stringContaining('/AirportCode/Economy,Zentaro,'));
});

test('a wishlist deal expires when its trip begins, and loading an empty wishlist rejects', async () => {
  jest.mocked(post).mockResolvedValueOnce({ status: 200, data: 'stored', headers: {} });
  expect(await setWishlistDeals(normalizeDeal(row(), 0))).toBe('stored');
  // The expiry is the start of the record's departure date in UTC.
  expect(post).toHaveBeenCalledWith(
    expect.stringContaining('/profiles/PublicApi/v1/PersonNote/WishList'),
    { SubscriptionData: [expect.objectContaining({ expiry: '2026-03-05T00:00:00.000Z' })] },
    expect.anything(),
  );
  // The request succeeds here, yet an empty list counts as a failure and is logged as one.
  jest.mocked(get).mockResolvedValueOnce({ status: 200, data: [], headers: {} });
  await expect(getWishlistDeals()).rejects.toBeNull();
  expect(actions()).toEqual(['wishlist_postapi_success', 'wishlist_getapi_failure']);
});
