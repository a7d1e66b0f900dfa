import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getHistory, pushHistory } from '../../search/client/history';
import { openForm, openLink } from '../openForm.fixture';
import ExternalScreen from './ExternalScreen';

jest.mock('../../platform/WebPage', () => {
  const { View } = jest.requireActual('react-native');
  return { WebPage: View };
});

const START = 'https://m.example/remotesearch?t=h&dest=LAS|1&toname=St%20Ives';
const bars: unknown[] = [];
const page = () => screen.getByTestId('webviewscreen');
const reach = (url: string, canGoBack = true) =>
  act(async () => void fireEvent(page(), 'navigationStateChange', { url, canGoBack }));
const post = (message: unknown) =>
  act(async () => {
    const data = typeof message === 'string' ? message : JSON.stringify(message);
    fireEvent(page(), 'message', { nativeEvent: { data } });
  });

async function openAt(path: string) {
  pushHistory({ pathname: path, search: START });
  bars.length = 0;
  globalThis.nativeUtilityAction = (_, bar) => void bars.push(bar);
  return openForm(<ExternalScreen deeplinkURI={START} />);
}

test.each([
  ['hotel', 'https://m.example/vqnap/hotels?x=1', false],
  ['hotel', 'https://m.example/hotel/details/7', true],
  ['hotel', 'https://m.example/hotel/confirmation', false],
  ['car', 'https://m.example/cars/payment/#/list/car', false],
  ['car', 'https://m.example/cars/list/#/offer', true],
  ['vacation', 'https://m.example/vacationpackages#/', false],
  ['vacation', 'https://m.example/vacationpackages#/rooms', true],
  ['vacation', 'https://m.example/midscreen', null],
  ['priceMatch', 'https://m.example/match', false],
])('on the path "%s", page %s sets the back button flag to %s', async (path, address, flag) => {
  await openAt(`/webview/${path}`);
  await reach(address);
  expect(globalThis.webViewBackFlag).toBe(flag);
  expect(bars).toEqual([{ isBack: flag !== null, isChatnMenu: false }]);
  await reach('https://m.example/');
  expect(getHistory().location.pathname).toBe('/');
  expect(bars).toHaveLength(1);
});

test('a page that fails to load shows an error and can be reloaded', async () => {
  await openAt('/webview/hotel');
  await act(async () => void fireEvent(page(), 'error', {}));
  const { FallbackForWebviews, DefaultFallbackReload } = globalThis.iLn.SelfServeResources;
  expect(screen.getByText(FallbackForWebviews)).toBeTruthy();
  await act(async () => void fireEvent.press(screen.getByText(DefaultFallbackReload)));
  expect(page().props.source.uri).toBe(START.replace('|', '%7C'));
});

test('links that a car page asks to open are opened outside the app, those of a hotel page are not', async () => {
  await openAt('/webview/car');
  await post({ msg: 'open', url: '//partner.example/terms' });
  await post({ msg: 'open', url: {} });
  await post('not for the app');
  expect(openLink.mock.calls).toEqual([['https://partner.example/terms']]);
  await openAt('/webview/hotel');
  await post({ msg: 'open', url: 'https://partner.example' });
  expect(openLink).not.toHaveBeenCalled();
});

test('after sign-in the current page reloads, unless it is a payment page', async () => {
  globalThis.pushSideMenuHistory = jest.fn();
  const { tell } = await openAt('/webview/vacation');
  expect(page().props.source.uri).toBe(START.replace('|', '%7C'));
  await reach('https://m.example/guests');
  await post({ msg: 'open_signin' });
  expect(globalThis.pushSideMenuHistory).toHaveBeenCalledWith('signin');

  const loaded = page();
  await tell({ type: 'LOGIN_USER', userLogin: { FirstName: 'Ann' } });
  await waitFor(() => expect(page()).not.toBe(loaded));
  expect(page().props.source.uri).toBe('https://m.example/guests');

  await reach('https://m.example/midscreen');
  const paying = page();
  await tell({ type: 'LOGIN_USER', userLogin: { FirstName: 'Anna' } });
  expect(page()).toBe(paying);
});

test.each(['http://other.example/m.example/remotesearch', 'javascript://m.example/%0Aalert(1)'])(
  '%s opens outside the app and the home screen stays open',
  async (address) => {
    await openAt('/webview/hotel');
    screen.unmount();
    await openForm(<ExternalScreen deeplinkURI={address} />);
    expect(screen.queryByTestId('webviewscreen')).toBeNull();
    expect(openLink.mock.calls).toEqual([[address]]);
    expect(getHistory().location.pathname).toBe('/');
  },
);
