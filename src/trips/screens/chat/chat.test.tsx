import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { startTrips } from '../../../../test/startTrips';
import { pause, stopClock } from '../../../../test/waiting';
import { prepareApp } from '../../../entry/start';
import { setOpenedBooking } from '../../services/frame/bookingInFront';
import { setMinimizeTriggered } from '../../shell/chatState/chatActions';
import type { ChatbotPayload } from '../../shell/chatState/chatRecords';
import { ChatbotReducer } from '../../shell/chatState/chatReducer';
import { openChatbot } from '../../shell/chatState/openChat';
import { updateRoute } from '../../shell/routing/routingActions';
import { RoutingReducer } from '../../shell/routing/routingReducer';
import { ChatbotWrapper } from './ChatbotWrapper';
import { chatAddress } from './chatAddress';
import { mayChatLoad } from './chatLinks';

beforeAll(stopClock);

/** Records that were sent to the page. */
const mockSentToPage: unknown[] = [];
jest.mock('../../../platform/WebPage', () => {
  const { View } = jest.requireActual('react-native');
  const WebPage = ({ ref, ...props }: { ref: never }) => {
    jest.requireActual('react').useImperativeHandle(ref, () => ({
      injectJavaScript: (script: string) => {
        const window = {
          dispatchEvent: ({ data }: { data: string }) => mockSentToPage.push(JSON.parse(data)),
        };
        const MessageEvent = function (this: object, _type: string, init: object) {
          Object.assign(this, init);
        };
        new Function('window', 'MessageEvent', script)(window, MessageEvent);
      },
    }));
    return <View {...props} />;
  };
  return { WebPage };
});

// Only iOS tells the app whether the page or the traveller started a navigation.
jest.mock('../../../common/platformValues', () => ({
  ...jest.requireActual('../../../common/platformValues'),
  isIOS: true,
  isAndroid: false,
}));

const events: string[] = [];
let trips: ReturnType<typeof startTrips>;
beforeEach(() => {
  prepareApp();
  mockSentToPage.length = 0;
  events.length = 0;
  setOpenedBooking();
  globalThis.DOMAIN = 'https://www.zentaro.example';
  globalThis.ombrixManger = { logEvent: (name) => void events.push(name) };
  trips = startTrips({ ChatbotReducer, RoutingReducer } as never, [], () => [204]);
  // Simulates a link, because a chat opened by a link appears and disappears without animation.
  trips.store.dispatch({ type: 'UPDATE_ROUTE', payload: {} });
  render(
    <Provider store={trips.store}>
      <ChatbotWrapper />
    </Provider>,
  );
});
afterAll(() => {
  globalThis.ombrixManger = undefined;
});

const chat = () => trips.store.getState().ChatbotReducer!;
const hidden = { includeHiddenElements: true };
const page = () => screen.getByTestId('chatbot-webview', hidden);
const address = () => page().props.source.uri.replace(/.*\?/, '');
const open = (...request: Parameters<typeof openChatbot>) => act(() => openChatbot(...request));
const minimise = async () => {
  fireEvent.press(screen.getByTestId('minimize-button'));
  await pause();
};
const reportIntent = (IntentName: string, message?: string) => {
  const data = JSON.stringify({ type: 'selfserveEventListener', data: { data: { IntentName, message } } });
  act(() => void fireEvent(page(), 'message', { nativeEvent: { data } }));
};
const loaded = () =>
  trips.actions.flatMap(({ type, payload }) =>
    type === 'GET_FRONT_BOOKING' ? [(payload as { payload: { guid?: string } }).payload.guid] : [],
  );
const loads = () => events.filter((name) => name === 'self_serve_chatbot_url').length;

const MEDIUM = 'home_screen_upcoming_booking';
test.each<[ChatbotPayload, string]>([
  [{ type: 'GENERAL' }, 'source=self_serve_ios&email=ann%2B1@x.com&chse=true'],
  [
    { type: 'CANCELLATION', guid: 'G', chatMedium: MEDIUM },
    `source=self_serve_ios&flow_tag=cb_cb&guid=G&medium=${MEDIUM}&chse=true`,
  ],
  [
    { type: 'DVL', source: 'ios_app', fromMainApp: true, refferUrl: 'a%3Fb%26c' },
    'source=ios_app&flow_tag=dvl&refferUrl=a%3Fb%26c&chse=true',
  ],
  [
    { type: 'CCV', source: 'a', chatMedium: 'b', guid: 'x&y=1' },
    'source=redirect_a&flow_tag=ccv&guid=x%26y%3D1&medium=b&chse=true',
  ],
])('the chat page opens with the right URL for %j', (payload, query) =>
  expect(chatAddress(payload, 'ann+1@x.com')).toBe(`https://www.zentaro.example/chatbot/?${query}`),
);

