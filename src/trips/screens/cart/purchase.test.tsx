import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { guidOf, loadBooking } from '../../../../test/openTrip';
import {
  bag,
  cardIn,
  checkOut,
  chooseSeats,
  freshCart,
  holdResponses,
  loggedEvents,
  notices,
  pay,
  payButton,
  press,
  putAddOnsInCart,
  putSeatsInCart,
  start,
  tidOf,
  typeCard,
} from '../../../../test/tripCart';
import { pause, settled, stopClock } from '../../../../test/waiting';
import { addItemToCart, getCartItems } from '../../domain/cart/cart';
import type { ConfirmationTrip } from '../../domain/records/confirmationTrip';
import { tripsState } from '../../domain/state/tripsState';
import { callConfirmation } from '../../services/openBooking/openBookingCalls';

beforeAll(stopClock);
beforeEach(freshCart);
afterEach(() => jest.restoreAllMocks());

test.each(['the card on file', 'a new card'])(
  'a double tap pays for a full cart only once with %s',
  async (card) => {
    const { purchases, complaints } = await start(1);
    putAddOnsInCart(1, 10);
    addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
    act(() => putSeatsInCart(chooseSeats()));
    const { BasePrice = 0, Tax = 0, EsaTotal = 0 } = tripsState().SeatMapReducer!.seatsAddedIntoCart[0]!;
    await checkOut();
    if (card === 'a new card') await typeCard();
    const button = payButton();
    // Two presses before the next render.
    act(() => {
      fireEvent.press(button);
      fireEvent.press(button);
    });
    await pause();

    expect(purchases().map(({ path }) => path.split('/').pop())).toEqual([
      'BookBaggage',
      'PurchaseAdditionalServices',
      'PostBookingBookSeat',
    ]);
    const amounts = purchases().map((request) => cardIn(request)?.Amount);
    expect(amounts).toEqual(
      card === 'a new card' ? [50, 48, BasePrice + Tax + EsaTotal] : [undefined, undefined, undefined],
    );
    expect(notices).toEqual(['Your add-ons are booked.\n\nYour bags are booked.\n\nYour seats are booked.']);
    expect(getCartItems(tidOf(1))).toEqual([]);
    expect(tripsState().SeatMapReducer?.seatsAddedIntoCart).toEqual([]);
    expect(tripsState().NewCardReducer?.newCardDetails?.cardNumber).toBeUndefined();
    expect(JSON.stringify(loggedEvents)).not.toMatch(/4111|CCDetails/);
    expect(complaints).toEqual([]);
  },
);

test.each([
  ['sends the billing address with a new card', 1],
  ['does not charge the loan that paid for the booking', 14],
])('a payment opened while the booking is loading %s', async (_, row) => {
  const options = {};
  const { callsOf, complaints } = await start(row, options);
  addItemToCart(tidOf(row), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'ESIM' });
  const answer = holdResponses(options, /GetDetails/);
  await loadBooking(row);
  await checkOut();
  await act(async () => {
    answer();
    await settled();
  });
  if (row === 14) expect(payButton()).toBeDisabled();
  await typeCard();
  await pay();
  expect(callsOf('PurchaseTripAdd')).toHaveLength(1);
  expect(complaints).toEqual([]);
});

test("a new card is charged with the booking's billing address, even after the booking reloaded", async () => {
  const { purchases, complaints } = await start(1);
  putAddOnsInCart(1, 10);
  await checkOut();
  await loadBooking(1);
  await typeCard();
  await pay();
  expect(purchases().map((request) => cardIn(request).City)).toEqual(['Santa Monica']);
  expect(complaints).toEqual([]);
});

test('the card number field keeps its focus and input when the booking finishes loading', async () => {
  const options = {};
  await start(1, options);
  putAddOnsInCart(1, 10);
  const answer = holdResponses(options, /GetDetails/);
  await loadBooking(1);
  await checkOut();
  await press('2-pin');
  const field = screen.getByTestId('new-card-form-input-new-card-number');
  fireEvent.changeText(field, '4111 11');
  await act(async () => {
    answer();
    await settled();
  });
  // The field must not have been remounted, because that would close the keyboard.
  fireEvent.changeText(field, '4111 1111 1111 1111');
  await pause(200);
  expect(tripsState().NewCardReducer?.newCardDetails?.cardNumber).toBe('4111 1111 1111 1111');
});

