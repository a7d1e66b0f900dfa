import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { openTrip } from '../../../../test/openTrip';
import { pause, settled, stopClock } from '../../../../test/waiting';
import { deviceStore } from '../../../platform/deviceStore';
import { getCartItems } from '../../domain/cart/cart';
import type { BaggageAnswer, BaggageOption } from '../../domain/records/baggageAnswer';
import type { BoughtBag, ConfirmationTrip } from '../../domain/records/confirmationTrip';
import { tripsState } from '../../domain/state/tripsState';
import { getModalItem, getModalListSelector, setModalItem } from '../../shell/modals/modalCalls';
import { useTripsSelector } from '../../shell/store/hooks';
import { cartHandlers } from '../booking/handlers/cartHandlers';
import type { PageHost } from '../booking/handlers/pageHost';
import { CartModal } from '../cart/CartModal';
import type { TabProps } from '../details/detailsRecords';
import { BagTabViewV3 } from './BagTabView';

beforeAll(stopClock);
beforeEach(() => deviceStore.clear());

const TID = 4102801;
const onOpenChatbot = jest.fn();
const onBaggagePolicy = jest.fn();
const slide = { slideIn() {}, slideOut: (then?: () => void) => void setTimeout(() => then?.(), 300) };

/** Renders the tab above the booking's cart, with the cart handlers of the booking page. */
function Page() {
  const trip = useTripsSelector((state) => state.FrontBookingReducer?.frontBooking);
  const confirmationTrip = useTripsSelector((state) => state.ConfirmationReducer?.confirmationTrip);
  const [handlers] = useState(() =>
    cartHandlers({
      page: () => ({ tid: TID, guid: trip?.TransactionGuid }),
      setShowCart() {},
      cartSlide: slide,
    } as unknown as PageHost),
  );
  const given = { trip, tripDetails: confirmationTrip, guid: trip?.TransactionGuid, showDisclaimer: true };
  return (
    <>
      <BagTabViewV3
        {...(given as TabProps)}
        {...{ onOpenChatbot, onBaggagePolicy, onAddBaggage: handlers.onAddBaggage }}
      />
      <CartModal {...{ trip, confirmationTrip }} tripType="UPCOMING" transactionId={TID} showCart />
    </>
  );
}

async function open(options?: Parameters<typeof openTrip>[1]) {
  const services = await openTrip(1, options);
  render(
    <Provider store={services.store}>
      <Page />
    </Provider>,
  );
  await act(settled);
  return services;
}

const press = (name: RegExp) => act(async () => void fireEvent.press(screen.getByLabelText(name)));
const pressId = (testID: string) => act(async () => void fireEvent.press(screen.getByTestId(testID)));
/** Returns the options that a passenger can tick, with "+" before those in the cart. */
const offersOf = (name: string) =>
  screen
    .queryAllByRole('checkbox')
    .filter(({ props }) => props.accessibilityLabel?.startsWith(name))
    .map(
      ({ props }) =>
        `${props.accessibilityState?.checked ? '+' : ''}${props.accessibilityLabel.replace(/^.*?, /, '')}`,
    );

test('bags for each traveller and flight are charged with their fee and cannot be bought again', async () => {
  const { complaints, callsOf } = await open();
  await press(/^Ana Rivera, Add checked bags, 2 bags/);
  await press(/^Ana Rivera, Add checked bags, 1 bag/);
  await press(/^Sam Rivera, Add a carry-on bag/);
  expect(offersOf('Ana')).toEqual([
    'Add a carry-on bag, 1 bag, $30.00',
    '+Add checked bags, 1 bag, $45.00',
    'Add checked bags, 2 bags, $105.00',
    'Add checked bags, 3 bags, $190.00',
  ]);
  await pressId('3-pin');
  expect(offersOf('Ana').filter((offer) => offer.startsWith('+'))).toEqual([]);
  await press(/^Ana Rivera, Add checked bags, 1 bag/);
  expect(getCartItems(TID)).toHaveLength(3);
  // Bags for 45, 30 and 45, plus a fee of 5 per bag.
  expect(screen.getByTestId('cart-sub-total').props.children).toBe('$135.00');

  await pressId('cart-continue-button');
  await act(settled);
  await pressId('confirm-and-pay-now-button');
  await pause();
  expect(callsOf('BookBaggage')).toHaveLength(1);
  expect(getCartItems(TID)).toEqual([]);
  // The selected flight stays selected.
  expect(offersOf('Ana')).toEqual([
    'Add a carry-on bag, 1 bag, $30.00',
    'Add more checked bags, 1 bag, $60.00',
    'Add more checked bags, 2 bags, $145.00',
  ]);
  // On this flight Sam has no bag yet. On the other one only the infant has none, and infants cannot have any.
  expect(screen.getByText(/maybe not for everyone/)).toBeTruthy();
  await pressId('0-pin');
  expect(screen.queryByText(/maybe not for everyone/)).toBeNull();
  expect(offersOf('Sam').filter((offer) => offer.includes('carry-on'))).toEqual([]);
  expect(complaints).toEqual([]);
});

test('pressing a selected bag again removes it from the cart and clears its checkbox', async () => {
  await open();
  await press(/^Sam Rivera, Add a carry-on bag/);
  await press(/^Sam Rivera, Add a carry-on bag/);
  expect(offersOf('Sam')[0]).toBe('Add a carry-on bag, 1 bag, $30.00');
  expect(getCartItems(TID)).toEqual([]);
});

