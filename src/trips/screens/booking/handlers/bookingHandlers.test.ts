import { Alert } from 'react-native';
import { startTrips } from '../../../../../test/startTrips';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { showWebPage } from '../../../../platform/inAppBrowser';
import { clearCartForATransaction, getCartItems } from '../../../domain/cart/cart';
import type { SelectedSeat } from '../../../domain/seats/selectedSeats';
import { dispatchTrips, tripsState } from '../../../domain/state/tripsState';
import { setOpenedBooking } from '../../../services/frame/bookingInFront';
import { nameOf } from '../../../services/purchase/paymentDoubts';
import { paymentInDoubt } from '../../../services/purchase/purchaseActions';
import { PurchaseReducer } from '../../../services/purchase/purchaseReducer';
import { setSelectedSeats, setSelectedSeatsForCart } from '../../../services/seatMap/seatMapActions';
import { SeatMapReducer } from '../../../services/seatMap/seatMapReducer';
import { ChatbotReducer } from '../../../shell/chatState/chatReducer';
import { GlobalReducer } from '../../../shell/global/globalReducer';
import { ModalReducer } from '../../../shell/modals/modalReducer';
import type { BookingPage } from '../page/useBookingPage';
import { bookingHandlers } from './bookingHandlers';

jest.mock('../../../../platform/inAppBrowser', () => ({ showWebPage: jest.fn() }));

const tid = 4102801;
const page = { guid: 'G-1', tid, flowType: 1, showCart: false, destination: {} } as unknown as BookingPage;
const events: string[] = [];

function start() {
  const { store } = startTrips(
    { SeatMapReducer, GlobalReducer, ModalReducer, ChatbotReducer, PurchaseReducer } as never,
    [],
    () => [204],
  );
  const opened: unknown[][] = [];
  const scrolled: unknown[] = [];
  /** Finishes the animation that hides the cart bar. */
  let arrive = () => {};
  const handlers = bookingHandlers({
    page: () => page,
    navigation: {
      isFocused: () => true,
      navigate: (...way) => void opened.push(way),
      popTo: (...way) => void opened.push(way),
    },
    scrollTo: (key) => void scrolled.push(key),
    setShowCart: (isShown) => {
      page.showCart = isShown;
    },
    cartSlide: {
      offset: {} as never,
      slideIn: () => {
        arrive = () => {};
      },
      slideOut: (then = () => {}) => {
        arrive = then;
      },
    },
    showSnackbar: () => {},
  });
  return { handlers, store, opened, scrolled, arrive: () => arrive() };
}

beforeEach(() => {
  jest.useFakeTimers();
  clearCartForATransaction(tid);
  page.showCart = false;
  events.length = 0;
  globalThis.ombrixManger = {
    addAttribute: () => {},
    logEvent: (name: string) => void events.push(name.replace('self_serve_', '')),
  } as never;
});

const addOn = { id: 10 };
const seat = { SegmentID: 0, RowNumber: '14', ColumnNumber: 'A', SeatNumber: '14A' } as SelectedSeat;
const seatLine = { segmentID: 0, row: '14', col: 'A' };
const takeSeat = (isInCart = true) => {
  dispatchTrips(setSelectedSeats({ selectedSeats: [seat] }));
  if (isInCart) dispatchTrips(setSelectedSeatsForCart({ selectedSeats: [seat] }));
};

test('pressing an add-on adds it to the cart, pressing it again removes it and then hides the cart bar', () => {
  const { handlers, arrive } = start();
  handlers.onRecommendedAddOnPress(addOn);
  expect([getCartItems(tid).length, page.showCart]).toEqual([1, true]);
  handlers.onRecommendedAddOnPress(addOn);
  expect([getCartItems(tid).length, page.showCart]).toEqual([0, true]);
  arrive();
  expect(page.showCart).toBe(false);
  expect(events.filter((name) => name === EventNames.CART_SHOWN)).toHaveLength(1);
});

test('the cart bar stays while a seat is in the cart', () => {
  const { handlers, arrive } = start();
  takeSeat();
  handlers.onAddNow(addOn);
  handlers.onDeleteFromCart('ANCILLARY_ADD_ONS', addOn);
  arrive();
  expect(page.showCart).toBe(true);
  handlers.onDeleteFromCart('SEAT_SELECTION', seatLine);
  arrive();
  expect(page.showCart).toBe(false);
});

