import { act, fireEvent, screen } from '@testing-library/react-native';
import { guidOf, loadBooking, samsProfile } from '../../../../test/openTrip';
import {
  bag,
  cardIn,
  checkOut,
  chooseSeats,
  freshCart,
  hold,
  noteAlerts,
  notices,
  pay,
  payButton,
  press,
  put,
  signIn,
  start,
  takeSeats,
  tidOf,
  typeCard,
} from '../../../../test/tripCart';
import { pause, stopClock } from '../../../../test/waiting';
import { addItemToCart, clearCartForATransaction, getCartItems } from '../../domain/cart/cart';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { setCartUpdated } from '../../shell/global/globalActions';
import { checkCart } from '../list/openBookingDetails';

beforeAll(stopClock);
beforeEach(freshCart);

test('what was bought without an answer leaves the cart, so that nobody pays twice', async () => {
  const cases = ['PurchaseAdditional', 'BookBaggage', 'PostBookingBookSeat', 'PurchaseTripAdd'].map(
    (call) => `lostAnswer@${call}`,
  );
  const { purchases } = await start(1, { cases: cases.join() });
  put(1, 220);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  addItemToCart(tidOf(1), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'ESIM' });
  act(() => takeSeats(chooseSeats()));
  await checkOut();
  await pay();
  expect(purchases()).toHaveLength(3);
  expect(notices[0]).toMatch(/^We can't tell yet whether everything went through/);
  expect(getCartItems(tidOf(1))).toEqual([]);
  expect(tripsState().SeatMapReducer?.seatsAddedIntoCart).toEqual([]);
  // The booking tells of all of it.
  expect(tripsState().PurchaseReducer?.doubts).toEqual([]);
});

