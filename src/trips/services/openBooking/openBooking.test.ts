import { mockTripsApp } from '../../../../test/mockTripsApp';
import { startTrips, type TripsAnswer, type TripsRequest } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import type { ConfirmationTrip } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import {
  declinedCard,
  guids,
  hotelBooking,
  localCurrency,
  roundTrip,
} from '../../domain/samples/sampleTrips';
import { GlobalReducer } from '../../shell/global/globalReducer';
import { AncillaryReducer } from '../ancillaries/ancillaryReducer';
import { BaggageReducer } from '../baggage/baggageReducer';
import { BoardingPassReducer } from '../boardingPass/boardingPassReducer';
import { CarSaga } from '../cars/carEffects';
import { CarReducer } from '../cars/carReducer';
import { ConfirmationTripSaga } from '../confirmation/confirmationEffects';
import { ConfirmationReducer } from '../confirmation/confirmationReducer';
import { HotelReducer } from '../hotels/hotelReducer';
import { InvoiceReducer } from '../invoice/invoiceReducer';
import { FrontBookingSaga } from '../lists/frontBookingEffects';
import { FrontBookingReducer } from '../lists/frontBookingReducer';
import { SeatMapReducer } from '../seatMap/seatMapReducer';
import { TerminalReducer } from '../terminals/terminalReducer';
import { TripAddExtrasSaga } from '../tripAdd/tripAddEffects';
import { TripAddExtrasReducer } from '../tripAdd/tripAddReducer';
import { callBooking } from './openBookingCalls';

const slices = {
  AncillaryReducer,
  BaggageReducer,
  BoardingPassReducer,
  CarReducer,
  ConfirmationReducer,
  FrontBookingReducer,
  GlobalReducer,
  HotelReducer,
  InvoiceReducer,
  SeatMapReducer,
  TerminalReducer,
  TripAddExtrasReducer,
};
const watchers = [FrontBookingSaga, ConfirmationTripSaga, CarSaga, TripAddExtrasSaga];

type Known = { item: TripListItem; trip: ConfirmationTrip };

const item = (guid: string, changes?: TripListItem): TripListItem => ({
  TransactionGuid: guid,
  BookingType: 'Upcoming',
  TripType: 2,
  FlowType: 1,
  PortalID: 92,
  ToCity: 'Los Angeles',
  ToCityCode: 'LAX',
  JourneyDetails: {
    flights: [
      { boundTypeId: 2, departureDateTime: '2099-05-04T08:00:00', arrivalDateTime: '2099-05-04T13:50:00' },
      { boundTypeId: 1, departureDateTime: '2099-05-11T07:00:00', arrivalDateTime: '2099-05-11T17:25:00' },
    ],
  },
  ...changes,
});

const known: Record<string, Known> = {
  [guids.roundTrip]: { item: item(guids.roundTrip), trip: roundTrip },
  [guids.hotel]: { item: item(guids.hotel, { FlowType: 3, TripType: 0 }), trip: hotelBooking },
  [guids.declinedCard]: { item: item(guids.declinedCard, { CCDFlag: true }), trip: declinedCard },
  [guids.localCurrency]: { item: item(guids.localCurrency, { TripType: 1 }), trip: localCurrency },
};

const bookingOf = (text: string): Known | undefined =>
  Object.entries(known).find(([guid]) => text.toLowerCase().includes(guid))?.[1];

/** Returns a booking's list entry and record by the guid in the request. `others` answers all requests that follow. */
const services =
  (others: (request: TripsRequest) => TripsAnswer | Promise<TripsAnswer> = () => [200, {}]) =>
  (request: TripsRequest): TripsAnswer | Promise<TripsAnswer> => {
    const booking = bookingOf(request.url + JSON.stringify(request.body ?? ''));
    if (request.url.includes('/GetBookingFromGuid')) return [200, booking?.item];
    if (request.url.endsWith('/GetDetails')) return [200, { data: booking?.trip }];
    return others(request);
  };

let events: string[];
beforeEach(() => {
  events = [];
  mockTripsApp();
  globalThis.ombrixManger = { logEvent: (name) => void events.push(name.replace('self_serve_', '')) };
});
afterEach(() => {
  globalThis.ombrixManger = undefined;
});

