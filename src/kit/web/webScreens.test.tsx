import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { mockTripsApp } from '../../../test/mockTripsApp';
import { CarCheckoutWebView } from './CarCheckoutWebView';
import { screens, type TripsScreenTable } from './tripsScreens';
import { WebViewScreen } from './WebViewScreen';

// A plain view keeps the props it gets, so the tests can read `source` and fire events at the
// handlers by name. The factory loads `View` itself, because Jest moves this call above the
// imports.
jest.mock('../../platform/WebPage', () => {
  const { View } = jest.requireActual('react-native');
  return { WebPage: View };
});

let calls: unknown[][];
let outside: string[];
beforeEach(() => {
  calls = mockTripsApp();
  outside = [];
  globalThis.openLink = (address) => void outside.push(address);
});

/**
 * While the caller is loading, the page sits in a view with `display: 'none'`, which queries skip
 * unless hidden elements are included.
 */
const page = () => screen.getByTestId('webview', { includeHiddenElements: true });
const post = (data: string) => fireEvent(page(), 'message', { nativeEvent: { data } });

test('a web screen reports its back navigation, opens links outside and reloads after a failure', async () => {
  const heard = jest.fn();
  const reload = jest.fn();
  render(<WebViewScreen source={{ uri: 'https://a.example' }} onMessage={heard} onReload={reload} />);
  for (const state of [
    { url: 'https://a.example/b', loading: true, canGoBack: false },
    { url: '', loading: false, canGoBack: false },
    { url: 'https://a.example/b', loading: false, canGoBack: true },
  ])
    fireEvent(page(), 'navigationStateChange', state);
  // Two of the three states are dropped: the first is still loading and the second has no address.
  // What remains is the finished page with `canGoBack: true`.
  expect(calls).toEqual([['setWebViewActiveTab', { goBack: expect.any(Function), canGoBack: true }]]);

  post('{"type":"OPEN_LINK","data":"https://b.example"}');
  post('{"type":"OPEN_LINK","data":""}');
  post('not for the app');
  expect(outside).toEqual(['https://b.example']);
  // The caller also hears the link messages, even the one with empty data that opened nothing. The
  // text that is not JSON is dropped before it reaches the caller, hence two of three.
  expect(heard).toHaveBeenCalledTimes(2);

  fireEvent(page(), 'error', { nativeEvent: {} });
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await waitFor(() => expect(reload).toHaveBeenCalled());
});

test('the retry button reloads a failed page when the caller gives no reload handler', async () => {
  render(<WebViewScreen source={{ uri: 'https://a.example' }} />);
  fireEvent(page(), 'error', { nativeEvent: {} });
  // The card replaces the page instead of covering it, so a retry without `onReload` mounts a new
  // page, which loads the same source again.
  expect(screen.queryByTestId('webview')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(await screen.findByTestId('webview')).toHaveProp('source', { uri: 'https://a.example' });
});

test('a page loads hidden while its caller is loading, and does not reload when it is shown', () => {
  render(<WebViewScreen loading navigationDisabled />);
  // Kept for the comparison at the end: if the page were mounted anew when `loading` ends, the
  // query would return a different element.
  const loaded = page();
  expect(screen.queryByTestId('webview')).toBeNull();
  expect(screen.getByTestId('loading-screen-root')).toBeTruthy();
  fireEvent(loaded, 'navigationStateChange', { url: 'https://a.example', loading: false, canGoBack: true });
  // This state would count as a finished page, but `navigationDisabled` keeps it from the Trips
  // app.
  expect(calls).toEqual([]);
  screen.rerender(<WebViewScreen navigationDisabled />);
  expect(screen.getByTestId('webview')).toBe(loaded);
});

test("the car payment page's URL contains the booking, the car and the traveller", () => {
  globalThis.DOMAIN = 'https://m.zentaro.example';
  render(<CarCheckoutWebView route={{ params: { selectedCar: '7|8', guid: 'g-1', uid: 'a b&c' } }} />);
  // `encodeURIComponent` turns `a b&c` into `a%20b%26c`, so that its `&` does not start another
  // parameter. The car is inserted as given, and its `|` becomes `%7C` later, when the screen
  // passes the whole address through `asUri`.
  expect(screen.getByTestId('car-checkout-webview').props.source.uri).toBe(
    'https://www.zentaro.example/remotesearch?t=tripattach&flow=car&page=payment&guid=g-1&SelectedCar=7%7C8&uid=a%20b%26c&source=self_serve',
  );
});

test('the Trips stack starts with the Trips tabs, and its screen names and ids are unique', () => {
  // Answers every screen name with a function that returns an empty component, so the table need
  // not list the names.
  const table = new Proxy({} as TripsScreenTable, { get: () => () => () => null });
  const rows = screens(table);
  expect(rows[0]?.name).toBe('Trips');
  // A set drops duplicates, so two equal names among the twelve rows would make it smaller than
  // 12.
  expect(new Set(rows.map(({ name }) => name)).size).toBe(12);
  expect(new Set(rows.map(({ id }) => id)).size).toBe(12);
  const carCheckout = rows.find(({ name }) => name === 'CarCheckoutWebView');
  expect(carCheckout?.getComponent()).toBe(CarCheckoutWebView);
  expect(carCheckout?.options.title).toBe(globalThis.iLn.SelfServeResources.CarWebviewHeader);
});
