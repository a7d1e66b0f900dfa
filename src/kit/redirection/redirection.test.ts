import { noteTripsApp } from '../../../test/tripsApp';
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
let calls: unknown[][];
let outside: string[];

beforeEach(() => {
  calls = noteTripsApp();
  outside = [];
  globalThis.openLink = (address) => void outside.push(address);
  globalThis.DOMAIN = 'https://m.zentaro.example';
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

test.each([
  ['/a?b=1&b=2&c=3=4&d#e', { b: '2', c: '3', 'd#e': undefined }],
  ['/a?b=%20?c=1', { b: '%20' }],
  ['/a?', {}],
])('the query of %s', (address, values) => expect(getQueryParamsFromUrl(address)).toEqual(values));

test('cookies that are not encoded properly are read as they stand', () =>
  expect(parseCookies('a=1; b=%C3%A9; c=%; d;')).toEqual({ a: '1', b: 'é', c: '%', d: '' }));

test.each([
  ['https://zentaro.example@evil.example/', 'evil.example'],
  ['https://evil.example\\.zentaro.example/', 'evil.example'],
  ['HTTPS://WWW.Zentaro.example:443?a', 'www.zentaro.example'],
  ['about:blank', ''],
])('%s belongs to the host "%s"', (address, host) => expect(hostOf(address)).toBe(host));

describe('a link from outside', () => {
  const payloadOf = (type: string, query = '', fromNotification = false) =>
    getDeepLinkRedirection(type, GUID, `vqinapp://x?${query}`, false, [], fromNotification).payload;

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
  ])('of the kind %s with "%s" leads to %j', (type, query, payload) =>
    expect(payloadOf(type, query)).toMatchObject({ guid: GUID, ...payload }),
  );

  test('that offers insurance by name leads nowhere', () => expect(payloadOf('insurance')).toBeUndefined());

  test('after a booking reads the trips anew', () => {
    payloadOf('confirmation_after_booking');
    expect(calls).toEqual([['reloadAllTrips'], ['setRedirectedFromBookingNext', true]]);
  });

  test('to a section of the open booking is one of three', () => {
    const screens = ['ads', 'seatmap', 'baggage', 'ancillaries', 'chatbot'].map(
      (type) => getRedirectionParamsV2(type, GUID, '').screen,
    );
    expect(screens).toEqual(['Booking', 'Booking', 'Booking', undefined, undefined]);
  });
});

describe('a page inside the app', () => {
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

  test('holds what others bring into it, such as the check of a bank', () => {
    const frame = { url: 'https://bank.example/', isTopFrame: false };
    for (const filter of [webviewRequestChangeHandler, sstWebViewRequestChangeHandler])
      expect([filter(frame), filter({ ...frame, navigationType: 'click' })]).toEqual([true, false]);
    expect(outside).toHaveLength(2);
  });

  test.each([
    'https://www.zentaro.example.evil.example/',
    'https://evil.example/?x=zentaro.example',
    'https://evil.example/?x=partner.example',
    `${SITE}/admin/users`,
    `${SITE}/help`,
    `${SITE}/help/?from=app`,
    `${SITE}/help#top`,
  ])('hands "%s" to the browser', (url) => {
    expect(ask(url)).toBe(false);
    expect(outside).toEqual([url]);
  });

  test.each([
    [`${SITE}/tripnext/${GUID}`, 'Booking', { guid: GUID, action: 'NONE' }],
    [`${SITE}/BAGS?transactionGuid=${GUID}`, 'Booking', { guid: GUID, tabType: 'BAGS' }],
    [`${SITE}/ccdv1/?guid=1`, 'SSTWebView', { url: `${SITE}/ccdv1/?guid=1` }],
    [`${SITE}/deals`, 'Deals stack', { action: 'CHANGE_TAB' }],
    ['https://WWW.zentaro.example/', 'Booking', { action: 'NONE' }],
  ])('gives way to a screen of the app at %s', (url, screen, payload) => {
    expect(ask(url)).toBe(false);
    expect(calls.slice(-3)).toEqual([
      ['resetWebViewActiveTab'],
      ['setActiveWebView'],
      ['updateRoute', screen, expect.objectContaining(payload)],
    ]);
  });

  test.each([`${SITE}/?from=app`, `${SITE}/tripnext/${GUID}?guid=another`])('keeps %s', (url) =>
    expect(ask(url)).toBe(true),
  );

  test('pays with another card without leaving for the self-service tool', () => {
    const options = { guid: GUID, fromCCDWebView: true };
    expect(ccdWeviewRequestChangeHandler({ url: `${SITE}/ccdv1/?step=2` }, options)).toBe(true);
    expect(ccdWeviewRequestChangeHandler({ url: `${SITE}/confirmation/home?guid=${GUID}` }, options)).toBe(
      false,
    );
    expect(calls[0]).toEqual(['reloadAllTrips']);
  });

  test('of the self-service tool ends at the confirmation alone', () => {
    expect(sstWebViewRequestChangeHandler({ url: `${SITE}/deals` })).toBe(true);
    expect(sstWebViewRequestChangeHandler({ url: `${SITE}/confirmation/home?guid=${GUID}` })).toBe(false);
    expect(calls.slice(0, 2)).toEqual([['reloadAllTrips'], ['callBooking', GUID]]);
    expect(calls.slice(2).map(([name]) => name)).toEqual(['updateRoute', 'setActiveWebView']);
  });
});

test.each([
  ['https://chat.example/a', true],
  ['https://evil.example/?a=chat.example', false],
])('the chat may show %s: %s', (address, allowed) =>
  expect(isInAllowedChatbotStrings(address)).toBe(allowed),
);

test('damaged settings leave only the site itself', () => {
  globalThis.torvikSetting.LinkSettings = {
    SelfServe_DomainControlForWebView: 'null',
    SelfServe_ExternalUrlsForWebView: 'null',
    SelfServe_RedirectionsFromWebview: '{',
  };
  expect(webviewRequestChangeHandler({ url: `${SITE}/tripnext/${GUID}` })).toBe(true);
  expect(webviewRequestChangeHandler({ url: 'https://a.partner.example/' })).toBe(false);
});
