import axios, { type AxiosInstance, type AxiosRequestConfig } from 'axios';
import { pause } from '../../../test/waiting';
import { airHistory } from './airHistory';
import { airStorage } from './airStorage';
import { apiClients } from './apiClients';
import * as deviceStorage from './deviceStorage';
import { updatePortal } from './startup';

const mockCookies = jest.fn(async () => ({ ZUVedoravad: { value: 'v=1&guid=77=x' }, uid: { value: '12' } }));
jest.mock('../../platform/cookieStore', () => ({ cookieStore: { get: () => mockCookies() } }));

Object.assign(globalThis, deviceStorage);

async function send(
  client: AxiosInstance | Promise<AxiosInstance>,
  path = 'x',
  settings?: AxiosRequestConfig,
) {
  const { config } = await (await client).post(path, {}, settings);
  const headers = Object.fromEntries(
    Object.entries({ ...config.headers }).map(([k, v]) => [k.toLowerCase(), v]),
  );
  return { url: axios.getUri(config), timeout: config.timeout, headers };
}

let data: unknown;
beforeEach(() => {
  updatePortal(92);
  data = {};
  axios.defaults.adapter = async (config) => ({ data, config, status: 200, statusText: 'OK', headers: {} });
  globalThis.enabledFlightSearch = undefined;
});

test('API clients use the addresses and headers of the current portal', async () => {
  const us = await send(apiClients.listingApi(), '/listing');
  expect(us.url).toBe(`${URL_PREFIX}/airsearchapi/listing/listing`);
  expect(us).toMatchObject({
    timeout: 60_000,
    headers: { appclientversion: '5', portal: '92', platform: 'android', 'user-agent': navigator.userAgent },
  });

  updatePortal(93);
  globalThis.enabledFlightSearch = true;
  const canada = await send(apiClients.listingApi(), 'listing');
  expect(canada.url).toBe(`${URL_PREFIX}/flightsearchapi/listing/listing`);
  expect(canada.url).toContain('.ca.');
  expect(canada.headers.portal).toBe('93');
  expect((await send(apiClients.flightSearchApi())).url).toBe(`${URL_PREFIX}/api/flightsearch/x`);
  expect((await send(apiClients.flightSearchApi(true))).url).toBe(
    `${URL_PREFIX}/flightsearchapi/flightsearch/x`,
  );
});

test('each API client has its own address, time-out and headers', async () => {
  expect((await send(apiClients.paymentDccApi(), '/dcc/x')).url).toBe(
    `${URL_PREFIX}/airpaymentapi/api/dcc/x`,
  );
  expect((await send(apiClients.postBookingSeatApi())).url).toBe(`${URL_PREFIX}/seatapi/api/PostBook/x`);
  expect((await send(apiClients.flightSeatApi())).headers.appclientversion).toBe('1');
  const payment = await send(apiClients.paymentApi(), '/getpayment', { timeout: 59_000 });
  expect(payment).toMatchObject({ timeout: 59_000, headers: { 'x-vqtraveller': 'v=1&guid=77=x' } });
  expect((await send(apiClients.paymentApi())).timeout).toBe(120_000);
  expect((await send(apiClients.wishlistApi())).headers).toMatchObject({
    'x-aid': '12',
    'x-personguid': '77',
  });
  expect((await send(apiClients.hotelAddOnApi())).headers.portal).toBeUndefined();
});

test('booking works when the cookie store fails', async () => {
  mockCookies.mockRejectedValue(new Error('locked'));
  for (const client of [apiClients.flightBookApi, apiClients.paymentApi]) {
    expect((await send(client())).headers).not.toHaveProperty('x-vqtraveller');
  }
});

let hours = 0;
test.each([
  ['/air/bookingnext', 'sid=1', 'cid=2', '/air/clienthandler?cid=2'],
  ['/air/listing', 'sid=1', 'cid=2', '/air/clienthandler?sid=1'],
  ['/air/review', 'sid=1', null, '/air/clienthandler?sid=1'],
  ['/air/listing', null, 'cid=2', '/?SESSIONTIMEOUT=sessiontimeout'],
])(
  'a session that expires on %s (stored links: %s, %s) leads to %s',
  async (path, listing, payment, target) => {
    await airStorage.saveInLocalStorage('listing_deeplink', listing);
    await airStorage.saveInLocalStorage('payment_deeplink', payment);
    airHistory.push(path);
    data = { IsSession: false };
    // One hour after the previous case.
    hours += 1;
    jest.spyOn(Date, 'now').mockReturnValue(hours * 3_600_000);
    // Each running request reports the end of the session.
    for (let answers = 0; answers < 2; answers++) {
      await send(apiClients.fraudApi());
      await pause();
    }
    expect(airHistory.location.pathname + airHistory.location.search).toBe(target);
  },
);
