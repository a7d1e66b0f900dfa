/*
 * Drives the cart of a booked trip from choosing items to paying, as a traveller would.
 * `freshCart` resets what outlives a test, `start` opens a booking and renders its cart, and the
 * helpers below then fill the cart, press buttons and type a card. They act on the store and
 * screen that `start` has set up, so it must run first. `notices` and `loggedEvents` are shared by
 * the whole module and collect what the screens report.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { setSignedInPerson } from '../src/common/person';
import { deviceStore } from '../src/platform/deviceStore';
import { getTransactionGuidFromTrip } from '../src/trips/domain/booking/transactionGuid';
import { addItemToCart, clearCartForATransaction } from '../src/trips/domain/cart/cart';
import { type SelectedSeat, takeSeat } from '../src/trips/domain/seats/selectedSeats';
import { dispatchTrips, tripsState } from '../src/trips/domain/state/tripsState';
import { CartModal } from '../src/trips/screens/cart/CartModal';
import { InsuranceConfirmationModal } from '../src/trips/screens/cart/PayForInsurance';
import { PurchaseNews } from '../src/trips/screens/cart/PurchaseNews';
import {
  getTransactionIdFromTrip,
  getTripTypeFromBooking,
} from '../src/trips/services/openBooking/bookingFields';
import { setSelectedSeats, setSelectedSeatsForCart } from '../src/trips/services/seatMap/seatMapActions';
import { useTripsSelector } from '../src/trips/shell/store/hooks';
import { updateUser } from '../src/trips/shell/user/userActions';
import { openTrip, samsProfile } from './openTrip';
import type { connectServices, SentRequest } from './standIn';
import { pause, settled } from './waiting';

/**
 * Follows the same numbering as the sample bookings elsewhere: row 1 is 4102801.
 */
export const tidOf = (row: number) => 4102800 + row;
export const notices: (string | undefined)[] = [];
const showSnackbar = ({ text }: { text?: string }) => void notices.push(text);

