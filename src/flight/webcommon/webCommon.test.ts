/*
 * Pins down how the four library instances differ and what they share. A table pairs a reader
 * function with the expected result for each instance, and one generated test per row runs the
 * reader on all four. Further tests compare the public with the internal index, check that
 * validation messages stay separate, and cover the GA4 logs and event names. The instances are
 * module-level objects, so what a test sets on them remains for the tests after it.
 */
import axios from 'axios';
import * as deviceCookies from '../../common/storage/deviceCookies';
import { addDays, todayStamp } from '../../common/time/dates';
import type { Segment } from '../store/types';
import { logGA4Event, webCommon, webCommonInternal } from '.';
import * as browserStorage from './helpers/browserStorage';
import * as page from './helpers/page';
import { logGA4Event as logAirEvent, webCommonAir, webCommonAirInternal } from './variants/air';
import { webCommonMyTrips, webCommonMyTripsInternal } from './variants/findBooking';
import { logGA4Event as logWidgetEvent, webCommonWidget, webCommonWidgetInternal } from './variants/widget';

/**
 * The names are the keys of the expected records below, and the order fixes the order of results
 * in the message test.
 */
const instances = [
  { name: 'main', index: webCommon, internal: webCommonInternal },
  { name: 'air', index: webCommonAir, internal: webCommonAirInternal },
  { name: 'widget', index: webCommonWidget, internal: webCommonWidgetInternal },
  { name: 'mytrips', index: webCommonMyTrips, internal: webCommonMyTripsInternal },
];

/**
 * Three days ahead, so that a failed search check cannot come from a date in the past.
 */
const day = addDays(todayStamp(), 3);
/**
 * Both dates are the same day, which makes a stay of zero nights.
 */
const sameDayStay = { segments: [{ originText: 'Las Vegas', origin: 'LAS', date: day }, { date: day }] };
/**
 * The second segment is empty: a transfer without a return.
 */
const transfer = {
  segments: [{ originText: 'Las Vegas', origin: 'LAS', date: day }, {}],
  carServiceType: 'AT',
};

type Internal = (typeof instances)[number]['internal'];

/**
 * Reads the lifetime passed for the session cookie, without writing cookies.
 */
function sessionDays({ loginHelpers }: Internal) {
  const createCookie = jest.spyOn(deviceCookies, 'createCookie').mockResolvedValue();
  loginHelpers.createProfileCookies('Ann', 'token', 1, 'guid');
  // The third argument is the lifetime in days. If no such cookie is created, find gives undefined
  // and the destructuring throws, which fails the test.
  const [, , days] = createCookie.mock.calls.find(([name]) => name === 'X-SessionToken')!;
  // Needed because the reader runs once per instance: spying on an active spy returns the same
  // mock with its old calls, and find would then report the first instance's days again.
  createCookie.mockRestore();
  return days;
}

/**
 * Writes through main and reads through the given instance, which shows whether the two share one
 * settings object. For main itself the answer is trivially true.
 */
function domainSetThroughMain({ loginHelpers }: Internal) {
  webCommon.loginHelpers.setProfileSettings({ domainId: 'www.other.example' });
  return loginHelpers.profileSettings.domainId === 'www.other.example';
}

/**
 * Gives the file name of the requested script, the part of its address after the last slash. The
 * mock keeps the script from being loaded.
 */
function facebookScript({ loginHelpers }: Internal) {
  const loadScript = jest.spyOn(page, 'loadScriptAsync').mockReturnValue();
  loginHelpers.loadScripts();
  const [address] = loadScript.mock.calls.find(([, id]) => id === 'facebook-jssdk')!;
  loadScript.mockRestore();
  return address.split('/').at(-1);
}

/**
 * Tells whether a sign-out removes the stored traveller details. The call is not awaited, so just
 * the removals made before control returns here are counted.
 */
function clearsTravelers({ loginHelpers }: Internal) {
  const request = jest.spyOn(axios, 'request').mockResolvedValue({});
  // Has no mock implementation, so the removal really takes place and is merely recorded.
  const remove = jest.spyOn(browserStorage, 'removeFromSessionStorage');
  void loginHelpers.manageUserAction('userLogout', {});
  // Must be read before mockRestore, which also clears the recorded calls. Flattening turns the
  // argument lists into one list of values.
  const removed = remove.mock.calls.flat();
  remove.mockRestore();
  request.mockRestore();
  return removed.includes('travelersDetails');
}

