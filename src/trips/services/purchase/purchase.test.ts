import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { personLeft, setSignedInPerson } from '../../../common/person';
import { addItemToCart, getCartItems } from '../../domain/cart/cart';
import { configureStore } from '../../shell/store/tripsStore';
import { createCheckIn } from '../boardingPass/boardingPassActions';
import { purchaseLoungeAccess, updateSelectedLoungeAccess } from '../lounge/loungeActions';
import { updateNewCardDetails } from '../payment/paymentActions';
import { PaymentOptionsReducers } from '../payment/paymentReducers';
import { setSelectedSeatsForCart } from '../seatMap/seatMapActions';
import { isAnswerLost } from './lostAnswer';
import { purchaseFromCart } from './purchaseActions';
import { CartSaga } from './purchaseEffects';
import type { CartPurchaseRequest } from './purchaseRecords';
import { PurchaseReducer } from './purchaseReducer';

const newCardDetails = { cardNumber: '4111 1111 1111 1111', cardExpiry: '07/31', cardType: 'VI' };
const cart: CartPurchaseRequest = {
  transactionGUID: 'g',
  transactionId: 812,
  bookBaggageSelectionList: [{ TotalPrice: 35 }],
  bookSeatsList: [{}] as never,
  categoryAmountDetails: { baggageTotalAmount: 35, seatTotalAmount: 20 },
  newCardDetails,
  paymentTypeSelected: 2,
};

function buy(request: CartPurchaseRequest, answers: (url: string) => TripsAnswer | Promise<TripsAnswer>) {
  const slices = { PurchaseReducer, ...PaymentOptionsReducers };
  const trips = startTrips(slices, [CartSaga], ({ url }) => answers(url));
  const callback = jest.fn();
  trips.store.dispatch(updateNewCardDetails({ newCardDetails }));
  trips.store.dispatch(purchaseFromCart(request, callback));
  return { ...trips, callback, state: () => trips.store.getState() };
}

test('seats are bought although the bags failed, and each purchase charges its own amount', async () => {
  const { callback, requests, state } = buy(cart, (url) =>
    url.includes('BookBaggage') ? 'none' : [200, 'Done'],
  );
  await settled();
  expect(requests.map(({ url }) => url)).toEqual([
    '/baggageapi/postBooking/BookBaggage',
    '/seatapi/api/PostBook/PostBookingBookSeat',
  ]);
  const cards = requests.map(({ body }) => JSON.parse(atob(String(body?.CCDetails))));
  expect(cards.map(({ Amount }) => Amount)).toEqual([35, 20]);
  expect(cards[0]).toMatchObject({
    CardNumber: '4111111111111111',
    ExpirationDate: '2031-07-01T00:00:00.000Z',
  });
  expect(callback.mock.calls).toEqual([
    [
      {
        baggageResult: expect.objectContaining({ message: 'Network Error', response: null }),
        ancillaryResult: {},
        seatSelectionResult: expect.objectContaining({ response: 'Done' }),
        tripAddResult: {},
      },
    ],
  ]);
  expect(state().PurchaseReducer).toMatchObject({
    purchaseLoader: false,
    purchaseResult: { seatBookResponse: 'Done' },
  });
  expect(state().NewCardReducer?.newCardDetails).toBeUndefined();
});

