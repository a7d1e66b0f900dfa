import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { Provider } from 'react-redux';
import { guidOf, openTrip } from '../../../../test/openTrip';
import { settled } from '../../../../test/waiting';
import type { TripDetailsModalTabListType } from '../../../kit/redirection/vocabulary';
import { getBookings } from '../../domain/booking/getBooking';
import type { SelectedSeat } from '../../domain/seats/selectedSeats';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { getTripTypeFromBooking } from '../../services/openBooking/bookingFields';
import { callConfirmation } from '../../services/openBooking/openBookingCalls';
import { setSelectedSeatsForCart } from '../../services/seatMap/seatMapActions';
import {
  getModalItem,
  getModalListSelector,
  manageModalHistory,
  setModalItem,
} from '../../shell/modals/modalCalls';
import { useTripsSelector } from '../../shell/store/hooks';
import type { ChangeTabList } from './detailsRecords';
import { TripDetailsModal } from './TripDetailsModal';
import { getTabList } from './tabLists';

const changeTabList: ChangeTabList = (tabListType, tabType, showTabList = true, options = {}) => {
  const payload = {
    showTabList,
    tripDetailTabListType: tabListType,
    tripDetailActiveTabType: tabType,
    ...options,
  };
  if (getModalItem('TRIP_DETAILS', getModalListSelector(tripsState())).modalState !== 'OPEN')
    setModalItem('TRIP_DETAILS', 'OPEN', payload);
  manageModalHistory('TRIP_DETAILS', 'PUSH', payload);
};

/** The sheet as the booking's page renders it. */
function Page({ guid }: { guid: string }) {
  const item = useTripsSelector((state) => getModalItem('TRIP_DETAILS', getModalListSelector(state)));
  const { confirmationTrip, confirmationLoader } = useTripsSelector((state) => state.ConfirmationReducer!);
  const trip = useTripsSelector((state) => state.FrontBookingReducer?.frontBooking);
  const shown = getBookings(confirmationTrip).find(({ data }) => data?.transaction?.transactionGUID === guid);
  return (
    <TripDetailsModal
      isModalVisible={item.modalState === 'OPEN'}
      closeModal={() => setModalItem('TRIP_DETAILS', 'CLOSED')}
      guid={guid}
      trip={trip}
      confirmationTrip={confirmationTrip}
      confirmationLoader={confirmationLoader}
      loader={confirmationLoader}
      tripType={getTripTypeFromBooking(trip)}
      flowType={shown?.flowType}
      tabListType={item.modalPayload?.tripDetailTabListType}
      defaultActiveTabType={item.modalPayload?.tripDetailActiveTabType}
      showTabList
      showCart
      showDisclaimer
      changeTabList={changeTabList}
    />
  );
}

const events: unknown[][] = [];
beforeEach(() => {
  events.length = 0;
  jest.spyOn(Image, 'getSize').mockImplementation((_, onSize) => onSize?.(300, 200));
  globalThis.ombrixManger = { logEvent: (...event: unknown[]) => void events.push(event) } as never;
});

async function open(guid: string, part = guid, options?: Parameters<typeof openTrip>[1]) {
  const { store, ...services } = await openTrip(guid, options);
  render(
    <Provider store={store}>
      <Page guid={part} />
    </Provider>,
  );
  return services;
}
const show = (...layout: Parameters<ChangeTabList>) => act(() => changeTabList(...layout));
const tabInFront = () => screen.getByRole('tab', { selected: true });

test('the back button returns to the tab from which the traveller came', async () => {
  await open(guidOf(1));
  show('TRIP_AND_PAYMENT', 'TRIP');
  expect(screen.getByText('JFK - ATH')).toBeTruthy();
  fireEvent.press(screen.getByTestId('traveler-tab-pin'));
  show('SEATS', 'SEATS');
  expect(screen.queryByTestId('traveler-tab-pin')).toBeNull();
  fireEvent.press(screen.getByLabelText('Go back'));
  expect(tabInFront().props.testID).toBe('traveler-tab-pin');
  expect(screen.queryByLabelText('Go back')).toBeNull();
  expect(events.filter(([name]) => /travelers_tab_opened/i.test(String(name)))).toHaveLength(2);
});

test('the first tab opens when the requested tab is not in the list', async () => {
  await open(guidOf(1));
  show('TRIP_AND_PAYMENT', 'BAGS');
  expect(screen.getByText('JFK - ATH')).toBeTruthy();
  show('SEAT_AND_BAG', 'NONE');
  expect(screen.getByTestId('baggage-info-v3-root')).toBeTruthy();
});

