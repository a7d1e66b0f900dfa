import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Fragment } from 'react';
import { Alert, AppState, type AppStateStatus } from 'react-native';
import { callService } from '../../../../services';
import { guidOf, samsProfile } from '../../../../test/openTrip';
import { openTripsApp } from '../../../../test/openTripsApp';
import { pause, stopClock, until } from '../../../../test/waiting';
import { ccdWeviewRequestChangeHandler } from '../../../kit/redirection/requestFilters';
import { screenMap } from '../../../kit/redirection/vocabulary';
import { deviceStore } from '../../../platform/deviceStore';
import { addItemToCart, clearCartForATransaction } from '../../domain/cart/cart';
import { tripsState } from '../../domain/state/tripsState';
import {
  callBooking,
  callConfirmation,
  resetBooking,
  resetFrontBookingDetails,
} from '../../services/openBooking/openBookingCalls';
import { navigationRef } from '../../shell/app/navigationRef';
import { openDeepLink } from '../../shell/routing/routingCalls';
import { setUserDetails } from '../../shell/user/userCalls';
import { sections } from './sections';

let services: Awaited<ReturnType<typeof openTripsApp>>;
beforeAll(stopClock);
beforeEach(async () => {
  await deviceStore.setItem('modal_shown', '"A_7"');
  // The tour would cover the page. The tour and the web pages have their own tests.
  services = await openTripsApp({ CoachMarkWrapper: () => Fragment, ExternalWebView: () => () => null });
});

const link = (row: number, deepLinkType = 'confirmation') =>
  act(() => openDeepLink({ deepLinkType, guid: guidOf(row).toUpperCase() }));

/** Waits until the booking and everything that belongs to it is on the page. */
const waitForBooking = async (row: number) => {
  await waitFor(() => {
    const { FrontBookingReducer, AncillaryReducer, InvoiceReducer } = tripsState();
    expect(FrontBookingReducer?.frontBooking.TransactionGuid).toBe(guidOf(row));
    expect([AncillaryReducer?.loader, InvoiceReducer?.invoiceLoader]).toEqual([false, false]);
    expect(InvoiceReducer?.invoice).toBeDefined();
  });
  await pause();
};

const parts = {
  actions: 'action-card-list-root',
  addOns: 'ancillary-card-root',
  extras: 'trip-add-extras-card',
  brief: 'know-before-you-go',
};
const shownParts = () =>
  Object.entries(parts).flatMap(([name, id]) => (screen.queryAllByTestId(id).length ? [name] : []));
const rows = () => screen.queryAllByTestId('action-card-title').map(({ props }) => props.children);

test('each booking shows the sections and actions that its type and state allow', async () => {
  const texts = globalThis.iLn.SelfServeResources;
  const expected: [number, string, string[]][] = [
    [1, 'actions addOns extras brief', [texts.MakeChangeToBooking, texts.CancelBooking]],
    [3, 'addOns', []],
    [6, 'actions', [texts.ViewRefundDetails, texts.FutureCreditDetails]],
    [9, '', []],
  ];
  for (const [row, sections, first] of expected) {
    link(row);
    await waitForBooking(row);
    expect([row, shownParts().join(' '), rows().slice(0, 2)]).toEqual([row, sections, first]);
  }
  // Only the cancelled booking needs a token, to load its refund.
  expect(services.callsOf('authenticate')).toHaveLength(1);
  expect(services.complaints).toEqual([]);
});

/** Returns the response with a null at both ends of every list and an unknown null field in every record. */
const withNulls = (value: unknown): unknown => {
  if (Array.isArray(value)) return [null, ...value.map(withNulls), null];
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).map(([name, field]) => [name, withNulls(field)]);
  return { ...Object.fromEntries(fields), somethingNew: null };
};

test("null entries in the service's lists do not change the booking page", async () => {
  const words = () => screen.getByTestId('trip-booking-root');
  link(1);
  await waitForBooking(1);
  const whole = within(words()).getAllByText(/./).length;
  expect(within(words()).getByText('ATH - JFK')).toBeTruthy();

  // Bags are identified by their position in the list, so their response stays unchanged.
  services.options.intercept = ({ path }, answer) =>
    path.endsWith('GetBaggageData') ? undefined : withNulls(answer);
  act(() => callBooking(guidOf(1)));
  await pause();
  await waitForBooking(1);
  expect(within(words()).getAllByText(/./)).toHaveLength(whole);
});

