import { settled, startTrips, type TripsAnswer } from '../../../../test/tripsServices';
import { personLeft } from '../../../common/person';
import { configureStore } from '../../shell/store/tripsStore';
import { updateNewCardDetails } from '../payment/paymentActions';
import { PaymentOptionsReducers } from '../payment/paymentReducers';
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

test('seats are bought though the bags failed, each with its own sum on the card', async () => {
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

test('a second press while one is paid for buys nothing', async () => {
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

test('who signs in while somebody else pays waits for the answer', async () => {
  startTrips({}, [], () => new Promise(() => {}));
  const store = configureStore();
  store.dispatch(purchaseFromCart(cart));
  await settled();
  store.dispatch(personLeft());
  expect(store.getState().PurchaseReducer?.purchaseLoader).toBe(true);
  expect(store.getState().NewCardReducer?.newCardDetails).toBeUndefined();
});

test.each<[string, CartPurchaseRequest, TripsAnswer, string, number]>([
  [
    'no booking',
    { ...cart, transactionId: undefined },
    [200],
    'SeatBook or BookBaggage or PurchaseAdditionalServices API failure.',
    0,
  ],
  ['no answer', cart, [204], 'Not getting response from Post Book Seat API.', 1],
  [
    'an empty cart',
    { transactionGUID: 'g', transactionId: 8 },
    [200],
    'BookBaggage or PurchaseAdditionalServices API failure.',
    1,
  ],
])('%s', async (_, request, answer, purchaseError, calls) => {
  const { callback, state } = buy(request, () => answer);
  await settled();
  expect(callback).toHaveBeenCalledTimes(calls);
  expect(state().PurchaseReducer).toMatchObject({ purchaseError, purchaseLoader: false });
});

test('the saved card needs no card in a request', async () => {
  const request = { ...cart, bookingPriceDetails: [{}], paymentTypeSelected: 1 };
  const { requests } = buy(request, () => [200, {}]);
  await settled();
  expect(requests.map(({ body }) => 'CCDetails' in body!)).toEqual([false, false, false]);
});
