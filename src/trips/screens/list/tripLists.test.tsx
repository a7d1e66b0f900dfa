import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { startTrips, type TripsAnswer } from '../../../../test/tripsServices';
import { pause, stopClock } from '../../../../test/waiting';
import { CancelledReducer } from '../../services/lists/cancelledReducer';
import { CompletedReducer } from '../../services/lists/completedReducer';
import { callTrips } from '../../services/lists/tripListCalls';
import {
  CancelledTripSaga,
  CompletedTripSaga,
  UpComingTripSaga,
  UpComingTripSagaV2,
} from '../../services/lists/tripListEffects';
import { UpComingReducer, UpComingReducerV2 } from '../../services/lists/upcomingReducers';
import { setActiveTripListingTabId } from '../../shell/global/globalActions';
import { GlobalReducer } from '../../shell/global/globalReducer';
import { updateUser } from '../../shell/user/userActions';
import { UserReducer } from '../../shell/user/userReducer';
import { getIndexBasedOnRange } from './ListsSideBySide';
import { MyBookings } from './MyBookings';

const slices = {
  ...{ UpComingReducer, UpComingReducerV2, CancelledReducer, CompletedReducer },
  ...{ GlobalReducer, UserReducer },
} as never;
const watchers = [UpComingTripSaga, UpComingTripSagaV2, CancelledTripSaga, CompletedTripSaga];
const settings = globalThis.torvikSetting.ServiceModeConfigurationSettings!;
const before = { ...settings };
const events: unknown[][] = [];

beforeAll(stopClock);
beforeEach(() => {
  Object.assign(settings, before);
  events.length = 0;
  globalThis.PORTAL_ID = 92;
  globalThis.ombrixManger = { logEvent: (...event: unknown[]) => void events.push(event) } as never;
});

/** A page of so many hotels. */
const page = (count: number, name: string, more = {}) =>
  Array.from({ length: count }, (_, place) => ({
    TransactionGUID: `${name}${place}`,
    FlowType: 3,
    HotelName: `Hotel ${name}${place}`,
    CAStatus: 50,
    PNR: 'ABC',
    ...more,
  }));

type Answers = Partial<Record<'upcoming' | 'canceled' | 'CompletedTrips', TripsAnswer[]>>;

/** The lists of somebody who is signed in, with what the services answer, one after the other. */
async function open(answers: Answers, isSignedIn = true) {
  const trips = startTrips(slices, watchers, ({ url }) => {
    const list = (Object.keys(answers) as (keyof Answers)[]).find((name) => url.includes(name));
    const other = url.includes('GetAllUpcoming') ? answers.upcoming : undefined;
    return (list ? answers[list] : other)?.shift() ?? [204];
  });
  if (isSignedIn) trips.store.dispatch(updateUser({ PersonId: 7 }));
  const opened: unknown[][] = [];
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={trips.store}>{children}</Provider>
  );
  render(<MyBookings onViewBooking={(...booking) => void opened.push(booking)} />, { wrapper });
  if (isSignedIn) await act(async () => callTrips());
  await wait();
  const asked = () => trips.urls().filter((url) => /upcoming/i.test(url)).length;
  return { ...trips, opened, asked };
}
/** The long lists draw what is far below a moment later. */
const wait = () => pause(60);
const list = () => screen.getByTestId('trip-list-flatlist');
const reachEnd = async () => {
  fireEvent(list(), 'endReached');
  await wait();
};

test('the next page is asked for after a full one, and a refresh begins anew', async () => {
  const { asked } = await open({
    upcoming: [
      [200, { Trips: page(5, 'A') }],
      [200, { Trips: page(3, 'B') }],
      [200, { Trips: page(1, 'C') }],
    ],
  });
  await reachEnd();
  expect(screen.getByText('Hotel A4')).toBeTruthy();
  expect(screen.getByText('Hotel B0')).toBeTruthy();
  await reachEnd();
  expect(asked()).toBe(2);

  act(() => list().props.refreshControl.props.onRefresh());
  expect(screen.getByText('Getting your latest trips')).toBeTruthy();
  expect(list().props.refreshControl.props.refreshing).toBe(true);
  await wait();
  expect(screen.getByText('Hotel C0')).toBeTruthy();
  expect(screen.queryByText('Hotel A0')).toBeNull();
  expect(list().props.refreshControl.props.refreshing).toBe(false);
});

test('a refresh ends also when nobody can be asked', async () => {
  await open({ upcoming: [[200, { Trips: page(1, 'A') }]] });
  globalThis.selfServeParentReducers = undefined;
  act(() => list().props.refreshControl.props.onRefresh());
  await wait();
  expect(screen.getByText("We couldn't load your upcoming trips. Please try again.")).toBeTruthy();
});