const host = { globalSettingsReducer: { sessionToken: 'T', personGuid: 'P' } };

async function open(guid: string, others?: Parameters<typeof services>[0]) {
  const trips = startTrips({ ...slices }, watchers, services(others));
  globalThis.selfServeParentReducers = host;
  callBooking(guid);
  await settled();
  return trips;
}

const callNames = (urls: string[]) => urls.map((url) => url.replace(/\?.*/, '').split('/').at(-1));

const always = [
  'GetAdditionalServiceDetails',
  'GetAncillaryServicesLists',
  'GetSpecialServiceRequestsAvailability',
  'DownloadInvoice',
];
const ofFlight = ['PostBookingAvailability', 'GetBaggageData'];

describe('requests sent when a booking is opened', () => {
  test.each<[string, string, TripListItem, string[]]>([
    [
      'a ticketed flight',
      guids.roundTrip,
      {},
      [
        ...always,
        ...ofFlight,
        'RecommendedAvailability',
        'GetSearchCriteria',
        'boardingpassavailability',
        'print',
        'terminal',
        'terminal',
        // Sent separately from the others
        'GetTripAdd',
        'getdeals',
      ],
    ],
    ['a cancelled flight', guids.roundTrip, { BookingType: 'Cancelled' }, [...always, ...ofFlight]],
    ['a cancelled hotel', guids.hotel, { BookingType: 'Cancelled', FlowType: 3 }, always],
    [
      'a declined card',
      guids.declinedCard,
      { CCDFlag: true },
      [...always, ...ofFlight, 'print', 'terminal', 'terminal'],
    ],
    [
      'a booking in a local currency',
      guids.localCurrency,
      { BookingType: 'Completed', TripType: 1 },
      [
        ...always,
        ...ofFlight,
        'RecommendedAvailability',
        'GetSearchCriteria',
        'getdeals',
        'boardingpassavailability',
        'get',
      ],
    ],
  ])('for %s', async (_, guid, changes, expected) => {
    const before = known[guid]!;
    known[guid] = { ...before, item: item(guid, changes) };
    const { urls } = await open(guid);
    known[guid] = before;
    expect(callNames(urls()).slice(2).sort()).toEqual([...expected].sort());
  });

  test('load the terminals of both directions of a round trip', async () => {
    const { store, urls } = await open(guids.roundTrip, ({ url }) =>
      url.includes('terminal')
        ? [200, [{ AdvancedFlightInfoDetails: [{ DepartureTerminal: url.slice(-7, -4) }] }]]
        : [204],
    );
    expect(urls().filter((url) => url.includes('terminal?'))).toEqual([
      expect.stringContaining('&FromCity=JFK&ToCity=LAX'),
      expect.stringContaining('&FromCity=LAX&ToCity=JFK'),
    ]);
    const { TerminalReducer: terminals } = store.getState();
    expect(terminals?.outboundFlightTerminalDetails).toHaveLength(1);
    expect(terminals?.inboundFlightTerminalDetails).toHaveLength(1);
  });
});

test('opening a booking clears the old data, loads the list entry and the record, then calls back', async () => {
  const trips = startTrips({ ...slices }, watchers, services());
  const onLoaded = jest.fn(() => trips.store.dispatch({ type: 'onLoaded' }));
  callBooking(guids.roundTrip, onLoaded);
  await settled();
  const order = trips.types();
  expect(order.slice(0, 17).every((type) => /^(RESET|UPDATE_SELECTED_LOUNGE|SET_PURCHASES)/.test(type))).toBe(
    true,
  );
  const steps = [
    'GET_FRONT_BOOKING',
    'FRONT_BOOKING_REQUEST',
    'SET_FRONT_BOOKING_GUID',
    'GET_CONFIRMATION_TRIP',
    'onLoaded',
    'FRONT_BOOKING_SUCCESS',
  ];
  expect(order.slice(17).filter((type) => steps.includes(type))).toEqual(steps);
});

