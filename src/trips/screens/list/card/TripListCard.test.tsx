/*
 * Renders both versions of the trip card and compares the texts on screen, in the order in which
 * they are drawn. One table covers the kinds of bookings with the texts of V2 and V3 side by side,
 * the other covers the alert that V3 puts above everything else. The cases share two globals, the
 * service settings and the debug options, which the alert cases change before rendering and
 * afterEach puts back.
 */
import { render, screen } from '@testing-library/react-native';
import type { TripListItem } from '../../../domain/records/tripListItem';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import type { ListType } from './cardState';
import { TripListCardV2, TripListCardV3 } from './TripListCard';

const settings = globalThis.torvikSetting.ServiceModeConfigurationSettings!;
/**
 * A copy, because the tests write to the settings object itself; a second reference to it would
 * change along with it and restore nothing.
 */
const before = { ...settings };
afterEach(() => {
  Object.assign(settings, before);
  globalThis.selfServeDebugOptions = {};
});

/**
 * Returns the visible texts from top to bottom. Fields of the trip are spread last, so a case can
 * override the paid status 50 or the booking number 7.
 */
function textsOf(trip: TripListItem, type: ListType = 'UPCOMING', version: 'V2' | 'V3' = 'V2') {
  const Card = version === 'V3' ? TripListCardV3 : TripListCardV2;
  render(<Card trip={{ TransactionId: 7, CAStatus: 50, ...trip }} type={type} airportTaxiEnabled />);
  // The pattern /./ skips empty texts. A text may have several children, such as a label and a
  // number, so they are flattened and joined: "Booking no. " and 7 become "Booking no. 7".
  return screen.queryAllByText(/./).map(({ props }) => [props.children].flat().join(''));
}

/**
 * The trip ends on 16 March, but the flight home leaves on the 15th. The card must show the 15th,
 * which proves that the journey details win over ToDateTime.
 */
const flight: TripListItem = {
  FlowType: FlowType.AIR,
  TripType: 2,
  AirlineCode: 'BA',
  FromCity: 'New York',
  ToCity: 'Athens',
  FromDateTime: '2026-03-04T18:30:00',
  ToDateTime: '2026-03-16T12:00:00',
  // Overnight flight home.
  JourneyDetails: { flights: [{ boundTypeId: 1, departureDateTime: '2026-03-15T23:10:00' }] },
};
const stay = { FromDateTime: '2026-03-04T14:30:00', ToDateTime: '2026-03-07T09:05:00' };
const hotel = { ...stay, FlowType: FlowType.HOTEL, HotelName: 'Desert Palm', NumberOfRooms: 2, PNR: 'H1' };
/**
 * There is no ToCity, so the drop-off text has to be built from the code SLC. The company is in
 * capitals to show that the caption turns it into "Fernway".
 */
const car = {
  ...stay,
  ...{ FlowType: FlowType.CAR, CarTypeName: 'Compact', CarCompanyName: 'FERNWAY' },
  ...{ FromCity: 'Denver', FromCityCode: 'DEN', ToCityCode: 'SLC' },
};
/**
 * Has an end time on 7 March like the other stays, yet neither version may show it, since a ride
 * has one date.
 */
const taxi = { ...stay, FlowType: FlowType.AIRPORT_TRANSFER, FromCity: 'Fiumicino', ToCity: 'Rome' };

