import { Alert } from 'react-native';
import { connectServices } from '../../../../test/standIn';
import { pause, stopClock, until } from '../../../../test/waiting';
import { toStamp } from '../../../common/time/dates';
import { airHistory } from '../../config/airHistory';
import { getDataFromLocalStorage, saveInLocalStorage } from '../../config/airStorage';
import { changeTab } from '../list/tabs';
import { type ListingStore, listingStore, ROUND_TRIP } from '../listing.fixture';
import type { ListingAnswer } from '../listingData';
import { showSearchAnimatonLoader } from '../screen/Listing';
import { initListing } from './initListing';

/** Imitates the results page without rendering it. Follows the URL until the page is closed. */
function openPage(store: ListingStore, query = ROUND_TRIP) {
  airHistory.push(`/air/listing?${query}`);
  let isOpen = true;
  const follow = () =>
    isOpen && where() === '/air/listing' && store.dispatch(initListing(airHistory.location.search));
  const stop = airHistory.listen(() => setTimeout(follow, 100));
  void store.dispatch(initListing(airHistory.location.search, false, true));
  return {
    close() {
      isOpen = false;
      stop();
    },
  };
}

const isComplete = (store: ListingStore) => () => store.getState().airListing.listing.isSearchCompleted;
const countOf = (store: ListingStore) => store.getState().airListing.contractList.contracts.length;

const isListing = ({ path }: { path: string }) => path.endsWith('/listing/listing');
const slowly = (request: { path: string }) =>
  isListing(request) ? new Promise<void>((answer) => setTimeout(answer, 300)) : undefined;
/** Waits until all delayed responses have arrived. */
const later = () => pause(1000);
const where = () => airHistory.location.pathname;

let alert: jest.SpyInstance;
const alertTexts = () => alert.mock.calls.map(([, text]) => text);
beforeEach(() => {
  stopClock();
  jest.restoreAllMocks();
  alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
});

test('one search is sent once, and coming back only checks that its results are still valid', async () => {
  const services = connectServices({ intercept: slowly });
  const store = listingStore();
  const page = openPage(store);
  await until(isComplete(store));
  expect(services.callsOf('parsedeeplink')).toHaveLength(1);
  expect(services.callsOf('/listing/listing').map(({ body }) => body.isImp)).toEqual([true, false]);
  expect(airHistory.location.search).toMatch(/^\?sid=\d+&/);
  expect(store.getState().flightSearchDetails.segments[0]).toMatchObject({
    origin: 'LAX',
    destination: 'JFK',
  });

  page.close();
  const shown = store.getState().airListing.contractList.contracts;
  airHistory.push('/air/review?cid=1');
  airHistory.goBack();
  for (const _visit of ['first', 'second']) {
    await store.dispatch(initListing(airHistory.location.search, false, true));
    expect(store.getState().airListing.contractList.contracts).toBe(shown);
  }
  expect(services.callsOf('getflightlistingstatus')).toHaveLength(2);
  expect(services.callsOf('/listing/listing')).toHaveLength(2);
});

test('the first fares are shown early, and the list then stays unchanged until the search has finished', async () => {
  const answers = [3, 5, 8];
  const counts = new Set<number>();
  const { callsOf } = connectServices({
    intercept: (request, body) => {
      if (!isListing(request)) return undefined;
      const { Data, ...rest } = body as ListingAnswer;
      const count = answers.shift()!;
      const contracts = Data!.contracts!.slice(0, count);
      return { ...rest, Data: { ...Data, contracts, IsSearchCompleted: count === 8 } };
    },
  });
  const store = listingStore();
  store.subscribe(() => counts.add(countOf(store)));
  openPage(store).close();
  await until(isComplete(store));
  const steps = callsOf('/listing/listing').map(({ body }) => [body.isImp, body.locCount]);
  expect(steps).toEqual([
    [true, 0],
    [false, 0],
    [false, 3],
  ]);
  expect(countOf(store)).toBe(8);
  expect(counts).not.toContain(5);
});

test('a tab chosen during the search stays selected and gets all fares', async () => {
  const { callsOf } = connectServices({ intercept: slowly });
  const store = listingStore();
  openPage(store).close();
  await until(() => callsOf('/listing/listing').length === 2 && countOf(store) > 0);
  await store.dispatch(changeTab('shortest'));
  await until(isComplete(store));
  const { filter, tabs } = store.getState().airListing;
  expect([filter.selectedFlightFilter?.selectedTab, tabs.selectedTab]).toEqual(['shortest', 'shortest']);
  expect(filter.totalResult).toBe(144);
});

