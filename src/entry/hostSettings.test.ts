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

const currency = (code: string, symbol: string, ratio: number) => ({ code, symbol, ratio });
const [dollars, pounds, pesos] = [
  currency('USD', '$', 1),
  currency('GBP', '£', 0.8),
  currency('MXN', 'MX$', 16),
];
const known = () => ({ ...store.getState().currencyDetails, ...globalThis.appSettings });

it.each([
  ['knows', [dollars, pounds, pesos], currency('GBP', '£', 0.05), '0.8'],
  ['lacks', [dollars, pounds], currency('MXN', 'MX$', 1), '1'],
])('a list that %s what the site counts in, told before or after it, or twice', (_, list, shown, rate) => {
  const site = () => updateSettings('portal', 'MX');
  const money = () => updateSettings('currency', list, pounds);
  const nothing = () => updateSettings('currency', null, null);
  const ways = [
    [site, money],
    [money, site, nothing],
    [money, site, money],
  ];
  for (const tellings of ways) {
    updateSettings('portal', 'US');
    for (const tell of tellings) tell();
    expect(known()).toMatchObject({
      selectedCurrency: shown,
      DefaultCurrency: 'MXN',
      displayCurrency: shown.code,
      displaySymbol: shown.symbol,
      displayRatio: rate,
    });
    expect(readCookieNow('currency')).toBe(shown.code);
  }
});

it('finds what the host named as it was after a site whose currency it lacks', () => {
  updateSettings('currency', [dollars, pounds], pounds);
  const before = known();
  updateSettings('portal', 'AU');
  expect(known().selectedCurrency.code).toBe('AUD');
  updateSettings('portal', 'MX');
  updateSettings('portal', 'US');
  expect(known()).toEqual(before);
});

it('tells each site the language', () => {
  updateSettings('culture', 'es-MX');
  updateSettings('portal', 'MX');
  expect(readCookieNow('culture')).toBe('es-MX');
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
