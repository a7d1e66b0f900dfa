import { act, fireEvent, screen } from '@testing-library/react-native';
import { guidOf, loadBooking, samsProfile } from '../../../../test/openTrip';
import {
  bag,
  cardIn,
  checkOut,
  chooseSeats,
  freshCart,
  holdResponses,
  notices,
  pay,
  payButton,
  press,
  putAddOnsInCart,
  putSeatsInCart,
  signIn,
  spyOnAlerts,
  start,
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

test('items whose purchase got no response are removed from the cart', async () => {
  const cases = ['PurchaseAdditional', 'BookBaggage', 'PostBookingBookSeat', 'PurchaseTripAdd'].map(
    (call) => `lostAnswer@${call}`,
  );
  const { purchases } = await start(1, { cases: cases.join() });
  putAddOnsInCart(1, 220);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  addItemToCart(tidOf(1), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'ESIM' });
  act(() => putSeatsInCart(chooseSeats()));
  await checkOut();
  await pay();
  expect(purchases()).toHaveLength(3);
  expect(notices[0]).toMatch(/^We can't tell yet whether everything went through/);
  expect(getCartItems(tidOf(1))).toEqual([]);
  expect(tripsState().SeatMapReducer?.seatsAddedIntoCart).toEqual([]);
  // The reloaded booking shows all the purchases, so none of them is still uncertain.
  expect(tripsState().PurchaseReducer?.doubts).toEqual([]);
});

test.each([[{}], [[]]])(
  'a purchase response without add-ons is shown as unclear, not as refused: %j',
  async (answer) => {
    await start(1, {
      intercept: ({ path }) => (path.endsWith('PurchaseAdditionalServices') ? answer : undefined),
    });
    putAddOnsInCart(1, 10);
    await checkOut();
    await pay();
    expect(notices).toEqual([expect.stringMatching(/^We can't tell yet whether everything went through/)]);
  },
);

test('a purchase with an unknown result cannot be paid for again until the partner had time to list it', async () => {
  const { purchases, options, callsOf } = await start(1, { cases: 'noAnswer@PurchaseAdditional' });
  putAddOnsInCart(1, 10);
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

  // Other add-ons can still be bought.
  await press('payment-confirmation-modal-close');
  await pause();
  act(() => {
    clearCartForATransaction(tidOf(1));
    putAddOnsInCart(1, 220);
    dispatchTrips(setCartUpdated(true));
  });
  await checkOut();
  await pay();
  expect(purchases()).toHaveLength(2);
});

test('a late purchase response does not change the booking opened since', async () => {
  const alert = spyOnAlerts();
  let answer = () => {};
  const { complaints, options, purchases } = await start(1);
  options.intercept = ({ path }) =>
    path.endsWith('PurchaseAdditionalServices')
      ? new Promise<void>((done) => {
          answer = done;
        })
      : undefined;
  putAddOnsInCart(1, 10);
  putAddOnsInCart(10, 220);
  await checkOut();
  await pay();

  await loadBooking(10);
  const seats = chooseSeats();
  act(() => putSeatsInCart(seats));
  answer();
  await pause();
  expect(purchases()).toHaveLength(1);
  // The result must not appear as a notice on the page of the other booking.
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

test('seats with an unconfirmed purchase cannot be paid for again before the seat map has reloaded', async () => {
  const { options, purchases } = await start(1, { cases: 'lostAnswer@PostBookingBookSeat' });
  act(() => putSeatsInCart(chooseSeats()));
  await checkOut();
  const answer = holdResponses(options, /PostBookingAvailability|GetDetails/);
  await pay();
  options.cases = undefined;
  await checkOut();
  expect(screen.queryByTestId('confirm-and-pay-now-button')).toBeNull();
  expect(purchases()).toHaveLength(1);
  answer();
  await pause();
  expect(tripsState().SeatMapReducer?.seatsAddedIntoCart).toEqual([]);
});

test('items added to the cart during a payment stay there', async () => {
  const { options, purchases, complaints } = await start(1);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  await checkOut();
  const answer = holdResponses(options, /BookBaggage/);
  await pay();
  expect(screen.getByText('Payment under way')).toBeTruthy();
  expect(screen.getByTestId('cart-continue-button')).toBeDisabled();
  const second = { ...bag, paxOrder: 1 };
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', second);
  putAddOnsInCart(1, 10);
  const seats = chooseSeats();
  act(() => putSeatsInCart(seats));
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

test('an extra added while another one is being paid for does not count as purchased', async () => {
  const { options } = await start(1);
  addItemToCart(tidOf(1), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'ESIM' });
  await checkOut();
  const answer = holdResponses(options, /PurchaseTripAdd/);
  await pay();
  addItemToCart(tidOf(1), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'SmartDelay' });
  answer();
  await pause();
  expect(getCartItems(tidOf(1))).toMatchObject([{ tripAddCategory: 'SmartDelay' }]);
});

test('a late purchase response does not clear the card entered for another booking', async () => {
  const { options, purchases, complaints } = await start(1);
  putAddOnsInCart(1, 10);
  putAddOnsInCart(10, 220);
  await checkOut();
  const answer = holdResponses(options, /PurchaseAdditional/);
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

test('a payment does not wait until the previously opened booking has been checked', async () => {
  const { options } = await start(1);
  putAddOnsInCart(1, 10);
  putAddOnsInCart(10, 220);
  const answer = holdResponses(options, /GetBookingFromGuid/);
  act(checkCart);
  await pause();
  options.intercept = undefined;
  await loadBooking(10);
  await checkOut();
  await pause();
  expect(payButton()).toBeEnabled();
  answer();
});

test('a card number entered for one booking is cleared when another booking opens', async () => {
  const number = () => screen.getByTestId('new-card-form-input-new-card-number');
  await start(1);
  putAddOnsInCart(1, 10);
  putAddOnsInCart(10, 220);
  await checkOut();
  await press('2-pin');
  fireEvent.changeText(number(), '4111111111111111');
  await loadBooking(10);
  await checkOut();
  await press('2-pin');
  expect(number().props.value).toBe('');
});

test.each([
  ['its owner', samsProfile],
  ['no other member', { PersonId: 8, Email: 'new.lee@mail.example' }],
])(
  'signing out during a payment shows a notice, and the next sign-in reopens the booking for %s',
  async (who, next) => {
    const alert = spyOnAlerts();
    const alertTexts = () => alert.mock.calls.map(([, text]) => text);
    const { SignedOutWhilePayingText: unknown } = globalThis.iLn.SelfServeResources;
    const { options, purchases } = await start(1);
    addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
    putAddOnsInCart(1, 10);
    await checkOut();
    const answer = holdResponses(options, /BookBaggage/);
    await pay();
    await signIn();
    expect(alertTexts()).toEqual([unknown]);

    await signIn(next);
    const { RoutingReducer: route } = tripsState();
    expect([route?.isRoutingInProgress, route?.payload]).toEqual(
      who === 'its owner' ? [true, { guid: guidOf(1) }] : [false, null],
    );
    answer();
    await pause();
    // The rest of the cart must not be bought in the session of the traveller who is signed in now.
    expect(purchases()).toHaveLength(1);
    expect(alertTexts().slice(1)).toEqual(
      who === 'its owner' ? [expect.stringMatching(/Your session ended .*\n\nYour bags are booked\.$/)] : [],
    );
  },
);

test('a purchase refused because the session has expired keeps the cart', async () => {
  const alert = spyOnAlerts();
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

test('seats stay in the cart if the session expired during their payment while another booking is open', async () => {
  spyOnAlerts();
  const { options } = await start(1);
  const seats = chooseSeats();
  act(() => putSeatsInCart(seats));
  await checkOut();
  const answer = holdResponses(options, /BookSeat/);
  options.cases = 'expired';
  await pay();
  options.cases = undefined;
  await loadBooking(10);
  answer();
  await pause();
  await loadBooking(1);
  expect(tripsState().SeatMapReducer?.seatsAddedIntoCart).toEqual(seats);
});

test('purchased items leave the cart of a traveller who was signed out during the payment', async () => {
  spyOnAlerts();
  const { options } = await start(1);
  putAddOnsInCart(1, 10);
  await checkOut();
  const answer = holdResponses(options, /PurchaseAdditional/);
  await pay();
  await signIn();
  answer();
  await pause();
  await signIn(samsProfile);
  expect(getCartItems(tidOf(1))).toEqual([]);
});
