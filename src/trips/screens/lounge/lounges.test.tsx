import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { loadBooking, openTrip, samsProfile } from '../../../../test/openTrip';
import { holdResponses, signIn } from '../../../../test/tripCart';
import { pause, settled, stopClock, until } from '../../../../test/waiting';
import { deviceStore } from '../../../platform/deviceStore';
import { tripsState } from '../../domain/state/tripsState';
import type { SelectedLounge } from '../../services/lounge/loungeActions';
import type { LoungeSegment } from '../../services/lounge/loungeDetails';
import { getTripTypeFromBooking } from '../../services/openBooking/bookingFields';
import { useTripsSelector } from '../../shell/store/hooks';
import type { TabProps } from '../details/detailsRecords';
import { LoungeAccessTabViewV2 } from './LoungeAccessTabView';
import { missingForAll, paxLoungeIdOf, sameLounge } from './loungeChoice';
import { indicatorSize } from './useScrollIndicator';

beforeAll(stopClock);

const notices: (string | undefined)[] = [];
beforeEach(() => deviceStore.clear());

function Page() {
  const trip = useTripsSelector((state) => state.FrontBookingReducer?.frontBooking);
  const tripDetails = useTripsSelector((state) => state.ConfirmationReducer?.confirmationTrip);
  const given = { trip, tripDetails, guid: trip?.TransactionGuid, tripType: getTripTypeFromBooking(trip) };
  return (
    <LoungeAccessTabViewV2 {...(given as TabProps)} showSnackbar={({ text }) => void notices.push(text)} />
  );
}

async function open(options?: Parameters<typeof openTrip>[1]) {
  notices.length = 0;
  const services = await openTrip(1, options);
  render(
    <Provider store={services.store}>
      <Page />
    </Provider>,
  );
  await act(settled);
  return { ...services, purchases: () => services.callsOf('BookLoungeDetails') };
}

const press = (name: string | RegExp) => act(async () => void fireEvent.press(screen.getByLabelText(name)));
const pressId = (testID: string) => act(async () => void fireEvent.press(screen.getByTestId(testID)));
const chosen = () => tripsState().LoungeAccessReducer?.selectedLoungeAccess ?? [];
const sum = () => screen.getByTestId('cart-sub-total').props.children;

test('lounges on two flights are paid for with one charge and cannot be bought again', async () => {
  const { purchases, complaints } = await open();
  await press(/^Sam Rivera, The Club JFK/);
  await press(/^Ana Rivera, Horizon Lounge JFK/);
  await pressId('2-pin');
  await press(/^Ana Rivera, The Club ATH/);
  // 40 + 58.50 + 40, plus a single fee of 5.
  expect(sum()).toBe('$143.50');
  await pressId('cart-continue-button');
  expect(screen.getAllByText('$143.50').length).toBeGreaterThan(1);

  const button = screen.getByTestId('confirm-and-pay-now-button');
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await pause();
  expect(purchases()).toHaveLength(1);
  expect(notices).toEqual(['Your lounge access is booked.']);
  expect(chosen()).toEqual([]);
  expect(screen.queryByTestId('lounge-cart')).toBeNull();

  await pressId('0-pin');
  expect(within(screen.getByTestId('lounge-passenger-0')).getByText('Booked')).toBeTruthy();
  expect(screen.queryByLabelText(/^Sam Rivera, /)).toBeNull();
  await pressId('1-pin');
  await press(/^Sam Rivera, The Club LHR/);
  expect(sum()).toBe('$40.00');
  expect(complaints).toEqual([]);
});

test('a purchased lounge stays booked while the booking does not list it yet', async () => {
  let before: unknown;
  await open({
    intercept: ({ path }, reply) => {
      if (path.endsWith('GetDetails')) before ??= structuredClone(reply);
      return path.endsWith('GetDetails') ? structuredClone(before) : undefined;
    },
  });
  const isBooked = () => within(screen.getByTestId('lounge-passenger-0')).queryByText('Booked') !== null;
  await press(/^Sam Rivera, The Club JFK/);
  await pressId('cart-continue-button');
  await pressId('confirm-and-pay-now-button');
  await pause();
  expect([isBooked(), chosen()]).toEqual([true, []]);
});

test('a lounge chosen while others are being paid for stays in the cart', async () => {
  let answer = () => {};
  const { purchases } = await open({
    intercept: ({ path }, reply) =>
      path.endsWith('BookLoungeDetails')
        ? new Promise((resolve) => {
            answer = () => resolve(reply);
          })
        : undefined,
  });
  await press(/^Sam Rivera, The Club JFK/);
  await pressId('cart-continue-button');
  await pressId('confirm-and-pay-now-button');
  await pressId('payment-confirmation-modal-close');
  await pressId('1-pin');
  await press(/^Ana Rivera, The Club LHR/);
  answer();
  await pause();
  expect(purchases()).toHaveLength(1);
  expect(chosen().map(({ loungeDetails }) => loungeDetails?.text)).toEqual(['The Club LHR']);
});

