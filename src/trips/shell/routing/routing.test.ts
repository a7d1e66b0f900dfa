import { startTrips } from '../../../../test/startTrips';
import { getIsRoutingInProgress } from '../../domain/state/tripsSelectors';
import { GlobalReducer } from '../global/globalReducer';
import { updateUser } from '../user/userActions';
import { UserReducer } from '../user/userReducer';
import { navigateToSelfServe, navigateToSelfServeLater } from './navigateToSelfServe';
import { updateBookingDetailsOpenLoggedEvents } from './routingActions';
import {
  checkIsSeatmapOpenedFromDeeplink,
  openBookingSection,
  openDeepLink,
  resetRouting,
} from './routingCalls';
import { RoutingReducer } from './routingReducer';

const guid = '0a1b2c3d-1111-2222-3333-44445555666f';
const start = () => startTrips({ RoutingReducer, GlobalReducer, UserReducer } as never, [], () => [204]);

beforeEach(() => {
  globalThis.openAgentApp = jest.fn();
});

test('a deep link to a booking waits for the screens, one without a target does not', () => {
  const { store, actions } = start();
  const route = () => store.getState().RoutingReducer!;
  openDeepLink({ deepLinkType: 'seatmap', guid, url: 'vqinapp://x?sourceOfOpening=mail' });
  expect(route()).toMatchObject({
    isRoutingInProgress: true,
    animationEnabledOnRouting: false,
    fromNotification: true,
    screen: 'Booking',
    payload: { guid, tabType: 'SEAT_MAP', metadata: { source: 'deeplink' } },
  });
  expect(checkIsSeatmapOpenedFromDeeplink()).toBe(true);

  openDeepLink({ deepLinkType: 'insurance', guid });
  expect(route().isRoutingInProgress).toBe(false);
  expect(route().screen).toBeUndefined();
  const progress = actions.filter(({ type }) => type === 'ROUTING_IN_PROGRESS');
  expect(progress.map(({ payload }) => payload)).toEqual(
    [true, true, false].map((isRoutingInProgress) => ({ isRoutingInProgress })),
  );
  expect(globalThis.openAgentApp).toHaveBeenCalledTimes(2);
});

test('a deep link without data has no target and is not waited for', () => {
  const { store } = start();
  openDeepLink({ deepLinkType: null, guid: null, url: null });
  expect(store.getState().RoutingReducer).toMatchObject({ isRoutingInProgress: false });
  navigateToSelfServe(undefined, 'booking', { guid, url: null } as never);
  expect(store.getState().RoutingReducer).toMatchObject({ screen: 'Booking', payload: { guid } });
});

test('an invalid deep link changes nothing', () => {
  const { actions } = start();
  openDeepLink('vqinapp://x');
  expect(actions).toEqual([]);
});

test('opening a section of the booking replaces the previous route, even for an unknown section', () => {
  const { store } = start();
  const screen = () => store.getState().RoutingReducer!.screen;
  openBookingSection({ deepLinkType: 'baggage', guid });
  expect(screen()).toBe('Booking');
  openBookingSection({ deepLinkType: 'chatbot', guid });
  expect(screen()).toBeUndefined();
  openBookingSection({ deepLinkType: 'baggage', guid });
  resetRouting();
  expect(screen()).toBeNull();
});

test.each([
  ['trips', undefined, { fromDeeplink: false, screen: null }, 'Trips'],
  ['booking', { guid }, { fromDeeplink: true, screen: 'Booking', fromUpcomingCard: false }, 'Booking'],
  ['home', { guid, fromUpcomingCard: true }, { fromUpcomingCard: true, screen: 'Booking' }, undefined],
])('the host opens "%s" with %j on the expected screen', (key, payload, route, opened) => {
  const { store } = start();
  store.dispatch(updateUser({ PersonId: 7 }));
  const navigate = jest.fn();
  navigateToSelfServe({ navigate }, key, payload);
  expect(store.getState().RoutingReducer).toMatchObject(route);
  expect(store.getState().GlobalReducer?.isSelfServe).toBe(true);
  expect(navigate.mock.calls).toEqual(opened ? [[opened]] : []);
});

test('a traveller who has to sign in first is taken to the booking afterwards', () => {
  const { store } = start();
  const navigate = jest.fn();
  navigateToSelfServe({ navigate }, 'booking', { guid });
  expect(navigate.mock.calls).toEqual([['Trips']]);
  expect(getIsRoutingInProgress(store.getState())).toBe(false);
  store.dispatch(updateUser({ PersonId: 7 }));
  expect(getIsRoutingInProgress(store.getState())).toBe(true);
});

test('a screen requested by the host before the app is ready is opened later', () => {
  const { store } = start();
  store.dispatch(updateUser({ PersonId: 7 }));
  navigateToSelfServeLater('booking', { guid });
  expect(store.getState().RoutingReducer).toMatchObject({ isRoutingInProgress: true, screen: 'Booking' });
});

test('each event of an opened booking is recorded once', () => {
  const { store } = start();
  for (const event of ['A', 'A', undefined, 'B']) store.dispatch(updateBookingDetailsOpenLoggedEvents(event));
  expect(store.getState().RoutingReducer?.loggedEvents).toEqual(['A', 'B']);
});
