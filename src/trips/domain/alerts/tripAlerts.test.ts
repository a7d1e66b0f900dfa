import type { TripListItem } from '../records/tripListItem';
import { declinedCard, guids, hotelBooking, roundTrip, scheduleChange } from '../samples/sampleTrips';
import { FlowType } from '../vocabulary/bookingKinds';
import { getStatusMessage } from './statusTexts';
import { getTripAlertDataV2, getUpcomingTripAlertData, type UpcomingTripState } from './tripAlerts';

const texts = globalThis.iLn.SelfServeResources;
const shipped = { ...texts };
const settings = globalThis.torvikSetting.ServiceModeConfigurationSettings!;

/** Returns a status table whose texts equal their keys, so that a test can see which entry was chosen. */
const named = (...keys: string[]) =>
  JSON.stringify(Object.fromEntries(keys.map((key) => [key, { alertText: key }])));

beforeEach(() => {
  texts.FlightBookingStatusMessages = named('Ticketed', 'Void');
  texts.HotelBookingStatusMessages = named(
    'Ticketed',
    'PaymentCompleted',
    'PaymentCompleted_PNR_UNCONFIRMED',
    'PaymentCompleted_PNR_CONFIRMED',
  );
  texts.CarBookingStatusMessages = named('PaymentCompleted', 'default');
});
afterEach(() => {
  Object.assign(texts, shipped);
  settings.EnableScheduleChangeMessaging = true;
});

describe('alert of a trip in the lists', () => {
  const { AIR, BREVASSA, HOTEL, CAR, AIRPORT_TRANSFER, DYNAMIC_PACKAGE } = FlowType;
  const ccd = { ccdStatus: true, ccvStatus: true, scheduleChangeStatusType: 3 };

  test.each<[string, UpcomingTripState, string, string]>([
    ['a declined card before any other reason', { flowType: AIR, ...ccd }, 'CCD', shipped.UpcomingCCDAlert],
    [
      'a card to verify before a schedule change',
      { flowType: AIR, ...ccd, ccdStatus: false },
      'CCV',
      shipped.UpcomingCCVAlert,
    ],
    [
      'a schedule change',
      { flowType: BREVASSA, scheduleChangeStatusType: 2 },
      'SCHEDULE_CHANGE',
      shipped.UpcomingSchedChangeAlert,
    ],
    [
      'a schedule change with its own message',
      { flowType: AIR, scheduleChangeStatusType: 2, customAlertMessage: { schedChangeMessage: 'Moved' } },
      'SCHEDULE_CHANGE',
      'Moved',
    ],
    ['a minor schedule change', { flowType: AIR, scheduleChangeStatusType: 1, caStatus: 60 }, 'NONE', 'Void'],
    [
      'null as the type of schedule change',
      { flowType: AIR, scheduleChangeStatusType: null, caStatus: 60 },
      'NONE',
      'Void',
    ],
    ['a package', { flowType: DYNAMIC_PACKAGE, caStatus: 60 }, 'NONE', ''],
    ['an unconfirmed hotel', { flowType: HOTEL, caStatus: 50, hotelPNR: 'UNC' }, 'NONE', 'PaymentCompleted'],
    ['a hotel without a confirmation number', { flowType: HOTEL, caStatus: 50 }, 'NONE', 'PaymentCompleted'],
    ['a confirmed hotel', { flowType: HOTEL, caStatus: 50, hotelPNR: 'ABC123' }, 'NONE', 'Ticketed'],
    ['a car with an unknown status', { flowType: CAR, caStatus: 80 }, 'NONE', 'default'],
    ['a taxi', { flowType: AIRPORT_TRANSFER, caStatus: 50 }, 'NONE', 'PaymentCompleted'],
    ['a cruise', { flowType: FlowType.CRUISE, caStatus: 50 }, 'NONE', ''],
  ])('has the right text and action: %s', (_, state, action, alertText) => {
    const alert = getUpcomingTripAlertData(state);
    expect(alert).toMatchObject({ action, alertText, showAlert: alertText !== '' });
    expect(alert.blockPurchases).toBe(action === 'CCD' || action === 'CCV');
  });
});