/** Renders the cart as on the booking's page, or the sheet with protection for a hotel. */
function Page({ sells }: { sells: 'cart' | 'insurance' }) {
  // Both values come from the store, so the page follows the booking when it is loaded again.
  const trip = useTripsSelector((state) => state.FrontBookingReducer?.frontBooking);
  const { confirmationTrip } = useTripsSelector((state) => state.ConfirmationReducer!);
  const shared = { trip, confirmationTrip, showSnackbar };
  if (sells === 'cart')
    return (
      <>
        <PurchaseNews guid={getTransactionGuidFromTrip(trip)} onCheckAgain={() => {}} />
        <CartModal
          {...shared}
          tripType={getTripTypeFromBooking(trip)}
          transactionId={getTransactionIdFromTrip(trip)}
          showCart
        />
      </>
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

export const loggedEvents: unknown[] = [];
/**
 * Call this before each test. Only the cart of row 1 is cleared here by its number, so a test that
 * uses another row has to consider that cart itself. The two lists are emptied in place, because
 * tests hold references to these same arrays.
 */
export async function freshCart() {
  await deviceStore.clear();
  setSignedInPerson(samsProfile);
  clearCartForATransaction(tidOf(1));
  notices.length = 0;
  loggedEvents.length = 0;
  globalThis.ombrixManger = { logEvent: (...event: unknown[]) => void loggedEvents.push(event) } as never;
}

export async function start(
  row: number,
  options?: Parameters<typeof connectServices>[0],
  sells: 'cart' | 'insurance' = 'cart',
) {
  // The booking is opened before rendering, so the page finds it in the store. The store itself is
  // kept out of the result.
  const { store, ...services } = await openTrip(row, options);
  render(
    <Provider store={store}>
      <Page sells={sells} />
    </Provider>,
  );
  await act(settled);
  // The `$` belongs to BookSeat alone, so that name must end the path, while the other two may
  // stand anywhere in it. Loading offers does not count as a purchase.
  const isPurchase = ({ path }: SentRequest) => /BookBaggage|PurchaseAdditional|BookSeat$/i.test(path);
  return { ...services, purchases: () => services.sent.filter(isPurchase) };
}

/** Selects the first seat for sale for the second traveller, because Sam already has a seat. */
export function chooseSeats(from = 0): SelectedSeat[] {
  // Looks for the first segment with a seat map whose id is at least `from`. A segment without an
  // id counts as 0, so `from` 1 skips it. The seat maps must be loaded and a segment must match,
  // or the next statement throws.
  const segment = tripsState().SeatMapReducer?.seatMap?.SeatMapSegment?.find(
    ({ SeatMap, SegmentId = 0 }) => SeatMap && SegmentId >= from,
  );
  const place = { segment, segmentId: segment!.SegmentId!, paxId: 1 };
  for (const { RowIndex: row, Seats = [] } of segment?.SeatMap?.SeatRows ?? [])
    for (const seat of Seats) {
      // Tries each seat against an empty selection. An empty result means that the seat was not
      // taken, so the search moves on to the next one.
      const chosen = takeSeat([], { ...place, row, column: seat.ColumnName, seat });
      if (chosen.length) return chosen;
    }
  return [];
}

/**
 * The store keeps the selection on the seat map apart from the seats in the cart, so both are set
 * to the same list.
 */
export const putSeatsInCart = (selectedSeats: SelectedSeat[]) => {
  dispatchTrips(setSelectedSeats({ selectedSeats }));
  dispatchTrips(setSelectedSeatsForCart({ selectedSeats }));
};

export const bag = {
  paxOrder: 0,
  segment: 0,
  baggageSegment: 'JFK-LHR',
  title: '1',
  baggageType: 'CHECKED_BAG',
};
export const putAddOnsInCart = (row: number, ...codes: number[]) =>
  codes.forEach((id) => void addItemToCart(tidOf(row), 'ANCILLARY_ADD_ONS', { id }));
export const payButton = () => screen.getByTestId('confirm-and-pay-now-button');
/**
 * The async `act` lets updates that follow the press finish before the test goes on. The lookup
 * throws if the button is not on the screen.
 */
export const press = (testID: string) => act(async () => void fireEvent.press(screen.getByTestId(testID)));
export const checkOut = async () => {
  await press('cart-continue-button');
  await act(settled);
};

export const pay = async () => {
  await press('confirm-and-pay-now-button');
  await pause();
};

export async function typeCard() {
  // `queryByTestId` gives null instead of throwing, so this step is skipped when there is nothing
  // to press.
  if (screen.queryByTestId('2-pin')) await press('2-pin');
  // The keys complete the test ids of the inputs: `expiry` becomes
  // `new-card-form-input-new-card-expiry`.
  const card = { number: '4111111111111111', 'holder-name': 'sam rivera', expiry: '0731', cvv: '123' };
  for (const [field, text] of Object.entries(card))
    fireEvent.changeText(screen.getByTestId(`new-card-form-input-new-card-${field}`), text);
  // Typed values are stored with a short delay.
  await pause(200);
}

/**
 * Reverses the encoding of a card, which is sent as JSON in base64. Without card details the
 * result is whatever empty value the request had, so a test can also check that no card was sent.
 */
export const cardIn = ({ body }: SentRequest) => body.CCDetails && JSON.parse(atob(String(body.CCDetails)));

/** Holds back the responses to a call until the returned function is called. */
export function holdResponses(options: NonNullable<Parameters<typeof connectServices>[0]>, call: RegExp) {
  // Each matching request waits on a promise whose resolver is stored here. The services have
  // already handled the request by then; only their response is delayed. Pass the same `options`
  // object to `start`, because `intercept` is looked up on it for each request.
  const waiting: (() => void)[] = [];
  options.intercept = ({ path }) =>
    call.test(path) ? new Promise<void>((done) => void waiting.push(done)) : undefined;
  // Stops holding first, so that requests sent as a result of the release pass through. The
  // promises resolve to undefined, which keeps the original responses.
  return () => {
    options.intercept = undefined;
    for (const answer of waiting) answer();
  };
}

export const signIn = (user?: Partial<typeof samsProfile>) =>
  act(async () => {
    dispatchTrips(updateUser(user));
    await settled();
  });

/**
 * Leaves nobody signed in, so a test that needs a traveller has to sign in again afterwards.
 */
export function spyOnAlerts() {
  // Signs out first, so that alerts for earlier purchases appear before the recording starts.
  setSignedInPerson(null);
  return jest.spyOn(Alert, 'alert').mockReset();
}
