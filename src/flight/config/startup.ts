import { buildEnvironment } from '../../common/buildEnvironment';
import { DEVICE_KIND, USER_AGENT } from '../../common/http/userAgent';
import type { Site } from '../../common/storage/deviceCookies';
import { appConfigs, CONTENT_SERVICE, SUPPORT_PHONE, withServiceOrigin } from '../../common/tables/addresses';
import { MAIN_PORTAL } from '../../common/tables/portals';
import { cultureOfTexts } from '../../data/resources';
import type { AppSettings } from '../../platform/globals';
import { getConfigData } from './configData';

export { USER_AGENT };

function nameDevice(): void {
  Object.assign(globalThis, { device: DEVICE_KIND, device_type: DEVICE_KIND, platform: 'native' });
  if (globalThis.navigator?.userAgent) return;
  globalThis.navigator ??= {} as Navigator;
  Object.defineProperty(globalThis.navigator, 'userAgent', {
    value: USER_AGENT,
    configurable: true,
    writable: true,
  });
}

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
  const environment = buildEnvironment();
  const knownAddresses = appConfigs[portalId]?.[environment];
  // A portal or environment without addresses keeps the current ones. If there are none yet, the main portal's are
  // used.
  if (knownAddresses || globalThis.URL_PREFIX) return knownAddresses;
  return appConfigs[MAIN_PORTAL]?.[environment] ?? appConfigs[MAIN_PORTAL]?.production;
}

function settingsOf(portalId: number) {
  const { TORVIK_DATA } = getConfigData('app');
  return (TORVIK_DATA[`${globalThis.device}_${portalId}`] ??
    TORVIK_DATA[`${globalThis.device}_${MAIN_PORTAL}`])!;
}

/** Returns where each portal stores its cookies. Several portals may share one place. */
export const portalSites = (): Site[] =>
  Object.keys(appConfigs).flatMap((id) => {
    const addresses = findAddresses(Number(id));
    const { DomainId } = settingsOf(Number(id)).ProfileSettings;
    return addresses ? [{ url: withServiceOrigin(addresses.DOMAIN), domainId: DomainId }] : [];
  });

/** Selects a portal's addresses and settings. The texts stay until the culture is selected again. */
export function updatePortal(portalId?: number): void {
  if (!portalId) return;
  const addresses = findAddresses(portalId);
  if (addresses) {
    globalThis.DOMAIN = withServiceOrigin(addresses.DOMAIN);
    globalThis.URL_PREFIX = withServiceOrigin(addresses[globalThis.device].URL_PREFIX);
  }
  globalThis.torvikSetting = settingsOf(portalId);
  globalThis.appSettings.portalId = portalId;
  globalThis.PORTAL_ID = portalId;
}

/** Selects the texts of a culture for the current portal. With an unknown language, the current texts stay. */
export function updateCulture(code?: string): void {
  if (!code) return;
  const culture = code.toLowerCase();
  const { RESOURCE_DATA } = getConfigData('app');
  const textsOf = (name?: string) =>
    RESOURCE_DATA[`app_${name}_${globalThis.PORTAL_ID}`] ?? RESOURCE_DATA[`app_${name}_${MAIN_PORTAL}`];
  globalThis.iLn = (textsOf(culture) ??
    textsOf(cultureOfTexts(culture)) ??
    globalThis.iLn ??
    RESOURCE_DATA[`app_en-us_${MAIN_PORTAL}`])!;
  globalThis.culture = culture;
  globalThis.appSettings.pixelCulture = code;
  globalThis.appSettings.selectedLanguage = code;
}

/**
 * Detects the device and selects the initial settings. Keeps the portal and culture that the host chose before it
 * loaded the app.
 */
export function startSettings(): void {
  nameDevice();
  globalThis.appSettings = defaultSettings();
  if (!globalThis.PORTAL_ID) updatePortal(MAIN_PORTAL);
  if (!globalThis.culture) updateCulture('en-us');
}
