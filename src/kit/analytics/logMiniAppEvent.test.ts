import { mockTripsApp } from '../../../test/mockTripsApp';
import { GAEventNames } from './gaEvents';
import { logEvent, logGAEvent } from './logMiniAppEvent';
import { EventNames } from './tripsEventNames';

let attributes: Record<string, unknown>;
let events: unknown[][];
let gaEvents: string[];

beforeEach(() => {
  attributes = {};
  events = [];
  gaEvents = [];
  globalThis.ombrixManger = {
    addAttribute: (name, value) => void (attributes[name] = value),
    logEvent: (...event) => void events.push(event),
  };
  globalThis.NativeUtility = { logSelfServeGAEvent: (name: string) => void gaEvents.push(name) } as never;
  globalThis.torvikSetting.ServiceModeConfigurationSettings = { EnableGAEventsLogging: true };
});
afterEach(() => {
  globalThis.ombrixManger = undefined;
  globalThis.NativeUtility = undefined;
});

test('event names are unique', () => {
  expect(new Set(Object.values(EventNames)).size).toBe(Object.keys(EventNames).length);
});

test("an event's booking data comes from the open booking, not from the caller", () => {
  const frontBooking = { FlowType: 1, TripType: 2, TransactionGUID: 'g-1', Stops: 0 };
  mockTripsApp({
    getFlightTripType: (type) => `type ${type}`,
    isDLocalBooking: () => true,
    eventSources: () => ({ frontBooking, deepLinkType: 'ads', bookingType: 'ccd' }),
  });
  logEvent(
    EventNames.SEAT_PURCHASE_SUCCESSFUL,
    { price: 12 },
    { FlowType: 9, paymentTypeSelected: 'SAVED_CARD' },
  );
  expect(events).toEqual([['self_serve_seat_purchase_successful', { price: 12 }]]);
  expect(attributes).toMatchObject({
    guid: 'g-1',
    flightTripType: 'type 2',
    paymentTypeSelected: 'SAVED_CARD',
    ccdFlowOpenedFrom: '',
  });
  expect(JSON.parse(String(attributes.self_serve_attributes))).toEqual({
    FlowType: 1,
    paymentTypeSelected: 'SAVED_CARD',
    TripType: 2,
    Stops: 0,
    bookingTypeOpenedFromUpcomingTrip: 'ccd',
    isDLocalBooking: true,
  });
  expect(gaEvents).toEqual(['bkgdtls_seatpurchase_success']);

  // The next event has no booking and keeps the payment type of the previous one.
  mockTripsApp();
  logEvent(EventNames.BACK_BUTTON_PRESS, {}, { chatInputScenario: 'late' });
  expect(attributes).toMatchObject({ guid: '', flightTripType: '', chatInputScenario: '' });
  expect(attributes.paymentTypeSelected).toBe('SAVED_CARD');
});

test("events leave out the service's response body when the host names no build", () => {
  mockTripsApp();
  const answer = { statusCode: 200, response: { email: 'ann.lee@mail.example' } };
  logEvent(EventNames.ADD_TO_CART, { answer });
  expect(events[0]![1]).toEqual({ answer: { statusCode: 200 } });
});

test('logging an event never throws, whatever fails', () => {
  const fail = () => {
    throw new Error('not now');
  };
  mockTripsApp({ eventSources: fail });
  expect(() => logEvent(EventNames.ADD_TO_CART)).not.toThrow();
  globalThis.ombrixManger = undefined;
  mockTripsApp();
  expect(() => logEvent(EventNames.ADD_TO_CART)).not.toThrow();
});

test('page analytics events have joined names, and are not sent when switched off', () => {
  const log = () => {
    logGAEvent(GAEventNames.bookingDetailsPageShown(), 2);
    logGAEvent(GAEventNames.bookingDetailsPageShown(), 0);
    logGAEvent(GAEventNames.myTripsTabClick('upcmg'));
    logGAEvent(GAEventNames.myTripsNoUpcomingBooking());
    logGAEvent(GAEventNames.upcomingBookingVisibleFlowType('air'));
  };
  log();
  expect(gaEvents).toEqual([
    'bkgdtls_car_sh',
    'bkgdtls_sh',
    'mytrps_upcmgtab_ckd',
    'mytrps_no_upcoming_bookings',
    'hmpg_upcmbkg_card_air',
  ]);
  globalThis.torvikSetting.ServiceModeConfigurationSettings = {};
  log();
  expect(gaEvents).toHaveLength(5);
});
