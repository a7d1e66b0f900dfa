import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image, Text } from 'react-native';
import { connectServices } from '../../../../test/standIn';
import { pause } from '../../../../test/waiting';
import { refreshRoots } from '../../../common/mountedRoots';
import { SelfServeResources as frenchTexts } from '../../../data/resources/fr-ca/SelfServeResources';
import { tripsRoutes } from '../../../entry/tripsRoutes';
import { deviceStore } from '../../../platform/deviceStore';
import { dispatchTrips } from '../../domain/state/tripsState';
import { callTrips } from '../../services/lists/tripListCalls';
import { navigationRef } from '../../shell/app/navigationRef';
import { provideTripsScreens } from '../../shell/app/screenTable';
import { App } from '../../shell/app/TripsRoot';
import { setIsSelfServe } from '../../shell/global/globalActions';
import { openDeepLink } from '../../shell/routing/routingCalls';
import { setSelfServeUserLoader, setUserDetails } from '../../shell/user/userCalls';
import { TripsScreen } from './TripsScreen';

const opened: unknown[] = [];
const BookingScreen = ({ route }: { route: { params: { params: { guid: string } } } }) => {
  opened.push(route.params.params.guid);
  return <Text>A booking</Text>;
};
const guidOf = (row: number) => `0b6f2d1e-7c43-4a58-9d0f-3e8a5b7c00${String(row).padStart(2, '0')}`;
const sessionToken = `ST-${Buffer.from('sam.rivera@mail.example').toString('hex')}`;

let services: ReturnType<typeof connectServices>;
beforeEach(async () => {
  provideTripsScreens({
    ...tripsRoutes,
    TripsScreen: () => TripsScreen,
    BookingScreen: () => BookingScreen as never,
  });
  jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  globalThis.openAgentApp = () => {};
  globalThis.navigateToScreen = () => {};
  services = connectServices();
  opened.length = 0;
  await deviceStore.setItem('modal_shown', '"A_7"');
});

async function start() {
  setUserDetails({ PersonId: 7, FirstName: 'Sam', Email: 'sam.rivera@mail.example' });
  globalThis.selfServeParentReducers = { globalSettingsReducer: { sessionToken } } as never;
  render(<App selfServShown parentStore={{ getState: () => globalThis.selfServeParentReducers! }} />);
  await pause(400);
}

test('each link opens its booking once, also while an earlier one led to the same screen', async () => {
  await start();
  const loads = () => services.callsOf('GetBookingFromGuid').length;
  act(() => openDeepLink({ deepLinkType: 'confirmation', guid: guidOf(8) }));
  await pause(1000);
  expect(opened.at(-1)).toBe(guidOf(8));
  expect(loads()).toBe(1);

  act(() => navigationRef.goBack());
  await pause(300);
  act(() => openDeepLink({ deepLinkType: 'confirmation', guid: guidOf(3) }));
  await pause(1000);
  expect(opened.at(-1)).toBe(guidOf(3));
  expect(loads()).toBe(2);
});

test('a link that comes while nobody is signed in is followed after signing in', async () => {
  await start();
  act(() => setUserDetails(null));
  act(() => openDeepLink({ deepLinkType: 'confirmation', guid: guidOf(4) }));
  await pause(1000);
  expect(screen.getByTestId('sign-in-button')).toBeTruthy();
  expect(services.callsOf('GetBookingFromGuid')).toHaveLength(0);
  expect(opened).toEqual([]);

  // The host shows that it looks who is there, and the screens begin anew.
  act(() => setSelfServeUserLoader(true));
  await pause(100);
  act(() => setUserDetails({ PersonId: 7, FirstName: 'Sam', Email: 'sam.rivera@mail.example' }));
  await waitFor(() => expect(opened.at(-1)).toBe(guidOf(4)), { timeout: 4000 });
  expect(services.callsOf('GetBookingFromGuid')).toHaveLength(1);
});

