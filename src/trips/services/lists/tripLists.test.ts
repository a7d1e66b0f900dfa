import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { resetTrips as emptyAllLists } from '../../shell/global/globalActions';
import { CancelledReducer } from './cancelledReducer';
import { CompletedReducer } from './completedReducer';
import { isTripInsideLimit } from './siteListLimits';
import { callCancelledTrips, callTrips, callUpcomingTrips, resetTrips } from './tripListCalls';
import {
  CancelledTripSaga,
  CompletedTripSaga,
  UpComingTripSaga,
  UpComingTripSagaV2,
} from './tripListEffects';
import { UpComingReducer, UpComingReducerV2 } from './upcomingReducers';

const slices = { UpComingReducer, UpComingReducerV2, CancelledReducer, CompletedReducer };
const watchers = [UpComingTripSaga, UpComingTripSagaV2, CancelledTripSaga, CompletedTripSaga];

const page = (count: number, name = 'A') =>
  Array.from({ length: count }, (_, place) => ({ TransactionGUID: `${name}${place}`, FlowType: 3 }));

const settings = globalThis.torvikSetting.ServiceModeConfigurationSettings!;
afterEach(() => {
  Object.assign(settings, {
    EnableCrossPortalListing: false,
    EnableUpcomingTripsListingEndpointV4: false,
  });
});

function start(...answers: TripsAnswer[]) {
  const trips = startTrips({ ...slices }, watchers, () => answers.shift() ?? [204]);
  return { ...trips, upcoming: () => trips.store.getState().UpComingReducer };
}

describe('requests for the trip lists', () => {
  test("use each service's own names for page, size and portals", async () => {
    const { requests, urls } = start();
    callTrips();
    await settled();
    settings.EnableCrossPortalListing = true;
    settings.EnableUpcomingTripsListingEndpointV4 = true;
    callUpcomingTrips({ pageNumber: 0, pageSize: 0, portalList: [92] });
    await settled();
    expect(urls()).toEqual([
      '/kestrova/api/v1/trips/upcoming?Type=0&PageSize=5&PageNumber=1',
      '/kestrova/api/v1/Trips/CompletedTrips',
      '/kestrova/api/v1/trips/canceled?Type=0&PageSize=5&pageNumber=1',
      '/kestrova/api/v4/Trips/GetAllUpcomingBookingsPaginated?Type=0&PageSize=5&PageNumber=1&PortalList=92',
    ]);
    expect(requests.map(({ method, body }) => [method, body])).toEqual([
      ['POST', undefined],
      ['GET', undefined],
      ['POST', undefined],
      ['POST', undefined],
    ]);

    settings.EnableUpcomingTripsListingEndpointV4 = false;
    callUpcomingTrips();
    await settled();
    expect(urls().at(-1)).toBe(
      '/kestrova/api/v1/Trips/GetAllUpcomingBookingsPaginated?Type=0&PageSize=5&PageNumber=1&PortalList=92%2C93',
    );
  });

  test('are not sent without a session', async () => {
    const { requests, upcoming } = start();
    globalThis.selfServeParentReducers = undefined;
    const callback = jest.fn();
    callUpcomingTrips({}, callback);
    await settled();
    expect(upcoming()).toMatchObject({ upcomingLoader: false, upcomingError: 'Authentication failed.' });
    expect([requests, callback.mock.calls]).toEqual([[], []]);
  });
});

describe('paging', () => {
  test('adds each page only once, and ignores an empty one', async () => {
    const { upcoming } = start(
      [200, { Trips: page(5), Total: 8 }],
      [200, { Trips: page(5) }],
      [200, { Trips: page(3, 'B'), Total: 9 }],
      [204],
    );
    for (const pageNumber of [1, 1, 2]) {
      callUpcomingTrips({ pageNumber });
      await settled();
    }
    const both = { Trips: [...page(5), ...page(3, 'B')], Total: 8 };
    expect(upcoming()).toMatchObject({ upcomingTrips: both, upcomingPage: 2, lastPageCount: 3 });

    callUpcomingTrips({ pageNumber: 3 });
    await settled();
    expect(upcoming()).toMatchObject({ upcomingTrips: both, upcomingPage: 2, lastPageCount: 0 });
    // Requests the first page again while two pages are loaded
    callUpcomingTrips();
    await settled();
    expect(upcoming()).toMatchObject({ upcomingTrips: both, upcomingLoader: false });
  });

  test('takes the count of cancelled trips from the latest response', async () => {
    const { store } = start(
      [200, { Count: 10, CanceledTripDetails: page(5) }],
      [200, { Count: 12, CanceledTripDetails: page(5, 'B') }],
    );
    callCancelledTrips();
    await settled();
    callCancelledTrips({ pageNumber: 2 });
    await settled();
    const { cancelledTrips, cancelledPage } = store.getState().CancelledReducer!;
    expect([cancelledTrips?.Count, cancelledTrips?.CanceledTripDetails?.length, cancelledPage]).toEqual([
      12, 10, 2,
    ]);
  });
});

