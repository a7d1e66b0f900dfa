import { act, fireEvent, render, screen } from '@testing-library/react-native';
import axios, { type AxiosAdapter, type InternalAxiosRequestConfig } from 'axios';
import { useState } from 'react';
import { Image, Text } from 'react-native';
import { pause, stopClock } from '../../../../test/waiting';
import { setSignedInPerson } from '../../../common/person';
import { createCookie, readCookieNow } from '../../../common/storage/deviceCookies';
import { updateSettings } from '../../../entry/hostSettings';
import { tripsRoutes } from '../../../entry/tripsRoutes';
import { screenMap } from '../../../kit/redirection/vocabulary';
import { useKitColors } from '../../../kit/theme/look';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { authHeader } from '../../services/frame/authHeader';
import { setChatbotVisible } from '../chatState/chatActions';
import { setCoachMarksShown } from '../tours/coachMarksActions';
import { setSelfServeUserLoader, setUserDetails } from '../user/userCalls';
import { navigationRef } from './navigationRef';
import { provideTripsScreens } from './screenTable';
import { App } from './TripsRoot';

let pressBack: () => unknown;
jest.mock('../../../platform/backButton', () => ({
  watchBackButton: (onPress: () => unknown) => {
    pressBack = onPress;
    return () => {};
  },
}));

/** Renders a text in the host's language, and counts how many times the component was mounted. */
let mounted = 0;
function Lists() {
  useKitColors();
  useState(() => ++mounted);
  return (
    <>
      <Text>The lists</Text>
      <Text>{globalThis.iLn.SelfServeResources.Upcoming}</Text>
    </>
  );
}
const Login = () => <Text>The form</Text>;
const hostScreens: string[] = [];

beforeAll(stopClock);
beforeEach(() => {
  provideTripsScreens({
    ...tripsRoutes,
    TripsScreen: () => Lists,
    KnowBeforeYouGoWebView: () => Lists,
    LoginScreen: () => Login,
  });
  hostScreens.length = 0;
  jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  globalThis.navigateToScreen = (name) => void hostScreens.push(name);
  axios.defaults.adapter = async (config) => ({
    data: { FirstName: 'Sam', LastName: 'Rivera', PersonId: 7 },
    status: 200,
    statusText: '',
    headers: {},
    config,
  });
});

const press = async (id: string) => {
  fireEvent.press(screen.getByTestId(id));
  await pause();
};

describe('inside a host', () => {
  let sessionToken: string | undefined;
  const parentStore = { getState: () => ({ globalSettingsReducer: { sessionToken } }) };

  beforeEach(async () => {
    globalThis.openAgentApp = () => {};
    setUserDetails();
    sessionToken = 'T-1';
    render(<App selfServShown parentStore={parentStore} />);
    await pause();
  });

  test("the host sets the signed-in traveller, and the tabs open the host's screens", async () => {
    expect(screen.getByText('The lists')).toBeTruthy();
    expect(screen.queryByTestId('hamburger-action')).toBeNull();
    fireEvent.press(screen.getByLabelText('Rewards'));
    act(() => setSelfServeUserLoader(true));
    expect(screen.queryByText('The lists')).toBeNull();

    act(() => setUserDetails({ FirstName: 'Sam', LastName: 'Rivera', Email: 'sam.rivera@mail.example' }));
    await pause();
    expect(readCookieNow('__vName')).toBe('Sam Rivera');

    // The host stores the new session before it reports who is signed in.
    await createCookie('X-SessionToken', 'T-2');
    act(() => setUserDetails({ FirstName: 'Kim', LastName: 'Lee', Email: 'kim.lee@mail.example' }));
    await pause();
    const kept = ['__vName', 'ASP.NET_SessionId', 'X-SessionToken'];
    expect(kept.map(readCookieNow)).toEqual(['Kim Lee', 'T-2', 'T-2']);
    await createCookie('X-SessionToken', '', -1);
    sessionToken = undefined;
    act(() => setUserDetails());
    await pause();
    expect(kept.map(readCookieNow)).toEqual([null, null, null]);
    expect((await authHeader())['X-SessionToken']).toBeUndefined();
    act(() => setUserDetails({ FirstName: 'Sam', PersonId: 7 }));
    await pause();

    for (const tab of ['Rewards', 'Search', 'Trips']) fireEvent.press(screen.getByLabelText(tab));
    expect(hostScreens).toEqual(['signin', 'rewards', 'homeScreen']);
    expect(screen.getByText('The lists')).toBeTruthy();
  });

  test('a change of language updates the screen and its title without mounting it again', () => {
    act(() => navigationRef.navigate(screenMap.KNOW_BEFORE_YOU_GO));
    expect(screen.getByText('Know before you go')).toBeTruthy();
    const mountedBefore = mounted;
    act(() => updateSettings('culture', 'fr-CA'));
    expect(screen.getAllByText('À venir')).toBeTruthy();
    expect(screen.getByText('À savoir avant de partir')).toBeTruthy();
    expect(mounted).toBe(mountedBefore);
    act(() => updateSettings('culture', 'en-US'));
  });

  test("the phone's back button closes the topmost layer first", async () => {
    act(() => {
      dispatchTrips(setChatbotVisible(true));
      dispatchTrips(setCoachMarksShown(true));
    });
    act(() => void pressBack());
    expect(tripsState().ChatbotReducer?.minimizeTriggered).toBe(true);
    expect(tripsState().CoachMarksReducer?.coachMarksShown).toBe(true);

    act(() => dispatchTrips(setChatbotVisible(false)));
    act(() => void pressBack());
    expect(tripsState().CoachMarksReducer?.coachMarksShown).toBe(false);

    // A booking is only shown to its owner.
    await act(async () => setUserDetails({ PersonId: 7 }));
    act(() => globalThis.navigateToSelfServe?.('booking'));
    expect(tripsState().GlobalReducer?.activeScreen).toBe('Booking');
    act(() => void pressBack());
    expect([tripsState().GlobalReducer?.activeScreen, hostScreens]).toEqual(['Trips', []]);
    expect(pressBack()).not.toBe(false);
    expect(hostScreens).toEqual(['homeScreen']);

    screen.rerender(<App selfServShown={false} />);
    expect(pressBack()).toBe(false);
  });
});

