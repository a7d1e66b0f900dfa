import { buildEnvironment } from '../../common/buildEnvironment';
import { DEFAULT_CURRENCY, MAIN_PORTAL, PORTALS, portalOf, portalOfCode } from '../../common/tables/portals';
import type { BuildEnvironment, Currency } from '../../platform/globals';
import { updatePortalStyles as updateWidgetStyles } from '../../search/skins/widgetSkin';
import { updatePortalStyles } from '../ui/skins/airSkin';

const currencies: readonly Currency[] = [
  { code: 'USD', symbol: '$', ratio: 1 },
  { code: 'CAD', symbol: 'C$', ratio: 1.23257029 },
  { code: 'GBP', symbol: '£', ratio: 0.723444462 },
  { code: 'EUR', symbol: '€', ratio: 0.858065844 },
  { code: 'AUD', symbol: '$', ratio: 1.330618 },
  { code: 'MXN', symbol: '$', ratio: 20.2217712 },
];

const portalCode = () => PORTALS[globalThis.PORTAL_ID] ?? 'US';

function changeEnvironment(environment: string): void {
  const isStaging = environment === 'staging';
  globalThis.BUILD_ENV = isStaging ? 'production' : (environment as BuildEnvironment);
  // Applies the environment's addresses to the current portal, even if the menu does not list it.
  globalThis.updateSettings?.('portal', portalOf(globalThis.PORTAL_ID)?.code ?? 'US');
  // Staging uses the production addresses, on a host of its own.
  if (isStaging) globalThis.URL_PREFIX = globalThis.URL_PREFIX.replace('m.', 'mstaging.');
}

function changeCurrency(code?: string): void {
  const list = currencies.map((currency) => ({ ...currency }));
  globalThis.updateSettings?.('currency', list, list.find((currency) => currency.code === code) ?? list[0]);
}

function changePortal(code: string): void {
  globalThis.updateSettings?.('portal', code);
  changeCurrency(DEFAULT_CURRENCY[portalOfCode(code) ?? MAIN_PORTAL]);
}

function changeTheme(theme: string): void {
  globalThis.theme = theme;
  updatePortalStyles(globalThis.PORTAL_ID);
  updateWidgetStyles(globalThis.PORTAL_ID);
}

const cultures: Record<string, string> = { 'es-us': 'es', 'fr-ca': 'fr' };

type DebugSetting = {
  caption: string;
  items: readonly { label: string; value: string }[];
  current: () => string;
  change: (value: string) => void;
};

export const debugSettings: readonly DebugSetting[] = [
  {
    caption: 'BUILD_ENV',
    items: [
      { label: 'Dev', value: 'dev' },
      { label: 'Test', value: 'test' },
      { label: 'Staging', value: 'staging' },
      { label: 'Production', value: 'production' },
    ],
    current: buildEnvironment,
    change: changeEnvironment,
  },
  {
    caption: 'PORTAL_ID',
    items: [
      { label: 'ZTR, 92', value: 'US' },
      { label: 'KQ, 95', value: 'KQ' },
      { label: 'CA, 93', value: 'CA' },
      { label: 'MX, 201', value: 'MX' },
    ],
    current: portalCode,
    change: changePortal,
  },
  {
    caption: 'CULTURE',
    items: [
      { label: 'en-us', value: 'en' },
      { label: 'es-us', value: 'es' },
      { label: 'fr-ca', value: 'fr' },
    ],
    current: () => cultures[globalThis.culture] ?? 'en',
    change: (value) => globalThis.updateSettings?.('culture', value),
  },
  {
    caption: 'CURRENCY',
    items: currencies.map(({ code }) => ({ label: code, value: code })),
    current: () => globalThis.appSettings.selectedCurrency.code,
    change: changeCurrency,
  },
  {
    caption: 'THEME',
    items: [
      { label: 'dark', value: 'dark' },
      { label: 'light', value: 'light' },
    ],
    current: () => (globalThis.theme === 'dark' ? 'dark' : 'light'),
    change: changeTheme,
  },
];

type TestSwitch = { text: string; key: string; isOnPaymentPage: boolean };

/**
 * Switches of the debug menu. They are stored in `DEBUG_OPTIONS`, which the router and the requests of listing, payment
 * and booking read.
 */
export const testSwitches: readonly TestSwitch[] = [
  { text: 'Show Internal Details', key: 'showinternaldetails', isOnPaymentPage: true },
  { text: 'Pre Flight Sold Out', key: 'preflightsoldout', isOnPaymentPage: false },
  { text: 'Pre Flight Price Change', key: 'preflightpricechange', isOnPaymentPage: false },
  { text: 'Pre Flight Upgrade Failure', key: 'preflightupgradefailure', isOnPaymentPage: false },
  { text: 'Post Booking Sold Out', key: 'postsoldout', isOnPaymentPage: true },
  { text: 'Post Booking Price Change', key: 'postpricechange', isOnPaymentPage: false },
  { text: 'Affirm Sand Box', key: 'affirmsandbox', isOnPaymentPage: true },
  { text: 'Route Animation', key: 'routeanimation', isOnPaymentPage: false },
  { text: 'CCD Debug for apps', key: 'forcePostCcd', isOnPaymentPage: true },
  { text: 'Fake Booking', key: 'isfakebooking', isOnPaymentPage: true },
];
