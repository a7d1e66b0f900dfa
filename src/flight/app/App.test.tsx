import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { BackHandler, Image, Text } from 'react-native';
import { pause } from '../../../test/waiting';
import { createCookie, deleteCookie } from '../../common/deviceCookies';
import { tellWhoIsSignedIn } from '../../common/person';
import { updateSettings } from '../../entry/hostSettings';
import { airRoutes } from '../../entry/routes';
import { widgetHistory } from '../../search/client/history';
import { noteStanding } from '../checkout/payment/sentBookings';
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

test('draws the screen of the path, and logs each path once', async () => {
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

test('routes of other apps are handed on, and the page stays', async () => {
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

test('a link to change a trip that names none leads to the trips, also when it opens the app', async () => {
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
  ['signs in among his trips', false],
  ['has signed in before the start, though no host tells of it,', true],
])('whoever %s is signed in among the flights', async (_, isEarlier) => {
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
    await act(async () => tellWhoIsSignedIn(anna));
  }
  await waitFor(() => expect(store.getState().userDetails).toMatchObject(anna));
  await act(async () => tellWhoIsSignedIn(null));
  expect(store.getState().userDetails).toBeNull();
  await deleteCookie('X-SessionToken');
});

test('a given route stays whatever the history says', async () => {
  render(<App stackroute="/air/review" />);
  expect(screen.getByText('review at /')).toBeTruthy();
});

test('comes back to the route where it was left, unless another one was opened', async () => {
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

test('inside the home screen the route and the back button are the host’s', async () => {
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

test('a host that lays the app over its home screen finds the searches there as they were', async () => {
  const home = render(<App isHome />);
  const over = render(<App />);
  expect(globalThis.isHomeReactNative).toBe(false);
  over.unmount();
  expect(globalThis.isHomeReactNative).toBe(true);
  home.unmount();
});

test('prices of another site bear its own sign, though the host has told no currency', async () => {
  updateSettings('portal', 'MX');
  expect(store.getState().currencyDetails.selectedCurrency).toMatchObject({ code: 'MXN', symbol: 'MX$' });
  updateSettings('portal', 'US');
  expect(store.getState().currencyDetails.selectedCurrency).toMatchObject({ code: 'USD', symbol: '$' });
});

test('leaving keeps a booking under way and forgets a finished one', async () => {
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

test('a failing screen is told in its place, or handed to the host’s home screen', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  render(<App stackroute="/air/book" />);
  expect(screen.getByText('no fare')).toBeTruthy();
  expect(screen.getByText('no seat')).toBeTruthy();
  expect(() => render(<App isHome stackroute="/air/book" />)).toThrow('no fare');
  expect(logQXEvent.mock.calls.at(-1)![2]).toMatch(/^ErrorBoundary"Error: no fare/);
});

test('a new search, or a link, leads away from a page that fails', async () => {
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

test('after a booking of which nobody knows yet, a page that fails invites to look before another one', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  const contract = { locatorkey: 'k', cid: 1 };
  store.dispatch(noteStanding(contract, 'running'));
  render(<App />);
  await go('/air/book');
  expect(screen.getByText(globalThis.iLn.PaymentResources.LastBookingNotKnownYet)).toBeTruthy();
  expect(screen.queryByText(globalThis.iLn.ShellResources.StartNewSearch)).toBeNull();
  store.dispatch(noteStanding(contract, null));
});

test('a store that the host has published comes first', async () => {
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

test('draws everything anew when a setting has changed', async () => {
  render(<App stackroute="/air/pax" />);
  await act(async () => updateSettings('culture', 'fr-CA'));
  expect(screen.getByText('in fr-ca')).toBeTruthy();
});

test('the state changes at once, and subscribers hear once a turn', async () => {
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