test('a loan is not charged, even when "saved card" was pressed while the booking reloaded', async () => {
  const options = {};
  const { callsOf } = await start(14, options);
  addItemToCart(tidOf(14), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'ESIM' });
  await checkOut();
  const answer = holdResponses(options, /GetDetails/);
  await act(async () => {
    callConfirmation(guidOf(14));
    await settled();
  });
  await press('1-pin');
  await act(async () => {
    answer();
    await settled();
  });
  expect(payButton()).toBeDisabled();
  await typeCard();
  await pay();
  expect(callsOf('PurchaseTripAdd').map(cardIn)).toEqual([expect.objectContaining({ Amount: 12 })]);
});

test('switching back to the saved card charges that card, even after the booking reloaded', async () => {
  const rule = {
    allowedPaymentMethods: ['CREDITCARD'],
    allowedPaymentProcessors: [],
    newCardPaymentAllowed: true,
  };
  const settings = globalThis.torvikSetting.ServiceModeConfigurationSettings!;
  jest.replaceProperty(settings, 'ServiceModePaymentMethodsAllowedConfig', JSON.stringify({ addOns: rule }));
  const options = {};
  const { purchases } = await start(1, options);
  putAddOnsInCart(1, 10);
  await checkOut();
  await typeCard();
  await press('1-pin');
  const answer = holdResponses(options, /GetDetails/);
  await act(async () => {
    callConfirmation(guidOf(1));
    await settled();
  });
  await act(async () => {
    answer();
    await settled();
  });
  await pay();
  expect(purchases().map(cardIn)).toEqual([undefined]);
});

test('the seat fee is that of the first flight, even when its seat was chosen last', async () => {
  const { purchases, complaints } = await start(1, { cases: 'twoSeatFees' });
  act(() => putSeatsInCart([...chooseSeats(2), ...chooseSeats()]));
  await checkOut();
  await typeCard();
  await pay();
  expect(purchases()).toHaveLength(1);
  expect(complaints).toEqual([]);
});

test('the cart total and the chosen seats stay when the booking is reloaded', async () => {
  await start(1);
  putAddOnsInCart(1, 10);
  act(() => putSeatsInCart(chooseSeats()));
  const total = screen.getByTestId('cart-sub-total').props.children;
  await loadBooking(1);
  expect(screen.getByTestId('cart-sub-total').props.children).toBe(total);
  await loadBooking(10);
  expect(tripsState().SeatMapReducer?.selectedSeats).toEqual([]);
});

test.each([null, -5])('an item without a valid price cannot be paid for: %s', async (TotalAmount) => {
  const { purchases } = await start(1, {
    intercept: ({ path }, answer) => {
      const offers = answer as { OptionalServices: object[] };
      return path.endsWith('GetAdditionalServiceDetails')
        ? { OptionalServices: offers.OptionalServices.map((offer) => ({ ...offer, TotalAmount })) }
        : undefined;
    },
  });
  putAddOnsInCart(1, 10);
  await checkOut();
  expect(screen.getByTestId('price-missing')).toBeTruthy();
  expect(screen.queryByTestId('confirm-and-pay-now-button')).toBeNull();
  expect(purchases()).toEqual([]);
});

test('items purchased on another phone leave the cart when the booking is reloaded', async () => {
  const { options } = await start(1);
  putAddOnsInCart(1, 10);
  addItemToCart(tidOf(1), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'ESIM' });
  options.intercept = ({ path }, answer) => {
    if (path.endsWith('GetTripAdd')) return { Offer: { Products: [] } };
    if (!path.endsWith('GetDetails')) return undefined;
    const trip = structuredClone(answer) as { data: ConfirmationTrip };
    trip.data.bookings![0]!.data!.tripAddInfo = { offers: [{ productCategory: 'ESIM' }] };
    return trip;
  };
  await loadBooking(1);
  expect(getCartItems(tidOf(1))).toMatchObject([{ id: 10 }]);
  await checkOut();
  expect(payButton()).toBeEnabled();
});

