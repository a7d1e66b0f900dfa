import { pause } from '../../test/waiting';
import { readCookieNow } from '../common/storage/deviceCookies';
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

it('changing the portal changes addresses and texts', () => {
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
])('prices use the currency of portal %s if the host names none', (site, code, symbol) => {
  const onCurrencyUpdate = jest.fn();
  globalThis.currencyUpdateCallback = onCurrencyUpdate;
  updateSettings('portal', site);
  const own = { code, symbol, ratio: 1 };
  expect(store.getState().currencyDetails.selectedCurrency).toEqual(own);
  expect(globalThis.appSettings).toMatchObject({ DefaultCurrency: code, selectedCurrency: own });
  updateSettings('portal', 'US');
  globalThis.currencyUpdateCallback = undefined;
  expect(globalThis.appSettings.DefaultCurrency).toBe('USD');
  const dollars = { code: 'USD', symbol: '$', ratio: 1 };
  expect(onCurrencyUpdate.mock.calls).toEqual(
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
  ['contains', [dollars, pounds, pesos], currency('GBP', '£', 0.05), '0.8'],
  ['lacks', [dollars, pounds], currency('MXN', 'MX$', 1), '1'],
])(
  "a host's currency list that %s the portal's currency works before and after the portal is set",
  (_, list, shown, rate) => {
    const site = () => updateSettings('portal', 'MX');
    const money = () => updateSettings('currency', list, pounds);
    const nothing = () => updateSettings('currency', null, null);
    const ways = [
      [site, money],
      [money, site, nothing],
      [money, site, money],
    ];
    for (const updates of ways) {
      updateSettings('portal', 'US');
      for (const update of updates) update();
      expect(known()).toMatchObject({
        selectedCurrency: shown,
        DefaultCurrency: 'MXN',
        displayCurrency: shown.code,
        displaySymbol: shown.symbol,
        displayRatio: rate,
      });
      expect(readCookieNow('currency')).toBe(shown.code);
    }
  },
);

it("the host's chosen currency is restored after a portal whose currency is not in its list", () => {
  updateSettings('currency', [dollars, pounds], pounds);
  const before = known();
  updateSettings('portal', 'AU');
  expect(known().selectedCurrency.code).toBe('AUD');
  updateSettings('portal', 'MX');
  updateSettings('portal', 'US');
  expect(known()).toEqual(before);
});

it('the culture cookie is also set for the site of a new portal', () => {
  updateSettings('culture', 'es-MX');
  updateSettings('portal', 'MX');
  expect(readCookieNow('culture')).toBe('es-MX');
});

it('after a change of portal, the cookies of its site can be read synchronously', async () => {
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
  ['the confirmation page', '/confirmationnext?guid=g1', '/confirmationnext'],
])("changing the portal on %s drops the former site's fare", (_name, page, stays) => {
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

it('setting the same portal again applies a changed build environment', () => {
  globalThis.BUILD_ENV = 'test';
  updateSettings('portal', 'US');
  expect(globalThis.URL_PREFIX).toContain('//test-');
});

it.each([
  ['en', 'en-us'],
  ['es', 'es-us'],
  ['fr', 'fr-ca'],
  ['en-CA', 'en-ca'],
])("the host's culture %s is read as %s", (given, culture) => {
  updateSettings('culture', given);
  expect(globalThis.culture).toBe(culture);
});

it('an unknown portal code changes nothing', () => {
  updateSettings('portal', 'KQ');
  const before = [globalThis.PORTAL_ID, globalThis.URL_PREFIX, skinStyles];
  updateSettings('portal', 'XX');
  expect([globalThis.PORTAL_ID, globalThis.URL_PREFIX, skinStyles]).toEqual(before);
});
