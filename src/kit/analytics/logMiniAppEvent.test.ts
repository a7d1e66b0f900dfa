import { noteTripsApp } from '../../../test/tripsApp';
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

test('every event has a name of its own', () => {
  expect(new Set(Object.values(EventNames)).size).toBe(Object.keys(EventNames).length);
});

test('an event carries the booking that is open, over what its caller says of it', () => {
  const frontBooking = { FlowType: 1, TripType: 2, TransactionGUID: 'g-1', Stops: 0 };
  noteTripsApp({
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

  // The next one, without a booking, leaves the payment type of the last.
  noteTripsApp();
  logEvent(EventNames.BACK_BUTTON_PRESS, {}, { chatInputScenario: 'late' });
  expect(attributes).toMatchObject({ guid: '', flightTripType: '', chatInputScenario: '' });
  expect(attributes.paymentTypeSelected).toBe('SAVED_CARD');
});

test('a host that names no build has released it: nobody hears what a service answered', () => {
  noteTripsApp();
  const answer = { statusCode: 200, response: { email: 'ann.lee@mail.example' } };
  logEvent(EventNames.ADD_TO_CART, { answer });
  expect(events[0]![1]).toEqual({ answer: { statusCode: 200 } });
});

test('no event stops its caller, whatever fails', () => {
  const fail = () => {
    throw new Error('not now');
  };
  noteTripsApp({ eventSources: fail });
  expect(() => logEvent(EventNames.ADD_TO_CART)).not.toThrow();
  globalThis.ombrixManger = undefined;
  noteTripsApp();
  expect(() => logEvent(EventNames.ADD_TO_CART)).not.toThrow();
});

test('page analytics hears joined names, and nothing while its switch is off', () => {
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
