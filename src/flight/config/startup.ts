import axios, { type AxiosRequestTransformer } from 'axios';
import { appConfigs, CONTENT_SERVICE, SUPPORT_PHONE, withServiceOrigin } from '../../data/addresses';
import { interfaceIdiom } from '../../platform/deviceInfo';
import type { AppSettings, DeviceKind } from '../../platform/globals';
import { getConfigData } from './configData';

const MAIN_PORTAL = 92;

const device: DeviceKind = interfaceIdiom() === 'pad' ? 'ipad' : 'android';

export const USER_AGENT = `REACT_NATIVE_${device.toUpperCase()}`;

globalThis.device = device;
globalThis.platform = 'native';
globalThis.device_type = device;
// Clients copy the shared headers when they are made, so this comes before any of them.
axios.defaults.headers.common['User-Agent'] = USER_AGENT;
if (typeof document !== 'undefined') {
  // A browser names itself and the page in each request, and complains about a script that tries to.
  const leaveNamesToBrowser: AxiosRequestTransformer = (data, headers) => {
    headers.delete(['User-Agent', 'Referer']);
    return data;
  };
  axios.defaults.transformRequest = [leaveNamesToBrowser].concat(axios.defaults.transformRequest ?? []);
}
if (!globalThis.navigator?.userAgent) {
  globalThis.navigator ??= {} as Navigator;
  Object.defineProperty(globalThis.navigator, 'userAgent', {
    value: USER_AGENT,
    configurable: true,
    writable: true,
  });
}

const { TORVIK_DATA, RESOURCE_DATA } = getConfigData('app');

const defaultSettings = (): AppSettings => ({
  isGDPR: false,
  portalId: MAIN_PORTAL,
  pixelCulture: 'en-US',
  selectedLanguage: 'en-US',
  affiliateId: '',
  vqSubAffiliate: '',
  displaySymbol: '$',
  displayCurrency: 'USD',
  displayRatio: '1',
  DefaultCurrency: 'USD',
  DefaultCurrencySymbol: '$',
  dynamicPhoneNumber: SUPPORT_PHONE,
  enableLiveChat: false,
  selectedCurrency: { code: 'USD', symbol: '', ratio: 1 },
  AppBannerUrl: '',
  ShowCallUsSection: false,
  affiliateCookie: '',
  socialNudgeServiceUrl: withServiceOrigin(CONTENT_SERVICE),
});

function findAddresses(portalId: number) {
  const environment = globalThis.BUILD_ENV || 'production';
  const known = appConfigs[portalId]?.[environment];
  // A portal or an environment without addresses keeps the current ones; every call needs some.
  if (known || globalThis.URL_PREFIX) return known;
  return appConfigs[MAIN_PORTAL]?.[environment] ?? appConfigs[MAIN_PORTAL]?.production;
}

/** Selects a portal's addresses and settings. The texts stay until the culture is selected again. */
export function updatePortal(portalId?: number): void {
  if (!portalId) return;
  const addresses = findAddresses(portalId);
  if (addresses) {
    globalThis.DOMAIN = withServiceOrigin(addresses.DOMAIN);
    globalThis.URL_PREFIX = withServiceOrigin(addresses[globalThis.device].URL_PREFIX);
  }
  globalThis.torvikSetting = (TORVIK_DATA[`${globalThis.device}_${portalId}`] ??
    TORVIK_DATA[`${globalThis.device}_${MAIN_PORTAL}`])!;
  globalThis.appSettings.portalId = portalId;
  globalThis.PORTAL_ID = portalId;
}

/** Selects the texts of a culture under the current portal. An unknown culture keeps the current texts. */
export function updateCulture(code?: string): void {
  if (!code) return;
  const culture = code.toLowerCase();
  globalThis.iLn = (RESOURCE_DATA[`app_${culture}_${globalThis.PORTAL_ID}`] ??
    RESOURCE_DATA[`app_${culture}_${MAIN_PORTAL}`] ??
    globalThis.iLn ??
    RESOURCE_DATA[`app_en-us_${MAIN_PORTAL}`])!;
  globalThis.culture = culture;
  globalThis.appSettings.pixelCulture = code;
  globalThis.appSettings.selectedLanguage = code;
}

globalThis.appSettings = defaultSettings();
if (!globalThis.PORTAL_ID) updatePortal(MAIN_PORTAL);
if (!globalThis.culture) updateCulture('en-us');