/** Differences between the instances, as a caller sees them. */
const differences: [string, (internal: Internal) => unknown, Record<string, unknown>][] = [
  [
    'e-mail addresses at hyphenated domains',
    ({ constants }) => constants.EMAIL_REGEX.test('a@my-mail.com'),
    { main: false, air: true, widget: false, mytrips: true },
  ],
  ['meals', ({ constants }) => constants.MEAL_OPTIONS.length, { main: 23, air: 23, widget: 23, mytrips: 26 }],
  [
    'billing countries',
    ({ constants }) => Object.keys(constants.BILLING_COUNTRY).length,
    { main: 198, air: 198, widget: 198, mytrips: 197 },
  ],
  [
    'counts from 2 to 11',
    ({ constants }) => 'options2to11' in constants,
    { main: true, air: true, widget: true, mytrips: false },
  ],
  [
    'map values',
    ({ constants }) => 'DEFAULT_MAP_STYLE' in constants,
    { main: false, air: false, widget: true, mytrips: false },
  ],
  [
    'map zoom',
    ({ helpers }) => 'getZoomBasedOnPointCount' in helpers,
    { main: true, air: true, widget: true, mytrips: false },
  ],
  [
    'hotel stays without a night',
    ({ validateSearchParams }) =>
      validateSearchParams.validateSearchParams('HOTEL', sameDayStay).initiateSearch,
    { main: false, air: false, widget: false, mytrips: true },
  ],
  [
    'airport transfers one way',
    ({ validateSearchParams }) => validateSearchParams.validateSearchParams('CAR', transfer).initiateSearch,
    { main: true, air: true, widget: true, mytrips: false },
  ],
  ['days of a session', sessionDays, { main: 90, air: 2, widget: 90, mytrips: 2 }],
  [
    'newsletter sign-up',
    ({ loginHelpers }) => 'registerForNewsletter' in loginHelpers,
    { main: true, air: false, widget: true, mytrips: false },
  ],
  [
    'the Facebook script',
    facebookScript,
    { main: 'all.js', air: 'all.js', widget: 'sdk.js', mytrips: 'all.js' },
  ],
  [
    'a sign-out that clears the travellers',
    clearsTravelers,
    { main: true, air: false, widget: true, mytrips: false },
  ],
  [
    'a domain set through main',
    domainSetThroughMain,
    { main: true, air: true, widget: true, mytrips: false },
  ],
];

// Compares the four results as one record, so a failure shows at once which instances deviate.
test.each(differences)('expected difference between the instances: %s', (_, read, expected) => {
  expect(Object.fromEntries(instances.map(({ name, internal }) => [name, read(internal)]))).toEqual(expected);
});

test.each(instances)(
  '$name: the index and the internal index export the same members, with known exceptions',
  ({ index, internal }) => {
    // These two members are set apart because the internal index lacks the first and holds the
    // second in another shape.
    const { paymentValidation, elasticScroll, ...common } = index;
    expect(paymentValidation).toBeDefined();
    expect(Object.keys(common)).toHaveLength(14);
    // Compares by value, so an equal copy would pass as well.
    for (const [name, member] of Object.entries(common)) expect(internal).toHaveProperty(name, member);
    expect(internal).not.toHaveProperty('paymentValidation');
    // Internally the function sits in a module-like object, under its own name and as the default.
    expect(internal.elasticScroll).toEqual({ elasticScroll, default: elasticScroll });
    // The 14 common members, elasticScroll and three more that are absent from the public index.
    expect(Object.keys(internal)).toHaveLength(18);
  },
);

test('validation messages set in one instance do not change the other instances', () => {
  // Equal origin and destination trigger the one check whose message is set below.
  const sameplace = { origin: 'LAS', destination: 'LAS' } as Segment;
  const check = ({ index }: (typeof instances)[number]) =>
    index.validateFlightSearchDetails.validateFromAndToFields('ONEWAYTRIP', false, sameplace, 0);
  // This must be the very object that the check reads, since mapObject is expected to fill it in
  // place.
  const { flight } = webCommonAir.validateFlightSearchDetails.globalMessage;
  webCommonAir.helpers.mapObject(
    flight,
    { sameOriginAndDestination: 'Choose another place', other: 'x' },
    true,
  );
  // Air reports the new text, while the others, which have no text for this error, report nothing.
  expect(instances.map(check)).toEqual([[], ['Choose another place'], [], []]);
});

test("only the widget's GA4 log sends extra event details", () => {
  const logEvent = jest.fn();
  // The logs get their logger from this global factory, so it has to be in place before the first
  // event is logged.
  globalThis.VQ_GA4LOGGER = () => ({ logEvent, addUserProperties() {}, addAttribute() {} });
  const event = { Category: 'home', Action: 'loaded', extraTrackEvents: { step: 1 } };
  for (const log of [logGA4Event, logAirEvent, logWidgetEvent]) log(event);
  globalThis.VQ_GA4LOGGER = undefined;
  // The third argument of logEvent carries the details. Main and air pass an empty string there,
  // although their event had details too.
  expect(logEvent.mock.calls.map(([, , details]) => details)).toEqual(['', '', { step: 1 }]);
});

// The count guards against lost or added keys, and four samples check the mapping. The first two
// keys split at their first underscore. The last two do not: the whole key is the action, and the
// category differs from the prefix.
test('each event key maps to its category and action', () => {
  const { eventNames } = webCommon;
  expect(Object.keys(eventNames)).toHaveLength(72);
  expect(eventNames).toMatchObject({
    affirm_learnmore_clicked: { Category: 'affirm', Action: 'learnmore_clicked' },
    flight_deatils_open: { Category: 'flight', Action: 'deatils_open' },
    homepage_date_clicked: { Category: 'home', Action: 'homepage_date_clicked' },
    Kayak_logo_clicked: { Category: 'payment', Action: 'Kayak_logo_clicked' },
  });
});
