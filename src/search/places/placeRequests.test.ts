import axios, { AxiosHeaders, type InternalAxiosRequestConfig } from 'axios';
import { pause } from '../../../test/waiting';
import { initApiClient } from '../client/widgetClient';
import { getSuggestions } from './placeRequests';
import type { ProductType } from './placeTypes';

const SITE = 'https://m.zentaro.example/airautosuggestapi';
const places = [{ Code: 'SJO', Text: 'SJO' }];
let asked: { address: string; headers: AxiosHeaders }[];

function answerWith(Location: unknown, status = 200): void {
  asked = [];
  axios.defaults.adapter = async (config) => {
    asked.push({ address: axios.getUri(config), headers: config.headers });
    if (status >= 400) throw new Error('refused');
    return { data: { Location }, status, statusText: '', headers: new AxiosHeaders(), config };
  };
}

function settings(EnableAutoSuggestAir: boolean, Codes: string[] = []): void {
  globalThis.torvikSetting.NativeSettings = { EnableAutoSuggestAir };
  globalThis.torvikSetting.VersionSettings = { Codes };
  globalThis.torvikSetting.ApplicationSettings.QuorvelApiKey = 'suggest-key';
  initApiClient();
}

async function ask(type: ProductType) {
  const callback = jest.fn();
  await getSuggestions(type, 'são/1', callback);
  return callback.mock.calls;
}

test.each<[ProductType, boolean, string[], string, boolean]>([
  ['AIR', false, [], `${SITE}/AutoSuggest/en-us/s%C3%A3o%2F1`, false],
  ['AIR', true, [], `${SITE}/AutoSuggest/en-US/s%C3%A3o%2F1`, true],
  ['HOTEL', true, [], `${SITE}/HotelSuggest/HOTEL/ALL/s%C3%A3o%2F1`, false],
  ['DYNAMIC_PACKAGE', true, [], `${SITE}/Vacation/DYNAMIC_PACKAGE/ALL/s%C3%A3o%2F1`, false],
  ['CAR', true, ['car_sugg'], `${SITE}/json/AutoSuggest/CAR/ALL/s%C3%A3o%2F1`, false],
  [
    'CAR',
    true,
    [],
    'https://locations.zentaro.example/api/Quorvel/2/AutoSuggest?productType_=CAR&searchText_=s%C3%A3o%2F1',
    true,
  ],
])(
  'a place request for %s uses the right address (own request for flights: %s, version codes: %j)',
  async (type, isOn, codes, address, reportsNoMatch) => {
    globalThis.appSettings.selectedLanguage = 'en-US';
    globalThis.appSettings.pixelCulture = 'en-US';
    settings(isOn, codes);
    // An empty entry does not affect the others, and a place without a name shows its code.
    answerWith([null, { Code: 'SJO' }]);
    expect(await ask(type)).toEqual([[places, 'são/1']]);
    expect(asked[0]!.address).toBe(address);
    if (address.includes('Quorvel')) expect(asked[0]!.headers.get('X-API-Key')).toBe('suggest-key');

    answerWith([]);
    expect(await ask(type)).toEqual(reportsNoMatch ? [[[], 'são/1']] : []);
    answerWith(undefined, 500);
    expect(await ask(type)).toEqual([[[]]]);
  },
);

test.each(['<html>Sorry</html>', {}])(
  'the response %j counts as a failure, not as "no match"',
  async (data) => {
    settings(true);
    axios.defaults.adapter = async (config) => ({ data, status: 200, statusText: '', headers: {}, config });
    expect(await ask('AIR')).toEqual([[[]]]);
  },
);

test('a new place request cancels the previous one, and each may take up to a minute', async () => {
  settings(true);
  const open: InternalAxiosRequestConfig[] = [];
  axios.defaults.adapter = (config) => {
    open.push(config);
    return new Promise((_, reject) =>
      config.signal?.addEventListener?.('abort', () => reject(new Error('ended'))),
    );
  };
  const heard = jest.fn();
  const first = getSuggestions('AIR', 'b', heard);
  await pause();
  void getSuggestions('AIR', 'bo', heard);
  await first;
  await pause();
  expect(open.map(({ timeout, signal }) => [timeout, signal?.aborted])).toEqual([
    [60_000, true],
    [60_000, false],
  ]);
  expect(heard).not.toHaveBeenCalled();
});
