import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { startTrips } from '../../../../test/startTrips';
import { flight } from '../../domain/samples/sampleFlights';
import { FlowType } from '../../domain/vocabulary/bookingKinds';
import { tripOptionIds as ids, type TripOptionId } from '../../domain/vocabulary/tripOptions';
import { setPropensityValues } from '../../services/ancillaries/ancillaryActions';
import { AncillaryReducer } from '../../services/ancillaries/ancillaryReducer';
import { FrontBookingActionTypes } from '../../services/lists/frontBookingActions';
import { FrontBookingReducer } from '../../services/lists/frontBookingReducer';
import {
  setActiveFlightArrivalTerminal,
  setActiveFlightDepartureTerminal,
} from '../../services/terminals/terminalActions';
import { TerminalReducer } from '../../services/terminals/terminalReducer';
import { setPurchasesEnabled } from '../../shell/global/globalActions';
import { GlobalReducer } from '../../shell/global/globalReducer';
import type { TabProps } from '../details/detailsRecords';
import { TaxiDetailsTabView } from '../details/taxi/TaxiDetailsTabView';
import { TaxiInfoV2 } from './info/TaxiInfo';
import { TripCard } from './TripCard';
import type { TripCardProps } from './tripCardProps';

const slices = { AncillaryReducer, FrontBookingReducer, GlobalReducer, TerminalReducer } as never;
const events: string[] = [];
const opened: unknown[] = [];

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-04T15:00:00-05:00'), doNotFake: ['nextTick', 'setImmediate'] });
  events.length = 0;
  opened.length = 0;
  globalThis.ombrixManger = { logEvent: (name: string) => void events.push(name) } as never;
});
afterEach(() => jest.useRealTimers());

const trips = [
  {
    bound: 'OUTBOUND',
    totalDuration: 125,
    stops: 0,
    flights: [flight(0, 'JFK-ORD', '2026-03-04T18:00:00', '2026-03-04T20:05:00', 125)],
  },
  {
    bound: 'INBOUND',
    totalDuration: 165,
    stops: 1,
    flights: [flight(1, 'ORD-JFK', '2026-03-11T08:00:00', '2026-03-11T10:45:00', 165)],
  },
];
const card: TripCardProps = {
  guid: 'G1',
  tid: 7,
  flowType: FlowType.AIR,
  tripType: 'UPCOMING',
  trip: { TransactionGuid: 'G1', FlowType: FlowType.AIR, TripType: 2 },
  confirmationTrip: {
    bookings: [
      {
        flowType: FlowType.AIR,
        data: { transaction: { transactionGUID: 'G1' }, contract: { trips }, bookingStatus: 'Ticketed' },
      },
    ],
  },
  seatMapResponse: { IsSeatMapAvailable: true },
  purchasesAndRecommendationsAllowed: true,
  hasAddonsToBePurchased: true,
  setTripDetailsModal: (_, payload) => void opened.push(payload),
};

function open(props: TripCardProps = {}, likely: [type: string, value: number, tabId: TripOptionId][] = []) {
  const { store } = startTrips(slices, [], () => 'none');
  store.dispatch(setPropensityValues(likely.map(([type, value, tabId]) => ({ type, value, tabId }))));
  const draw = (more: TripCardProps = {}) => (
    <Provider store={store}>
      <TripCard {...card} {...props} {...more} />
    </Provider>
  );
  const { rerender } = render(draw());
  return { store, change: (more: TripCardProps) => rerender(draw(more)) };
}
const optionIds = () =>
  screen
    .getAllByTestId(/^trip-option-/)
    .map(({ props }) => props.testID.replace(/^trip-option-|-touchable$/g, ''));
const bubble = () => screen.queryByTestId('ancillary-recommender-message');
const press = (id: string) => fireEvent.press(screen.getByTestId(id));

/** Returns how each bound of the flight is shown, in order: next, folded or open. */
const boundStates = () =>
  screen
    .queryAllByTestId(/trip-card-touchable$/)
    .map(({ props }) => ({ a: 'next', m: 'folded', i: 'open' })[props.testID[0] as 'a']);

test.each([
  ['before the first departure', '2026-03-04T17:59:00', 'UPCOMING', ['next', 'folded']],
  ['right after the first departure', '2026-03-04T18:00:00', 'UPCOMING', ['folded', 'next']],
  ['between the two flights', '2026-03-05T15:00:00', 'UPCOMING', ['folded', 'next']],
  ['after the return flight, in an outdated list', '2026-03-12T15:00:00', 'UPCOMING', ['folded', 'open']],
  ['in the list of completed trips', '2026-04-05T15:00:00', 'COMPLETED', ['folded', 'open']],
] as const)(
  'the card of a round trip expands the next flight, or the last one once both are over: %s',
  (_, now, tripType, expected) => {
    jest.setSystemTime(new Date(`${now}-05:00`));
    open({ tripType });
    expect(boundStates()).toEqual(expected);
  },
);

test('a booking whose record has no flights shows those of the trip list', () => {
  const trip = {
    ...card.trip,
    JourneyDetails: [
      { BoundTypeId: 2, FromCityCode: 'JFK', ToCityCode: 'ORD', FromDateTime: '2026-03-04T18:00:00' },
      { BoundTypeId: 1, FromCityCode: 'ORD', ToCityCode: 'JFK', FromDateTime: '2026-03-11T08:00:00' },
    ],
  };
  const [booking] = card.confirmationTrip!.bookings!;
  open({
    trip,
    confirmationTrip: { bookings: [{ ...booking, data: { ...booking!.data, contract: undefined } }] },
  });
  expect(boundStates()).toEqual(['next', 'folded']);
  expect([screen.getByText('06:00 pm, 4 Mar'), screen.getByText('ORD - JFK')]).toHaveLength(2);
});