const flight: TripDetailsModalTabListType = 'TRIP_AND_PAYMENT';
test.each<[string, number, number, TripDetailsModalTabListType, string]>([
  ['an upcoming flight', 1, 0, flight, '$1,484.00'],
  ['the flight of a package', 2, 1, flight, 'Package confirmation number'],
  ['the hotel of a package', 2, 2, 'HOTEL_AND_PAYMENT', 'Package confirmation number'],
  ['a hotel', 3, 0, 'HOTEL_AND_PAYMENT', 'Not confirmed yet'],
  ['a car', 4, 0, 'CAR_AND_PAYMENT', 'Unlimited mileage'],
  ['a taxi', 5, 0, 'TAXI', 'Via dei Condotti 8, Rome'],
  ['a past flight', 8, 0, flight, 'Booking confirmation number'],
  ['a flight with a declined card', 9, 0, flight, 'Reservation not confirmed yet'],
  ['a flight paid in pesos', 11, 0, flight, 'You stay on the plane.'],
  ['a flight with many stops', 14, 0, flight, 'Paid with Affirm'],
])(
  'the details of %s show its data without placeholders or invalid values',
  async (_, row, part, list, fact) => {
    // In the trip lists, a package is identified by its flight.
    const { complaints } = await open(guidOf(row, part && 1), guidOf(row, part));
    show(list, getTabList(list).defaultActiveTabType);
    const told: string[] = [];
    const read = () => {
      for (const text of screen.queryAllByText(/./)) told.push(String(text.props.children));
      expect(screen.queryByText(/undefined|null|NaN|Invalid Date|\{\{|\[object/)).toBeNull();
    };
    read();
    const seen = [Boolean(screen.queryAllByText(fact, { exact: false }).length)];
    for (const { props } of screen.queryAllByRole('tab')) {
      fireEvent.press(screen.getByTestId(props.testID));
      read();
      seen.push(Boolean(screen.queryAllByText(fact, { exact: false }).length));
    }
    expect(told.length).toBeGreaterThan(5);
    expect(seen).toContain(true);
    expect(complaints).toEqual([]);
  },
);

test('a number sent in place of a text is shown as text', async () => {
  const numbers = (record: unknown) =>
    JSON.stringify(record).replace(/"(cardNumber|operatedByText|layoverTime)":"[^"]*"/g, '"$1":1234');
  await open(guidOf(1), guidOf(1), {
    intercept: ({ path }, answer) => (/GetDetails$/.test(path) ? JSON.parse(numbers(answer)) : undefined),
  });
  show(flight, 'TRIP');
  expect(screen.getAllByText(/Operated by/)[0]).toHaveTextContent(/1234/);
  show(flight, 'RECEIPT');
  expect(screen.getByText('Card ending in 1234')).toBeTruthy();
});

test("a package's rental car lists only its driver, even with two travellers", async () => {
  await open(guidOf(2, 1), guidOf(2, 3));
  show('CAR_AND_PAYMENT', 'DRIVER_DETAILS');
  expect(screen.getAllByText(/^Driver\b/, { exact: false }).length).toBeGreaterThan(0);
  expect(screen.getAllByText('Sam').length).toBe(1);
  expect(screen.queryByText('Ana')).toBeNull();
});

test('input for a traveller stays while the booking reloads, but seats cannot be paid for', async () => {
  await open(guidOf(1));
  const seat = { SegmentID: 1, PaxId: 2, BasePrice: 40, Tax: 8 } as SelectedSeat;
  act(() => void dispatchTrips(setSelectedSeatsForCart({ selectedSeats: [seat] })));
  show(flight, 'TRAVELLER');
  expect(screen.getByText('$48.00')).toBeTruthy();
  fireEvent.press(screen.getAllByTestId('frequent-flyer-traveler-action-touchable')[1]!);
  const number = () => screen.getByTestId('frequent-flyer-input');
  fireEvent.changeText(number(), 'BA777');
  act(() => callConfirmation(guidOf(1), 92));
  expect(number()).toHaveProp('value', 'BA777');
  expect(screen.queryByText('$48.00')).toBeNull();
  await act(settled);
  expect(number()).toHaveProp('value', 'BA777');
});

test.each(['BAGS', 'LOUNGE_ACCESS'] as const)(
  'the tab %s keeps the selected flight while the booking reloads',
  async (tab) => {
    await open(guidOf(1));
    show(tab, tab);
    fireEvent.press(screen.getByRole('tab', { name: 'LHR - JFK' }));
    act(() => callConfirmation(guidOf(1)));
    await act(settled);
    expect(screen.getByRole('tab', { name: 'LHR - JFK' })).toBeSelected();
  },
);

test('flights on the same route are distinguished by their dates', async () => {
  await open(guidOf(14));
  show('BAGS', 'BAGS');
  const [first, between, last] = screen.getAllByText(/^(SFO|LAS) - /).map(({ props }) => props.children);
  expect(between).toBe('LAS - SFO');
  for (const name of [first, last]) expect(name).toMatch(/^SFO - LAS, \d+ [A-Z][a-z]+$/);
  expect(first).not.toBe(last);
});

test('the refunds of a cancelled booking are requested only once', async () => {
  const { callsOf, sent } = await open(guidOf(6));
  const countRequests = () => sent.filter(({ path }) => /\/actions\/812393ba/i.test(path)).length;
  show(flight, 'RECEIPT');
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  await act(settled);
  expect(screen.getAllByText('$522.50')).toHaveLength(2);
  fireEvent.press(screen.getByTestId('trip-tab-pin'));
  fireEvent.press(screen.getByTestId('receipt-tab-pin'));
  expect(screen.getByText('Refund details')).toBeTruthy();
  expect([countRequests(), callsOf('authenticate').length]).toEqual([1, 1]);
});

test('refunds that failed to load can be loaded again', async () => {
  const { options } = await open(guidOf(6));
  options.cases = 'status500@Actions/812393ba';
  show(flight, 'RECEIPT');
  await act(settled);
  expect(screen.getByText("We couldn't load your refund.")).toBeTruthy();
  options.cases = '';
  fireEvent.press(screen.getByText('Try again'));
  await act(settled);
  expect(screen.getByText('Refund details')).toBeTruthy();
  expect(screen.queryByText("We couldn't load your refund.")).toBeNull();
});

test.each([
  ['', false],
  ['status500@boardingpassavailability', true],
  ['status500@getboardingpass', true],
])('boarding passes offer a retry only after a failed request: "%s"', async (cases, hasFailed) => {
  await open(guidOf(14), guidOf(14), { cases });
  show('BOARDING_PASS', 'BOARDING_PASS');
  expect(Boolean(screen.queryByText('Try again'))).toBe(hasFailed);
});
