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
  // The tour would cover the page, and has a test of its own; so have pages of the web.
  services = await openTripsApp({ CoachMarkWrapper: () => Fragment, ExternalWebView: () => () => null });
});

const link = (row: number, deepLinkType = 'confirmation') =>
  act(() => openDeepLink({ deepLinkType, guid: guidOf(row).toUpperCase() }));

/** The booking with all that belongs to it is on the page. */
const isThere = async (row: number) => {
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

test('each booking shows what its kind and its state allow', async () => {
  const texts = globalThis.iLn.SelfServeResources;
  const expected: [number, string, string[]][] = [
    [1, 'actions addOns extras brief', [texts.MakeChangeToBooking, texts.CancelBooking]],
    [3, 'addOns', []],
    [6, 'actions', [texts.ViewRefundDetails, texts.FutureCreditDetails]],
    [9, '', []],
  ];
  for (const [row, sections, first] of expected) {
    link(row);
    await isThere(row);
    expect([row, shownParts().join(' '), rows().slice(0, 2)]).toEqual([row, sections, first]);
  }
  // The refund of the cancelled one is told to those with a token.
  expect(services.callsOf('authenticate')).toHaveLength(1);
  expect(services.complaints).toEqual([]);
});

/** The answer with a null in front of every list, at its end and in every record. */
const withNulls = (value: unknown): unknown => {
  if (Array.isArray(value)) return [null, ...value.map(withNulls), null];
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).map(([name, field]) => [name, withNulls(field)]);
  return { ...Object.fromEntries(fields), somethingNew: null };
};

test('nulls in every list of every answer change nothing on the page', async () => {
  const words = () => screen.getByTestId('trip-booking-root');
  link(1);
  await isThere(1);
  const whole = within(words()).getAllByText(/./).length;
  expect(within(words()).getByText('ATH - JFK')).toBeTruthy();

  // Bags are told by their place in the list.
  services.options.meanwhile = ({ path }, answer) =>
    path.endsWith('GetBaggageData') ? undefined : withNulls(answer);
  act(() => callBooking(guidOf(1)));
  await pause();
  await isThere(1);
  expect(within(words()).getAllByText(/./)).toHaveLength(whole);
});

test('a link that names the whole package opens it once', async () => {
  link(2, 'baggage');
  await waitFor(() => expect(tripsState().RoutingReducer?.screen).toBeNull());
  await pause(1000);
  expect(services.callsOf('GetBookingFromGuid')).toHaveLength(1);
  expect(screen.getAllByText(/4102802/).length).toBeGreaterThan(0);
  expect(services.complaints).toEqual([]);
});

test('a link is followed once, and the next press opens what was pressed', async () => {
  const loads = () => services.callsOf('GetBookingFromGuid').length;
  link(10, 'baggage');
  await isThere(10);
  const details = () =>
    tripsState().ModalReducer?.modalList.find((sheet) => sheet.modalType === 'TRIP_DETAILS');
  await waitFor(() => expect(details()?.modalPayload).toMatchObject({ tripDetailTabListType: 'BAGS' }));
  expect(loads()).toBe(1);
  expect(tripsState().RoutingReducer).toMatchObject({ screen: null, isRoutingInProgress: false });

  act(() => navigationRef.goBack());
  await pause();
  fireEvent.press(screen.getByText(/4102803/));
  await isThere(3);
  expect(details()).toBeUndefined();
  expect(loads()).toBe(2);

  act(() => setUserDetails());
  await waitFor(() => expect(screen.queryByTestId('trip-booking')).toBeNull());
});

test('a link to another booking closes the sheets of the one before, which would sell for it', async () => {
  const open = () =>
    tripsState().ModalReducer?.modalList.filter(({ modalState }) => modalState !== 'CLOSED') ?? [];
  link(1, 'baggage');
  await isThere(1);
  await waitFor(() => expect(open()).toHaveLength(1));
  await screen.findByTestId('baggage-info-v3-root');
  link(11);
  await isThere(11);
  expect(open()).toEqual([]);
  await waitFor(() => expect(screen.queryByTestId('baggage-info-v3-root')).toBeNull());
});

