import { pause } from '../../test/waiting';
import { readCookieNow } from '../common/deviceCookies';
import { store } from '../flight/app/store';
import { airHistory } from '../flight/config/airHistory';
import { skinStyles } from '../flight/ui/skins/airSkin';
import { cookieStore } from '../platform/cookieStore';
import { updateSettings } from './hostSettings';

beforeEach(() => {
  globalThis.BUILD_ENV = 'production';
  updateSettings('culture', 'en-US');
  updateSettings('portal', 'US');
});

it('follows the portal with addresses and texts', () => {
  updateSettings('culture', 'fr-CA');
  updateSettings('portal', 'CA');
  expect(globalThis.PORTAL_ID).toBe(93);
  expect(globalThis.URL_PREFIX).toContain('.ca.');
  expect(globalThis.iLn.meta?.hash).toBe('fr-ca-93-1');
  expect(globalThis.appSettings.selectedLanguage).toBe('fr-CA');
});

it.each([
  ['MX', 'MXN', 'MX$'],
  ['UK', 'GBP', '£'],
  ['AU', 'AUD', 'A$'],
])('counts in the currency of %s for a host that names none', (site, code, symbol) => {
  const told = jest.fn();
  globalThis.currencyUpdateCallback = told;
  updateSettings('portal', site);
  const own = { code, symbol, ratio: 1 };
  expect(store.getState().currencyDetails.selectedCurrency).toEqual(own);
  expect(globalThis.appSettings).toMatchObject({ DefaultCurrency: code, selectedCurrency: own });
  updateSettings('portal', 'US');
  globalThis.currencyUpdateCallback = undefined;
  expect(globalThis.appSettings.DefaultCurrency).toBe('USD');
  const dollars = { code: 'USD', symbol: '$', ratio: 1 };
  expect(told.mock.calls).toEqual(
    [own, dollars].map((one) => [{ currencies: [one], selectedCurrency: one }]),
  );
});

it('leaves what the host told where the rest of the app and the sites look for it', () => {
  const currencies = [
    { code: 'USD', symbol: '$', ratio: 1 },
    { code: 'MXN', symbol: 'MX$', ratio: 18.4 },
  ];
  updateSettings('currency', currencies, currencies[1]);
  const shown = { displayCurrency: 'MXN', displaySymbol: 'MX$', displayRatio: '18.4' };
  expect(globalThis.appSettings).toMatchObject({ currencies, ...shown });
  updateSettings('culture', 'es-MX');
  updateSettings('portal', 'MX');
  expect(readCookieNow('culture')).toBe('es-MX');
});

it('finds what the host named as it was after a site whose currency it lacks', () => {
  const [dollars, pounds, canadian] = [
    { code: 'USD', symbol: '$', ratio: 1 },
    { code: 'GBP', symbol: '£', ratio: 0.8 },
    { code: 'CAD', symbol: 'C$', ratio: 1.25 },
  ] as const;
  updateSettings('currency', [dollars, pounds, canadian], canadian);
  const state = () => store.getState().currencyDetails;
  const before = [state(), { ...globalThis.appSettings }];
  updateSettings('portal', 'AU');
  expect(state().currencies).toMatchObject([{ code: 'AUD' }]);
  updateSettings('portal', 'MX');
  updateSettings('portal', 'US');
  expect([state(), globalThis.appSettings]).toEqual(before);
});

it("knows the cookies of the portal's site without being asked for them", async () => {
  updateSettings('portal', 'MX');
  const { DOMAIN } = globalThis;
  updateSettings('portal', 'US');
  await cookieStore.set(DOMAIN, { name: 'uid', value: 'u-7' });
  updateSettings('portal', 'MX');
  await pause();
  expect(readCookieNow('uid')).toBe('u-7');
});

it.each([
  ['the payment page', '/air/book?locatorkey=K1&cid=0', '/'],
  ['a confirmation', '/confirmationnext?guid=g1', '/confirmationnext'],
])('leaves the fares of one site before it goes on to another, from %s', (_name, page, stays) => {
  airHistory.push('/air/listing?sid=1');
  airHistory.push(page);
  const { pathname } = airHistory.location;
  const { airPayment } = store.getState();
  const payload = { ...airPayment, payment: { ...airPayment.payment, locatorkey: 'K1' } };
  store.dispatch({ type: 'UPDATE_PAYMENT', payload });
  updateSettings('portal', 'US');
  expect(airHistory.location.pathname).toBe(pathname);
  updateSettings('portal', 'CA');
  expect([airHistory.location.pathname, store.getState().airPayment.payment.locatorkey]).toEqual([
    stays,
    null,
  ]);
  airHistory.goBack();
  expect(airHistory.location.pathname).toBe('/');
});

it('takes a changed build environment with the same portal', () => {
  globalThis.BUILD_ENV = 'test';
  updateSettings('portal', 'US');
  expect(globalThis.URL_PREFIX).toContain('//test-');
});

it.each([
  ['en', 'en-us'],
  ['es', 'es-us'],
  ['fr', 'fr-ca'],
  ['en-CA', 'en-ca'],
])('reads the culture %s as %s', (given, culture) => {
  updateSettings('culture', given);
  expect(globalThis.culture).toBe(culture);
});

it('leaves everything as it is for a portal that it does not know', () => {
  updateSettings('portal', 'KQ');
  const before = [globalThis.PORTAL_ID, globalThis.URL_PREFIX, skinStyles];
  updateSettings('portal', 'XX');
  expect([globalThis.PORTAL_ID, globalThis.URL_PREFIX, skinStyles]).toEqual(before);
});
