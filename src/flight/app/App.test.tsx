import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { BackHandler, Image, Text } from 'react-native';
import { pause } from '../../../test/waiting';
import { setSignedInPerson } from '../../common/person';
import { createCookie, deleteCookie } from '../../common/storage/deviceCookies';
import { updateSettings } from '../../entry/hostSettings';
import { airRoutes } from '../../entry/routes';
import { widgetHistory } from '../../search/client/history';
import { recordBookingStatus } from '../checkout/payment/sentBookings';
import { airHistory } from '../config/airHistory';
import { provideRoutes, type RouteProps } from '../config/airRoutes';
import { getLastSearchCriteria } from '../store/lastSearchCriteria';
import App from './App';
import { nativeStore } from './nativeStore';
import { store } from './store';

const mockForm = ({ currPage }: { currPage: string }) => <Text>{`${currPage} form`}</Text>;
jest.mock('../../platform/WebPage', () => ({ WebPage: () => null }));
jest.mock('../checkout/fraud/RiskifiedLoader', () => ({ RiskifiedLoader: () => null }));
jest.mock('../listing/screen/header/ModifySearch', () => ({ ModifySearch: mockForm }));
jest.mock('../checkout/price/points/pointsOffered', () => ({
  getRedemptionData: (guid?: string) => ({ type: 'UPDATE_USER_EMAIL', payload: guid ?? '' }),
}));

function Review({ currURL }: RouteProps) {
  return <Text>{`review at ${currURL}`}</Text>;
}
function Book(): never {
  throw new Error('no fare\nno seat');
}
const Pax = () => <Text>{`in ${globalThis.culture}`}</Text>;

provideRoutes({
  ...airRoutes,
  '/air/review': () => Review,
  '/air/book': () => Book,
  '/air/pax': () => Pax,
});

const logQXEvent = jest.fn();
const go = (path: string) => act(async () => airHistory.push(path));
const back = jest.spyOn(BackHandler, 'addEventListener');
jest.spyOn(Image, 'prefetch').mockResolvedValue(true);

beforeEach(async () => {
  jest.clearAllMocks();
  Object.assign(globalThis, { NativeUtility: { logQXEvent, logGAEvent: jest.fn() }, AIR_STORE: undefined });
  await globalThis.saveInLocalStorage('lastRoute', undefined);
  airHistory.push('/');
});

test('the app shows the screen of the current path and logs each path once', async () => {
  render(<App />);
  await go('/air/review?a=1');
  expect(screen.getByText('review at /air/review?a=1')).toBeTruthy();
  await go('/air/review?a=2#top');
  expect(screen.getByText('review at /air/review?a=2#top')).toBeTruthy();
  await go('/tripnext');
  expect(screen.getByText('Home form')).toBeTruthy();
  expect(logQXEvent.mock.calls.map(([, action]) => action)).toEqual(['/', '/air/review', '/tripnext']);
});

test('the home route fills an empty search form and leaves a used one as it is', async () => {
  render(<App />);
  const route = () => store.getState().flightSearchDetails.segments.map(({ origin }) => origin);
  expect(route()).toEqual(['LAS', 'LAX']);
  store.dispatch({ type: 'UPDATE_TRIPTYPE', tripType: 'ONEWAYTRIP' });
  await go('/air/review');
  await go('/?redirectfrom=clienthandler');
  expect(route()).toEqual(['LAS']);
});

test('routes of other apps are passed on, and the open page stays', async () => {
  const openAgentApp = jest.fn();
  Object.assign(globalThis, { openAgentApp });
  render(<App />);
  await go('/air/review?a=1');
  await go('/webview/hotel?https://www.site.example/remotesearch?lst=htl');
  await go('/mytrips/mybookings');
  expect(screen.getByText('review at /air/review?a=1')).toBeTruthy();
  expect(globalThis.CURRRENT_PATHNAME).toBe('/air/review');
  expect(openAgentApp).toHaveBeenCalledTimes(1);
  expect(widgetHistory.location.search).toBe('?https://www.site.example/remotesearch?lst=htl');
});

test('a change-trip link that names no trip opens the trips app, also at app start', async () => {
  const openAgentApp = jest.fn();
  Object.assign(globalThis, { openAgentApp });
  airHistory.push('/air/review?a=1');
  airHistory.push('/changemytrip');
  render(<App />);
  expect(openAgentApp).toHaveBeenCalledTimes(1);
  await go('/changemytrip');
  expect(openAgentApp).toHaveBeenCalledTimes(2);
  expect(screen.getByText('review at /air/review?a=1')).toBeTruthy();
});

test.each([
  ['signs in on the trips screens', false],
  ['had signed in before the app started', true],
])('a member who %s is signed in to the flight app', async (_, isEarlier) => {
  const anna = { FirstName: 'Anna', Email: 'anna@mail.example' };
  axios.defaults.adapter = async (config) => ({
    data: anna,
    config,
    status: 200,
    statusText: 'OK',
    headers: {},
  });
  globalThis.openAgentApp = undefined;
  if (isEarlier) await createCookie('X-SessionToken', 'S1', 1);
  render(<App />);
  if (!isEarlier) {
    await createCookie('X-SessionToken', 'S1', 1);
    await act(async () => setSignedInPerson(anna));
  }
  await waitFor(() => expect(store.getState().userDetails).toMatchObject(anna));
  await act(async () => setSignedInPerson(null));
  expect(store.getState().userDetails).toBeNull();
  await deleteCookie('X-SessionToken');
});