test('a link to what a booking does not have, or cannot buy now, ends with a word', async () => {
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
    await isThere(row);
    expect([row, alert.mock.lastCall?.[0]]).toEqual([row, word]);
  }
  expect(screen.queryByTestId('trip-details-modal')).toBeNull();
  expect(screen.queryByTestId('airport-taxi-modal')).toBeNull();
});

test('a trip is read anew from the list while something in its cart may have been bought elsewhere', async () => {
  const loads = () => services.callsOf('GetDetails').length;
  const reopen = async () => {
    act(() => navigationRef.goBack());
    await pause();
    fireEvent.press(screen.getByText(/4102801/));
    await pause();
    await isThere(1);
  };
  link(1);
  await isThere(1);
  await reopen();
  expect(loads()).toBe(1);
  addItemToCart(4102801, 'ANCILLARY_ADD_ONS', { id: 10 });
  await reopen();
  expect(loads()).toBe(2);
  clearCartForATransaction(4102801);
});

test('so is one whose page was put away for longer than it takes to look something up', async () => {
  const states = jest.spyOn(AppState, 'addEventListener');
  const tell = (phase: AppStateStatus) =>
    act(() => states.mock.calls.forEach(([, listener]) => void listener(phase)));
  link(1);
  await isThere(1);
  addItemToCart(4102801, 'ANCILLARY_ADD_ONS', { id: 10 });
  const today = Date.now();
  const loads = () => services.callsOf('GetDetails').length;
  const before = loads();
  for (const [seconds, more] of [
    [20, 0],
    [90, 1],
  ] as const) {
    tell('background');
    jest.setSystemTime(Date.now() + seconds * 1000);
    tell('active');
    await pause();
    await isThere(1);
    expect([seconds, loads() - before]).toEqual([seconds, more]);
  }
  jest.setSystemTime(today);
  clearCartForATransaction(4102801);
});

test.each([
  ['hotel stay', 3, 31],
  ['rental car', 4, 42],
])('a %s is protected until it begins', async (_, row, days) => {
  link(row);
  await isThere(row);
  const add = () => screen.queryByRole('button', { name: /^Add .* protection/ });
  await waitFor(() => expect(add()).toBeTruthy());
  services.options.cases = `days=${days}`;
  act(() => callBooking(guidOf(row)));
  await isThere(row);
  expect(add()).toBeNull();
});