test('a minimised chat continues, and receives a new topic only once', async () => {
  open({ guid: 'A', tid: 7, type: 'CANCELLATION' });
  const before = address();
  fireEvent(page(), 'loadEnd');
  expect(chat().chatbotState).toBe('INITIALIZED');
  await minimise();
  expect(chat()).toMatchObject({ chatbotState: 'STALE', chatbotVisible: false });

  open({ guid: 'a', tid: 7, type: 'MODIFICATION' });
  expect(mockSentToPage).toEqual([{ type: 'triggerIntent', flowType: 'MODIFICATION' }]);
  await minimise();
  open({ guid: 'A', tid: 7, type: 'GENERAL' });
  expect([mockSentToPage.length, loads(), address()]).toEqual([1, 1, before]);
});

test('opening the chat for another booking starts a new chat', async () => {
  open({ guid: 'A', tid: 7, type: 'CANCELLATION' });
  await minimise();
  // Chats opened from the home screen have no booking number (`tid`).
  open({ guid: 'B', type: 'CANCELLATION' });
  expect(address()).toContain('guid=B');
  expect([mockSentToPage, chat().chatbotPayload?.tid]).toEqual([[], undefined]);
  await minimise();
  open({ type: 'DVL', source: 'ios_app' }, true);
  expect(address()).toBe('source=ios_app&flow_tag=dvl&chse=true');
});

test('a chat from the home card starts over each time, unless an agent has joined', async () => {
  const cancel = () => open({ guid: 'A', type: 'CANCELLATION', chatMedium: MEDIUM });
  cancel();
  const first = page();
  expect(loads()).toBe(1);
  await minimise();
  cancel();
  const second = page();
  expect([second === first, loads()]).toEqual([false, 2]);
  reportIntent('Agent Joined');
  await minimise();
  fireEvent.press(screen.getByTestId('continue-later-button'));
  await pause();
  cancel();
  expect([page() === second, loads()]).toEqual([true, 2]);
});

test('opening another booking minimises the chat about the previous one', async () => {
  open({ guid: 'A', tid: 7, type: 'CANCELLATION' });
  const openBookingLink = (guid: string) =>
    act(() => void trips.store.dispatch(updateRoute('Booking', { guid })));
  openBookingLink('a');
  expect(chat().chatbotVisible).toBe(true);
  openBookingLink('B');
  expect(chat()).toMatchObject({ chatbotVisible: false, chatbotState: 'STALE' });
  // The old route is still in the store. It must not hide the chat that the traveller opens now.
  open({ guid: 'A', tid: 7, type: 'CANCELLATION' });
  await pause();
  expect(chat().chatbotVisible).toBe(true);
});

test('the confirmation and the topic of one chat do not carry over to the next one', async () => {
  open({ guid: 'A', tid: 7, type: 'GENERAL' });
  reportIntent('Cancellation');
  reportIntent('Agent Joined');
  await minimise();
  expect(screen.getByTestId('quit-now-button')).toBeTruthy();
  open({ guid: 'B', tid: 8, type: 'MODIFICATION' });
  await pause();
  expect(screen.queryByTestId('quit-now-button')).toBeNull();
  await minimise();
  open({ guid: 'B', tid: 8, type: 'CANCELLATION' });
  expect(mockSentToPage).toEqual([{ type: 'triggerIntent', flowType: 'CANCELLATION' }]);
});

test('a chat topic from a deep link cannot run a script in the chat page', async () => {
  const type = `'"\\</script>\u2028';throw 1//` as never;
  open({ guid: 'A', tid: 7, type: 'GENERAL' });
  await minimise();
  open({ guid: 'A', tid: 7, type });
  expect(mockSentToPage).toEqual([{ type: 'triggerIntent', flowType: type }]);
});

