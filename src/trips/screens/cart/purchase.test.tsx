import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { guidOf, openTrip } from '../../../../test/openTrip';
import type { connectServices, SentRequest } from '../../../../test/standIn';
import { settled } from '../../../../test/tripsServices';
import { addItemToCart, clearCartForATransaction, getCartItems } from '../../domain/cart/cart';
import { getUpdatedSelectedSeatsAfterSelect, type SelectedSeat } from '../../domain/seats/selectedSeats';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { getTransactionIdFromTrip, getTripTypeFromBooking } from '../../services/openBooking/bookingFields';
import { callBooking } from '../../services/openBooking/openBookingCalls';
import { setSelectedSeats, setSelectedSeatsForCart } from '../../services/seatMap/seatMapActions';
import { useTripsSelector } from '../../shell/store/hooks';
import { CartModal } from './CartModal';
import { InsuranceConfirmationModal } from './InsuranceConfirmationModal';

const tidOf = (row: number) => 4102800 + row;
const notices: (string | undefined)[] = [];
const showSnackbar = ({ text }: { text?: string }) => void notices.push(text);

/** The cart as the booking's page shows it, or the protection of a hotel. */
function Page({ sells }: { sells: 'cart' | 'insurance' }) {
  const trip = useTripsSelector((state) => state.FrontBookingReducer?.frontBooking);
  const { confirmationTrip } = useTripsSelector((state) => state.ConfirmationReducer!);
  const shared = { trip, confirmationTrip, showSnackbar };
  if (sells === 'cart')
    return (
      <CartModal
        {...shared}
        tripType={getTripTypeFromBooking(trip)}
        transactionId={getTransactionIdFromTrip(trip)}
        showCart
      />
    );
  return (
    <InsuranceConfirmationModal
      {...shared}
      flowType={3}
      insurance={{ id: 10, label: 'Stay protection' }}
      isModalVisible
      closeModal={() => {}}
      onDismiss={() => {}}
    />
  );
}

const told: unknown[] = [];
beforeEach(() => {
  clearCartForATransaction(tidOf(1));
  notices.length = 0;
  told.length = 0;
  globalThis.ombrixManger = { logEvent: (...event: unknown[]) => void told.push(event) } as never;
});

const open = async (row: number) => {
  await act(async () => {
    callBooking(guidOf(row));
    await settled();
  });
};

async function start(
  row: number,
  options?: Parameters<typeof connectServices>[0],
  sells: 'cart' | 'insurance' = 'cart',
) {
  const { store, ...services } = await openTrip(row, options);
  render(
    <Provider store={store}>
      <Page sells={sells} />
    </Provider>,
  );
  await act(settled);
  const isPurchase = ({ path }: SentRequest) => /BookBaggage|PurchaseAdditional|BookSeat$/i.test(path);
  return { ...services, purchases: () => services.sent.filter(isPurchase) };
}

/** The first seats that cost something, one for each traveller. */
function chooseSeats(): SelectedSeat[] {
  const segment = tripsState().SeatMapReducer?.seatMap?.SeatMapSegment?.find(({ SeatMap }) => SeatMap);
  let chosen: SelectedSeat[] = [];
  for (const { RowIndex, Seats = [] } of segment?.SeatMap?.SeatRows ?? [])
    for (const seat of Seats) {
      const pax = chosen.length;
      if (pax === 1) return chosen;
      // Sam has a seat already.
      chosen = getUpdatedSelectedSeatsAfterSelect(
        segment!.SegmentId!,
        1,
        RowIndex,
        seat.ColumnName,
        segment,
        chosen,
        seat,
      );
    }
  return chosen;
}

const takeSeats = (selectedSeats: SelectedSeat[]) => {
  dispatchTrips(setSelectedSeats({ selectedSeats }));
  dispatchTrips(setSelectedSeatsForCart({ selectedSeats }));
};

