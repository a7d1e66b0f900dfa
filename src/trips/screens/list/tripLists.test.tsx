import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { pause, stopClock } from '../../../../test/waiting';
import { CancelledReducer } from '../../services/lists/cancelledReducer';
import { CompletedReducer } from '../../services/lists/completedReducer';
import { callTrips, reloadAllTrips } from '../../services/lists/tripListCalls';
import {
  CancelledTripSaga,
  CompletedTripSaga,
  UpComingTripSaga,
  UpComingTripSagaV2,
} from '../../services/lists/tripListEffects';
import { UpComingReducer, UpComingReducerV2 } from '../../services/lists/upcomingReducers';
import { setActiveTripListingTabId } from '../../shell/global/globalActions';
import { GlobalReducer } from '../../shell/global/globalReducer';
import { getUser, updateUser } from '../../shell/user/userActions';
import { UserSaga } from '../../shell/user/userEffects';
import { UserReducer } from '../../shell/user/userReducer';
import { getIndexBasedOnRange } from './ListsSideBySide';
import { MyBookings } from './MyBookings';

const slices = {
  ...{ UpComingReducer, UpComingReducerV2, CancelledReducer, CompletedReducer },
  ...{ GlobalReducer, UserReducer },
} as never;
const watchers = [UpComingTripSaga, UpComingTripSagaV2, CancelledTripSaga, CompletedTripSaga, UserSaga];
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

/** A page with the given number of hotels. */
const page = (count: number, name: string, more = {}) =>
  Array.from({ length: count }, (_, place) => ({
    TransactionGUID: `${name}${place}`,
    FlowType: 3,
    HotelName: `Hotel ${name}${place}`,
    CAStatus: 50,
    PNR: 'ABC',
    ...more,
  }));

type Answers = Partial<Record<'upcoming' | 'canceled' | 'CompletedTrips' | 'userdetails', TripsAnswer[]>>;

/** The services return `answers` one after the other. */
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
/** Long lists render rows further down with a short delay. */
const wait = () => pause(60);
const list = () => screen.getByTestId('trip-list-flatlist');
const refresh = () => list().props.refreshControl.props.onRefresh();
const reachEnd = async () => {
  fireEvent(list(), 'endReached');
  await wait();
};

test('the next page loads after a full one, and a refresh starts again from the first page', async () => {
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

  act(refresh);
  expect(list().props.refreshControl.props.refreshing).toBe(true);
  await wait();
  expect(screen.getByText('Hotel C0')).toBeTruthy();
  expect(screen.queryByText('Hotel A0')).toBeNull();
  expect(list().props.refreshControl.props.refreshing).toBe(false);
});