describe('alert of the open booking', () => {
  const flightAlert = (trip: typeof roundTrip, item?: TripListItem) =>
    getTripAlertDataV2(trip, '', FlowType.AIR, item);

  test('a declined card takes precedence over card verification, and both block purchases', () => {
    expect(flightAlert(declinedCard)).toMatchObject({ action: 'CCD', blockPurchases: true });
    const verifying = { bookings: [{ data: { transaction: { caStatus: 30, queue: 10 } } }] };
    expect(flightAlert(verifying)).toMatchObject({ action: 'CCV', blockPurchases: true });
  });

  test("a schedule change shows its scenario's message until the traveller has handled it", () => {
    expect(flightAlert(scheduleChange)).toMatchObject({
      showAlert: true,
      action: 'SCHEDULE_CHANGE',
      chatbotFlowType: 'SCHEDULE_CHANGE',
      alertText: expect.stringContaining('airline has changed'),
    });
    const done = { ...scheduleChange.scheduleChange, isCompletedIvrChatbot: true };
    const settled = { ...scheduleChange, scheduleChange: done };
    // While schedule change messages are enabled, the status in the list is ignored.
    expect(flightAlert(settled, { ScheduleChangeStatusType: 1 }).alertText).toBe('Ticketed');
  });

  test('with schedule change messages off, the alert follows the status in the trip list', () => {
    settings.EnableScheduleChangeMessaging = false;
    expect(flightAlert(scheduleChange).alertText).toBe('Ticketed');
    expect(flightAlert(roundTrip, { ScheduleChangeStatusType: 1 })).toMatchObject({
      alertText: texts.ScheduleChangeAlert,
      blockPurchases: false,
    });
  });

  test.each([
    ['K7QWTZ', 'PaymentCompleted_PNR_CONFIRMED'],
    ['UNCONFIRMED', 'PaymentCompleted_PNR_UNCONFIRMED'],
  ])('a paid hotel with the booking number %s shows its status', (pnr, alertText) => {
    const data = { ...hotelBooking.bookings![0]!.data, transaction: { transactionGUID: guids.hotel, pnr } };
    const trip = { bookings: [{ flowType: FlowType.HOTEL, data }] };
    expect(getTripAlertDataV2(trip, guids.hotel, FlowType.HOTEL)).toMatchObject({
      showAlert: true,
      alertText,
    });
  });

  test('no alert is shown when the status messages are unreadable', () => {
    texts.FlightBookingStatusMessages = 'null';
    expect(flightAlert(roundTrip).showAlert).toBe(false);
    texts.FlightBookingStatusMessages = '{';
    expect(flightAlert(roundTrip).showAlert).toBe(false);
  });
});

test('with the shipped texts, a ticketed flight has no alert and a cancelled one no schedule change', () => {
  Object.assign(texts, shipped);
  // A cancelled flight does not show the airline's schedule change either.
  const [{ flowType, data } = {}] = scheduleChange.bookings!;
  const cancelled = { ...scheduleChange, bookings: [{ flowType, data: { ...data, bookingStatus: 'Void' } }] };
  expect(getTripAlertDataV2(cancelled, '', FlowType.AIR).alertType).toBe('CANCELLED');
  expect(getTripAlertDataV2(roundTrip, '', FlowType.AIR).showAlert).toBe(false);
  const moved = { flowType: FlowType.AIR, scheduleChangeStatusType: 3 };
  expect(getUpcomingTripAlertData({ ...moved, caStatus: 60 })).toMatchObject({
    alertType: 'CANCELLED',
    blockPurchases: true,
  });
});

test.each([
  [4, 'Confirmation pending', 'SUCCESS'],
  [50, 'Confirmed', 'SUCCESS'],
  [53, 'Canceled', 'CANCELLED'],
  [15, 'Booking on hold', undefined],
  [151, undefined, undefined],
  [undefined, undefined, undefined],
])('status %p is shown as "%s"', (caStatus, message, type) => {
  expect(getStatusMessage(caStatus)).toEqual({ message, type });
});