const option = (Title: string, prices: number[], IsBaggagePurchased = false): BaggageOption => ({
  Title,
  Price: 30,
  IsBaggagePurchased,
  BookBaggageSelections: prices.map((TotalPrice) => ({ TotalPrice })),
});

test.each<[string, BaggageOption[], string[]]>([
  [
    'unsorted options, the smallest bought',
    [option('2', [35]), option('1', [20], true), option('3', [35, 40])],
    ['1 bag, $35.00', '2 bags, $30.00'],
  ],
  ['the largest option bought', [option('3', [9], true), option('2', [35])], []],
])(
  'the bags tab offers only bags above those already bought: %s',
  async (_, CheckedBaggageOptions, offered) => {
    const intercept = ({ path }: { path: string }, answer: unknown) => {
      if (!path.endsWith('GetBaggageData')) return undefined;
      const { BaggageSegments = [], ...rest } = answer as BaggageAnswer;
      const PassengerBaggage = [{ BaggageOptionData: { CheckedBaggageOptions } }];
      return { ...rest, BaggageSegments: BaggageSegments.map((one) => ({ ...one, PassengerBaggage })) };
    };
    const { callsOf } = await open({ intercept });
    expect(offersOf('Sam')).toEqual(offered.map((offer) => `Add checked bags, ${offer}`));
    if (!offered.length) return;
    await press(/^Sam Rivera, Add checked bags, 1 bag/);
    await pressId('cart-continue-button');
    await act(settled);
    await pressId('confirm-and-pay-now-button');
    await pause();
    expect(callsOf('BookBaggage')).toHaveLength(1);
  },
);

/** Adds bags to the booking's record that the list of bags on sale does not know of yet. */
const withBags = (...baggageDetails: BoughtBag[]): Parameters<typeof open>[0] => ({
  intercept: ({ path }, answer) => {
    if (!path.endsWith('GetDetails')) return undefined;
    const changed = structuredClone(answer) as { data: ConfirmationTrip };
    changed.data.bookings![0]!.data!.baggageInfo = { baggageDetails };
    return changed;
  },
});
const samsBag: BoughtBag = { segmentId: 0, paxId: 0, baggageType: 'Checked', baggageNo: 1 };

test('more bags are blocked with a note for up to three days while a purchased bag is not yet listed', async () => {
  const late = withBags(samsBag, { ...samsBag, segmentId: 1, paxId: 1, paymentStatus: 'REFUND' });
  const { MoreBagsLater } = globalThis.iLn.SelfServeResources;
  const seen = () => [screen.queryAllByText(MoreBagsLater).length, offersOf('Sam').length];
  const now = Date.now();
  const openAfter = async (days: number) => {
    jest.spyOn(Date, 'now').mockReturnValue(now + days * 24 * 3_600_000);
    screen.unmount();
    await open(late);
  };
  await open(late);
  expect(seen()).toEqual([1, 1]);
  // Other passengers do not have to wait.
  expect(offersOf('Ana')).toHaveLength(4);
  await pressId('1-pin');
  expect([seen()[0], offersOf('Ana').length]).toEqual([0, 4]);

  await openAfter(2);
  expect(seen()).toEqual([1, 1]);
  for (const days of [4, 6]) {
    await openAfter(days);
    expect(seen()).toEqual([0, 4]);
  }
  jest.restoreAllMocks();
});

test('a departed flight shows that it has left, not that more bags will be available later', async () => {
  await open({ ...withBags(samsBag), cases: 'days=5' });
  await pressId('0-pin');
  const { FlightHasLeft, MoreBagsLater } = globalThis.iLn.SelfServeResources;
  expect(screen.getByText(FlightHasLeft)).toBeTruthy();
  expect(screen.queryByText(MoreBagsLater)).toBeNull();
});

test('a declined bag payment opens the chat with an agent and keeps the details sheet pending', async () => {
  const { store } = await open(withBags({ ...samsBag, paymentStatus: 'CREDIT_CARD_DECLINE' }));
  act(() => setModalItem('TRIP_DETAILS', 'OPEN', { guid: 'G' }));
  expect(screen.getByText('Card declined')).toBeTruthy();
  await act(async () => void fireEvent.press(screen.getByText('Chat now')));
  expect(getModalItem('TRIP_DETAILS', getModalListSelector(tripsState()))).toMatchObject({
    modalState: 'PENDING',
    modalPayload: { guid: 'G' },
  });
  const guid = store.getState().FrontBookingReducer?.frontBooking.TransactionGuid;
  expect(onOpenChatbot.mock.calls).toEqual([[guid, 'BAGGAGE_FLOW']]);
});

test.each([
  ['noBags', 'Carry-on bag', false],
  ['status500@GetBaggageData', "We couldn't load your bags", true],
])('the bags tab without bags on sale shows a fallback: %s', async (cases, text, isError) => {
  const { options } = await open({ cases });
  expect(screen.getByText(text, { exact: false })).toBeTruthy();
  expect(screen.queryAllByRole('checkbox')).toEqual([]);
  if (isError) {
    options.cases = undefined;
    await act(async () => void fireEvent.press(screen.getByText('Try again')));
    await act(settled);
    expect(screen.queryByText(text, { exact: false })).toBeNull();
    return;
  }
  fireEvent.press(screen.getByText('ATH - LHR'));
  expect(screen.getByText('Carry-on bag')).toBeTruthy();
  fireEvent.press(screen.getByTestId('baggage-policy-link'));
  expect(onBaggagePolicy).toHaveBeenCalledWith('BA', false);
});