test('a seat in the cart shows that its price is missing when the seat map fails to load', async () => {
  const { options } = await start(1);
  putAddOnsInCart(1, 10);
  act(() => putSeatsInCart(chooseSeats()));
  const { BasePrice = 0, Tax = 0 } = tripsState().SeatMapReducer!.seatsAddedIntoCart[0]!;
  options.cases = 'status500@PostBookingAvailability';
  await loadBooking(1);
  await checkOut();
  expect(screen.getByTestId('price-missing')).toBeTruthy();
  expect(screen.getByText('$48.00')).toBeTruthy();
  expect(screen.queryByText(`$${(BasePrice + Tax).toFixed(2)}`)).toBeNull();
});

test('items for a departed flight are not paid for, and the others need a new confirmation', async () => {
  const { purchases, complaints } = await start(1);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  putAddOnsInCart(1, 10);
  await checkOut();
  const today = Date.now();
  jest.setSystemTime(today + 3 * 86_400_000);
  // Double taps, before and after the next render.
  act(() => {
    fireEvent.press(payButton());
    fireEvent.press(payButton());
  });
  fireEvent.press(payButton());
  await pause();
  expect(purchases()).toEqual([]);
  expect(notices).toEqual([globalThis.iLn.SelfServeResources.LeftBeforePayment]);
  jest.setSystemTime(Date.now() + 2_000);
  await checkOut();
  expect(screen.queryByText('$50.00')).toBeNull();
  await pay();
  expect(purchases()).toHaveLength(1);
  jest.setSystemTime(today);
  expect(complaints).toEqual([]);
});

test('a card that has expired since it was entered is not charged', async () => {
  const today = Date.now();
  jest.setSystemTime(new Date('2031-07-29T12:00:00Z'));
  const { purchases } = await start(1);
  putAddOnsInCart(1, 10);
  await checkOut();
  await typeCard();
  jest.setSystemTime(new Date('2031-08-02T12:00:00Z'));
  await pay();
  jest.setSystemTime(today);
  expect(screen.getByText(globalThis.iLn.SelfServeResources.ExpiredCard)).toBeTruthy();
  expect(purchases()).toEqual([]);
});

test('prices that failed to load after a refused purchase are loaded on the next attempt', async () => {
  const { options, purchases } = await start(1, { cases: 'addOnRefused=10' });
  putAddOnsInCart(1, 10, 220);
  await checkOut();
  options.cases += ',status500@GetAdditionalServiceDetails';
  await pay();
  expect(screen.getByText('No price')).toBeTruthy();
  await checkOut();
  expect(screen.getAllByText('Travel protection plan')).toHaveLength(1);
  expect(screen.queryByText('$0.00')).toBeNull();
  options.cases = undefined;
  fireEvent.press(screen.getByText('Try again'));
  await pause();
  await pay();
  expect(purchases()).toHaveLength(2);
  expect(getCartItems(tidOf(1))).toEqual([]);
});

test('a booking without its exchange rate shows no total until the rate is loaded', async () => {
  const { options } = await start(11, { cases: 'status500@currency/get' });
  putAddOnsInCart(11, 220);
  await checkOut();
  expect(screen.getByText(/^The exchange rate is missing/)).toBeTruthy();
  expect(screen.queryByText(/^Total price \(/)).toBeNull();
  options.cases = undefined;
  fireEvent.press(screen.getByText('Try again'));
  await pause();
  expect(screen.getByText(/^Total price \(COP\)/)).toBeTruthy();
  expect(payButton()).toBeEnabled();
});

test('payment is disabled without a connection', async () => {
  const network = jest.spyOn(NetInfo, 'addEventListener').mockImplementation((listener) => {
    listener({ isConnected: false } as NetInfoState);
    return () => {};
  });
  await start(1);
  putAddOnsInCart(1, 10);
  await checkOut();
  network.mockReset();
  expect(payButton()).toBeDisabled();
});

test('losing the connection when pressing pay keeps the cart and the page unchanged', async () => {
  const { purchases } = await start(1);
  putAddOnsInCart(1, 10);
  addItemToCart(tidOf(1), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'ESIM' });
  const [items, { ConfirmationReducer, TripAddExtrasReducer }] = [getCartItems(tidOf(1)), tripsState()];
  await checkOut();
  const network = jest.spyOn(NetInfo, 'fetch').mockResolvedValue({ isConnected: false } as NetInfoState);
  await pay();
  network.mockReset();
  expect(notices).toEqual([globalThis.iLn.SelfServeResources.PurchaseNotSentFeedback]);
  expect([purchases(), getCartItems(tidOf(1))]).toEqual([[], items]);
  expect(tripsState()).toMatchObject({ ConfirmationReducer, TripAddExtrasReducer });
});