// The columns are the name, the trip, the list, the texts of V2 and the texts of V3. Empty arrays
// mean that the card draws nothing.
test.each<[string, TripListItem, ListType, string[], string[]]>([
  [
    'a round trip whose return flight lands on the next day',
    flight,
    'UPCOMING',
    ['Round Trip', 'Booking no. 7', '4 Mar - 15 Mar', 'New York', 'Athens'],
    ['Round Trip', 'Booking no. 7', 'New York', 'Athens', '4 Mar - 15 Mar'],
  ],
  [
    'a one-way flight',
    { ...flight, TripType: 1 },
    'COMPLETED',
    ['One Way', 'Booking no. 7', '4 Mar', 'New York', 'Athens'],
    ['One Way', 'Booking no. 7', 'New York', 'Athens', '4 Mar'],
  ],
  [
    'a hotel',
    hotel,
    'COMPLETED',
    [
      'Room: 2',
      'Booking no. 7',
      '4 Mar - 7 Mar',
      'Desert Palm',
      'Check-in',
      '02:30 pm',
      'Check-out',
      '09:05 am',
    ],
    ['Booking no. 7', 'Desert Palm', 'Check-in', '4 Mar', '02:30 pm', 'Check-out', '7 Mar', '09:05 am'],
  ],
  [
    'a car returned at another place',
    car,
    'COMPLETED',
    [
      ...['Fernway', 'Booking no. 7', '4 Mar - 7 Mar', 'Compact', 'Pick-up', 'Denver', '02:30 pm'],
      ...['Drop-off', 'SLC Airport', '09:05 am'],
    ],
    [
      ...['Booking no. 7', 'Denver - SLC Airport', 'Pick-up', '4 Mar', '02:30 pm'],
      ...['Drop-off', '7 Mar', '09:05 am'],
    ],
  ],
  [
    'a taxi',
    taxi,
    'COMPLETED',
    ['Booking no. 7', '4 Mar', 'Airport Taxi', 'Pick-up', 'Fiumicino', '02:30 pm', 'Drop-off', 'Rome'],
    ['Booking no. 7', 'Fiumicino - Rome', 'Pick-up', '4 Mar', '02:30 pm'],
  ],
  ['a booking type that is not listed', { ...flight, FlowType: 10 }, 'UPCOMING', [], []],
])('the trip card shows the right texts for %s', (_, trip, type, older, newer) => {
  expect(textsOf(trip, type)).toEqual(older);
  // Takes the older card down before the newer one is rendered, so that the two never stand side
  // by side.
  screen.unmount();
  expect(textsOf(trip, type, 'V3')).toEqual(newer);
});

const VERIFY = 'We need to verify your card to confirm your booking.';
const DECLINED = 'Your card was declined. Pay with another card to keep your booking.';
const MOVED = 'The airline has changed your flight. Tap to see what changed.';
const REVIEW = 'The airline has changed your flight. Please review the new times.';

// The columns are the name, the booking's state, the debug options, whether the V4 endpoint
// setting is on, and the alert. Status 3 occurs with the setting on and off, because only both
// together select the REVIEW text. CCDFlag alone gives no alert, while ccdListing does and even
// wins over ccvListing.
test.each<[string, TripListItem, object, boolean, string | undefined]>([
  ['a card that is being verified', { CAStatus: 30, Queue: 10 }, {}, false, VERIFY],
  [
    'a schedule change with a declined card',
    { CCDFlag: true, ScheduleChangeStatusType: 3 },
    {},
    false,
    MOVED,
  ],
  ['a declined card (no alert)', { CCDFlag: true }, {}, false, undefined],
  ['a paid booking in another queue (no alert)', { CAStatus: 50, Queue: 9 }, {}, false, undefined],
  ['the third scenario of a schedule change', { ScheduleChangeStatusType: 3 }, {}, true, REVIEW],
  ['the third status of a schedule change', { ScheduleChangeStatusType: 3 }, {}, false, MOVED],
  ['a minor schedule change (no alert)', { ScheduleChangeStatusType: 1 }, {}, false, undefined],
  [
    'a booking with an alert forced in the debug menu',
    { CAStatus: 50 },
    { ccvListing: true, ccdListing: true },
    false,
    DECLINED,
  ],
])('the trip card shows the right alert for %s', (_, state, debug, hasScenarios, expected) => {
  // Both globals are read while the card renders, so they must be set before textsOf.
  globalThis.selfServeDebugOptions = debug;
  settings.EnableUpcomingTripsListingEndpointV4 = hasScenarios;
  // V3 draws the alert before the picture and its caption. The first text is therefore the alert
  // or, without one, the caption "Round Trip", which counts as undefined below.
  const first = textsOf({ ...flight, ...state }, 'UPCOMING', 'V3')[0];
  expect(first === 'Round Trip' ? undefined : first).toBe(expected);
  screen.unmount();
  // The same booking in the completed list shows no alert, not even one that the debug menu
  // forces.
  expect(textsOf({ ...flight, ...state }, 'COMPLETED', 'V3')[0]).toBe('Round Trip');
});
