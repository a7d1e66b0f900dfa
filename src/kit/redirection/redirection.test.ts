/*
 * Checks the path from an address to its effect: reading its parts, turning a link into a target,
 * and deciding whether a page may load. The app is mocked and records its calls in `calls`, while
 * addresses sent to the system browser end up in `outside`. Most page tests therefore check two
 * things: the filter's return value and what it triggered. Both records and the link settings are
 * set up anew before each test.
 */
import { mockTripsApp } from '../../../test/mockTripsApp';
import { getQueryParamsFromUrl, hostOf, parseCookies } from './addressParts';
import { getDeepLinkRedirection, getRedirectionParamsV2 } from './redirectionLinks';
import {
  ccdWeviewRequestChangeHandler,
  sstWebViewRequestChangeHandler,
  webviewRequestChangeHandler,
} from './requestFilters';
import { isInAllowedChatbotStrings } from './webDomains';

const GUID = '0A1B2C3D-1111-2222-3333-44445555666F';
const SITE = 'https://www.zentaro.example';
/**
 * Calls on the mocked app in order, each as the method's name followed by its arguments.
 */
let calls: unknown[][];
let outside: string[];

beforeEach(() => {
  calls = mockTripsApp();
  outside = [];
  globalThis.openLink = (address) => void outside.push(address);
  globalThis.DOMAIN = 'https://m.zentaro.example';
  // Link settings are JSON text that the code parses itself, which is why the objects are turned
  // into strings here.
  Object.assign(globalThis.torvikSetting, {
    ProfileSettings: { DomainId: 'www.zentaro.example' },
    LinkSettings: {
      SelfServe_RedirectionsFromWebview: JSON.stringify({
        tripnext: '/tripnext',
        confirmationUrl: '/confirmation/home',
        baggageAncillaryUrl: '/bags',
        ccdUrl: '/ccdv1/',
        deals: '/deals',
      }),
      SelfServe_DomainControlForWebView: JSON.stringify({
        allowedStrings: ['partner.example', '.dotted.example', '/shared/'],
        restrictedStrings: ['/admin'],
        chatbotAllowedStrings: ['chat.example'],
      }),
      SelfServe_ExternalUrlsForWebView: JSON.stringify({ help: `${SITE}/help` }),
    },
  });
});

// In the first row the later `b` wins, `c` is cut at its second "=", and the fragment stays part
// of the last key. In the second, everything from the second "?" on is dropped and `%20` stays
// encoded.
test.each([
  ['/a?b=1&b=2&c=3=4&d#e', { b: '2', c: '3', 'd#e': undefined }],
  ['/a?b=%20?c=1', { b: '%20' }],
  ['/a?', {}],
])('getQueryParamsFromUrl reads the query of %s', (address, values) =>
  expect(getQueryParamsFromUrl(address)).toEqual(values),
);

// A lone `%` makes `decodeURIComponent` throw, so the raw text is kept. A name without "=" gets an
// empty value, and the empty piece after the last semicolon is dropped.
test('cookies with invalid encoding are read as they are', () =>
  expect(parseCookies('a=1; b=%C3%A9; c=%; d;')).toEqual({ a: '1', b: 'é', c: '%', d: '' }));

// The backslash row matters because browsers treat a backslash in a web address like a slash, so
// the host ends there. The port is dropped, and `about:blank` has no host because it lacks "//".
test.each([
  ['https://zentaro.example@evil.example/', 'evil.example'],
  ['https://evil.example\\.zentaro.example/', 'evil.example'],
  ['HTTPS://WWW.Zentaro.example:443?a', 'www.zentaro.example'],
  ['about:blank', ''],
])('the host of %s is "%s"', (address, host) => expect(hostOf(address)).toBe(host));