test('responses to an earlier search are ignored, and its requests stop', async () => {
  const { callsOf } = connectServices({ intercept: slowly });
  const store = listingStore();
  openPage(store).close();
  await until(() => callsOf('/listing/listing').length === 1);
  const first = callsOf('/listing/listing')[0]!.body.sid;
  openPage(store, ROUND_TRIP.replace('r1=JFK', 'r1=BOS').replace('d2=JFK', 'd2=BOS')).close();
  await until(isComplete(store));
  await later();
  const asked = callsOf('/listing/listing').map(({ body }) => body.sid);
  expect(asked.filter((sid) => sid === first)).toHaveLength(1);
  const { listing } = store.getState().airListing;
  expect(listing.sid).not.toBe(first);
  expect(listing.criteria?.flights[0]?.destinationAirportCode).toBe('BOS');
});

test('a search that finishes in the background changes neither the open page nor the search form', async () => {
  connectServices({ intercept: slowly });
  const store = listingStore();
  openPage(store).close();
  await until(() => countOf(store) > 0);
  airHistory.push('/air/review?cid=1');
  const typed = store.getState().flightSearchDetails;
  await until(isComplete(store));
  expect(where() + airHistory.location.search).toBe('/air/review?cid=1');
  expect(store.getState().flightSearchDetails).toBe(typed);
});

const noData = (request: { path: string }) => (isListing(request) ? { RedirectURL: '/?' } : undefined);
const webPage = (request: { path: string }) =>
  isListing(request) ? '<html>Sign in to the Wi-Fi</html>' : undefined;
const unreadable = (request: { path: string }) =>
  isListing(request) ? { Data: { IsSearchCompleted: true, contracts: [null] } } : undefined;
const emptyRecord = (request: { path: string }) => (isListing(request) ? { Data: {} } : undefined);

test.each([
  ['fails twice', { cases: 'status500@listing/listing' }, 2, 'SearchFailed'],
  ['is blocked by a Wi-Fi login page', { intercept: webPage }, 2, 'SearchNoAnswer'],
  ['sends no data', { intercept: noData }, 1, 'SearchFailed'],
  ['sends an unreadable response', { intercept: unreadable }, 1, 'SearchFailed'],
  ['sends an empty record', { intercept: emptyRecord }, 1, 'SearchFailed'],
] as const)(
  'if the search service %s, the search form opens with a message',
  async (_name, options, calls, text) => {
    const { callsOf } = connectServices(options);
    const store = listingStore();
    const page = openPage(store);
    await until(() => where() === '/');
    page.close();
    expect(callsOf('/listing/listing')).toHaveLength(calls);
    expect(alert).toHaveBeenCalledTimes(1);
    expect(alert.mock.calls[0]).toContain(globalThis.iLn.ListingResources[text]);
  },
);

test.each([
  ['an error', { SearchError: 'XMLTIMEOUT' }],
  ['its completion flag', { IsSearchCompleted: true, contracts: null }],
])('a search response that contains only %s ends the search', async (_what, Data) => {
  connectServices({ intercept: (request) => (isListing(request) ? { Data } : undefined) });
  const store = listingStore();
  const page = openPage(store);
  await until(isComplete(store));
  page.close();
  const { isSearchCompleted, airlines, showPartialListing } = store.getState().airListing.listing;
  expect(showSearchAnimatonLoader(isSearchCompleted, airlines, showPartialListing)).toBe(false);
});

const MARCH = toStamp(new Date(2099, 2, 1));
const PARTY = { adults: 2, seniors: 0, child: 2, infantsOnLap: 1, infantsOnSeat: 0, childAge: ['6', ''] };