test('a failed page gives way to a card that begins anew; other lists stand', async () => {
  await open({
    upcoming: [[200, { Trips: page(5, 'A') }], 'none', [200, { Trips: page(1, 'B') }]],
    CompletedTrips: [[200, page(7, 'C')]],
  });
  await reachEnd();
  fireEvent.press(screen.getByText('Try again'));
  await wait();
  expect(screen.getByText('Hotel B0')).toBeTruthy();

  fireEvent.press(screen.getByText('Completed'));
  expect(screen.getByText('Hotel C0')).toBeTruthy();
  expect(events.at(-1)).toEqual(['self_serve_trip_list_change', { tabId: 'completed-trip-list' }]);
  fireEvent.press(screen.getByText('Canceled'));
  expect(screen.getByText(/^No canceled trips/)).toBeTruthy();
});

test('who is not signed in is led to the host', async () => {
  Object.assign(globalThis, { navigateToScreen: jest.fn(), openAgentApp: jest.fn() });
  await open({}, false);
  expect(screen.getByText('Upcoming')).toBeTruthy();
  await act(async () => fireEvent.press(screen.getByTestId('sign-in-button')));
  expect(globalThis.navigateToScreen).toHaveBeenCalledWith('signin');
});

test("trips of another country's site stand apart, and a press leads there", async () => {
  settings.EnableCrossPortalListing = true;
  globalThis.tripOnOtherPortal = jest.fn();
  const { opened } = await open({
    upcoming: [
      [
        200,
        {
          Trips: [
            ...page(1, 'M', { PortalID: 201 }),
            ...page(1, 'A', { PortalID: 92 }),
            ...page(1, 'K', { PortalID: 95 }),
          ],
        },
      ],
    ],
  });
  const names = screen.getAllByText(/^(Hotel|Trips booked)/).map(({ props }) => props.children);
  expect(names).toEqual(['Hotel A0', 'Hotel K0', 'Trips booked in Mexico', 'Hotel M0']);
  expect(globalThis.upcomingBookingsPresent).toBe(true);

  events.length = 0;
  fireEvent.press(screen.getByText('Hotel M0'));
  expect(events.map(([name]) => name)).toEqual([
    'self_serve_trip_list_card_press',
    'self_serve_cross_portal_switch_trip_list_card_press',
    'self_serve_cross_portal_switch_button_press',
  ]);
  expect(jest.mocked(globalThis.tripOnOtherPortal!).mock.calls).toEqual([[201]]);
  fireEvent.press(screen.getByText('Hotel K0'));
  expect(opened).toEqual([['K0', { flowType: 3 }]]);
});

describe('side by side', () => {
  const width = 750;
  test.each([
    [-5, 0],
    [width / 2, 0],
    [width / 2 + 1, 1],
    [width * 1.5, 1],
    [width * 1.5 + 1, 2],
    [Number.NaN, 0],
  ])('the offset %p shows page %p', (offset, place) => {
    expect(getIndexBasedOnRange(offset)).toBe(place);
  });

  test('a swipe changes the tab once, and a tab moves the pages without a swipe', async () => {
    settings.EnableTripsListingEnhancementV2 = true;
    const { store } = await open({
      upcoming: [[200, { Trips: page(2, 'A') }]],
      canceled: [[200, { CanceledTripDetails: page(1, 'X') }]],
    });
    const pages = screen.getByTestId('trip-list-pages');
    expect(within(pages).getByText('Hotel X0')).toBeTruthy();
    const active = () => store.getState().GlobalReducer?.activeTripListingTabId;
    const swipes = () => events.filter(([name]) => name === 'self_serve_trip_listing_swipe');

    for (const x of [100, 500, 700]) fireEvent.scroll(pages, { nativeEvent: { contentOffset: { x, y: 0 } } });
    const swipe = {
      ...{ from: 'upcoming-trip-list', to: 'completed-trip-list' },
      ...{ fromBookingCount: 2, toBookingCount: 0 },
    };
    expect([active(), swipes().map(([, swiped]) => swiped)]).toEqual(['completed-trip-list', [swipe]]);

    act(() => void store.dispatch(setActiveTripListingTabId('cancelled-trip-list')));
    fireEvent.scroll(pages, { nativeEvent: { contentOffset: { x: 2 * width, y: 0 } } });
    expect(swipes()).toHaveLength(1);
    expect(globalThis.upcomingBookingsPresent).toBe(true);
  });
});