describe('deep link', () => {
  const payloadOf = (type: string, query = '', fromNotification = false) =>
    getDeepLinkRedirection(type, GUID, `vqinapp://x?${query}`, false, [], fromNotification).payload;

  // The rows name only the fields that matter, since `toMatchObject` ignores the rest. Code 99 has
  // no tab of its own and opens the list of add-ons. `4x` is parsed as 4 and shows just the
  // booking, while `x` and a missing flow ID open the card page. In the `fri-sat` row the link's
  // own flow type replaces the default `MODIFICATION`.
  test.each([
    [
      'ads',
      'ast=10&sourceOfOpening=mail',
      { tabListType: 'INSURANCE', tabType: 'INSURANCE', metadata: { source: 'mail' } },
    ],
    ['ancillaries', 'ast=70', { tabListType: 'BOARDING_PASS', tabType: 'BOARDING_PASS' }],
    [
      'ads',
      'ast=99',
      { tabListType: 'TRIP_AND_PAYMENT', tabType: 'ADDONS', metadata: { serviceTypeCode: '99' } },
    ],
    ['seatmap', '', { action: 'OPEN_MODAL', tabListType: 'SEAT_MAP', tabType: 'SEAT_MAP' }],
    ['ccd', 'ccdFlowId=4x', { action: 'NONE' }],
    ['ccd', 'ccdFlowId=40', { action: 'OPEN_SCREEN', openScreen: 'CCDWebView' }],
    ['ccd', 'ccdFlowId=x', { action: 'OPEN_SCREEN', openScreen: 'CCDWebView' }],
    ['ccd', '', { action: 'OPEN_SCREEN', openScreen: 'CCDWebView' }],
    [
      'ccd',
      'fromHomeScreenUpcomingBooking=true',
      { openScreen: 'CCDWebView', queryParams: { fromHomeScreenUpcomingBooking: true, guid: GUID } },
    ],
    ['fri-sat', 'chat_flow_type=GENERAL', { queryParams: { chat_flow_type: 'GENERAL', isFriSatArc: true } }],
    ['car_payment', 'uid=1', { openScreen: 'CarCheckoutWebView', queryParams: { uid: '1' } }],
  ])('of type %s with the query "%s" opens %j', (type, query, payload) =>
    expect(payloadOf(type, query)).toMatchObject({ guid: GUID, ...payload }),
  );

  // An unlisted type gives an empty result, so there is no payload to read.
  test('of the type insurance has no target', () => expect(payloadOf('insurance')).toBeUndefined());

  test('after a booking reloads all trips', () => {
    payloadOf('confirmation_after_booking');
    expect(calls).toEqual([['reloadAllTrips'], ['setRedirectedFromBookingNext', true]]);
  });

  test('to a section opens the booking only for ads, seatmap and baggage', () => {
    // `ancillaries` does have a target in the full lookup, as the table above shows. Its undefined
    // screen here proves that this function accepts fewer types.
    const screens = ['ads', 'seatmap', 'baggage', 'ancillaries', 'chatbot'].map(
      (type) => getRedirectionParamsV2(type, GUID, '').screen,
    );
    expect(screens).toEqual(['Booking', 'Booking', 'Booking', undefined, undefined]);
  });
});

