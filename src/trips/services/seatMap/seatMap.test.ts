import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { updateNewCardDetails } from '../payment/paymentActions';
import { PaymentOptionsReducers } from '../payment/paymentReducers';
import { bookSeats, resetSeatMap, type SeatPurchase, setSelectedSeats } from './seatMapActions';
import { callSeatMap } from './seatMapCalls';
import { SeatMapSaga } from './seatMapEffects';
import { SeatMapReducer } from './seatMapReducer';

const start = (answer: TripsAnswer) =>
  startTrips({ SeatMapReducer, ...PaymentOptionsReducers }, [SeatMapSaga], () => answer);

const card = { cardNumber: '4111 1111', cardExpiry: '12/27', cardCvv: '123', cardHolderName: 'Łukasz Żak' };
const purchase: SeatPurchase = {
  transactionId: 812,
  transactionGUID: 'g',
  amount: 40,
  newCardDetails: card,
  savedCardDetails: { city: 'Boston' },
  confirmationTrip: { email: 'sam@mail.example' },
};

async function buy(paymentTypeSelected: number, answer: TripsAnswer = [200, 'Done']) {
  const trips = start(answer);
  trips.store.dispatch(updateNewCardDetails({ newCardDetails: card }));
  trips.store.dispatch(setSelectedSeats({ selectedSeats: [{ segmentId: 0 }] as never }));
  trips.store.dispatch(bookSeats({ ...purchase, paymentTypeSelected }));
  await settled();
  return { body: trips.requests[0]?.body, state: trips.store.getState() };
}

test('seats are bought with the new card, which is cleared afterwards', async () => {
  const { body, state } = await buy(2);
  const { CCDetails, ...rest } = body!;
  expect(rest).toMatchObject({ affiliateCode: null, TransactionId: '812', Source: 14, uid: '' });
  expect(JSON.parse(atob(String(CCDetails)))).toEqual({
    AccountCVV: '123',
    ExpirationDate: '2027-12-01T00:00:00.000Z',
    CardNumber: '41111111',
    AccountHolder: 'Łukasz Żak',
    Amount: 40,
    City: 'Boston',
    Email: 'sam@mail.example',
    PaymentID: 0,
    PaymentMethod: 2,
    SavePaymentDetails: false,
  });
  expect(state.NewCardReducer?.newCardDetails).toBeUndefined();
  expect(state.SeatMapReducer).toMatchObject({ bookSeatResponse: 'Done', selectedSeats: [] });
});

test('a seat purchase with the saved card sends no card data', async () => {
  expect((await buy(1)).body).not.toHaveProperty('CCDetails');
});

test('a refused seat purchase keeps the chosen seats', async () => {
  const { state } = await buy(2, [402, { Message: 'Declined' }]);
  expect(state.SeatMapReducer).toMatchObject({ bookSeatError: 'Declined', bookSeatLoader: false });
  expect(state.SeatMapReducer?.selectedSeats).toHaveLength(1);
});

test('the seat map is cleared with its booking, not with the seat selection', async () => {
  const { store } = start([200, { IsSeatMapAvailable: true, SeatMapSegment: [] }]);
  callSeatMap('g');
  await settled();
  store.dispatch(resetSeatMap());
  expect(store.getState().SeatMapReducer?.seatMap).toMatchObject({ IsSeatMapAvailable: true });
  store.dispatch({ type: 'RESET_CONFIRMATION' });
  expect(store.getState().SeatMapReducer?.seatMap).toBeUndefined();
});

test('seats added by the sit-together offer are counted until no seat is selected', () => {
  const { store } = start([200]);
  const count = (selectedSeats: object[], added: number) => {
    const seats = { selectedSeats: selectedSeats as never, addedFromSitTogetherSelectSeats: added };
    store.dispatch(setSelectedSeats(seats));
    return store.getState().SeatMapReducer?.addedFromSitTogetherSelectSeats;
  };
  expect([count([{}], 2), count([{}, {}], 1), count([], 2)]).toEqual([2, 3, 2]);
});
