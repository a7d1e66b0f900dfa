import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { guidOf, openTrip } from '../../../../test/openTrip';
import { settled, stopClock } from '../../../../test/waiting';
import { deviceStore } from '../../../platform/deviceStore';
import { dispatchTrips } from '../../domain/state/tripsState';
import { getTransactionIdFromTrip, getTripTypeFromBooking } from '../../services/openBooking/bookingFields';
import { nameOf } from '../../services/purchase/paymentDoubts';
import { paymentInDoubt } from '../../services/purchase/purchaseActions';
import { useTripsSelector } from '../../shell/store/hooks';
import { CartModal } from '../cart/CartModal';
import type { TabProps } from '../details/detailsRecords';
import { SeatMapTabViewV2 } from './SeatMapTabView';
import { SeatTabView } from './SeatTabView';

beforeAll(stopClock);

const mockDraw = jest.fn();
jest.mock('../../../common/seats/SeatIcon', () => {
  const drawings = jest.requireActual('../../../common/seats/SeatIcon');
  const SeatIcon = (props: object) => {
    mockDraw();
    return drawings.SeatIcon(props);
  };
  return { ...drawings, SeatIcon };
});

const changeTabList = jest.fn();
const onOpenChatbot = jest.fn();

/** Renders a tab of the details sheet above the cart. */
function Page({ View }: { View: typeof SeatTabView | typeof SeatMapTabViewV2 }) {
  const trip = useTripsSelector((state) => state.FrontBookingReducer?.frontBooking);
  const { confirmationTrip, confirmationLoader } = useTripsSelector((state) => state.ConfirmationReducer!);
  const { seatMap, seatMapLoader } = useTripsSelector((state) => state.SeatMapReducer!);
  const shared = { trip, confirmationTrip, tripType: getTripTypeFromBooking(trip), showSnackbar: () => {} };
  const given = { ...shared, tripDetails: confirmationTrip, seatMapResponse: seatMap } as Partial<TabProps>;
  return (
    <>
      <View
        {...(given as TabProps)}
        guid={trip?.TransactionGuid}
        {...{ confirmationLoader, seatMapLoader, changeTabList, onOpenChatbot }}
      />
      <CartModal {...shared} transactionId={getTransactionIdFromTrip(trip)} showCart />
    </>
  );
}

beforeEach(async () => {
  await deviceStore.clear();
  changeTabList.mockClear();
  onOpenChatbot.mockClear();
  globalThis.ombrixManger = { logEvent() {}, getExperimentValue: async () => 'variation' } as never;
});

async function open(row: number, View: typeof SeatTabView | typeof SeatMapTabViewV2, cases = '') {
  const { store, ...services } = await openTrip(row, { cases });
  render(
    <Provider store={store}>
      <Page View={View} />
    </Provider>,
  );
  await act(settled);
  return services;
}

const press = (testID: string) => act(async () => void fireEvent.press(screen.getByTestId(testID)));
const showFlight = (place: number) =>
  fireEvent.press(within(screen.getByTestId('segment-bar')).getByTestId(`${place}-pin`));
const seatOf = (paxId: number) =>
  within(screen.getByTestId(`seat-pax-${paxId}`)).getByText(/[Ss]eat/).props.children as string;
const takenBy = (paxId: number) => /\d+[A-K]/.exec(seatOf(paxId))?.[0] ?? '';
const total = () =>
  within(screen.getByTestId('toggle-seatmap-price-breakup')).getByText(/\$/).props.children as string;

test('a group can take seats together, change one, buy them and see them as its own', async () => {
  const { complaints, callsOf } = await open(1, SeatMapTabViewV2);
  showFlight(2);
  await screen.findByTestId('sit-together-modal-select');
  await press('sit-together-modal-select');
  const [first, second] = [takenBy(0), takenBy(1)];
  expect(first.slice(0, -1)).toBe(second.slice(0, -1));

  await press(`seat-${second}`);
  expect(seatOf(1)).toBe('No seat yet');
  const free = screen.getAllByTestId(/^seat-\d+[A-F]$/).map(({ props }) => props.testID as string);
  const other = free.find((id) => ![`seat-${first}`, `seat-${second}`].includes(id))!;
  await press(other);
  expect(`seat-${takenBy(1)}`).toBe(other);

  showFlight(3);
  await press('confirm-seats-button');
  await press('cart-continue-button');
  await press('confirm-and-pay-now-button');
  await act(settled);
  showFlight(2);
  await waitFor(() => expect(seatOf(0)).toBe(`Seat ${first} is yours`));
  expect(`Seat ${other.slice(5)} is yours`).toBe(seatOf(1));
  expect(screen.queryByTestId(other)).toBeNull();
  expect([callsOf('PostBookingBookSeat').length, complaints]).toEqual([1, []]);
});