test.each<[string, TripsAnswer, string]>([
  ['a server error', [500, { Message: 'Out of order' }], 'Out of order'],
  ['an empty response', [200, ''], 'Sorry currently we are facing some issue in getting the booking details'],
])(
  '%s in place of the list entry is stored as an error, not as an empty booking',
  async (_, answer, error) => {
    const { store, requests } = startTrips({ ...slices }, watchers, () => answer);
    callBooking(guids.roundTrip);
    await settled();
    expect(store.getState().FrontBookingReducer).toMatchObject({
      frontBooking: {},
      frontBookingLoader: false,
      frontBookingError: error,
    });
    expect(requests).toHaveLength(1);
  },
);

test('without a session, opening a booking sends no request and does not call back', async () => {
  const { store, requests } = startTrips({ ...slices }, watchers, services());
  globalThis.selfServeParentReducers = undefined;
  const onLoaded = jest.fn();
  callBooking(guids.roundTrip, onLoaded);
  await settled();
  expect([requests.length, onLoaded.mock.calls.length]).toEqual([0, 0]);
  expect(store.getState().FrontBookingReducer?.frontBookingError).toBe('Authentication failed.');
});

test.each<[number, { message?: string }]>([
  [500, { message: 'No' }],
  [200, { message: 'No' }],
  [200, {}],
])('nothing else loads when the booking record fails to load: %d %j', async (status, answer) => {
  const { store, requests } = startTrips({ ...slices }, watchers, ({ url }) =>
    url.endsWith('/GetDetails') ? [status, answer] : [200, item(guids.roundTrip)],
  );
  callBooking(guids.roundTrip);
  await settled();
  const { ConfirmationReducer: confirmation, AncillaryReducer: addOns } = store.getState();
  expect([confirmation?.confirmationError, addOns?.loader, requests.length]).toEqual([
    answer.message,
    false,
    2,
  ]);
});

test.each<[TripsAnswer, string]>([
  ['none', 'Network Error'],
  [[200, { Message: 'Down' }], 'Down'],
])('one failed request does not affect the others: %j', async (answer, baggageDataError) => {
  const { store } = await open(guids.roundTrip, ({ url }) => {
    if (url.includes('GetBaggageData')) return answer;
    return [200, url.includes('DownloadInvoice') ? { isAvailable: true } : {}];
  });
  const { BaggageReducer: bags, InvoiceReducer: invoice, SeatMapReducer: seats } = store.getState();
  expect(bags).toMatchObject({ baggageDataLoader: false, baggageDataError });
  expect(invoice?.invoice).toMatchObject({ isAvailable: true });
  expect(seats).toMatchObject({ seatMapLoader: false, seatMapError: undefined });
});

test('a late response for the previous booking does not change the open one', async () => {
  const late: (() => void)[] = [];
  const insured = { ServiceTypeCode: 10, ServiceType: 'Insurance', Selected: true, TotalAmount: 30 };
  const { store } = await open(guids.roundTrip, ({ url, body }) => {
    const isFirst = String(body?.TransactionId ?? url).includes('81200001');
    const answer: TripsAnswer = url.includes('GetAdditionalServiceDetails')
      ? [200, { OptionalServices: isFirst ? [insured] : [] }]
      : [200, {}];
    return isFirst ? new Promise((resolve) => late.push(() => resolve(answer))) : answer;
  });
  expect(late.length).toBeGreaterThan(0);
  callBooking(guids.hotel);
  await settled();
  for (const answer of late) answer();
  await settled();
  expect(store.getState().AncillaryReducer).toMatchObject({
    purchasedAncillaries: [],
    insuranceState: 'UNAVAILABLE',
    ancillaries: [],
  });
  expect(store.getState().ConfirmationReducer?.confirmationTrip).toBe(hotelBooking);
});

test('a guid in another letter case opens the same booking', async () => {
  const { requests } = await open(guids.roundTrip.toUpperCase());
  expect(requests.find(({ url }) => url.endsWith('/GetDetails'))?.body).toMatchObject({
    BookingGuid: guids.roundTrip,
  });
  expect(events).toContain(EventNames.UPCOMING_CONFIRMED_FLIGHT_BOOKING_OPENED);
});