test('without a host, the app reads the session from the cookies and its menu signs out', async () => {
  globalThis.openAgentApp = undefined;
  setUserDetails();
  await createCookie('X-SessionToken', 'T-1');
  render(<App />);
  await pause();
  expect(tripsState().UserReducer?.user?.FirstName).toBe('Sam');
  expect(tripsState().UserReducer?.userLoader).toBe(false);

  await press('hamburger-action');
  expect(screen.getByText('Sign Out')).toBeTruthy();
  const session = ['X-SessionToken', 'ASP.NET_SessionId', '__vName', 'nht'];
  await createCookie('nht', 'N-1');
  expect(session.map(readCookieNow)).toEqual(['T-1', 'T-1', 'Sam Rivera', 'N-1']);
  const ask = jest.spyOn(axios.defaults, 'adapter' as never);
  await press('drawer-item');
  expect(session.map(readCookieNow)).toEqual([null, null, null, null]);
  expect(tripsState().UserReducer?.user).toBeUndefined();
  const [asked] = ask.mock.calls.flat() as InternalAxiosRequestConfig[];
  expect([asked?.url, asked?.headers['X-SessionToken']]).toEqual([expect.stringMatching(/SignOut$/), 'T-1']);
  expect(screen.getByText('The lists')).toBeTruthy();

  await press('hamburger-action');
  await press('drawer-item');
  expect(screen.getByText('The form')).toBeTruthy();
});

test('without a host, the app notices a sign-in made elsewhere', async () => {
  globalThis.openAgentApp = undefined;
  setUserDetails();
  render(<App />);
  await pause();
  expect(tripsState().UserReducer?.user).toBeUndefined();
  await createCookie('X-SessionToken', 'T-1');
  act(() => setSignedInPerson({ PersonId: 7 }));
  await pause();
  expect(tripsState().UserReducer?.user?.FirstName).toBe('Sam');
});

test('a traveller who signs out while the profile is loading stays signed out', async () => {
  globalThis.openAgentApp = undefined;
  setUserDetails();
  await createCookie('X-SessionToken', 'T-1');
  const answer = axios.defaults.adapter as AxiosAdapter;
  let goOn = () => {};
  const late = new Promise<void>((done) => (goOn = done));
  axios.defaults.adapter = (config) => late.then(() => answer(config));
  act(() => setSignedInPerson({ PersonId: 7 }));
  render(<App />);
  await pause();
  act(() => setSignedInPerson(null));
  expect(await screen.findByText('The lists')).toBeTruthy();
  goOn();
  await pause();
  expect(tripsState().UserReducer?.user).toBeUndefined();
});