test('leaving a chat with an agent asks for confirmation, and the traveller can end the chat', async () => {
  open({ guid: 'A', tid: 7, type: 'GENERAL' });
  reportIntent('Agent Joined');
  act(() => void trips.store.dispatch(setMinimizeTriggered(true)));
  expect(chat()).toMatchObject({ chatbotVisible: true, minimizeTriggered: false });
  fireEvent.press(screen.getByTestId('continue-later-button'));
  await pause();
  expect(chat()).toMatchObject({ chatbotState: 'STALE', agentState: 'AGENT_JOINED' });

  open({ guid: 'A', tid: 7, type: 'GENERAL' });
  await minimise();
  fireEvent.press(screen.getByTestId('quit-now-button'));
  await pause();
  expect(mockSentToPage).toEqual([{ type: 'endChat' }]);
  expect([chat().chatbotState, screen.queryByTestId('chatbot-webview', hidden)]).toEqual([
    'UNINITIALIZED',
    null,
  ]);
});

test('agent messages are counted as unread while the chat is minimised', async () => {
  open({ guid: 'A', tid: 7, type: 'GENERAL' });
  reportIntent('New Messages', 'Seen');
  await minimise();
  for (const message of ['Hello', '42', '<b>Hi</b>']) reportIntent('New Messages', message);
  expect(chat()).toMatchObject({ agentMsgDisplay: 'Hello', agentMsgs: ['Hello'], unreadMsgCount: 3 });
});

test('a change made in the chat reloads its booking, unless another booking is open by then', async () => {
  open({ guid: 'A', tid: 7, type: 'GENERAL', chatMedium: MEDIUM });
  setOpenedBooking('a');
  reportIntent('CancellationStatus', 'Completed');
  expect(events).toEqual(
    expect.arrayContaining([
      'self_serve_booking_reload_on_cancellation',
      'self_serve_home_screen_upcoming_booking_cancel_completed',
    ]),
  );
  reportIntent('NewExchangeGuid', 'N');
  expect(chat().exchangeDetails).toEqual({ newGuid: 'N', tid: 7, guid: 'A', crbExchange: true });
  reportIntent('NewExchangeGuid', '');
  expect(chat().exchangeDetails).toMatchObject({ newGuid: 'A', crbExchange: false });
  expect(loaded()).toEqual(['A', 'N', 'A']);

  setOpenedBooking('B');
  const lists = () => trips.types().filter((type) => type === 'GET_UPCOMING_TRIPS').length;
  const before = lists();
  reportIntent('CustomerAcceptedOptionsAtChatbot_event');
  expect([loaded().length, lists()]).toEqual([3, before + 1]);

  // The booking created by an exchange has its own chat, and the app still knows which booking it replaced.
  reportIntent('NewExchangeGuid', 'N');
  open({ guid: 'N', type: 'GENERAL' });
  expect(address()).toContain('guid=N');
  expect(chat().exchangeDetails).toMatchObject({ newGuid: 'N', guid: 'A' });
});

test('a chat page that failed to load can be loaded again', async () => {
  open({ guid: 'A', tid: 7, type: 'GENERAL' });
  const before = address();
  act(() => void fireEvent(page(), 'error', { nativeEvent: {} }));
  expect(screen.queryByTestId('chatbot-webview', hidden)).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await pause();
  expect(address()).toBe(before);
});

test.each([
  ['https://www.zentaro.example/chatbot/?source=a', true, undefined],
  ['https://www.zentaro.example/info/help', true, undefined],
  ['https://www.zentaro.example/ccdv1/?guid=A', false, 'minimised'],
  ['https://www.zentaro.example/confirmationnext?guid=A', false, 'minimised'],
  ['https://elsewhere.example/?a=zentaro.example', false, 'outside'],
  ['http://elsewhere.example/selfservice/modify', false, 'outside'],
])('the chat decides whether it opens a link itself or passes it on: %s', (url, mayLoad, becomes) => {
  const seen: string[] = [];
  globalThis.openLink = () => void seen.push('outside');
  const ask = (navigationType: string) =>
    mayChatLoad({ url, navigationType }, { guid: 'A' }, () => void seen.push('minimised'));
  // Navigation that the page starts by itself must not open anything.
  expect([ask('other'), seen]).toEqual([mayLoad, []]);
  expect([ask('click'), seen[0]]).toEqual([mayLoad, becomes]);
});
