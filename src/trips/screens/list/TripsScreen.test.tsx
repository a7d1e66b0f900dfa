import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { guidOf, samsProfile } from '../../../../test/openTrip';
import { openTripsApp } from '../../../../test/openTripsApp';
import { pause, stopClock, until } from '../../../../test/waiting';
import { refreshRoots } from '../../../common/ui/mountedRoots';
import { SelfServeResources as frenchTexts } from '../../../data/resources/fr-ca/SelfServeResources';
import { deviceStore } from '../../../platform/deviceStore';
import { dispatchTrips } from '../../domain/state/tripsState';
import { callTrips } from '../../services/lists/tripListCalls';
import { navigationRef } from '../../shell/app/navigationRef';
import { App } from '../../shell/app/TripsRoot';
import { setIsSelfServe } from '../../shell/global/globalActions';
import { openDeepLink } from '../../shell/routing/routingCalls';
import { setSelfServeUserLoader, setUserDetails } from '../../shell/user/userCalls';
import { TripsScreen } from './TripsScreen';

/**
 * Guids in the order in which the booking screen rendered them. A further render adds the same
 * guid again, so tests look at the last entry or at emptiness, not at the length.
 */
const opened: unknown[] = [];
/**
 * Records the guid during render, so an entry proves that navigation reached the screen with the
 * right parameters, whether or not the booking's data has arrived.
 */
const BookingScreen = ({ route }: { route: { params: { params: { guid: string } } } }) => {
  opened.push(route.params.params.guid);
  return <Text>A booking</Text>;
};
/**
 * Replaced by every `start`.
 */
let services: Awaited<ReturnType<typeof openTripsApp>>;
const start = async () => {
  services = await openTripsApp({
    TripsScreen: () => TripsScreen,
    BookingScreen: () => BookingScreen as never,
  });
};

beforeAll(stopClock);
// Both `opened` and the device store outlive a single test. The stored entry keeps the
// introduction closed, and tests about the introduction remove it again before `start`.
beforeEach(async () => {
  opened.length = 0;
  await deviceStore.setItem('modal_shown', '"A_7"');
});

const loadsOf = (call: string) => services.callsOf(call).length;
/**
 * Sends the link while the app is running, inside `act` so that the resulting state updates are
 * applied before the test goes on.
 */
const link = (row: number) => act(() => openDeepLink({ deepLinkType: 'confirmation', guid: guidOf(row) }));
/** Waits until the booking is shown, and then long enough to notice a second load. */
const waitForBooking = async (row: number) => {
  await until(() => opened.at(-1) === guidOf(row));
  await pause(1000);
};
const goBack = async () => {
  act(() => navigationRef.goBack());
  await pause();
};

test('each deep link opens its booking once, even when an earlier one led to the same screen', async () => {
  await start();
  link(8);
  await waitForBooking(8);
  expect(loadsOf('GetBookingFromGuid')).toBe(1);

  await goBack();
  link(3);
  await waitForBooking(3);
  // The count runs on through the test: booking 8 made it 1, and booking 3 may add only one more.
  expect(loadsOf('GetBookingFromGuid')).toBe(2);
});

test('a deep link received while signed out is followed after sign-in', async () => {
  await start();
  act(() => setUserDetails(null));
  link(4);
  await screen.findByTestId('sign-in-button');
  await pause(1000);
  // These checks expect that nothing happened, so they need the pause above; without it they would
  // pass before a wrong load had time to start.
  expect(loadsOf('GetBookingFromGuid')).toBe(0);
  expect(opened).toEqual([]);

  // The host checks who is signed in, which mounts the screens again.
  act(() => setSelfServeUserLoader(true));
  await pause();
  act(() => setUserDetails(samsProfile));
  await waitForBooking(4);
  // The link was sent once, before sign-in, and is not sent again here, so this one load comes
  // from the remembered link.
  expect(loadsOf('GetBookingFromGuid')).toBe(1);
});

test('a booking that is already loading is not requested again', async () => {
  await start();
  // The promise never settles, so the first request is still loading when the booking is opened
  // for the second time.
  services.options.intercept = ({ path }) =>
    path.endsWith('GetBookingFromGuid') ? new Promise(() => {}) : undefined;
  for (let turn = 0; turn < 2; turn++) {
    // Without this, the guid left by the first turn would satisfy `waitForBooking` at once in the
    // second.
    opened.length = 0;
    link(8);
    await waitForBooking(8);
    await goBack();
  }
  // Two turns opened the booking, but the second had to join the request still pending from the
  // first.
  expect(loadsOf('GetBookingFromGuid')).toBe(1);
});

