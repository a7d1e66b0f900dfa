/*
 * Tests the request client with a fake axios adapter, so that address building, header merging,
 * retries and failure logging really run and only the network is replaced. `answerWith` installs
 * the adapter and starts a new `sent` list, so a test calls it before its request and then checks
 * `sent`, the answer and the `log` mock. The client keeps its endpoint table between requests,
 * which is why the table is rebuilt before each test. The last test reads the endpoint settings
 * directly and sends nothing.
 */
import axios, { type AxiosAdapter, AxiosError, AxiosHeaders, type InternalAxiosRequestConfig } from 'axios';
import { apiSettings } from './apiSettings';
import { get, initApiClient, post } from './widgetClient';

type Sent = Pick<InternalAxiosRequestConfig, 'url' | 'method' | 'data' | 'timeout'> & {
  headers: Record<string, unknown>;
};

const log = jest.fn();
let sent: Sent[];

/** Responds to each request with the next status. 0 stands for a service that does not respond. */
function answerWith(...statuses: number[]): void {
  sent = [];
  const adapter: AxiosAdapter = async (config) => {
    const { url, method, data, timeout } = config;
    sent.push({ url, method, data, timeout, headers: config.headers.toJSON() });
    // The request is already in `sent`, so its index is the length minus one. Further requests get
    // the last status again: `answerWith(0)` also covers the retry.
    const status = statuses[sent.length - 1] ?? statuses.at(-1)!;
    // The first two names match the client's pattern for secret headers, so only `server` may
    // appear in a log record.
    const headers = new AxiosHeaders({
      'set-cookie': 'session=41',
      'x-access-token': 'secret',
      server: 'deals',
    });
    const response = { data: { rows: [1] }, status, statusText: '', headers, config };
    // A custom adapter has to reject by itself, because axios checks the status inside its
    // built-in adapters.
    if (status === 200) return response;
    // The fourth argument is the request and there is no response. That combination makes the
    // client retry and log "no response was received" with status 0.
    if (status === 0) throw new AxiosError('Network Error', 'ERR_NETWORK', config, { status: 0 });
    throw new AxiosError('Refused', 'ERR_BAD_REQUEST', config, {}, response);
  };
  axios.defaults.adapter = adapter;
}

beforeEach(() => {
  log.mockClear();
  globalThis.AnalyticsServiceLogEvent = log;
  // These settings must be in place before `initApiClient`, which builds the addresses and headers
  // from them.
  globalThis.torvikSetting.ApplicationSettings.PLDKey = 'deal-key';
  globalThis.torvikSetting.LinkSettings.DealsAPIURL = 'https://deals.example/Air';
  globalThis.torvikSetting.LinkSettings.MapDealID = 'map';
  initApiClient();
});

// Restores the clock here so that a failed assertion cannot leave fake timers on for the next
// test.
afterEach(() => jest.useRealTimers());

// Each row has a description, the request and the expected address. With a name and path, the
// slashes where they meet are reduced to one, whichever side brings them.
test.each<[string, Parameters<typeof get>[0], string]>([
  [
    'a named service',
    'getBookingsByMailUrl',
    'https://m.zentaro.example/confirmationapi/api/Email/GetBookingsByEmail',
  ],
  [
    'a path after a base URL that ends in "/"',
    { name: 'quorvelV3', url: 'JFK' },
    'https://m.zentaro.example/airautosuggestapi/autosuggest/en-US/JFK',
  ],
  [
    'a path that starts with "/"',
    { name: 'mapDeals', url: '/JFK/7' },
    'https://deals.example/Air/GetGeoDealResultWithParamAsync/map/JFK/7',
  ],
  [
    'a query string',
    { name: 'parseDeepLink', url: '?ad=1' },
    'https://m.zentaro.example/airsearchapi/deeplink/parsedeeplink/?ad=1',
  ],
  [
    'a URL without a scheme',
    'contentapiv1FlightService',
    'https://www.zentaro.example/fapi/contentapi/v1/FlightService',
  ],
  ['a complete URL', 'https://wishes.example/list', 'https://wishes.example/list'],
])('the request URL is built for %s', async (_, request, address) => {
  answerWith(200);
  await get(request);
  expect(sent.map(({ url }) => url)).toEqual([address]);
});

test("a request sends the endpoint's and the caller's headers, and returns only data, headers and status", async () => {
  answerWith(200);
  const answer = await post(
    'sendConfirmationEmail',
    { id: 7 },
    { headers: { 'x-domainid': 'site', 'x-none': undefined } },
  );
  // The adapter's response also has `config`, which holds the request headers. The client must not
  // pass it on.
  expect(Object.keys(answer!).sort()).toEqual(['data', 'headers', 'status']);
  expect(sent[0]).toMatchObject({
    method: 'post',
    data: '{"id":7}',
    timeout: 60_000,
    headers: { 'x-client-id': 'mytrips', 'x-domainid': 'site' },
  });
  // Header values are converted with `String`, so an undefined one would be sent as the text
  // "undefined" if it were not removed first.
  expect(sent[0]!.headers).not.toHaveProperty('x-none');
});

test('a request without a response is repeated once after 500 ms, then logged once', async () => {
  jest.useFakeTimers();
  answerWith(0);
  const answer = get('geoSuperDeals');
  // The async variant also runs pending promise callbacks, so the first attempt is sent and fails
  // within this step. One more millisecond completes the 500 ms pause.
  await jest.advanceTimersByTimeAsync(499);
  expect(sent).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(sent).toHaveLength(2);
  expect(await answer).toBeUndefined();
  // Both attempts fail but leave one record, because the client logs after its retry loop has
  // given up.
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

test('a refused request is not repeated, and its response is logged without cookies and tokens', async () => {
  answerWith(404);
  log.mockClear();
  expect(await get('geoSuperDeals')).toBeUndefined();
  // 404 is below 500, so the client treats it as final and does not try again.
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

test('a request to a service without an address sends nothing, returns undefined and is logged', async () => {
  answerWith(200);
  delete globalThis.torvikSetting.LinkSettings.DealsAPIURL;
  // The table built in `beforeEach` still has the old address, so deleting the setting takes
  // effect only after this second call.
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
])('portal %i uses its own country file and reviews', (portal, file, review) => {
  // The portal is set in two globals, as a string here and as a number in `appSettings`.
  globalThis.torvikSetting.ApplicationSettings.PortalId = String(portal);
  globalThis.appSettings.portalId = portal;
  const { getCountryOpenTravelJSON, getReviewData, personalizedDeals } = apiSettings();
  expect(getCountryOpenTravelJSON?.baseURL).toContain(`opentravelcountry-${file}-en`);
  expect(getReviewData?.baseURL).toMatch(new RegExp(`PortalId=${review}$`));
  expect(personalizedDeals?.headers).toMatchObject({ 'x-api-key': 'deal-key' });
  // The key belongs in the request header checked above, but must not reach the log.
  expect(JSON.stringify(log.mock.calls)).not.toContain('deal-key');
});