test('a route that is passed to the app takes precedence over the history', async () => {
  render(<App stackroute="/air/review" />);
  expect(screen.getByText('review at /')).toBeTruthy();
});

test('the app reopens the route where it was left, unless another one was opened', async () => {
  const first = render(<App />);
  await go('/air/review?a=1');
  first.unmount();
  airHistory.push('/');
  const second = render(<App />);
  await waitFor(() => expect(airHistory.location).toMatchObject({ pathname: '/air/review', search: '?a=1' }));
  second.unmount();

  airHistory.push('/air/clienthandler?d1=LAX');
  render(<App stackroute="/air/review" />);
  await pause();
  expect(airHistory.location.pathname).toBe('/air/clienthandler');
});

test('inside the home screen the app restores no route and leaves the back button to the host', async () => {
  await globalThis.saveInLocalStorage('lastRoute', '/air/review');
  const home = render(<App isHome />);
  await pause();
  expect(airHistory.location.pathname).toBe('/');
  expect(back).not.toHaveBeenCalled();
  home.unmount();
  expect(await globalThis.getDataFromLocalStorage('lastRoute')).toBe('/');

  render(<App />);
  await go('/air/review');
  const [, onPress] = back.mock.calls[0]!;
  act(() => expect(onPress()).toBe(true));
  expect(airHistory.location.pathname).toBe('/');
});

test('closing the full-screen app returns to the searches of the home screen below it', async () => {
  const home = render(<App isHome />);
  const over = render(<App />);
  expect(globalThis.isHomeReactNative).toBe(false);
  over.unmount();
  expect(globalThis.isHomeReactNative).toBe(true);
  home.unmount();
});

test('prices use the currency of a new portal even if the host has set no currency', async () => {
  updateSettings('portal', 'MX');
  expect(store.getState().currencyDetails.selectedCurrency).toMatchObject({ code: 'MXN', symbol: 'MX$' });
  updateSettings('portal', 'US');
  expect(store.getState().currencyDetails.selectedCurrency).toMatchObject({ code: 'USD', symbol: '$' });
});

test('closing the app keeps the search of an open checkout and clears that of a finished booking', async () => {
  const criteria = { flights: [] };
  const search = () => store.getState().airListing.listing.searchKey;
  for (const [path, kept] of [
    ['/air/review', 'LASLAX'],
    ['/confirmation', ''],
  ] as const) {
    const app = render(<App />);
    store.dispatch({ type: 'UPDATE_LISTING', payload: { listingData: { criteria, searchKey: 'LASLAX' } } });
    await go(path);
    app.unmount();
    expect(search()).toBe(kept);
    expect(getLastSearchCriteria()).toBe(criteria);
  }
});

test('a screen that fails shows its error, or throws it to the host inside the home screen', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  render(<App stackroute="/air/book" />);
  expect(screen.getByText('no fare')).toBeTruthy();
  expect(screen.getByText('no seat')).toBeTruthy();
  expect(() => render(<App isHome stackroute="/air/book" />)).toThrow('no fare');
  expect(logQXEvent.mock.calls.at(-1)![2]).toMatch(/^ErrorBoundary"Error: no fare/);
});

test('a page that fails can be left by a new search or a link', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  render(<App />);
  await go('/air/book');
  fireEvent.press(screen.getByText(globalThis.iLn.ShellResources.StartNewSearch));
  expect(await screen.findByText('Home form')).toBeTruthy();
  await go('/air/book');
  await go('/air/review?link=1');
  expect(screen.getByText('review at /air/review?link=1')).toBeTruthy();
});

test("while a booking's outcome is unknown, a page that fails offers no new search", async () => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  const contract = { locatorkey: 'k', cid: 1 };
  store.dispatch(recordBookingStatus(contract, 'running'));
  render(<App />);
  await go('/air/book');
  expect(screen.getByText(globalThis.iLn.PaymentResources.LastBookingNotKnownYet)).toBeTruthy();
  expect(screen.queryByText(globalThis.iLn.ShellResources.StartNewSearch)).toBeNull();
  store.dispatch(recordBookingStatus(contract, null));
});

test('a store published by the host takes precedence over the one passed to the app', async () => {
  const [published, given] = [nativeStore().store, nativeStore().store];
  Object.assign(globalThis, { AIR_STORE: published, pguid: 'guid-1' });
  const points = () => [published, given, store].map(({ getState }) => getState().userActivity.email);
  const app = render(<App store={given} />);
  await waitFor(() => expect(points()).toEqual(['guid-1', '', '']));
  app.unmount();

  globalThis.AIR_STORE = undefined;
  render(<App store={given} />);
  await waitFor(() => expect(points()).toEqual(['guid-1', 'guid-1', '']));
});

test('a changed setting re-renders the whole app', async () => {
  render(<App stackroute="/air/pax" />);
  await act(async () => updateSettings('culture', 'fr-CA'));
  expect(screen.getByText('in fr-ca')).toBeTruthy();
});

test('the store changes its state at once and notifies subscribers once per turn', async () => {
  const heard = jest.fn();
  const stop = store.subscribe(heard);
  store.dispatch({ type: 'UPDATE_USER_TOUCH', payload: 1 });
  store.dispatch({ type: 'UPDATE_USER_TOUCH', payload: 2 });
  expect(store.getState().userActivity.lastTouchTime).toBe(2);
  await Promise.resolve();
  expect(heard).not.toHaveBeenCalled();
  await pause();
  expect(heard).toHaveBeenCalledTimes(1);
  stop();
});