const bag = { paxOrder: 0, segment: 0, baggageSegment: 'JFK-LHR', title: '1', baggageType: 'CHECKED_BAG' };
const put = (row: number, ...codes: number[]) =>
  codes.forEach((id) => void addItemToCart(tidOf(row), 'ANCILLARY_ADD_ONS', { id }));
const payButton = () => screen.getByTestId('confirm-and-pay-now-button');
const press = (testID: string) => act(async () => void fireEvent.press(screen.getByTestId(testID)));
const checkOut = async () => {
  await press('cart-continue-button');
  await act(settled);
};

const pause = (time: number) => act(() => new Promise<void>((done) => setTimeout(done, time)));
/** Until the answer is there and the sheet has left. */
const pay = async () => {
  await press('confirm-and-pay-now-button');
  await pause(500);
};

async function typeCard() {
  if (screen.queryByTestId('2-pin')) await press('2-pin');
  const card = { number: '4111111111111111', 'holder-name': 'sam rivera', expiry: '0731', cvv: '123' };
  for (const [field, text] of Object.entries(card))
    fireEvent.changeText(screen.getByTestId(`new-card-form-input-new-card-${field}`), text);
  await pause(200);
}

const cardIn = ({ body }: SentRequest) => body.CCDetails && JSON.parse(atob(String(body.CCDetails)));

test.each(['the card on file', 'a new card'])('a full cart is paid for once with %s', async (card) => {
  const { purchases, complaints } = await start(1);
  put(1, 10);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  act(() => takeSeats(chooseSeats()));
  const { BasePrice = 0, Tax = 0, EsaTotal = 0 } = tripsState().SeatMapReducer!.seatsAddedIntoCart[0]!;
  await checkOut();
  if (card === 'a new card') await typeCard();
  const button = payButton();
  // Two presses before the page is drawn anew.
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
    await settled();
  });
  await pause(500);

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
  expect(JSON.stringify(told)).not.toMatch(/4111|CCDetails/);
  expect(complaints).toEqual([]);
});