test('a booking that failed to load is requested again when it is reopened', async () => {
  await start();
  // One full visit: open booking 5, wait, and return to the list, so that the next call is a real
  // reopening.
  const open = async () => {
    opened.length = 0;
    link(5);
    await waitForBooking(5);
    await goBack();
  };
  // Makes the details call fail for the first visit only.
  services.options.cases = 'status500@GetDetails';
  await open();
  services.options.cases = '';
  // The failed visit was load 1 and the first turn is load 2, which succeeds. The second turn must
  // add none, hence the total of 2 below.
  for (let turn = 0; turn < 2; turn++) await open();
  // Once the booking is loaded, it is not requested again.
  expect(loadsOf('GetDetails')).toBe(2);
});

test('the trip lists are loaded once for each traveller', async () => {
  await start();
  // Starting the app may already have loaded the lists, so the test compares with this number
  // instead of a fixed one.
  const before = loadsOf('Trips/Upcoming');
  // Same person with another first name: the profile object changes but the traveller does not, so
  // no load may follow.
  act(() => setUserDetails({ ...samsProfile, FirstName: 'Samuel' }));
  await pause();
  expect(loadsOf('Trips/Upcoming')).toBe(before);
  // Another `PersonId` means another traveller, whose trips have to be loaded once.
  act(() => setUserDetails({ PersonId: 8, Email: 'new.one@mail.example' }));
  await pause();
  expect(loadsOf('Trips/Upcoming')).toBe(before + 1);
});

test('an expired session shows a message and a sign-in button, not a retry', async () => {
  await start();
  services.options.cases = 'expired';
  // Any service call would do to discover the expired session; the lists are simply requested
  // again.
  act(() => callTrips());
  const ended = 'Your session has ended. Please sign in again.';
  expect(await screen.findByText(ended)).toBeTruthy();
  expect(screen.getByText(/last change may not have been saved/)).toBeTruthy();
  expect(screen.getByTestId('sign-in-button')).toBeTruthy();
  // The host notices the ended session as well.
  act(() => setUserDetails());
  // The sign-out reported by the host must not replace the message with the ordinary invitation to
  // sign in.
  expect(screen.getByText(ended)).toBeTruthy();

  services.options.cases = '';
  // Signing in ends the expired state, so the plain sign-out after it must not bring the old
  // message back.
  act(() => setUserDetails(samsProfile));
  act(() => setUserDetails());
  await pause();
  expect(screen.queryByText(ended)).toBeNull();
});

test('the introduction is shown until it has been closed once on the device', async () => {
  await deviceStore.removeItem('modal_shown');
  await start();
  // The three introduction tests set this flag after `start`; the other tests leave it alone.
  act(() => void dispatchTrips(setIsSelfServe(true)));
  expect(await screen.findAllByRole('header', { name: /trip|help/i })).toHaveLength(3);
  await act(async () => fireEvent.press(screen.getByTestId('splash-skip')));
  await pause();
  // The stored value is a JSON string, so the pattern includes its closing quote.
  expect(await deviceStore.getItem('modal_shown')).toMatch(/_7"$/);
});

test('the introduction follows the language and hides while the host shows another screen', async () => {
  await deviceStore.removeItem('modal_shown');
  await start();
  act(() => void dispatchTrips(setIsSelfServe(true)));
  await screen.findByTestId('splash-skip');
  // Kept so that the original texts can be put back below, because the global is shared with later
  // tests.
  const { iLn } = globalThis;
  globalThis.iLn = { ...iLn, SelfServeResources: frenchTexts } as never;
  // React does not notice a changed global, so the mounted roots have to be told to render again.
  act(() => refreshRoots());
  expect(screen.getByText(frenchTexts.SplashScreenTab1Title!)).toBeTruthy();
  globalThis.iLn = iLn;
  screen.rerender(<App selfServShown={false} />);
  // Hidden elements are included, so this passes only when the introduction has been removed and
  // not merely covered or hidden.
  await until(() => !screen.queryByTestId('splash-skip', { includeHiddenElements: true }));
  screen.rerender(<App selfServShown />);
  expect(await screen.findByTestId('splash-skip')).toBeTruthy();
});

test('a traveller who arrives by deep link sees the introduction after returning to the list', async () => {
  await deviceStore.removeItem('modal_shown');
  await start();
  act(() => void dispatchTrips(setIsSelfServe(true)));
  link(8);
  await waitForBooking(8);
  expect(screen.queryByTestId('splash-skip', { includeHiddenElements: true })).toBeNull();
  // Arriving by link must not count as having closed the introduction, or it would not appear
  // after going back.
  expect(await deviceStore.getItem('modal_shown')).toBeNull();
  act(() => navigationRef.goBack());
  expect(await screen.findByTestId('splash-skip')).toBeTruthy();
});