test('a deep link to a whole package opens the booking only once', async () => {
  link(2, 'baggage');
  await waitFor(() => expect(tripsState().RoutingReducer?.screen).toBeNull());
  await pause(1000);
  expect(services.callsOf('GetBookingFromGuid')).toHaveLength(1);
  expect(screen.getAllByText(/4102802/).length).toBeGreaterThan(0);
  expect(services.complaints).toEqual([]);
});

test('a deep link is followed once, and the next press opens the selected booking', async () => {
  const loads = () => services.callsOf('GetBookingFromGuid').length;
  link(10, 'baggage');
  await waitForBooking(10);
  const details = () =>
    tripsState().ModalReducer?.modalList.find((sheet) => sheet.modalType === 'TRIP_DETAILS');
  await waitFor(() => expect(details()?.modalPayload).toMatchObject({ tripDetailTabListType: 'BAGS' }));
  expect(loads()).toBe(1);
  expect(tripsState().RoutingReducer).toMatchObject({ screen: null, isRoutingInProgress: false });

  act(() => navigationRef.goBack());
  await pause();
  fireEvent.press(screen.getByText(/4102803/));
  await waitForBooking(3);
  expect(details()).toBeUndefined();
  expect(loads()).toBe(2);

  act(() => setUserDetails());
  await waitFor(() => expect(screen.queryByTestId('trip-booking')).toBeNull());
});

test('a deep link to another booking closes the open sheets of the previous one', async () => {
  const open = () =>
    tripsState().ModalReducer?.modalList.filter(({ modalState }) => modalState !== 'CLOSED') ?? [];
  link(1, 'baggage');
  await waitForBooking(1);
  await waitFor(() => expect(open()).toHaveLength(1));
  await screen.findByTestId('baggage-info-v3-root');
  link(11);
  await waitForBooking(11);
  expect(open()).toEqual([]);
  await waitFor(() => expect(screen.queryByTestId('baggage-info-v3-root')).toBeNull());
});

test('a deep link to something that a booking lacks or cannot buy shows a message', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const { LinkNeedsFlight, NothingToAddNow, NothingToAddAnyMore } = globalThis.iLn.SelfServeResources;
  const words: [number, string, string][] = [
    [3, 'baggage', LinkNeedsFlight],
    [5, 'boarding_pass', LinkNeedsFlight],
    [3, 'airport_transfer', LinkNeedsFlight],
    [6, 'airport_transfer', NothingToAddAnyMore],
    [9, 'seatmap', NothingToAddNow],
    [6, 'seatmap', NothingToAddAnyMore],
  ];
  for (const [row, kind, word] of words) {
    link(row, kind);
    await waitForBooking(row);
    expect([row, alert.mock.lastCall?.[0]]).toEqual([row, word]);
  }
  expect(screen.queryByTestId('trip-details-modal')).toBeNull();
  expect(screen.queryByTestId('airport-taxi-modal')).toBeNull();
});

test('reopening a trip from the list reloads it only while its cart contains items', async () => {
  const loads = () => services.callsOf('GetDetails').length;
  const reopen = async () => {
    act(() => navigationRef.goBack());
    await pause();
    fireEvent.press(screen.getByText(/4102801/));
    await pause();
    await waitForBooking(1);
  };
  link(1);
  await waitForBooking(1);
  await reopen();
  expect(loads()).toBe(1);
  addItemToCart(4102801, 'ANCILLARY_ADD_ONS', { id: 10 });
  await reopen();
  expect(loads()).toBe(2);
  clearCartForATransaction(4102801);
});

test('returning to the app after a longer break reloads a trip whose cart contains items', async () => {
  const states = jest.spyOn(AppState, 'addEventListener');
  const setAppState = (phase: AppStateStatus) =>
    act(() => states.mock.calls.forEach(([, listener]) => void listener(phase)));
  link(1);
  await waitForBooking(1);
  addItemToCart(4102801, 'ANCILLARY_ADD_ONS', { id: 10 });
  const today = Date.now();
  const loads = () => services.callsOf('GetDetails').length;
  const before = loads();
  for (const [seconds, more] of [
    [20, 0],
    [90, 1],
  ] as const) {
    setAppState('background');
    jest.setSystemTime(Date.now() + seconds * 1000);
    setAppState('active');
    await pause();
    await waitForBooking(1);
    expect([seconds, loads() - before]).toEqual([seconds, more]);
  }
  jest.setSystemTime(today);
  clearCartForATransaction(4102801);
});

