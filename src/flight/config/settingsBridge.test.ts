import { replaceServices } from '../../../test/services';
import { createCookie } from '../../common/storage/deviceCookies';
import { updateSettings } from './settingsBridge';
import { setfeatures, updateSettings as updateWidgetSettings } from './widgetSettingsBridge';

jest.mock('../../common/storage/deviceCookies', () => ({
  createCookie: jest.fn(async () => undefined),
  refreshCookies: jest.fn(async () => undefined),
}));

const listed = () => [
  { code: 'USD', symbol: '$', ratio: 1 },
  { code: 'CAD', symbol: 'C$', ratio: 1.25 },
  { code: 'GBP', symbol: '£', ratio: 0.75 },
];
const pounds = () => ({ code: 'GBP', symbol: '£', ratio: 0.75 });
const dispatch = jest.fn();
const services = {
  store: { dispatch, getState: jest.fn() },
  updatePortalStyles: jest.fn(),
  initApiClient: jest.fn(),
  getRedemptionData: (guid?: string, source?: string) => ({ type: 'REDEMPTION', guid, source }),
};
replaceServices(services);

beforeEach(() => {
  jest.clearAllMocks();
  Object.assign(globalThis, {
    PORTAL_ID: 92,
    isReactHomeApp: false,
    pguid: undefined,
    refreshApp: jest.fn(),
  });
});

test.each([
  ['UK', 91],
  ['KQ', 95],
  ['XX', 92],
])('portal %s uses the styles of portal %d', (code, portal) => {
  updateSettings('portal', code);
  expect(services.updatePortalStyles).toHaveBeenCalledWith(portal);
  expect(services.initApiClient).toHaveBeenCalledTimes(1);
  expect(globalThis.refreshApp).toHaveBeenCalledTimes(1);
});

test("currency ratios are stored relative to the portal's own currency", () => {
  globalThis.PORTAL_ID = 93;
  const given = listed();
  updateSettings('currency', given, pounds());
  const payload = {
    currencies: [
      { code: 'USD', symbol: '$', ratio: 0.8 },
      { code: 'CAD', symbol: 'C$', ratio: 1 },
      { code: 'GBP', symbol: '£', ratio: 0.6 },
    ].map((currency) => ({ ...currency, ratio: expect.closeTo(currency.ratio) })),
    selectedCurrency: { ...pounds(), ratio: expect.closeTo(0.6) },
  };
  expect(dispatch).toHaveBeenCalledWith({ type: 'UPDATE_CURRENCY', payload });
  expect(given).toEqual(listed());
  expect(globalThis.appSettings).toMatchObject({
    DefaultCurrency: 'CAD',
    DefaultCurrencyRatio: 1,
    DefaultCurrencySymbol: 'C$',
  });
  expect(createCookie).toHaveBeenCalledWith('currency', 'GBP');

  // The choice still carries the ratio of portal 93, while the host's list is up to date.
  globalThis.PORTAL_ID = 92;
  updateSettings('currency', given, { ...pounds(), ratio: 0.6 });
  expect(dispatch.mock.lastCall[0].payload.selectedCurrency.ratio).toBe(0.75);
});

test.each([
  ['lacks the base currency', listed().slice(1)],
  [
    'has no exchange rate for the base currency',
    [{ code: 'USD', symbol: '$', ratio: 0 }, ...listed().slice(1)],
  ],
])("a currency list that %s leaves only the portal's own currency", (_, currencies) => {
  updateSettings('currency', currencies, pounds());
  const own = { code: 'USD', symbol: '$', ratio: 1 };
  const payload = { currencies: [own], selectedCurrency: own };
  expect(dispatch).toHaveBeenCalledWith({ type: 'UPDATE_CURRENCY', payload });
  expect(globalThis.appSettings).toMatchObject({ currencies: undefined, selectedCurrency: own });
});

test("inside the host's home app, a currency change sets the cookie but stores no new ratios", () => {
  globalThis.isReactHomeApp = true;
  updateSettings('currency', listed(), pounds());
  expect(dispatch).not.toHaveBeenCalled();
  expect(createCookie).toHaveBeenCalledTimes(1);
});

test('a sign-in from the host, also as JSON text, stores the member and requests the points', () => {
  const user = { Pguid: '{ab-12 }', FirstName: 'Ana' };
  for (const given of [user, JSON.stringify(user)]) {
    dispatch.mockClear();
    globalThis.irModuleSource = 'IRPopup';
    updateSettings('userDetails', given);
    expect(dispatch.mock.calls).toEqual([
      [{ type: 'LOGIN_USER', userLogin: user }],
      [{ type: 'REDEMPTION', guid: 'ab-12', source: 'IRPopup' }],
    ]);
    expect(globalThis).toMatchObject({ pguid: 'ab-12', irModuleSource: '' });
  }
  updateSettings('userDetails', '');
  expect(dispatch).toHaveBeenLastCalledWith({ type: 'LOGOUT_USER' });
});

test("the affiliate is stored in the app's own store, and only if both ids are given", () => {
  const hostStore = { dispatch: jest.fn(), getState: jest.fn() };
  Object.assign(globalThis, { AIR_STORE: hostStore });
  updateSettings('affiliate', 'a1');
  expect(dispatch).not.toHaveBeenCalled();
  updateSettings('affiliate', 'a1', 's2');
  globalThis.AIR_STORE = undefined;
  const payload = { affiliateId: 'a1', vqSubAffiliate: 's2' };
  expect(dispatch).toHaveBeenCalledWith({ type: 'UPDATE_APPSETTINGS', payload });
  expect(hostStore.dispatch).not.toHaveBeenCalled();
  expect(globalThis.appSettings).toMatchObject(payload);
});

test('the search widgets get their feature switches and an empty page address', () => {
  expect(globalThis.FEATURES).toMatchObject({ displayDefaultSuggestion: true });
  expect(globalThis.location.href.split('?')).toEqual([]);
  expect(() => updateWidgetSettings('culture', 'en')).not.toThrow();
});

test('a read-only page address does not make setting the features fail', () => {
  const { location } = globalThis;
  const own = { href: 'http://10.0.0.2:8081/' } as Location;
  const refuse = () => {
    throw new Error('Cannot set "location".');
  };
  Object.defineProperty(globalThis, 'location', { get: () => own, set: refuse, configurable: true });
  expect(setfeatures).not.toThrow();
  Object.defineProperty(globalThis, 'location', { value: location, writable: true });
});
