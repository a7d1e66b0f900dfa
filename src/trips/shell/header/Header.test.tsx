import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { Provider } from 'react-redux';
import { startTrips } from '../../../../test/startTrips';
import { setFrontBooking } from '../../services/lists/frontBookingActions';
import { FrontBookingReducer } from '../../services/lists/frontBookingReducer';
import {
  addAgentMessage,
  setAgentMessageDisplay,
  setChatbotPayload,
  setChatbotUri,
} from '../chatState/chatActions';
import { ChatbotReducer } from '../chatState/chatReducer';
import { openChatbot } from '../chatState/openChat';
import { setActiveWebView } from '../global/globalActions';
import { GlobalReducer } from '../global/globalReducer';
import { updateUser } from '../user/userActions';
import { UserReducer } from '../user/userReducer';
import { Header } from './Header';
import { Tabbar } from './Tabbar';

const settings = globalThis.torvikSetting.ServiceModeConfigurationSettings!;
afterEach(() => {
  settings.EnableTripsListingEnhancementV2 = false;
});

function start(more: object = {}) {
  const trips = startTrips({ ChatbotReducer, GlobalReducer, UserReducer, ...more } as never, [], () => [204]);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={trips.store}>{children}</Provider>
  );
  return { ...trips, show: (header: ReactElement) => render(header, { wrapper }) };
}
const press = (id: string) => fireEvent.press(screen.getByTestId(id));

test.each([
  ['goes back within the web page', { WebViewCanGoBack: true, onBack: true }, ['page']],
  ['closes the screen if it can be closed', { onClose: true, onBack: true }, ['close']],
  ['goes back if closing is disabled', { onClose: true, onBack: true, closeDisabled: true }, ['back']],
  ['returns to the previous screen by default', {}, ['stack']],
  ['does nothing on the last screen', { stackSize: 1 }, []],
])('the back button %s', (_, { onClose, onBack, ...props }: Record<string, unknown>, expected) => {
  const steps: string[] = [];
  const step = (name: string) => () => void steps.push(name);
  const { store, show } = start();
  store.dispatch(setActiveWebView('TaxiListingWebView'));
  show(
    <Header
      showBack
      stackSize={2}
      navigation={{ goBack: step('stack'), dispatch: () => {} }}
      WebViewGoBack={step('page')}
      onClose={onClose ? step('close') : undefined}
      onBack={onBack ? step('back') : undefined}
      {...props}
    />,
  );
  press('back-action');
  expect(steps).toEqual(expected);
  const page = store.getState().GlobalReducer?.activeWebview;
  expect(Boolean(page)).toBe(expected[0] === 'page');
});

test('the chat icon starts a new chat after one opened by the host, and continues its own', () => {
  const { store, show, types } = start();
  show(<Header route={{ name: 'Trips' }} />);
  const resets = () => types().filter((type) => type === 'RESET_CHATBOT').length;
  store.dispatch(setChatbotUri('https://a.example/chatbot?source=self_serve_trips_ios'));
  press('app-header-chat-icon');
  expect(resets()).toBe(0);
  store.dispatch(setChatbotUri('https://a.example/chatbot?source=self_serve_android'));
  press('app-header-chat-icon');
  expect(resets()).toBe(1);
  expect(store.getState().ChatbotReducer).toMatchObject({
    chatbotVisible: true,
    chatbotPayload: { type: 'GENERAL' },
  });
  // A link has opened a chat about a booking, after a chat that began on the lists.
  act(() => openChatbot({ guid: 'A', type: 'CANCELLATION' }));
  press('app-header-chat-icon');
  expect(store.getState().ChatbotReducer?.chatbotPayload?.guid).toBeUndefined();
});

test('the header of a booking has a chat box and shows the number of new agent messages', () => {
  const { store, show } = start();
  for (let message = 0; message < 3; message++) store.dispatch(addAgentMessage('Hello'));
  store.dispatch(setAgentMessageDisplay('  '));
  const { unmount } = show(<Header route={{ name: 'Booking' }} />);
  expect(screen.getByText(globalThis.iLn.SelfServeResources.DefaultChatPlaceholder)).toBeTruthy();
  expect(screen.getByLabelText('Chat with us, new messages: 2')).toBeTruthy();
  unmount();
  store.dispatch(setAgentMessageDisplay('Your seat is booked'));
  show(<Header route={{ name: 'Booking' }} />);
  press('typing-input');
  expect(screen.getByText(globalThis.iLn.SelfServeResources.DefaultChatPlaceholder)).toBeTruthy();
  expect(store.getState().ChatbotReducer?.chatbotVisible).toBe(true);
});

test('agent messages about another booking are not shown on this one', () => {
  const { store, show } = start({ FrontBookingReducer });
  const setBooking = (TransactionGuid: string) =>
    act(() => void store.dispatch(setFrontBooking({ TransactionGuid })));
  store.dispatch(setChatbotPayload({ guid: 'A' }));
  store.dispatch(addAgentMessage('It is cancelled'));
  store.dispatch(setAgentMessageDisplay('It is cancelled'));
  setBooking('B');
  show(<Header route={{ name: 'Booking' }} />);
  const text = () => screen.queryByText('It is cancelled');
  expect([text(), screen.queryByTestId('send-action')]).toEqual([null, null]);
  setBooking('a');
  expect(text()).toBeTruthy();
});

test('the list tabs are in the header only when they are enabled and the traveller is signed in', () => {
  const { store, show } = start();
  const { rerender } = show(<Header showListingTabbar />);
  act(() => void store.dispatch(updateUser({ FirstName: 'Sam' })));
  rerender(<Header showListingTabbar />);
  expect(screen.queryByRole('tab')).toBeNull();
  settings.EnableTripsListingEnhancementV2 = true;
  rerender(<Header showListingTabbar />);
  press('cancelled-trip-list-pin');
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Canceled');
});

test.each([
  [0, ['A']],
  [undefined, ['A']],
  ['y', ['B']],
  ['z', []],
])('with the active tab id %s, the selected tabs are %j', (activeTabId, titles) => {
  const tabs = [
    { id: 'x', title: 'A' },
    { id: 'y', title: 'B' },
  ];
  render(<Tabbar tabs={tabs} activeTabId={activeTabId} onTabPress={() => {}} />);
  const front = screen.queryAllByRole('tab', { selected: true });
  expect(front.map((tab) => tab.props.testID)).toEqual(
    titles.map((title) => (title === 'A' ? 'x-pin' : 'y-pin')),
  );
});