test('a lounge purchase whose response is lost is not paid for again', async () => {
  const { purchases } = await open({ cases: 'lostAnswer@BookLoungeDetails' });
  await press(/^Sam Rivera, The Club JFK/);
  await pressId('cart-continue-button');
  await pressId('confirm-and-pay-now-button');
  await pause();
  expect(purchases()).toHaveLength(1);
  expect(notices).toHaveLength(1);
  expect(notices[0]).not.toMatch(/is booked/);
  expect(chosen()).toEqual([]);
  expect(within(screen.getByTestId('lounge-passenger-0')).getByText('Booked')).toBeTruthy();
});

test('lounges are offered when the purchase record is null, but not a lounge without a name', async () => {
  await open({
    intercept: ({ path }, reply) =>
      path.endsWith('GetDetails')
        ? JSON.parse(
            JSON.stringify(reply)
              .replaceAll('"purchasedLounge":""', '"purchasedLounge":null')
              .replaceAll('"text":"The Club JFK"', '"text":null'),
          )
        : undefined,
  });
  expect(screen.getAllByLabelText(/^(Sam|Ana) Rivera, /)).toHaveLength(2);
  await press(/^Ana Rivera, Horizon Lounge JFK/);
  expect(sum()).toBe('$63.50');
});

test('the message about a refused lounge names the lounge', async () => {
  await open({ cases: 'status400@BookLoungeDetails' });
  await press(/^Ana Rivera, Horizon Lounge JFK/);
  await pressId('cart-continue-button');
  await pressId('confirm-and-pay-now-button');
  await pause();
  expect(notices).toEqual([expect.stringContaining('This is about: Ana Rivera, Horizon Lounge JFK.')]);
});

test.each([
  ['while its booking stays open', 1],
  ['while another booking is open', 10],
])('the chosen lounge stays in the cart when the session has expired at payment, %s', async (_, row) => {
  const options: NonNullable<Parameters<typeof openTrip>[1]> = {};
  await open(options);
  await press(/^Ana Rivera, Horizon Lounge JFK/);
  await pressId('cart-continue-button');
  const answer = holdResponses(options, /BookLoungeDetails/);
  options.cases = 'expired';
  await pressId('confirm-and-pay-now-button');
  await pause();
  options.cases = undefined;
  if (row !== 1) await loadBooking(row);
  answer();
  await pause();
  if (row !== 1) {
    await signIn(samsProfile);
    await loadBooking(1);
  }
  expect(chosen()).toMatchObject([{ loungeDetails: { text: 'Horizon Lounge JFK' } }]);
});

test('a double tap on delete removes the last lounge and does not add it again', async () => {
  await open();
  await press(/^Sam Rivera, The Club JFK/);
  await pressId('cart-toggle-breakup-button');
  const bin = screen.getByTestId('delete-lounge-action');
  await act(async () => {
    fireEvent.press(bin);
    fireEvent.press(bin);
  });
  expect(chosen()).toHaveLength(1);
  await until(() => chosen().length === 0);
});

const flight = { orderID: 0, airlineCode: 'AA' };
const names: [string[], string[]] = [
  ['A', 'B'],
  ['B', 'A'],
];
const segment = (offers: string[][], bought = ''): LoungeSegment => ({
  flight,
  paxLoungeDetails: offers.map((texts, paxId) => ({
    paxId,
    loungeInfo: {
      availableLounge: texts.map((text) => ({ text })),
      purchasedLounge: paxId === 0 ? bought : ' ',
    },
  })),
});
const takes = (lounges: Record<number, string>): SelectedLounge[] =>
  Object.entries(lounges).map(([paxId, text]) => {
    const loungeDetails = { text, paxId: Number(paxId), segment: 0, airlineCode: 'AA' };
    return { id: paxLoungeIdOf(loungeDetails), loungeDetails };
  });

test.each<[string, LoungeSegment, Record<number, string>, string, string[]]>([
  ['no passenger has a lounge', segment(names), {}, 'open', ['0-AA-0 A', '0-AA-1 A']],
  ['one passenger has lounge B', segment(names), { 0: 'B' }, 'open', ['0-AA-1 B']],
  ['all passengers have lounge B', segment(names), { 0: 'B', 1: 'B' }, 'checked', []],
  ['the passengers have different lounges', segment(names), { 0: 'A', 1: 'B' }, 'disabled', []],
  ['the passengers are offered different lounges', segment([['A'], ['B']]), {}, 'hidden', []],
  ['a passenger has already bought a lounge', segment(names, 'A'), {}, 'hidden', []],
])(
  'the option to use the same lounge for all passengers is correct when %s',
  (_, on, lounges, box, missing) => {
    const selection = takes(lounges);
    const same = sameLounge(on, selection);
    const state = [
      !same.isShown && 'hidden',
      same.isChecked && 'checked',
      same.isDisabled && 'disabled',
      'open',
    ].find(Boolean);
    expect(state).toBe(box);
    if (same.isShown && !same.isDisabled)
      expect(
        missingForAll(same, selection).map(
          ({ loungeDetails, label }) => `${paxLoungeIdOf(loungeDetails)} ${label}`,
        ),
      ).toEqual(missing);
  },
);

test('the scroll indicator of a row is as long as its visible part', () => {
  expect(indicatorSize(300, 600)).toEqual({ width: 150, travel: 150 });
  expect(indicatorSize(300, 200)).toEqual({ width: 300, travel: 1 });
});
