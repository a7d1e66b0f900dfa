import axios, { type InternalAxiosRequestConfig } from 'axios';
import { commonSettings } from '../../data/settings';
import { RESOURCE_DATA, TORVIK_DATA } from './configData';
import { getSettingsAndResources } from './configService';
import { initTimer, refreshSettings } from './settingsTimer';
import { updateCulture, updatePortal } from './startup';

const requests: InternalAxiosRequestConfig[] = [];
let answer: () => Promise<{ status: number; data?: unknown }>;
const unchanged = { torvik: [], resources: [] };

axios.defaults.adapter = async (config) => {
  requests.push(config);
  return { statusText: '', headers: {}, config, data: undefined, ...(await answer()) };
};

beforeEach(() => {
  requests.length = 0;
  updatePortal(92);
  updateCulture('en-us');
  globalThis.refreshApp = jest.fn();
  answer = async () => ({ status: 200, data: unchanged });
});

test('settings are requested 5 seconds after the start, then every 20 minutes', async () => {
  jest.useFakeTimers();
  await initTimer('app');
  await jest.advanceTimersByTimeAsync(5_000);
  expect(requests).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(19 * 60_000);
  expect(requests).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(80_000);
  expect(requests).toHaveLength(2);
  expect(globalThis.refreshApp).toHaveBeenCalledTimes(2);
  jest.clearAllTimers();
  jest.useRealTimers();
});

const newSettings = { ...commonSettings, meta: { hash: 'new settings' } };
const newTexts = { WidgetResources: { Monday: 'Mo', Tuesday: null }, meta: { hash: 'new texts' } };
const send = (settings: unknown, texts: unknown) => async () => ({
  status: 200,
  data: { torvik: [{}, null, { data: settings }], resources: [{ data: texts }] },
});

test('new settings and texts replace the current ones, except those that only the app knows', async () => {
  const { EnableBaggage: _, ...ApplicationSettings } = commonSettings.ApplicationSettings;
  const links = { ...commonSettings.LinkSettings, SealUrl: 'https://new.example' };
  const changed = {
    ApplicationSettings: {
      ...ApplicationSettings,
      EnableCar: null,
      EnabledOmbrixCodes: 5,
      ExcludeBillingCountry: {},
    },
    LinkSettings: links,
    VersionSettings: { Codes: {} },
  };
  answer = send({ ...newSettings, ...changed, ProfileSettings: null }, newTexts);
  await refreshSettings(true, 'app');

  expect(JSON.parse(requests[0]!.data)).toEqual({
    type: 'app_refresh',
    torvik: [{ hash: 'android-92-1', portal: 92, app_id: 4 }],
    resource: [{ hash: 'en-us-92-1', culture: 'en-us', portal: 92, app_id: 2 }],
  });
  const { torvikSetting, iLn } = globalThis;
  expect(TORVIK_DATA.android_92).toBe(torvikSetting);
  expect(torvikSetting).toMatchObject({
    meta: { hash: 'new settings' },
    ApplicationSettings: {
      ServiceBaseUrl: '/api/',
      RiskifiedShop: 'www.zentaro.example',
      // Converted to text, because its readers search it for codes.
      EnabledOmbrixCodes: '5',
    },
    LinkSettings: { SealUrl: 'https://new.example', AmenitiesUrl: 'https://amenities.zentaro.example' },
    ProfileSettings: commonSettings.ProfileSettings,
  });
  expect(torvikSetting.ApplicationSettings).not.toHaveProperty('EnableBaggage');
  expect(torvikSetting.ApplicationSettings).not.toHaveProperty('EnableCar');
  expect(torvikSetting.ApplicationSettings).not.toHaveProperty('ExcludeBillingCountry');
  expect(torvikSetting.VersionSettings).toEqual({});
  expect(RESOURCE_DATA['app_en-us_92']).toBe(iLn);
  expect(iLn).toMatchObject({
    meta: { hash: 'new texts' },
    WidgetResources: { Monday: 'Mo', Tuesday: 'Tuesday' },
    CountryNames: { US: 'United States' },
  });
});

test.each(['<html>', [{}], {}, { Message: 'no such set' }, { ApplicationSettings: '', WidgetResources: [] }])(
  'an unreadable response for settings or texts does not affect the other: %j',
  async (wrong) => {
    const { torvikSetting, iLn } = globalThis;
    answer = send(wrong, wrong);
    await refreshSettings(true, 'app');
    expect(globalThis.iLn).toBe(iLn);
    answer = send(wrong, newTexts);
    await refreshSettings(true, 'app');
    expect(globalThis.iLn.meta?.hash).toBe('new texts');
    expect(globalThis.torvikSetting).toBe(torvikSetting);
  },
);

test('the rules about what may pay for add-ons stay as shipped if the agency sends none', async () => {
  const name = 'ServiceModePaymentMethodsAllowedConfig';
  answer = send({ ...newSettings, ServiceModeConfigurationSettings: { EnableAirportTaxi: true } }, newTexts);
  await refreshSettings(true, 'app');
  const { ServiceModeConfigurationSettings: sent } = globalThis.torvikSetting;
  expect(sent?.[name]).toBe(commonSettings.ServiceModeConfigurationSettings[name]);
});

test("the agency's own settings have exactly 252 keys (a new setting belongs in ownSettings.ts)", () => {
  expect(Object.values(commonSettings).flatMap((group) => Object.keys(group)).length).toBe(252);
});

test('settings that arrive after a change of portal are stored for the portal they were requested for', async () => {
  answer = async () => {
    updatePortal(93);
    updateCulture('fr-ca');
    return send(newSettings, newTexts)();
  };
  await refreshSettings(true, 'app');

  expect(globalThis.torvikSetting.meta?.hash).toBe('android-93-1');
  expect(globalThis.iLn.meta?.hash).toBe('fr-ca-93-1');
  expect(TORVIK_DATA.android_92?.meta?.hash).toBe('new settings');
  expect(RESOURCE_DATA['app_en-us_92']?.meta?.hash).toBe('new texts');
});

test.each([
  ['an unexpected status', async () => ({ status: 204 })],
  ['a network error', () => Promise.reject(new Error('offline'))],
])('%s in response to a request for settings changes nothing', async (_, given) => {
  answer = given;
  await expect(getSettingsAndResources('app_refresh', 92, 'en-us', 'ipad')).resolves.toBeNull();
  await refreshSettings(true, 'app');
  expect(globalThis.refreshApp).not.toHaveBeenCalled();
});

test.each([
  ['app_refresh', 'staging', 'https://stg-config.zentaro.example/config'],
  ['app_refresh', 'production', 'https://config.zentaro.example/config'],
  ['app_init', 'test', 'https://config.zentaro.example/all'],
] as const)(
  '%s in %s requests all settings from %s if none are named',
  async (kind, environment, address) => {
    globalThis.BUILD_ENV = environment;
    await getSettingsAndResources(kind);
    globalThis.BUILD_ENV = undefined;
    const { torvik, resource } = JSON.parse(requests[0]!.data);
    expect([requests[0]!.url, torvik.length, resource.length]).toEqual([address, 15, 20]);
    expect(torvik.slice(4, 6)).toMatchObject([
      { portal: 201, app_id: 2 },
      { portal: 91, app_id: 3 },
    ]);
  },
);
