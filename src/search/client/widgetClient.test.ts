import axios, { type AxiosAdapter, AxiosError, AxiosHeaders, type InternalAxiosRequestConfig } from 'axios';
import { apiSettings } from './apiSettings';
import { get, initApiClient, post } from './widgetClient';

type Sent = Pick<InternalAxiosRequestConfig, 'url' | 'method' | 'data' | 'timeout'> & {
  headers: Record<string, unknown>;
};

const log = jest.fn();
let sent: Sent[];

/** Answers each request with the next status; 0 stands for a service that does not answer. */
function answerWith(...statuses: number[]): void {
  sent = [];
  const adapter: AxiosAdapter = async (config) => {
    const { url, method, data, timeout } = config;
    sent.push({ url, method, data, timeout, headers: config.headers.toJSON() });
    const status = statuses[sent.length - 1] ?? statuses.at(-1)!;
    const headers = new AxiosHeaders({
      'set-cookie': 'session=41',
      'x-access-token': 'secret',
      server: 'deals',
    });
    const response = { data: { rows: [1] }, status, statusText: '', headers, config };
    if (status === 200) return response;
    if (status === 0) throw new AxiosError('Network Error', 'ERR_NETWORK', config, { status: 0 });
    throw new AxiosError('Refused', 'ERR_BAD_REQUEST', config, {}, response);
  };
  axios.defaults.adapter = adapter;
}

beforeEach(() => {
  log.mockClear();
  globalThis.AnalyticsServiceLogEvent = log;
  globalThis.torvikSetting.ApplicationSettings.PLDKey = 'deal-key';
  globalThis.torvikSetting.LinkSettings.DealsAPIURL = 'https://deals.example/Air';
  globalThis.torvikSetting.LinkSettings.MapDealID = 'map';
  initApiClient();
});

afterEach(() => jest.useRealTimers());

test.each<[string, Parameters<typeof get>[0], string]>([
  ['a key', 'getBookingsByMailUrl', 'https://m.zentaro.example/confirmationapi/api/Email/GetBookingsByEmail'],
  [
    'a path behind an address that ends in "/"',
    { name: 'quorvelV3', url: 'JFK' },
    'https://m.zentaro.example/airautosuggestapi/autosuggest/en-US/JFK',
  ],
  [
    'a path with a "/" of its own',
    { name: 'mapDeals', url: '/JFK/7' },
    'https://deals.example/Air/GetGeoDealResultWithParamAsync/map/JFK/7',
  ],
  [
    'a query',
    { name: 'parseDeepLink', url: '?ad=1' },
    'https://m.zentaro.example/airsearchapi/deeplink/parsedeeplink/?ad=1',
  ],
  [
    'an address without a scheme',
    'contentapiv1FlightService',
    'https://www.zentaro.example/fapi/contentapi/v1/FlightService',
  ],
  ['a complete address', 'https://wishes.example/list', 'https://wishes.example/list'],
])('finds the service for %s', async (_, request, address) => {
  answerWith(200);
  await get(request);
  expect(sent.map(({ url }) => url)).toEqual([address]);
});

test('sends the headers of the endpoint and of the call, and hands on no more than the answer', async () => {
  answerWith(200);
  const answer = await post(
    'sendConfirmationEmail',
    { id: 7 },
    { headers: { 'x-domainid': 'site', 'x-none': undefined } },
  );
  expect(Object.keys(answer!).sort()).toEqual(['data', 'headers', 'status']);
  expect(sent[0]).toMatchObject({
    method: 'post',
    data: '{"id":7}',
    timeout: 60_000,
    headers: { 'x-client-id': 'mytrips', 'x-domainid': 'site' },
  });
  expect(sent[0]!.headers).not.toHaveProperty('x-none');
});

test('asks a silent service again after half a second, then answers nothing and tells the log once', async () => {
  jest.useFakeTimers();
  answerWith(0);
  const answer = get('geoSuperDeals');
  await jest.advanceTimersByTimeAsync(499);
  expect(sent).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(sent).toHaveLength(2);
  expect(await answer).toBeUndefined();
  expect(log.mock.calls.filter(([{ Action }]) => Action === 'apiclient_failure')).toEqual([
    [
      expect.objectContaining({
        Category: 'geoSuperDeals',
        Values: {
          error: expect.objectContaining({
            customMessage: 'The request was made but no response was received',
            status: '0',
          }),
          statusCode: '0',
        },
      }),
    ],
  ]);
});

test('does not repeat a refused request, and logs its answer without cookies and tokens', async () => {
  answerWith(404);
  log.mockClear();
  expect(await get('geoSuperDeals')).toBeUndefined();
  expect(sent).toHaveLength(1);
  expect(log).toHaveBeenCalledWith({
    Category: 'geoSuperDeals',
    Action: 'apiclient_failure',
    Values: {
      error: {
        customMessage: 'Request made and server responded',
        data: '{"rows":[1]}',
        status: '404',
        headers: '{"server":"deals"}',
      },
      statusCode: '404',
    },
  });
});

test('a service without an address fails like any other and sends nothing', async () => {
  answerWith(200);
  delete globalThis.torvikSetting.LinkSettings.DealsAPIURL;
  initApiClient();
  expect(await get({ name: 'mapDeals', url: 'JFK' })).toBeUndefined();
  expect(sent).toEqual([]);
  expect(log).toHaveBeenLastCalledWith(
    expect.objectContaining({ Category: 'mapDeals', Action: 'apiclient_failure' }),
  );
});

test.each([
  [92, 'ZTR', '2'],
  [93, 'CA', '3'],
  [95, 'ZTR', '8'],
])('portal %i has its own files', (portal, file, review) => {
  globalThis.torvikSetting.ApplicationSettings.PortalId = String(portal);
  globalThis.appSettings.portalId = portal;
  const { getCountryOpenTravelJSON, getReviewData, personalizedDeals } = apiSettings();
  expect(getCountryOpenTravelJSON?.baseURL).toContain(`opentravelcountry-${file}-en`);
  expect(getReviewData?.baseURL).toMatch(new RegExp(`PortalId=${review}$`));
  expect(personalizedDeals?.headers).toMatchObject({ 'x-api-key': 'deal-key' });
  expect(JSON.stringify(log.mock.calls)).not.toContain('deal-key');
});