test('a second press during a payment buys nothing', async () => {
  let answer = (_: TripsAnswer) => {};
  const { store, requests } = buy(
    { ...cart, bookSeatsList: [] },
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  await settled();
  store.dispatch(purchaseFromCart({ ...cart, bookSeatsList: [] }));
  await settled();
  answer([200, 'Done']);
  await settled();
  expect(requests).toHaveLength(1);
});

test('payments stay in progress when the traveller leaves, but the entered card is cleared', async () => {
  startTrips({}, [], () => new Promise(() => {}));
  const store = configureStore();
  store.dispatch(purchaseFromCart(cart));
  store.dispatch(purchaseLoungeAccess({ transactionId: 812 }));
  store.dispatch(createCheckIn({ transactionId: 812 }));
  await settled();
  store.dispatch(personLeft());
  const {
    PurchaseReducer: bought,
    LoungeAccessReducer: lounge,
    BoardingPassReducer: pass,
  } = store.getState();
  expect([bought?.purchaseLoader, lounge?.purchaseLoader, pass?.isBuyingCheckIn]).toEqual([true, true, true]);
  expect(store.getState().NewCardReducer?.newCardDetails).toBeUndefined();
});

test("travellers who share a booking do not see each other's choices", () => {
  const store = configureStore();
  const chosen = () => {
    const { SeatMapReducer: seats, LoungeAccessReducer: lounges } = store.getState();
    return [getCartItems(812), seats?.seatsAddedIntoCart, lounges?.selectedLoungeAccess];
  };
  const before = chosen();
  setSignedInPerson({ PersonId: 1 });
  addItemToCart(812, 'ANCILLARY_ADD_ONS', { id: 10 });
  store.dispatch(setSelectedSeatsForCart({ selectedSeats: [{ SegmentID: 1, PaxId: 1 }] as never }));
  store.dispatch(updateSelectedLoungeAccess({ selectedLoungeAccess: [{ id: '0-AA-1' }] }));
  expect(chosen()).not.toEqual(before);
  setSignedInPerson({ PersonId: 2 });
  expect(chosen()).toEqual(before);
  addItemToCart(812, 'ANCILLARY_ADD_ONS', { id: 220 });
  setSignedInPerson(null);
  expect(chosen()).toEqual(before);
  // A session may end in the middle of a purchase, so the cart is kept.
  setSignedInPerson({ PersonId: 1 });
  expect(getCartItems(812)).toEqual([expect.objectContaining({ id: 10 })]);
  setSignedInPerson(null);
});

test.each<[string, CartPurchaseRequest, TripsAnswer, string, number]>([
  [
    'no transaction id',
    { ...cart, transactionId: undefined },
    [200],
    'SeatBook or BookBaggage or PurchaseAdditionalServices API failure.',
    1,
  ],
  ['an empty response', cart, [204], 'Not getting response from Post Book Seat API.', 1],
  [
    'an empty cart',
    { transactionGUID: 'g', transactionId: 8 },
    [200],
    'BookBaggage or PurchaseAdditionalServices API failure.',
    1,
  ],
])('the right error is stored for a purchase with %s', async (_, request, answer, purchaseError, calls) => {
  const { callback, state } = buy(request, () => answer);
  await settled();
  expect(callback).toHaveBeenCalledTimes(calls);
  expect(state().PurchaseReducer).toMatchObject({ purchaseError, purchaseLoader: false });
});

test('purchase requests with the saved card contain no card data', async () => {
  const request = { ...cart, bookingPriceDetails: [{}], paymentTypeSelected: 1 };
  const { requests } = buy(request, () => [200, {}]);
  await settled();
  expect(requests.map(({ body }) => 'CCDetails' in body!)).toEqual([false, false, false]);
});

test.each([
  [{}, false],
  [{ statusCode: 'ERR_NETWORK', response: null }, true],
  [{ statusCode: 200, response: { success: false } }, false],
  [{ statusCode: 200, response: null }, true],
  [{ statusCode: 200, response: { Message: 'Down' } }, true],
  [{ statusCode: 400, response: null }, false],
  [{ statusCode: 500, response: { Message: 'Down' } }, true],
  [{ statusCode: 500, response: { success: false } }, false],
  [{ statusCode: 500, response: [{ Type: 'None', Purchased: false }] }, false],
  [{ statusCode: 500, response: [{ Type: 'None', Purchased: true }] }, true],
  [{ statusCode: 500, response: null }, true],
  [{ statusCode: 504, response: { Message: 'Late' } }, true],
])('whether the response %j leaves the result of a purchase unclear: %s', (answer, isLost) =>
  expect(isAnswerLost(answer)).toBe(isLost),
);