test('a booking that is on its way is not loaded again', async () => {
  await start();
  services.options.meanwhile = ({ path }) =>
    path.endsWith('GetBookingFromGuid') ? new Promise(() => {}) : undefined;
  for (let turn = 0; turn < 2; turn++) {
    act(() => openDeepLink({ deepLinkType: 'confirmation', guid: guidOf(8) }));
    await pause(800);
    act(() => navigationRef.goBack());
    await pause(300);
  }
  expect(opened.at(-1)).toBe(guidOf(8));
  expect(services.callsOf('GetBookingFromGuid')).toHaveLength(1);
});

test('a booking that could not be loaded is tried again when it is opened again', async () => {
  await start();
  const open = async () => {
    act(() => openDeepLink({ deepLinkType: 'confirmation', guid: guidOf(5) }));
    await pause(800);
    act(() => navigationRef.goBack());
    await pause(300);
  };
  services.options.cases = 'status500@GetDetails';
  await open();
  services.options.cases = '';
  for (let turn = 0; turn < 2; turn++) await open();
  // Once it is there it stays.
  expect(services.callsOf('GetDetails')).toHaveLength(2);
});

test('the lists are asked for once for each person', async () => {
  await start();
  const loads = () => services.callsOf('Trips/Upcoming').length;
  const before = loads();
  act(() => setUserDetails({ PersonId: 7, FirstName: 'Samuel', Email: 'sam.rivera@mail.example' }));
  await pause(100);
  expect(loads()).toBe(before);
  act(() => setUserDetails({ PersonId: 8, Email: 'new.one@mail.example' }));
  await pause(100);
  expect(loads()).toBe(before + 1);
});

test('whose session has ended is asked to sign in, and not to try again', async () => {
  await start();
  services.options.cases = 'expired';
  act(() => callTrips());
  await pause(300);
  expect(screen.getByTestId('sign-in-button')).toBeTruthy();
});

test('the introduction shows until it has been closed once on the device', async () => {
  await deviceStore.removeItem('modal_shown');
  await start();
  act(() => void dispatchTrips(setIsSelfServe(true)));
  await pause(800);
  expect(screen.getAllByRole('header', { name: /trip|help/i })).toHaveLength(3);
  await act(async () => fireEvent.press(screen.getByTestId('splash-skip')));
  await pause(100);
  expect(await deviceStore.getItem('modal_shown')).toMatch(/_7"$/);
});

test('the introduction follows the language, and goes while the host shows another screen', async () => {
  await deviceStore.removeItem('modal_shown');
  await start();
  act(() => void dispatchTrips(setIsSelfServe(true)));
  await pause(800);
  const { iLn } = globalThis;
  globalThis.iLn = { ...iLn, SelfServeResources: frenchTexts } as never;
  act(() => refreshRoots());
  expect(screen.getByText(frenchTexts.SplashScreenTab1Title!)).toBeTruthy();
  globalThis.iLn = iLn;
  screen.rerender(<App selfServShown={false} />);
  await pause(100);
  expect(screen.queryByTestId('splash-skip', { includeHiddenElements: true })).toBeNull();
  screen.rerender(<App selfServShown />);
  await pause(100);
  expect(screen.getByTestId('splash-skip')).toBeTruthy();
});

test('whoever comes for a booking sees the introduction when he is back at the list', async () => {
  await deviceStore.removeItem('modal_shown');
  await start();
  act(() => {
    dispatchTrips(setIsSelfServe(true));
    openDeepLink({ deepLinkType: 'confirmation', guid: guidOf(8) });
  });
  await pause(1200);
  expect(opened.at(-1)).toBe(guidOf(8));
  expect(screen.queryByTestId('splash-skip', { includeHiddenElements: true })).toBeNull();
  expect(await deviceStore.getItem('modal_shown')).toBeNull();
  act(() => navigationRef.goBack());
  await pause(1000);
  expect(screen.getByTestId('splash-skip')).toBeTruthy();
});