test('a trip whose flight is late can be changed and cancelled, though nothing is sold for it', async () => {
  const flown = JSON.stringify(new Date(Date.now() - 48 * 3_600_000).toISOString().slice(0, 19));
  services.options.meanwhile = ({ path }, answer) =>
    path.endsWith('GetDetails')
      ? JSON.parse(JSON.stringify(answer).replace(/("departureDateTime":)"[^"]*"/g, `$1${flown}`))
      : undefined;
  link(1);
  await isThere(1);
  const { MakeChangeToBooking, CancelBooking } = globalThis.iLn.SelfServeResources;
  expect(rows().slice(0, 2)).toEqual([MakeChangeToBooking, CancelBooking]);
  expect(shownParts()).not.toContain('addOns');
});

test('a press leads to what was pressed though a link was on its way', async () => {
  services.options.meanwhile = ({ path }) =>
    path.endsWith('GetBookingFromGuid') ? new Promise(() => {}) : undefined;
  link(10);
  await until(() => services.callsOf('GetBookingFromGuid').length > 0);
  await pause();
  expect(services.callsOf('GetBookingFromGuid')).toHaveLength(1);
  act(() => navigationRef.goBack());
  await pause();
  services.options.meanwhile = undefined;
  fireEvent.press(screen.getByText(/4102803/));
  await isThere(3);
});

test.each([
  ['over a booking', 'somebody else signs in', { PersonId: 8, Email: 'new.one@mail.example' }],
  ['over a booking', 'its owner signs out', undefined],
  ['over the lists', 'its owner signs out', undefined],
])('a page %s closes, with all below it, when %s', async (place, _, next) => {
  const { TRIPS, BOOKING, EXTERNAL_WEBVIEW } = screenMap;
  const below = place === 'over a booking' ? [TRIPS, BOOKING] : [TRIPS];
  if (below.includes(BOOKING)) {
    link(1);
    await isThere(1);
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

test('a booking that could not be had is loaded at the next try, and its link is forgotten', async () => {
  services.options.cases = 'status500@GetBookingFromGuid';
  link(1);
  const again = await screen.findByText(globalThis.iLn.SelfServeResources.DefaultFallbackReload);
  expect(tripsState().RoutingReducer?.screen).toBeNull();
  services.options.cases = undefined;
  fireEvent.press(again);
  await isThere(1);
});

test.each([
  ['GetBookingFromGuid', undefined],
  ['GetDetails', 'SEATS'],
])('a second link tries again when %s has failed for the first', async (call, sheet) => {
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const opened = () =>
    tripsState().ModalReducer?.modalList.find(({ modalState }) => modalState === 'OPEN')?.modalPayload
      ?.tripDetailTabListType;
  link(11);
  await isThere(11);
  const loads = services.callsOf('GetBookingFromGuid').length;
  services.options.cases = `status500@${call}`;
  link(1, 'seatmap');
  await pause(3000);
  expect([opened(), tripsState().RoutingReducer?.screen]).toEqual([sheet, null]);

  services.options.cases = undefined;
  link(1, 'seatmap');
  await isThere(1);
  await waitFor(() => expect(opened()).toBe('SEAT_MAP'));
  expect(services.callsOf('GetBookingFromGuid')).toHaveLength(loads + 2);
  expect(alert).not.toHaveBeenCalled();
});

test('a link to seats that did not come says so, in place of an empty plane', async () => {
  link(11);
  await isThere(11);
  services.options.cases = 'status500@PostBookingAvailability';
  link(1, 'seatmap');
  await screen.findByText(globalThis.iLn.SelfServeResources.SeatMapNotLoaded);
});

test('a link to a booking that the lists do not know ends there', async () => {
  act(() => openDeepLink({ deepLinkType: 'seatmap', guid: guidOf(1).replace(/...$/, 'fff') }));
  await screen.findByText(globalThis.iLn.SelfServeResources.DefaultFallbackReload);
  await waitFor(() => expect(tripsState().RoutingReducer?.screen).toBeNull());
});

test('a booking that is pulled without a signal stays, and is read anew with one', async () => {
  link(1);
  await isThere(1);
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
  await isThere(1);
  expect(screen.getByText(TripsNotRefreshed)).toBeTruthy();

  // It says nothing about the next booking.
  link(11);
  await isThere(11);
  expect(screen.queryByText(TripsNotRefreshed)).toBeNull();
});

test('a link that finds the session ended is followed after signing in', async () => {
  services.options.cases = 'expired';
  link(10);
  await screen.findByTestId('sign-in-button');
  await pause(500);
  services.options.cases = undefined;
  act(() => setUserDetails(samsProfile));
  await isThere(10);
  expect(tripsState().RoutingReducer?.screen).toBeNull();
});

test('a booking is read anew when the site has taken another card for it', async () => {
  const guid = guidOf(9);
  link(9);
  await isThere(9);
  expect(rows()).toEqual([]);
  await callService('POST', '/hostapi/trip', { body: { guid, what: 'card' }, state: services.state });
  const url = `${globalThis.DOMAIN}/confirmationnext?guid=${guid}`;
  act(() => void ccdWeviewRequestChangeHandler({ url }, { guid, fromCCDWebView: true }));
  await waitFor(() => expect(rows()).toContain(globalThis.iLn.SelfServeResources.CancelBooking));
});

test('a section that can not be told what to show fails alone, and comes back', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const addOns = sections.find(({ id }) => id === 'UnpurchasedAncillaryList')!;
  const given = jest.spyOn(addOns, 'props').mockImplementation(() => {
    throw new Error('an answer in another form');
  });
  link(1);
  await isThere(1);
  expect(shownParts()).toEqual(['actions', 'extras', 'brief']);
  given.mockRestore();
  fireEvent.press(screen.getByText(globalThis.iLn.SelfServeResources.DefaultFallbackReload));
  await waitFor(() => expect(shownParts()).toContain('addOns'));
});

test('a trip that is open can be opened once more from its card on the home screen', async () => {
  link(1);
  await isThere(1);
  act(() => {
    resetFrontBookingDetails();
    resetBooking();
  });
  link(1);
  await isThere(1);
  expect(shownParts()).toEqual(['actions', 'addOns', 'extras', 'brief']);
});