test.each([
  ['an add-on', () => start().handlers.onAddNow(addOn), true],
  ['a seat', () => takeSeat(), true],
  ['a seat that is only marked', () => takeSeat(false), false],
])('an opened page shows the cart bar only for items in the cart: %s (%p)', (_, fill, isShown) => {
  const { handlers } = start();
  fill();
  page.showCart = false;
  handlers.fitCartBar();
  expect(page.showCart).toBe(isShown);
});

test('an item added while the cart bar is hiding keeps the bar visible', () => {
  const { handlers, arrive } = start();
  handlers.onAddNow(addOn);
  handlers.onAddNow(addOn);
  handlers.onAddNow({ id: 45 });
  arrive();
  expect(page.showCart).toBe(true);
});

test('items being paid for stay in the cart, and trying to remove them shows the reason', () => {
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const bag = { paxOrder: 0, segment: 0, baggageSegment: 'A-B', title: '1', baggageType: 'CHECKED_BAG' };
  const { handlers } = start();
  takeSeat();
  for (const item of [addOn, { id: 45 }]) handlers.onAddNow(item);
  handlers.onAddBaggage(bag);
  const full = getCartItems(tid);
  const goods = [nameOf.addOn(addOn.id), nameOf.bag(bag), nameOf.seat(0, undefined)];
  setOpenedBooking('g-1');
  dispatchTrips(paymentInDoubt({ guid: 'G-1', goods, since: Date.now(), isUnderWay: true }));

  handlers.onAddNow(addOn);
  handlers.onAddBaggage({ ...bag, title: '2' });
  handlers.removeSelectedBaggagesForSegment(0);
  handlers.onDeleteFromCart('SEAT_SELECTION', seatLine);
  expect(alert).toHaveBeenCalledTimes(4);
  expect(getCartItems(tid)).toEqual(full);
  expect(tripsState().SeatMapReducer?.seatsAddedIntoCart).toEqual([seat]);

  handlers.onAddNow({ id: 45 });
  expect(alert).toHaveBeenCalledTimes(4);
  expect(getCartItems(tid)).toHaveLength(2);
});

test.each([
  [
    'the home card',
    (handlers: ReturnType<typeof start>['handlers']) => {
      const queryParams = { fromHomeScreenUpcomingBooking: true as never };
      handlers.handleRouting('Booking', { action: 'OPEN_SCREEN', openScreen: 'CCDWebView', queryParams });
    },
    [
      'handle_routing_trigger',
      'ccd_flow_opened_from_home_screen_upcoming_booking',
      'ccd_flow_opened_from_deeplink',
      'ccd_flow_opened',
    ],
  ],
  [
    'the alert',
    (handlers: ReturnType<typeof start>['handlers']) => handlers.onCCD(true),
    ['ccd_flow_opened'],
  ],
])('the page for a declined card opens from %s and logs its events', (_, press, expected) => {
  const { handlers, opened, store } = start();
  press(handlers);
  expect(events).toEqual(expected);
  expect(opened).toEqual([['CCDWebView', expect.objectContaining({ guid: 'G-1' })]]);
  expect(store.getState().GlobalReducer?.activeWebview).toBe('CCDWebView');
});

test('a deep link to the chat passes on its topic and the booking', () => {
  const { handlers, store } = start();
  handlers.handleRouting('Booking', {
    action: 'OPEN_CHATBOT',
    queryParams: { chat_flow_type: 'cancellation' },
  });
  expect(store.getState().ChatbotReducer).toMatchObject({
    chatbotVisible: true,
    chatbotPayload: { guid: 'G-1', type: 'CANCELLATION' },
  });
});

test('the baggage policy page opens for the airline, or in general when the airline is unknown', async () => {
  const { handlers } = start();
  await handlers.onBaggagePolicy('U&A', true);
  await handlers.onBaggagePolicy();
  expect(jest.mocked(showWebPage).mock.calls.map(([address]) => address.split('?')[1])).toEqual([
    'btype=domestic&alcode=U%26A',
    'btype=international&alcode=',
  ]);
});