test.each([
  ['hotel stay', 3, 31],
  ['rental car', 4, 42],
])('protection for a %s is offered only until it begins', async (_, row, days) => {
  link(row);
  await waitForBooking(row);
  const add = () => screen.queryByRole('button', { name: /^Add .* protection/ });
  await waitFor(() => expect(add()).toBeTruthy());
  services.options.cases = `days=${days}`;
  act(() => callBooking(guidOf(row)));
  await waitForBooking(row);
  expect(add()).toBeNull();
});

test('a trip whose flight is late can still be changed and cancelled, but offers no add-ons', async () => {
  const flown = JSON.stringify(new Date(Date.now() - 48 * 3_600_000).toISOString().slice(0, 19));
  services.options.intercept = ({ path }, answer) =>
    path.endsWith('GetDetails')
      ? JSON.parse(JSON.stringify(answer).replace(/("departureDateTime":)"[^"]*"/g, `$1${flown}`))
      : undefined;
  link(1);
  await waitForBooking(1);
  const { MakeChangeToBooking, CancelBooking } = globalThis.iLn.SelfServeResources;
  expect(rows().slice(0, 2)).toEqual([MakeChangeToBooking, CancelBooking]);
  expect(shownParts()).not.toContain('addOns');
});

test('a booking paid by loan offers no add-ons if new cards may not pay for them', async () => {
  const settings = globalThis.torvikSetting.ServiceModeConfigurationSettings!;
  const rules = JSON.parse(settings.ServiceModePaymentMethodsAllowedConfig!);
  link(14);
  await waitForBooking(14);
  expect(shownParts()).toContain('addOns');

  rules.addOns.newCardPaymentAllowed = false;
  jest.replaceProperty(settings, 'ServiceModePaymentMethodsAllowedConfig', JSON.stringify(rules));
  link(1);
  await waitForBooking(1);
  link(14);
  await waitForBooking(14);
  expect(shownParts()).not.toContain('addOns');

  services.options.intercept = ({ path }) =>
    path.endsWith('GetDetails') ? new Promise(() => {}) : undefined;
  act(() => callConfirmation(guidOf(14)));
  await pause();
  expect(screen.queryAllByTestId('ancillary-card-skeleton')).toHaveLength(0);
});

test('pressing a booking opens it even while a deep link to another one was loading', async () => {
  services.options.intercept = ({ path }) =>
    path.endsWith('GetBookingFromGuid') ? new Promise(() => {}) : undefined;
  link(10);
  await until(() => services.callsOf('GetBookingFromGuid').length > 0);
  await pause();
  expect(services.callsOf('GetBookingFromGuid')).toHaveLength(1);
  act(() => navigationRef.goBack());
  await pause();
  services.options.intercept = undefined;
  fireEvent.press(screen.getByText(/4102803/));
  await waitForBooking(3);
});

test.each([
  ['over a booking', 'another member signs in', { PersonId: 8, Email: 'new.one@mail.example' }],
  ['over a booking', 'the member signs out', undefined],
  ['over the lists', 'the member signs out', undefined],
])('a page %s closes together with all pages below it when %s', async (place, _, next) => {
  const { TRIPS, BOOKING, EXTERNAL_WEBVIEW } = screenMap;
  const below = place === 'over a booking' ? [TRIPS, BOOKING] : [TRIPS];
  if (below.includes(BOOKING)) {
    link(1);
    await waitForBooking(1);
  }
  const uri = 'https://www.zentaro.example/info';
  act(() => navigationRef.dispatch(CommonActions.navigate(EXTERNAL_WEBVIEW, { uri })));
  await pause();
  const opened = () => navigationRef.getRootState()?.routes.map(({ name }) => name);
  expect(opened()).toEqual([...below, EXTERNAL_WEBVIEW]);
  act(() => setUserDetails(next));
  await pause();
  expect(opened()).toEqual([TRIPS]);
});

test('a booking that failed to load can be loaded again, and its deep link is dropped', async () => {
  services.options.cases = 'status500@GetBookingFromGuid';
  link(1);
  const again = await screen.findByText(globalThis.iLn.SelfServeResources.DefaultFallbackReload);
  expect(tripsState().RoutingReducer?.screen).toBeNull();
  services.options.cases = undefined;
  fireEvent.press(again);
  await waitForBooking(1);
});

test.each([
  ['GetBookingFromGuid', undefined],
  ['GetDetails', 'SEATS'],
])('a second deep link loads the booking again when %s failed for the first one', async (call, sheet) => {
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const opened = () =>
    tripsState().ModalReducer?.modalList.find(({ modalState }) => modalState === 'OPEN')?.modalPayload
      ?.tripDetailTabListType;
  link(11);
  await waitForBooking(11);
  const loads = services.callsOf('GetBookingFromGuid').length;
  services.options.cases = `status500@${call}`;
  link(1, 'seatmap');
  await pause(3000);
  expect([opened(), tripsState().RoutingReducer?.screen]).toEqual([sheet, null]);

  services.options.cases = undefined;
  link(1, 'seatmap');
  await waitForBooking(1);
  await waitFor(() => expect(opened()).toBe('SEAT_MAP'));
  expect(services.callsOf('GetBookingFromGuid')).toHaveLength(loads + 2);
  expect(alert).not.toHaveBeenCalled();
});

test('a deep link to a seat map that failed to load shows an error', async () => {
  link(11);
  await waitForBooking(11);
  services.options.cases = 'status500@PostBookingAvailability';
  link(1, 'seatmap');
  await screen.findByText(globalThis.iLn.SelfServeResources.SeatMapNotLoaded);
});

test('a deep link to a booking that is not in the lists shows an error and is dropped', async () => {
  act(() => openDeepLink({ deepLinkType: 'seatmap', guid: guidOf(1).replace(/...$/, 'fff') }));
  await screen.findByText(globalThis.iLn.SelfServeResources.DefaultFallbackReload);
  await waitFor(() => expect(tripsState().RoutingReducer?.screen).toBeNull());
});

test('a failed pull-to-refresh keeps the booking and shows a notice, and the next one reloads it', async () => {
  link(1);
  await waitForBooking(1);
  const loads = services.callsOf('GetDetails').length;
  await screen.findByTestId('trip-booking');
  const pull = () => act(() => screen.getByTestId('trip-booking').props.refreshControl.props.onRefresh());
  services.options.cases = 'status500@GetBookingFromGuid';
  pull();
  const { TripsNotRefreshed } = globalThis.iLn.SelfServeResources;
  await screen.findByText(TripsNotRefreshed);
  expect(rows()).not.toEqual([]);
  services.options.cases = undefined;
  pull();
  await until(() => services.callsOf('GetDetails').length > loads);
  await waitForBooking(1);
  expect(screen.getByText(TripsNotRefreshed)).toBeTruthy();

  // The message does not apply to the next booking.
  link(11);
  await waitForBooking(11);
  expect(screen.queryByText(TripsNotRefreshed)).toBeNull();
});

test('a deep link that finds the session expired is followed after sign-in', async () => {
  services.options.cases = 'expired';
  link(10);
  await screen.findByTestId('sign-in-button');
  await pause(500);
  services.options.cases = undefined;
  act(() => setUserDetails(samsProfile));
  await waitForBooking(10);
  expect(tripsState().RoutingReducer?.screen).toBeNull();
});

test('a booking is reloaded after the web site has accepted another card for it', async () => {
  const guid = guidOf(9);
  link(9);
  await waitForBooking(9);
  expect(rows()).toEqual([]);
  await callService('POST', '/hostapi/trip', { body: { guid, what: 'card' }, state: services.state });
  const url = `${globalThis.DOMAIN}/confirmationnext?guid=${guid}`;
  act(() => void ccdWeviewRequestChangeHandler({ url }, { guid, fromCCDWebView: true }));
  await waitFor(() => expect(rows()).toContain(globalThis.iLn.SelfServeResources.CancelBooking));
});

test('a section that crashes does not affect the others and can be reloaded', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const addOns = sections.find(({ id }) => id === 'UnpurchasedAncillaryList')!;
  const given = jest.spyOn(addOns, 'props').mockImplementation(() => {
    throw new Error('an answer in another form');
  });
  link(1);
  await waitForBooking(1);
  expect(shownParts()).toEqual(['actions', 'extras', 'brief']);
  given.mockRestore();
  fireEvent.press(screen.getByText(globalThis.iLn.SelfServeResources.DefaultFallbackReload));
  await waitFor(() => expect(shownParts()).toContain('addOns'));
});

test('a trip that is already open can be opened again from its home screen card', async () => {
  link(1);
  await waitForBooking(1);
  act(() => {
    resetFrontBookingDetails();
    resetBooking();
  });
  link(1);
  await waitForBooking(1);
  expect(shownParts()).toEqual(['actions', 'addOns', 'extras', 'brief']);
});