test.each([[{}], [[]]])('an answer that names no add-on is no refusal: %j', async (answer) => {
  await start(1, {
    meanwhile: ({ path }) => (path.endsWith('PurchaseAdditionalServices') ? answer : undefined),
  });
  put(1, 10);
  await checkOut();
  await pay();
  expect(notices).toEqual([expect.stringMatching(/^We can't tell yet whether everything went through/)]);
});

test('what may have been bought is not paid for again before the partner had his time', async () => {
  const { purchases, options, callsOf } = await start(1, { cases: 'noAnswer@PurchaseAdditional' });
  put(1, 10);
  await checkOut();
  await pay();
  expect(screen.getByText('Your last payment may have gone through')).toBeTruthy();
  options.cases = undefined;
  await checkOut();
  expect(screen.getByTestId('payment-doubt')).toBeTruthy();
  expect(screen.queryByTestId('confirm-and-pay-now-button')).toBeNull();
  const loads = callsOf('GetDetails').length;
  await press('payment-doubt-check');
  await pause();
  expect(callsOf('GetDetails')).toHaveLength(loads + 1);
  await checkOut();
  expect(screen.getByTestId('payment-doubt')).toBeTruthy();

  // Something else can be bought.
  await press('payment-confirmation-modal-close');
  await pause();
  act(() => {
    clearCartForATransaction(tidOf(1));
    put(1, 220);
    dispatchTrips(setCartUpdated(true));
  });
  await checkOut();
  await pay();
  expect(purchases()).toHaveLength(2);
});

test('an answer that comes late leaves the booking alone that was opened since', async () => {
  const alert = noteAlerts();
  let answer = () => {};
  const { complaints, options, purchases } = await start(1);
  options.meanwhile = ({ path }) =>
    path.endsWith('PurchaseAdditionalServices')
      ? new Promise<void>((done) => {
          answer = done;
        })
      : undefined;
  put(1, 10);
  put(10, 220);
  await checkOut();
  await pay();

  await loadBooking(10);
  const seats = chooseSeats();
  act(() => takeSeats(seats));
  answer();
  await pause();
  expect(purchases()).toHaveLength(1);
  // Not as a notice on the page of the other one.
  expect(notices).toEqual([]);
  const { PaymentNewsTitle } = globalThis.iLn.SelfServeResources;
  expect(alert.mock.calls).toEqual([
    [PaymentNewsTitle, 'Booking no. 4102801\n\nYour add-ons are booked.', undefined],
  ]);
  expect(getCartItems(tidOf(1))).toEqual([]);
  expect(getCartItems(tidOf(10))).toHaveLength(1);
  const { ConfirmationReducer, SeatMapReducer } = tripsState();
  expect(ConfirmationReducer?.confirmationTrip?.bookings?.[0]?.data?.transaction?.transactionGUID).toBe(
    guidOf(10),
  );
  expect(SeatMapReducer?.seatsAddedIntoCart).toEqual(seats);
  expect(complaints).toEqual([]);
});

test('seats whose purchase nobody confirmed cannot be paid for again before the seat map tells', async () => {
  const { options, purchases } = await start(1, { cases: 'lostAnswer@PostBookingBookSeat' });
  act(() => takeSeats(chooseSeats()));
  await checkOut();
  const answer = hold(options, /PostBookingAvailability|GetDetails/);
  await pay();
  options.cases = undefined;
  await checkOut();
  expect(screen.queryByTestId('confirm-and-pay-now-button')).toBeNull();
  expect(purchases()).toHaveLength(1);
  answer();
  await pause();
  expect(tripsState().SeatMapReducer?.seatsAddedIntoCart).toEqual([]);
});

test('what comes into the cart while it is paid for stays there', async () => {
  const { options, purchases, complaints } = await start(1);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  await checkOut();
  const answer = hold(options, /BookBaggage/);
  await pay();
  expect(screen.getByText('Payment under way')).toBeTruthy();
  expect(screen.getByTestId('cart-continue-button')).toBeDisabled();
  const second = { ...bag, paxOrder: 1 };
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', second);
  put(1, 10);
  const seats = chooseSeats();
  act(() => takeSeats(seats));
  answer();
  await pause();
  expect(purchases()).toHaveLength(1);
  expect(notices).toEqual(['Your bags are booked.']);
  expect(getCartItems(tidOf(1))).toEqual([
    expect.objectContaining(second),
    expect.objectContaining({ id: 10 }),
  ]);
  expect(tripsState().SeatMapReducer?.seatsAddedIntoCart).toEqual(seats);
  expect(screen.getByTestId('cart-continue-button')).toBeEnabled();
  expect(complaints).toEqual([]);
});

test('an extra that is chosen while another one is paid for is not taken for bought', async () => {
  const { options } = await start(1);
  addItemToCart(tidOf(1), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'ESIM' });
  await checkOut();
  const answer = hold(options, /PurchaseTripAdd/);
  await pay();
  addItemToCart(tidOf(1), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'SmartDelay' });
  answer();
  await pause();
  expect(getCartItems(tidOf(1))).toMatchObject([{ tripAddCategory: 'SmartDelay' }]);
});

test('a late answer leaves the card alone that is typed in for another booking', async () => {
  const { options, purchases, complaints } = await start(1);
  put(1, 10);
  put(10, 220);
  await checkOut();
  const answer = hold(options, /PurchaseAdditional/);
  await pay();
  await loadBooking(10);
  await checkOut();
  await typeCard();
  answer();
  await pause();
  await pay();
  expect(purchases().map((r) => cardIn(r)?.Amount)).toEqual([undefined, 49.9]);
  expect(complaints).toEqual([]);
});

test('nobody waits with a payment until the booking before is checked', async () => {
  const { options } = await start(1);
  put(1, 10);
  put(10, 220);
  const answer = hold(options, /GetBookingFromGuid/);
  act(checkCart);
  await pause();
  options.meanwhile = undefined;
  await loadBooking(10);
  await checkOut();
  await pause();
  expect(payButton()).toBeEnabled();
  answer();
});

test('a card that is typed in when another booking opens does not stand there for that one', async () => {
  const number = () => screen.getByTestId('new-card-form-input-new-card-number');
  await start(1);
  put(1, 10);
  put(10, 220);
  await checkOut();
  await press('2-pin');
  fireEvent.changeText(number(), '4111111111111111');
  await loadBooking(10);
  await checkOut();
  await press('2-pin');
  expect(number().props.value).toBe('');
});

test.each([
  ['him', samsProfile],
  ['nobody else', { PersonId: 8, Email: 'new.lee@mail.example' }],
])(
  'whoever is signed out while he pays hears of it, and the next sign-in leads %s back',
  async (who, next) => {
    const alert = noteAlerts();
    const heard = () => alert.mock.calls.map(([, text]) => text);
    const { SignedOutWhilePayingText: unknown } = globalThis.iLn.SelfServeResources;
    const { options, purchases } = await start(1);
    addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
    put(1, 10);
    await checkOut();
    const answer = hold(options, /BookBaggage/);
    await pay();
    await signIn();
    expect(heard()).toEqual([unknown]);

    await signIn(next);
    const { RoutingReducer: route } = tripsState();
    expect([route?.isRoutingInProgress, route?.payload]).toEqual(
      who === 'him' ? [true, { guid: guidOf(1) }] : [false, null],
    );
    answer();
    await pause();
    // The rest of the cart is not bought with the session of whoever is there now.
    expect(purchases()).toHaveLength(1);
    expect(heard().slice(1)).toEqual(
      who === 'him' ? [expect.stringMatching(/Your session ended .*\n\nYour bags are booked\.$/)] : [],
    );
  },
);

test('a purchase that finds the session ended was not made, and the cart waits', async () => {
  const alert = noteAlerts();
  const { options } = await start(1);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  addItemToCart(tidOf(1), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'ESIM' });
  await checkOut();
  options.cases = 'expired';
  await pay();
  const { SignedOutWhilePayingTitle, PurchaseSignedOutFeedback } = globalThis.iLn.SelfServeResources;
  expect(alert.mock.calls).toEqual([[SignedOutWhilePayingTitle, PurchaseSignedOutFeedback, undefined]]);
  await signIn(samsProfile);
  expect(getCartItems(tidOf(1))).toMatchObject([bag, { tripAddCategory: 'ESIM' }]);
});

test('what was paid for is no longer in the cart of whoever was signed out meanwhile', async () => {
  noteAlerts();
  const { options } = await start(1);
  put(1, 10);
  await checkOut();
  const answer = hold(options, /PurchaseAdditional/);
  await pay();
  await signIn();
  answer();
  await pause();
  await signIn(samsProfile);
  expect(getCartItems(tidOf(1))).toEqual([]);
});