test('a refused add-on stays in the cart and is bought on its own at the next attempt', async () => {
  const { purchases, complaints, options } = await start(1, { cases: 'addOnRefused=10' });
  putAddOnsInCart(1, 10, 220);
  await checkOut();
  await pay();
  expect(getCartItems(tidOf(1))).toMatchObject([{ id: 10 }]);
  expect(notices[0]).toMatch(/^Your add-ons are booked\.\n\nAny add-on that stays/);

  options.cases = undefined;
  await checkOut();
  await pay();
  const lines = purchases().map(({ body }) => (body.BookingPriceDetails as object[]).length);
  expect(lines).toEqual([2, 1]);
  expect(getCartItems(tidOf(1))).toEqual([]);
  expect(complaints).toEqual([]);
});

test('a refused bag leaves the cart, and its message stays until it is closed', async () => {
  await start(1, { cases: 'status400@BookBaggage' });
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  await checkOut();
  await pay();
  expect(getCartItems(tidOf(1))).toEqual([]);
  const told =
    /^We couldn't confirm your bags.*Sam Rivera \(JFK - LHR\).*wasn't charged\..*pay with another one\.$/s;
  expect(notices[0]).toMatch(told);
  await pause(60_000);
  expect(screen.getByText(told)).toBeTruthy();
  await press('purchase-news-close');
  expect(screen.queryByTestId('purchase-news')).toBeNull();
});

test('a booking in pesos can only be paid for with its own card', async () => {
  const { complaints, purchases } = await start(11);
  putAddOnsInCart(11, 220);
  await checkOut();
  expect(screen.queryByTestId('2-pin')).toBeNull();
  expect(screen.getByText(/^Total price \(COP\)/)).toBeTruthy();
  await pay();
  expect(purchases()).toHaveLength(1);
  expect(complaints).toEqual([]);
});

test('a booking paid by loan accepts only a new card and shows the amount charged to it', async () => {
  const { complaints, purchases } = await start(14);
  putAddOnsInCart(14, 220);
  await checkOut();
  expect(screen.queryByTestId('1-pin')).toBeNull();
  expect(screen.getByText('Total price (USD)')).toBeTruthy();
  expect(screen.getByText('Charged to your card (CAD)')).toBeTruthy();
  // 49.90 USD at a rate of 1.37.
  expect(screen.getByText('C$68.36')).toBeTruthy();
  await typeCard();
  await pay();
  expect(purchases().map((request) => cardIn(request)?.Amount)).toEqual([49.9]);
  expect(complaints).toEqual([]);
});

test('extras for a booking paid by loan are paid with a new card, not with the loan', async () => {
  const settings = globalThis.torvikSetting.ServiceModeConfigurationSettings!;
  const rules = JSON.parse(settings.ServiceModePaymentMethodsAllowedConfig!);
  // The rule against new cards for add-ons does not apply to extras.
  rules.addOns.newCardPaymentAllowed = false;
  jest.replaceProperty(settings, 'ServiceModePaymentMethodsAllowedConfig', JSON.stringify(rules));
  await start(14);
  addItemToCart(tidOf(14), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'ESIM' });
  await checkOut();
  expect(screen.queryByTestId('1-pin')).toBeNull();
  expect(payButton()).toBeDisabled();
  await typeCard();
  expect(payButton()).toBeEnabled();
});

test('protection for a hotel stay is charged to a new card with the amount shown', async () => {
  const { complaints, purchases } = await start(3, undefined, 'insurance');
  expect(screen.getAllByText('$48.00').length).toBeGreaterThan(0);
  await typeCard();
  await pay();
  expect(purchases().map((request) => cardIn(request)?.Amount)).toEqual([48]);
  expect(notices).toEqual(['Your hotel stay is protected.']);
  expect(complaints).toEqual([]);
});

test('switching to another card right after pressing pay charges nothing', async () => {
  const { purchases } = await start(1);
  putAddOnsInCart(1, 10);
  await checkOut();
  act(() => {
    fireEvent.press(payButton());
    fireEvent.press(screen.getByTestId('2-pin'));
  });
  await pause();
  expect(purchases().map(cardIn)).toEqual([]);
});
