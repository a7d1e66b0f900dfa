import { fireEvent, render, screen } from '@testing-library/react-native';
import { startTrips } from '../../../../test/startTrips';
import { prepareApp } from '../../../entry/start';
import { setChatbotPending } from '../../shell/chatState/chatActions';
import { ChatbotReducer } from '../../shell/chatState/chatReducer';
import { setActiveWebView, setWebViewActiveTab } from '../../shell/global/globalActions';
import { GlobalReducer } from '../../shell/global/globalReducer';
import type { HeaderOptions } from '../../shell/header/Header';
import { getModalItem, setModalItem } from '../../shell/modals/modalCalls';
import { ModalReducer } from '../../shell/modals/modalReducer';
import { CCDWebView } from './CCDWebView';
import { SSTWebView } from './SSTWebView';
import { TaxiListingWebView } from './TaxiListingWebView';
import { taxiListingAddress } from './taxiListingAddress';

jest.mock('../../../platform/WebPage', () => {
  const { View } = jest.requireActual('react-native');
  return { WebPage: View };
});

const guid = '0a1b2c3d-1111-2222-3333-44445555666f';
const start = () => startTrips({ ChatbotReducer, GlobalReducer, ModalReducer } as never, [], () => [204]);

/** Creates a navigation stub that records a screen's navigation steps and header options. */
function stack() {
  const steps: unknown[] = [];
  const header: HeaderOptions = {};
  const navigation = {
    goBack: () => void steps.push('back'),
    navigate: (...to: unknown[]) => void steps.push(to),
    setOptions: (options: HeaderOptions) => void Object.assign(header, options),
  };
  return { steps, header, navigation: navigation as never };
}

const events: string[] = [];
beforeEach(() => {
  prepareApp();
  events.length = 0;
  globalThis.ombrixManger = { logEvent: (name) => void events.push(name) };
});
afterAll(() => {
  globalThis.ombrixManger = undefined;
});

const asked = (types: string[]) => types.filter((type) => type === 'GET_FRONT_BOOKING').length;

test('closing the self-service tool returns to the chat that opened it and reloads the booking', () => {
  const { store, types } = start();
  store.dispatch(setChatbotPending(true));
  const { steps, header, navigation } = stack();
  const params = { uri: 'https://www.zentaro.example/ccdv1/?a=1', guid, ccdFlowOpenedFrom: 'CHAT_INPUT' };
  render(<SSTWebView route={{ params }} navigation={navigation} />);
  const page = screen.getByTestId('sst-webview');
  expect(page.props.source.uri).toBe(`${params.uri}&Source=self_serve`);

  for (const data of ['x', '{"type":"ShowFareRulesEventListener"}'])
    fireEvent(page, 'message', { nativeEvent: { data } });
  const rules = { type: 'ShowFareRulesEventListener', data: { data: { HTML: '<p>Rules' } } };
  fireEvent(page, 'message', { nativeEvent: { data: JSON.stringify(rules) } });
  header.onClose?.();
  expect(steps).toEqual([['ExternalWebView', { html: '<p>Rules' }], 'back']);
  expect(store.getState().ChatbotReducer).toMatchObject({ chatbotPending: false, chatbotVisible: true });
  expect(asked(types())).toBe(1);
  expect(events).toEqual(['self_serve_sst_webview_closed', 'self_serve_ccd_flow_closed']);
});

test('closing the self-service tool opened from elsewhere does nothing else', () => {
  const { types } = start();
  const { steps, header, navigation } = stack();
  render(<SSTWebView route={{ params: { uri: 'https://a.example', guid } }} navigation={navigation} />);
  header.onClose?.();
  expect([steps, types(), events]).toEqual([['back'], [], []]);
});

test("a guid from a deep link is escaped in the page's URL", () => {
  const { types } = start();
  const { header, navigation } = stack();
  render(
    <CCDWebView route={{ params: { guid: '1&step=$&', fromDeeplink: true } }} navigation={navigation} />,
  );
  expect(screen.getByTestId('ccd-webview').props.source.uri).toMatch(/ccdv1\/\?guid=1%26step%3D%24%26$/);
  header.onClose?.();
  expect(events).toEqual(['self_serve_ccd_flow_closed_from_deeplink', 'self_serve_ccd_flow_closed']);
  expect(asked(types())).toBe(1);
});

test('the taxi search opens again when the traveller leaves the results without choosing a taxi', () => {
  const { store } = start();
  const state = () => getModalItem('AIRPORT_TAXI', store.getState().ModalReducer?.modalList).modalState;
  setModalItem('AIRPORT_TAXI', 'PENDING');
  render(<TaxiListingWebView route={{}} />).unmount();
  expect(state()).toBe('OPEN');

  setModalItem('AIRPORT_TAXI', 'PENDING');
  globalThis.openLink = () => {};
  render(<TaxiListingWebView route={{}} />);
  const ask = screen.getByTestId('taxi-listing-webview').props.onShouldStartLoadWithRequest;
  expect(ask({ url: 'https://elsewhere.example/' })).toBe(false);
  screen.unmount();
  expect(state()).toBe('CLOSED');
});

test('a closed web page clears its navigation history, but not that of the next page', () => {
  const { store } = start();
  const app = () => store.getState().GlobalReducer!;
  const step = (screenId: string) =>
    fireEvent(screen.getByTestId(screenId), 'navigationStateChange', {
      url: 'https://a.example',
      canGoBack: true,
    });
  store.dispatch(setActiveWebView('TaxiListingWebView'));
  const { unmount } = render(<TaxiListingWebView route={{}} />);
  step('taxi-listing-webview');
  expect(app().webViewActiveTab?.canGoBack).toBe(true);
  unmount();
  expect([app().webViewActiveTab, app().activeWebview]).toEqual([null, undefined]);

  const first = render(<TaxiListingWebView route={{}} />);
  step('taxi-listing-webview');
  const next = { canGoBack: true };
  store.dispatch(setActiveWebView('CarListingWebView'));
  store.dispatch(setWebViewActiveTab(next));
  first.unmount();
  expect([app().webViewActiveTab, app().activeWebview]).toEqual([next, 'CarListingWebView']);
});

test.each([
  [
    { pickUpName: 'Rio & Co', mode: 'one_way', returnDate: '2026-03-10', pax: 0, guid: 'B', pGuid: 'P' },
    'pickupname=Rio %26 Co&mode=one_way&pguid=B&personguid=P&source=self_serve',
  ],
  [
    { dropOffName: 'JFK', mode: 'round_trip', returnDate: '2026-03-10', returnTime: '02:30 PM' },
    '&dropoffname=JFK&mode=round_trip&returndate=2026-03-10&returntime=02:30 PM&source=self_serve',
  ],
])('the taxi results open with the right URL for %j', (ride, query) =>
  expect(taxiListingAddress(ride).split('list?')[1]).toBe(query),
);
