import { AxiosError } from 'axios';
import { readCookieNow } from '../common/storage/deviceCookies';
import { cookieStore } from '../platform/cookieStore';
import { prepareApp, startApp } from './start';

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

test("the device's cookies can be read synchronously once the app has started", async () => {
  await cookieStore.set(DOMAIN, { name: 'uid', value: 'u1', path: '/' });
  startApp();
  await jest.advanceTimersByTimeAsync(50);
  expect(readCookieNow('uid')).toBe('u1');
});

test('an unhandled rejection is logged without the data of its request', () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  const config = { url: 'https://h.example/signin?a=1', headers: {}, data: 'Password=secret' };
  const reason = new AxiosError('Refused', 'ERR', config as never);
  (globalThis.onunhandledrejection as unknown as (event: object) => void)({ reason });
  expect(log.mock.lastCall).toEqual(['#########', { message: 'Refused', code: 'ERR', path: '/signin' }]);
});

test.each([
  ['fr-ca', 'fr-CA'],
  ['', 'en-US'],
])("the host's culture %s reaches screens and reports as %s", (culture, written) => {
  Object.assign(globalThis, { culture, iLn: undefined });
  prepareApp();
  expect(globalThis.appSettings).toMatchObject({ pixelCulture: written, selectedLanguage: written });
});

test('the app starts with the currency of its portal until the host names one', () => {
  Object.assign(globalThis, { PORTAL_ID: 91, torvikSetting: undefined });
  prepareApp();
  const selectedCurrency = { code: 'GBP', symbol: '£', ratio: 1 };
  expect(globalThis.appSettings).toMatchObject({ DefaultCurrency: 'GBP', selectedCurrency });
});