test('a refresh without a session ends with an error', async () => {
  await open({ upcoming: [[200, { Trips: page(1, 'A') }]] });
  globalThis.selfServeParentReducers = undefined;
  act(refresh);
  await wait();
  expect(list().props.refreshControl.props.refreshing).toBe(false);
  expect(screen.getByText(/^We couldn't refresh your trips/)).toBeTruthy();
});

test('a failed first load shows an error in place of the list and can be retried', async () => {
  await open({ upcoming: ['none', [200, { Trips: page(1, 'A') }]] });
  expect(screen.getByText("We couldn't load your upcoming trips. Please try again.")).toBeTruthy();
  fireEvent.press(screen.getByText('Try again'));
  await wait();
  expect(screen.getByText('Hotel A0')).toBeTruthy();
});

test.each([
  ['Upcoming', (trips: object[]) => ({ Trips: trips })],
  ['Completed', (trips: object[]) => trips],
  ['Canceled', (trips: object[]) => ({ CanceledTripDetails: trips })],
])('loaded trips stay visible when a later request fails: %s', async (tab, answer) => {
  const answers: TripsAnswer[] = [[200, answer(page(5, 'A'))], 'none', [200, answer(page(1, 'B'))]];
  await open({ [{ Upcoming: 'upcoming', Completed: 'CompletedTrips' }[tab] ?? 'canceled']: answers });
  fireEvent.press(screen.getByText(tab));
  const isPaged = tab !== 'Completed';
  if (isPaged) await reachEnd();
  else {
    act(refresh);
    await wait();
  }
  expect(screen.getByText('Hotel A0')).toBeTruthy();
  expect(
    screen.getByText(isPaged ? "We couldn't load more of your trips." : /^We couldn't refresh your trips/),
  ).toBeTruthy();
  // The notice moves the end of the list, which is therefore reached again. This alone must not send a request.
  fireEvent(list(), 'endReached');
  await wait();
  expect(answers).toHaveLength(1);

  fireEvent.press(screen.getByText('Try again'));
  await wait();
  expect(screen.getByText('Hotel B0')).toBeTruthy();
  expect(Boolean(screen.queryByText('Hotel A0'))).toBe(isPaged);
  expect(screen.queryByText('Try again')).toBeNull();
});

test('trips stay visible while they reload after a change, even when the reload fails', async () => {
  await open({
    upcoming: [
      [200, { Trips: page(5, 'A') }],
      [200, { Trips: page(5, 'B') }],
      'none',
      [200, { Trips: page(1, 'C') }],
    ],
  });
  await reachEnd();
  act(reloadAllTrips);
  expect(screen.getByText('Hotel A0')).toBeTruthy();
  expect(list().props.refreshControl.props.refreshing).toBe(true);
  await wait();
  expect(screen.getByText('Hotel A0')).toBeTruthy();
  expect(screen.getByText(/^We couldn't refresh your trips/)).toBeTruthy();

  fireEvent.press(screen.getByText('Try again'));
  await wait();
  expect(screen.getByText('Hotel C0')).toBeTruthy();
  expect(screen.queryByText('Hotel A0')).toBeNull();
});

test('each tab shows its own trips', async () => {
  await open({
    upcoming: [[200, { Trips: page(5, 'A') }]],
    CompletedTrips: [[200, page(7, 'C')]],
  });
  fireEvent.press(screen.getByText('Completed'));
  expect(screen.getByText('Hotel C0')).toBeTruthy();
  expect(events.at(-1)).toEqual(['self_serve_trip_list_change', { tabId: 'completed-trip-list' }]);
  fireEvent.press(screen.getByText('Canceled'));
  expect(screen.getByText(/^No canceled trips/)).toBeTruthy();
});

test("the sign-in button of the trip list opens the host's sign-in screen", async () => {
  Object.assign(globalThis, { navigateToScreen: jest.fn(), openAgentApp: jest.fn() });
  await open({}, false);
  expect(screen.getByText('Upcoming')).toBeTruthy();
  await act(async () => fireEvent.press(screen.getByTestId('sign-in-button')));
  expect(globalThis.navigateToScreen).toHaveBeenCalledWith('signin');
});

test.each<[string, TripsAnswer, string]>([
  [
    'could not be checked',
    'none',
    "We couldn't load your trips. Please check your connection and try again.",
  ],
  ['has expired', [200, { Message: 'Session Expired.' }], 'Your session has ended. Please sign in again.'],
])('a session that %s shows its own message', async (_, answer, text) => {
  const sam = { PersonId: 7, FirstName: 'Sam' };
  const { store } = await open({ userdetails: [answer, [200, sam]] }, false);
  store.dispatch(getUser());
  await wait();
  expect(screen.getByText(text)).toBeTruthy();
  const again = screen.queryByText('Try again');
  expect(Boolean(again)).toBe(answer === 'none');
  if (!again) return;
  fireEvent.press(again);
  await wait();
  expect(store.getState().UserReducer?.user).toEqual(sam);
});

test("trips booked on another country's portal are listed separately and open that portal", async () => {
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

describe('tabs side by side', () => {
  const width = 750;
  test.each([
    [-5, 0],
    [width / 2, 0],
    [width / 2 + 1, 1],
    [width * 1.5, 1],
    [width * 1.5 + 1, 2],
    [Number.NaN, 0],
  ])('the scroll offset %p selects page %p', (offset, place) => {
    expect(getIndexBasedOnRange(offset)).toBe(place);
  });

  test('a swipe changes the tab once, and choosing a tab scrolls the pages without counting as a swipe', async () => {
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