test('seats being paid for cannot be chosen again, even after leaving the booking', async () => {
  await open(1, SeatMapTabViewV2);
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const goods = [nameOf.seat(2, 0)];
  act(() => dispatchTrips(paymentInDoubt({ guid: guidOf(1), goods, since: Date.now(), isUnderWay: true })));
  showFlight(2);
  await screen.findByTestId('sit-together-modal-select');
  await press('sit-together-modal-select');
  expect([seatOf(0), seatOf(1)]).toEqual(['No seat yet', 'No seat yet']);
  await press(screen.getAllByTestId(/^seat-\d+[A-F]$/)[0]!.props.testID);
  expect(seatOf(0)).toBe('No seat yet');
  expect(alert.mock.calls.map(([title]) => title)).toEqual(Array(2).fill('Your payment is under way'));
  alert.mockRestore();
});

test('pressing a seat renders only the seats that change', async () => {
  await open(1, SeatMapTabViewV2);
  showFlight(3);
  expect(mockDraw.mock.calls.length).toBeGreaterThan(200);
  for (const seat of screen.getAllByTestId(/^seat-2[0-8][A-K]$/).slice(0, 2)) {
    mockDraw.mockClear();
    await press(seat.props.testID);
    expect(mockDraw).toHaveBeenCalledTimes(1);
  }
});

test('the seat fee shown is that of the first flight with a seat', async () => {
  await open(1, SeatMapTabViewV2, 'twoSeatFees');
  expect(total()).toBe('$0.00');
  await press(screen.getAllByTestId(/^seat-2[3-8][A-K]$/)[0]!.props.testID);
  expect(total()).toBe('$15.00');
  await press('confirm-seats-button');
  expect(screen.getByText(/The airline shows no seats for LHR - ATH/)).toBeTruthy();
  expect(total()).toBe('$15.00');
});

test('seats cost the same on the seat map and in the cart, also in another currency', async () => {
  await open(1, SeatMapTabViewV2);
  const selectedCurrency = { code: 'CAD', symbol: 'C$', ratio: 1.3712 };
  globalThis.selfServeParentReducers = { globalSettingsReducer: { selectedCurrency } };
  showFlight(2);
  await screen.findByTestId('sit-together-modal-select');
  await press('sit-together-modal-select');
  showFlight(3);
  await press('confirm-seats-button');
  expect([total(), screen.getByTestId('cart-sub-total').props.children]).toEqual(['C$119.29', 'C$119.29']);
});

test.each<[string, number, string, RegExp, string]>([
  ['seats that can be chosen', 1, '', /^Select seats$/, ''],
  ['a booking without a seat map', 1, 'noSeatMap', /can't be chosen online right now/, 'SEAT_NOT_AVAILABLE'],
  [
    'a seat map that fails to load',
    1,
    'status500@PostBookingAvailability',
    /couldn't load the seats/,
    'SEAT_NOT_AVAILABLE',
  ],
  ['a booking with a seat for every passenger', 14, '', /Everyone has a seat/, ''],
  [
    'a cancelled trip whose seat map fails to load',
    6,
    'status500@PostBookingAvailability',
    /can't be chosen online right now/,
    'SEAT_NOT_AVAILABLE',
  ],
])('the tab of booked seats shows the right message for %s', async (_, row, cases, text, chat) => {
  await open(row, SeatTabView, cases);
  expect(screen.getByText(text)).toBeTruthy();
  if (!chat) return;
  await act(async () => void fireEvent.press(screen.getByText('Chat now')));
  expect(onOpenChatbot).toHaveBeenCalledWith(guidOf(row), chat);
});

test('without a seat map, the tab of booked seats opens instead', async () => {
  await open(1, SeatMapTabViewV2, 'noSeatMap');
  expect(changeTabList).toHaveBeenCalledWith('SEATS', 'SEATS', true, {}, true);
});

test('a seat map that failed to load shows an error and can be loaded again', async () => {
  const { options } = await open(1, SeatTabView, 'status500@PostBookingAvailability');
  expect(screen.getByText(globalThis.iLn.SelfServeResources.SeatMapNotLoaded)).toBeTruthy();
  expect(screen.queryByText(globalThis.iLn.SelfServeResources.SelectSeat)).toBeNull();
  options.cases = undefined;
  fireEvent.press(screen.getByText(globalThis.iLn.SelfServeResources.DefaultFallbackReload));
  await act(settled);
  expect(screen.getByText(globalThis.iLn.SelfServeResources.SelectSeat)).toBeTruthy();
});