test.each<[string, TripsAnswer, string]>([
  ['a server error with a message', [500, { Message: 'Out of order' }], 'Out of order'],
  ['a server error without a message', [503, {}], 'Cannot get upcoming trips at the moment.'],
  ['a missing network connection', 'none', 'Network Error'],
  ['a response without a list', [200, {}], 'Cannot get upcoming trips at the moment.'],
])('%s is stored as an error, not as "no trips"', async (_, answer, upcomingError) => {
  const { upcoming } = start(answer, [200, { Trips: page(5) }], answer);
  callUpcomingTrips();
  await settled();
  expect(upcoming()).toMatchObject({ upcomingTrips: undefined, upcomingPage: 0, upcomingError });
  callUpcomingTrips();
  await settled();
  callUpcomingTrips({ pageNumber: 2 });
  await settled();
  const held = { upcomingTrips: { Trips: page(5) }, upcomingPage: 1, lastPageCount: 5 };
  expect(upcoming()).toMatchObject({ ...held, upcomingError, upcomingLoader: false });
});

test('a list that is null counts as empty', async () => {
  const { upcoming } = start([200, { Trips: null }]);
  callUpcomingTrips();
  await settled();
  expect(upcoming()).toMatchObject({ upcomingTrips: { Trips: [] }, upcomingError: undefined });
});

test('a response for a tab that was left is not stored, but its callback is called', async () => {
  const { upcoming, types } = start([200, { Trips: page(2) }]);
  const callback = jest.fn();
  callUpcomingTrips({ activeTabId: 'completed-trip-list' }, callback);
  await settled();
  expect(upcoming()).toMatchObject({ upcomingTrips: undefined, upcomingLoader: false });
  expect(callback).toHaveBeenCalledTimes(1);
  expect(types().at(-1)).toBe('UPCOMING_TRIPS_SUCCESS');
});

test('the trips of the previous traveller are removed and do not come back', async () => {
  let release = (_: TripsAnswer) => {};
  const held = new Promise<TripsAnswer>((resolve) => {
    release = resolve;
  });
  const { store, upcoming } = startLate(held);
  callTrips();
  await settled();
  store.dispatch(emptyAllLists());
  release([200, { Trips: page(2) }]);
  await settled();
  expect(upcoming()?.upcomingTrips).toBeUndefined();

  callTrips();
  await settled();
  expect(upcoming()?.upcomingTrips?.Trips).toHaveLength(2);
  globalThis.DOMAIN = `${globalThis.DOMAIN}.example`;
  callTrips();
  expect(upcoming()?.upcomingTrips).toBeUndefined();
});

function startLate(answer: Promise<TripsAnswer>) {
  const trips = startTrips({ ...slices }, watchers, () => answer);
  return { ...trips, upcoming: () => trips.store.getState().UpComingReducer };
}

test.each([
  ['the current session', 'T', true],
  ['a session that has already ended', undefined, true],
  ['the previous session', 'T-2', false],
])(
  'an expired session response for %s, with the current token "%s", signs the traveller out: %p',
  async (_, sessionToken, isOut) => {
    let answer = (_told: TripsAnswer) => {};
    const { types } = startLate(new Promise((done) => (answer = done)));
    callCancelledTrips();
    await settled();
    globalThis.selfServeParentReducers = { globalSettingsReducer: { sessionToken } };
    answer([401, { Message: 'Session Expired.' }]);
    await settled();
    expect(types().includes('UPDATE_USER')).toBe(isOut);
  },
);

test('resetting one list leaves the others unchanged', async () => {
  const { store } = start([200, { Trips: page(1) }], [200, page(2)], [200, { CanceledTripDetails: page(3) }]);
  callTrips();
  await settled();
  resetTrips('UPCOMING');
  const { UpComingReducer: upcoming, CompletedReducer: completed } = store.getState();
  expect([upcoming?.upcomingPage, completed?.completedTrips?.length]).toEqual([0, 2]);
});

test.each([
  [undefined, 'NONE', false],
  [70, 'COMPLETED_LISTING', true],
  [70, 'CANCELLED_LISTING', false],
  [2, 'COMPLETED_FOR_HOTEL_RECOMMENDATION', true],
  [5, 'COMPLETED_FOR_HOTEL_RECOMMENDATION', false],
  [900, 'OLD_COMPLETED_LISTING', true],
] as const)('a trip booked %p days ago is within the limit for %s: %p', (days, filter, inside) => {
  const BookedOn = days && new Date(Date.now() - days * 86_400_000).toISOString();
  expect(isTripInsideLimit({ BookedOn: BookedOn || undefined }, filter)).toBe(inside);
});