test('a refused add-on stays in the cart and is bought alone with the next try', async () => {
  const { purchases, complaints, options } = await start(1, { cases: 'addOnRefused=10' });
  put(1, 10, 220);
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

test('what was bought without an answer leaves the cart, so that nobody pays twice', async () => {
  const cases = ['PurchaseAdditional', 'BookBaggage', 'PostBookingBookSeat'].map(
    (call) => `lostAnswer@${call}`,
  );
  const { purchases } = await start(1, { cases: cases.join() });
  put(1, 220);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  act(() => takeSeats(chooseSeats()));
  await checkOut();
  await pay();
  expect(purchases()).toHaveLength(3);
  expect(notices[0]).toMatch(
    /Any add-on that stays.*\n\nWe couldn't confirm your bags.*\n\nWe couldn't confirm your seats/,
  );
  expect(getCartItems(tidOf(1))).toEqual([]);
  expect(tripsState().SeatMapReducer?.seatsAddedIntoCart).toEqual([]);
});

test('an answer that comes late leaves the booking alone that was opened since', async () => {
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

  await open(10);
  const seats = chooseSeats();
  act(() => takeSeats(seats));
  answer();
  await pause(500);
  expect(purchases()).toHaveLength(1);
  expect(notices).toEqual(['Your add-ons are booked.']);
  expect(getCartItems(tidOf(1))).toEqual([]);
  expect(getCartItems(tidOf(10))).toHaveLength(1);
  const { ConfirmationReducer, SeatMapReducer } = tripsState();
  expect(ConfirmationReducer?.confirmationTrip?.bookings?.[0]?.data?.transaction?.transactionGUID).toBe(
    guidOf(10),
  );
  expect(SeatMapReducer?.seatsAddedIntoCart).toEqual(seats);
  expect(complaints).toEqual([]);
});

test('a booking in pesos is paid with its own card alone', async () => {
  const { complaints, purchases } = await start(11);
  put(11, 220);
  await checkOut();
  expect(screen.queryByTestId('2-pin')).toBeNull();
  expect(screen.getByText(/^Total price \(COP\)/)).toBeTruthy();
  await pay();
  expect(purchases()).toHaveLength(1);
  expect(complaints).toEqual([]);
});

test('a booking that a loan paid for takes a new card alone, and names the sum that it is charged', async () => {
  const { complaints, purchases } = await start(14);
  put(14, 220);
  await checkOut();
  expect(screen.queryByTestId('1-pin')).toBeNull();
  expect(screen.getByText('Total price (USD)')).toBeTruthy();
  expect(screen.getByText('Charged to your card (CAD)')).toBeTruthy();
  // 49.90 at 1.37.
  expect(screen.getByText('C$68.36')).toBeTruthy();
  await typeCard();
  await pay();
  expect(purchases().map((request) => cardIn(request)?.Amount)).toEqual([49.9]);
  expect(complaints).toEqual([]);
});

test('a hotel stay is protected with a new card, of the sum shown', async () => {
  const { complaints, purchases } = await start(3, undefined, 'insurance');
  expect(screen.getAllByText('$48.00').length).toBeGreaterThan(0);
  await typeCard();
  await pay();
  expect(purchases().map((request) => cardIn(request)?.Amount)).toEqual([48]);
  expect(notices).toEqual(['Your hotel stay is protected.']);
  expect(complaints).toEqual([]);
});

/** Holds the answers of one call back until the function that it gives is called. */
function hold(options: NonNullable<Parameters<typeof connectServices>[0]>, call: RegExp) {
  const waiting: (() => void)[] = [];
  options.meanwhile = ({ path }) =>
    call.test(path) ? new Promise<void>((done) => void waiting.push(done)) : undefined;
  return () => {
    options.meanwhile = undefined;
    for (const answer of waiting) answer();
  };
}

test('seats whose purchase nobody confirmed cannot be paid for again before the seat map tells', async () => {
  const { options, purchases } = await start(1, { cases: 'lostAnswer@PostBookingBookSeat' });
  act(() => takeSeats(chooseSeats()));
  await checkOut();
  const answer = hold(options, /PostBookingAvailability|GetDetails/);
  await pay();
  options.cases = undefined;
  await checkOut();
  await pay();
  expect(purchases()).toHaveLength(1);
  await act(async () => answer());
  await pause(100);
  expect(tripsState().SeatMapReducer?.seatsAddedIntoCart).toEqual([]);
});

test('what comes into the cart while it is paid for stays there', async () => {
  const { options, purchases, complaints } = await start(1);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  await checkOut();
  const answer = hold(options, /BookBaggage/);
  await pay();
  const second = { ...bag, paxOrder: 1 };
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', second);
  put(1, 10);
  const seats = chooseSeats();
  act(() => takeSeats(seats));
  answer();
  await pause(500);
  expect(purchases()).toHaveLength(1);
  expect(notices).toEqual(['Your bags are booked.']);
  expect(getCartItems(tidOf(1))).toEqual([
    expect.objectContaining(second),
    expect.objectContaining({ id: 10 }),
  ]);
  expect(tripsState().SeatMapReducer?.seatsAddedIntoCart).toEqual(seats);
  expect(complaints).toEqual([]);
});

test('a card that is chosen right after the press does not pay', async () => {
  const { purchases } = await start(1);
  put(1, 10);
  await checkOut();
  await act(async () => {
    fireEvent.press(payButton());
    fireEvent.press(screen.getByTestId('2-pin'));
    await settled();
  });
  await pause(500);
  expect(purchases().map(cardIn)).toEqual([]);
});

test('a late answer leaves the card alone that is typed in for another booking', async () => {
  const { options, purchases, complaints } = await start(1);
  put(1, 10);
  put(10, 220);
  await checkOut();
  const answer = hold(options, /PurchaseAdditional/);
  await pay();
  await open(10);
  await checkOut();
  await typeCard();
  answer();
  await pause(500);
  await pay();
  expect(purchases().map((r) => cardIn(r)?.Amount)).toEqual([undefined, 49.9]);
  expect(complaints).toEqual([]);
});