describe('web page in the app', () => {
  // Leaves out `isTopFrame`, so the request counts as a move of the whole page and not as embedded
  // content.
  const ask = (url: string) => webviewRequestChangeHandler({ url });

  test.each([
    `${SITE}/travel`,
    'https://m.zentaro.example/x',
    'https://a.partner.example/',
    'https://a.dotted.example/',
    'https://other.example/shared/page',
    'about:blank',
    '',
  ])('may load "%s"', (url) => {
    expect(ask(url)).toBe(true);
    expect([calls, outside]).toEqual([[], []]);
  });

  // Each pair is the embedded request followed by the click. Both filters send their click to the
  // browser, hence two addresses in `outside`.
  test("may load embedded frames such as a bank's check, but not links clicked in them", () => {
    const frame = { url: 'https://bank.example/', isTopFrame: false };
    for (const filter of [webviewRequestChangeHandler, sstWebViewRequestChangeHandler])
      expect([filter(frame), filter({ ...frame, navigationType: 'click' })]).toEqual([true, false]);
    expect(outside).toHaveLength(2);
  });

  // The first three addresses contain a permitted name, but not as the end of the host. `/admin`
  // is restricted even on the site itself, and the help page is matched with a slash, a query or a
  // fragment after it.
  test.each([
    'https://www.zentaro.example.evil.example/',
    'https://evil.example/?x=zentaro.example',
    'https://evil.example/?x=partner.example',
    `${SITE}/admin/users`,
    `${SITE}/help`,
    `${SITE}/help/?from=app`,
    `${SITE}/help#top`,
  ])('opens "%s" in the browser', (url) => {
    expect(ask(url)).toBe(false);
    expect(outside).toEqual([url]);
  });

  // The GUID is found in the path in the first row and in `transactionGuid` in the second, where
  // `/BAGS` also shows that case is ignored. The last row is the site's home page, which matches
  // once its final slash is removed.
  test.each([
    [`${SITE}/tripnext/${GUID}`, 'Booking', { guid: GUID, action: 'NONE' }],
    [`${SITE}/BAGS?transactionGuid=${GUID}`, 'Booking', { guid: GUID, tabType: 'BAGS' }],
    [`${SITE}/ccdv1/?guid=1`, 'SSTWebView', { url: `${SITE}/ccdv1/?guid=1` }],
    [`${SITE}/deals`, 'Deals stack', { action: 'CHANGE_TAB' }],
    ['https://WWW.zentaro.example/', 'Booking', { action: 'NONE' }],
  ])('opens an app screen in place of %s', (url, screen, payload) => {
    expect(ask(url)).toBe(false);
    // Compares just the last three calls, because the `tripnext` row reloads the trips and the
    // booking before them.
    expect(calls.slice(-3)).toEqual([
      ['resetWebViewActiveTab'],
      ['setActiveWebView'],
      ['updateRoute', screen, expect.objectContaining(payload)],
    ]);
  });

  // A query keeps the first address from equalling the home page. In the second, `guid=another`
  // takes precedence over the GUID in the path, so the expected `/tripnext/another` is not found.
  test.each([`${SITE}/?from=app`, `${SITE}/tripnext/${GUID}?guid=another`])(
    'does not open an app screen in place of %s',
    (url) => expect(ask(url)).toBe(true),
  );

  test('for paying with another card stays open until the confirmation page', () => {
    // `fromCCDWebView` switches off the redirect for `/ccdv1/`, so a further step of the payment
    // stays on the page.
    const options = { guid: GUID, fromCCDWebView: true };
    expect(ccdWeviewRequestChangeHandler({ url: `${SITE}/ccdv1/?step=2` }, options)).toBe(true);
    expect(ccdWeviewRequestChangeHandler({ url: `${SITE}/confirmation/home?guid=${GUID}` }, options)).toBe(
      false,
    );
    // The reload comes first because the filter runs its callback before it changes the route.
    expect(calls[0]).toEqual(['reloadAllTrips']);
  });

  // `/deals` opens an app screen from an ordinary page, but the tool's filter looks for the
  // confirmation page alone.
  test('of the self-service tool is left only at the confirmation page', () => {
    expect(sstWebViewRequestChangeHandler({ url: `${SITE}/deals` })).toBe(true);
    expect(sstWebViewRequestChangeHandler({ url: `${SITE}/confirmation/home?guid=${GUID}` })).toBe(false);
    // Both reloads are requested before the route changes, so the booking screen does not open
    // without a refresh under way.
    expect(calls.slice(0, 2)).toEqual([['reloadAllTrips'], ['callBooking', GUID]]);
    expect(calls.slice(2).map(([name]) => name)).toEqual(['updateRoute', 'setActiveWebView']);
  });
});

// As with the page filter, a permitted name counts in the host but not in the query.
test.each([
  ['https://chat.example/a', true],
  ['https://evil.example/?a=chat.example', false],
])('isInAllowedChatbotStrings for %s returns %s', (address, allowed) =>
  expect(isInAllowedChatbotStrings(address)).toBe(allowed),
);

// Covers two kinds of bad setting: `null`, which parses but holds nothing, and `{`, which does not
// parse. The trip page then has no app screen to give way to and simply loads.
test("unreadable link settings allow only the site's own pages", () => {
  globalThis.torvikSetting.LinkSettings = {
    SelfServe_DomainControlForWebView: 'null',
    SelfServe_ExternalUrlsForWebView: 'null',
    SelfServe_RedirectionsFromWebview: '{',
  };
  expect(webviewRequestChangeHandler({ url: `${SITE}/tripnext/${GUID}` })).toBe(true);
  expect(webviewRequestChangeHandler({ url: 'https://a.partner.example/' })).toBe(false);
});