test('terminals and gates are shown only once a terminal is known', () => {
  const { store } = open();
  expect(screen.queryByText(/Terminal/)).toBeNull();
  act(() => {
    store.dispatch(setActiveFlightDepartureTerminal({ terminal: '4', gate: 'TBD' }));
    store.dispatch(setActiveFlightArrivalTerminal({ terminal: 'TBD', gate: 'B2' }));
  });
  screen.getByText('Terminal: 4');
  screen.getByText('Gate: B2');
  act(() => void store.dispatch(setActiveFlightDepartureTerminal({ terminal: 'TBD', gate: 'A1' })));
  expect(screen.queryByText(/Gate/)).toBeNull();
});

test('the card recommends the most likely item still on sale, and adds an option for an add-on', () => {
  const { store } = open({ seatPurchased: true, showInsurance: true }, [
    ['Seat', 0.9, ids.SEATS_TRIP_OPTION],
    ['Baggage', 0.6, ids.BAGS_TRIP_OPTION],
    ['BlueRibbonBag', 0.4, ids.BLUE_RIBBON_BAG_TRIP_OPTION],
  ]);
  const own = ['seats-trip-option', 'insurance-trip-option', 'addons-trip-option'];
  expect(optionIds()).toEqual(own);
  expect(bubble()).toBeNull();
  // The add-on appears as soon as it is known that the booking's payment method can buy add-ons.
  act(() => void store.dispatch(setPurchasesEnabled({ addOns: true } as never)));
  expect(optionIds()).toEqual([...own, 'blue-ribbon-bag-trip-option']);
  expect(bubble()).toBeTruthy();
});

test('the card shows four options at a time, and the recommendation scrolls with its option', () => {
  const { store } = open(
    { showPurchaseBaggage: true, showInsurance: true, showBoardingPass: true, showLoungeOption: true },
    [['Baggage', 0.6, ids.BAGS_TRIP_OPTION]],
  );
  const first = optionIds();
  expect(first).toHaveLength(4);
  // Bags are not recommended if the booking's payment method cannot buy them.
  expect(bubble()).toBeNull();
  act(() => void store.dispatch(setPurchasesEnabled({ baggage: true } as never)));
  expect(bubble()).toBeTruthy();
  press('trip-options-next');
  expect(bubble()).toBeTruthy();
  press('trip-options-next');
  expect(bubble()).toBeNull();
  press('trip-options-next');
  expect(optionIds()).toEqual([...first.slice(2), 'lounge-access-tablist', 'addons-trip-option']);
  press('trip-options-back');
  press('trip-options-back');
  press('trip-options-back');
  expect(optionIds()).toEqual(first);
});

test('"View details" and the seats option open the matching details sheet', () => {
  open();
  press('trip-card-view-details-button');
  press('trip-option-seats-trip-option-touchable');
  expect(opened).toEqual([
    expect.objectContaining({ guid: 'G1', tripDetailTabListType: 'TRIP_AND_PAYMENT', showTabList: true }),
    { guid: 'G1', tripDetailTabListType: 'SEATS', tripDetailActiveTabType: 'SEATS', source: 'seat_icon' },
  ]);
  expect(events).toContain('self_serve_view_details_press');
});

test('an option opens the sheet of the current booking, not of the previous one', () => {
  const { change } = open();
  change({ guid: 'G2' });
  for (const id of optionIds()) press(`trip-option-${id}-touchable`);
  expect(opened).toHaveLength(2);
  for (const payload of opened) expect(payload).toMatchObject({ guid: 'G2' });
});

test('each available option is logged once for each booking', () => {
  const { store, change } = open({ showInsurance: true });
  change({ showInsurance: true, showPurchaseBaggage: true });
  change({ showInsurance: true });
  const offered = events.splice(0).filter((name) => /_available$/.test(name));
  expect(offered).toHaveLength(new Set(offered).size);
  expect(offered.some((name) => /baggage/.test(name))).toBe(true);

  const payload = { frontBookingGuid: 'G2' };
  act(() => void store.dispatch({ type: FrontBookingActionTypes.SET_FRONT_BOOKING_GUID, payload }));
  change({ guid: 'G2', showInsurance: true, showPurchaseBaggage: true });
  expect(events).toEqual(expect.arrayContaining(offered));
});

test.each<[string, TripCardProps, string]>([
  ['is still loading', { loader: true, trip: {} }, 'trip-card-skeleton-root'],
  ['failed to load', { trip: {} }, 'trip-card-fallback-root'],
  ['has no number', { tid: '' }, 'trip-card-fallback-root'],
  ['is unknown', { trip: { errors: ['No such booking.'] }, loader: true }, 'trip-card-fallback'],
])('a trip card shows the right placeholder for a booking that %s', (_, props, expected) => {
  open(props);
  screen.getByTestId(expected);
});

test('unknown details of a ride are left out', () => {
  const data = { transaction: { transactionGUID: 'G1' }, bookingDetails: { vehicleType: 'Van' } };
  const ride = {
    guid: 'G1',
    confirmationTrip: { bookings: [{ flowType: FlowType.AIRPORT_TRANSFER, data }] },
  };
  render(
    <>
      <TaxiInfoV2 {...ride} collapse={false} />
      <TaxiDetailsTabView {...(ride as TabProps)} />
    </>,
  );
  expect(screen.getAllByText(/Van/)).toHaveLength(3);
  expect(screen.queryByText(/bags|minutes/)).toBeNull();
});