test.each([
  'tripType=2&ad=2&se=0&ch=2&infs=0&infl=1&childAge=c0-6c2-1L&class=2&segments=LAXJFK20990301-JFKLAX20200309',
  'd1=lax&r1=jfk&dt1=03%2F01%2F2099&d2=JFK&r2=LAX&dt2=03/09/2020&TRIPTYPE=ROUNDTRIP&ad=2&ch=2&infl=1&childage=C0-6&cl=BUSINESS',
])('a link whose search fails fills the search form with its values: %s', async (link) => {
  connectServices({ cases: 'status500@parsedeeplink' });
  await saveInLocalStorage('listing_deeplink', 'search=before');
  const store = listingStore();
  openPage(store, link).close();
  await until(() => where() === '/');
  expect(store.getState().flightSearchDetails).toMatchObject({
    tripType: 'ROUNDTRIP',
    serviceClass: 2,
    travelers: PARTY,
    segments: [
      { origin: 'LAX', originText: 'LAX', destination: 'JFK', date: MARCH },
      { origin: 'JFK', destination: 'LAX', destinationText: 'LAX', date: null },
    ],
  });
  const { SearchFailed } = globalThis.iLn.ListingResources;
  await until(() => alert.mock.calls.length === 1);
  expect(alert.mock.calls[0]).toContain(SearchFailed);
  // A session that ends later must not lead to the failed search again.
  expect(await getDataFromLocalStorage('listing_deeplink')).toBe('search=before');
});

test('a search that failed in the background starts again when the traveller returns', async () => {
  const services = connectServices({ intercept: slowly });
  const store = listingStore();
  openPage(store).close();
  await until(() => services.callsOf('/listing/listing').length === 1);
  services.options.cases = 'status500@listing/listing';
  await until(() => countOf(store) > 0);
  airHistory.push('/air/review?cid=1');
  await until(() => services.callsOf('/listing/listing').length === 3);
  await later();
  expect(where()).toBe('/air/review');
  services.options.cases = undefined;
  airHistory.goBack();
  void store.dispatch(initListing(airHistory.location.search, false, true));
  await until(isComplete(store));
  expect(services.callsOf('getflightlistingstatus')).toHaveLength(0);
});

test('a session that expires before the first response reopens this search, not the one before', async () => {
  await saveInLocalStorage('listing_deeplink', 'search=before');
  connectServices({ cases: 'expired@listing/listing' });
  openPage(listingStore()).close();
  await until(() => where() === '/air/clienthandler');
  expect(airHistory.location.search).toBe(`?${ROUND_TRIP}`);
});

test('outdated results are replaced by new ones', async () => {
  const services = connectServices();
  const store = listingStore();
  openPage(store).close();
  await until(isComplete(store));
  services.options.cases = 'staleListing';
  const calls = services.callsOf('/listing/listing').length;
  await store.dispatch(initListing(airHistory.location.search, false, true));
  expect(services.callsOf('/listing/listing').length).toBeGreaterThan(calls);
  expect(countOf(store)).toBeGreaterThan(0);
});

/** Opens the page with replacements for a fare that sold out while it was being booked. */
function replaceLostFare(): ListingStore {
  const store = listingStore();
  airHistory.push(`/air/recommendedlisting?${ROUND_TRIP}`);
  void store.dispatch(initListing(airHistory.location.search, true, true));
  return store;
}

test.each([
  ['', '/air/listing', '?d1=LAX&r1=JFK'],
  ['status500@listing/listing', '/', ''],
  ['status500', '/', ''],
])(
  'a sold-out fare without an alternative is reported, with "%s" on the page %s',
  async (cases, page, search) => {
    connectServices({ cases });
    const store = replaceLostFare();
    await until(() => where() === page);
    expect(airHistory.location.search.startsWith(search)).toBe(true);
    expect(countOf(store)).toBe(0);
    await until(() => alertTexts().includes(globalThis.iLn.PaymentResources.FareSoldOut));
  },
);

test('a sold-out fare is also reported if the session expires', async () => {
  connectServices({ cases: 'expired@listing/listing' });
  replaceLostFare();
  await until(() => alertTexts().includes(globalThis.iLn.PaymentResources.FareSoldOut));
});

test('a sold-out fare already shown on the page is not reported again when its search fails', async () => {
  const services = connectServices({
    intercept: (request, body) => {
      if (!isListing(request) || services.options.cases) return undefined;
      services.options.cases = 'status500@listing/listing';
      const { Data, ...rest } = body as ListingAnswer;
      return { ...rest, Data: { ...Data, soldoutContract: Data!.contracts![0], IsSearchCompleted: false } };
    },
  });
  replaceLostFare();
  await until(() => where() === '/');
  expect(alertTexts()).toEqual([globalThis.iLn.ListingResources.SearchFailed]);
});
