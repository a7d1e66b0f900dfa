import type { Store } from 'redux';
import type { ILn } from '../data/resources/en-us';
import type { TorvikSetting } from '../data/settings';

export type DeviceKind = 'android' | 'ipad';
export type BuildEnvironment = 'dev' | 'test' | 'staging' | 'production';

/** One of the currencies that prices can be shown in; the ratio stands against the portal's default currency. */
export type Currency = { code: string; symbol: string; ratio: number };

/** The host's settings record. The host and the app both write to it. */
export type AppSettings = {
  isGDPR: boolean;
  portalId: number;
  pixelCulture: string;
  selectedLanguage: string;
  affiliateId: string;
  vqSubAffiliate: string;
  displaySymbol: string;
  displayCurrency: string;
  displayRatio: string;
  DefaultCurrency: string;
  DefaultCurrencySymbol: string;
  DefaultCurrencyRatio?: number;
  dynamicPhoneNumber: string;
  enableLiveChat: boolean;
  selectedCurrency: Currency;
  AppBannerUrl: string;
  ShowCallUsSection: boolean;
  affiliateCookie: string;
  socialNudgeServiceUrl: string;
  AkamaiCountryCode?: string;
  currencies?: Currency[];
  showUSDSymbolToNonUS?: boolean;
  DisplayFrCaSymbol?: boolean;
};

/** Switches that the host sets. Features add theirs by declaration merging or here. */
export interface Features {
  resetAirlineOnChange?: boolean;
  PreservingClassType?: boolean;
  isGeoLocAutoSuggest?: boolean;
  displayDefaultSuggestion?: boolean;
  isRecentSearchAutoSuggest?: boolean;
  googleClientId?: string;
  loadLoyaltyData?: boolean;
  isSignUPV2?: boolean;
}

/** Names in eventRecord form: what is reported to the host's analytics. */
export type EventRecord = {
  Category?: string;
  Action?: string;
  Label?: unknown;
  Value?: unknown;
  Providers?: string[];
};

type FacebookAnswer = { status?: string; authResponse?: { accessToken: string } | null };
type FacebookClient = {
  getLoginStatus(callback: (answer: FacebookAnswer) => void, fresh: boolean): void;
  login(callback: (answer: FacebookAnswer) => void, options: { scope: string }): void;
};
type GoogleClient = {
  auth: { authorize(request: object, callback: (result?: { id_token?: string }) => void): void };
};

export type GA4Logger = {
  logEvent(...args: unknown[]): void;
  addUserProperties(properties: unknown): void;
  addAttribute(name: string, value: unknown): void;
};

/**
 * Everything that the host and the app share on the global object. It is read at the moment of use, since the
 * host changes it while the app runs. What the host may leave out is optional here.
 */
declare global {
  /** Set by the development host: all services are reached at this origin, whatever the portal. */
  var SERVICE_ORIGIN: string | undefined;
  /** Set by the development host to open the app as on a tablet. */
  var HOST_IDIOM: 'pad' | 'phone' | undefined;
  /** Published for the host, which tells the app by it what changed. */
  var updateSettings: ((kind: string, ...values: unknown[]) => void) | undefined;
  var BUILD_ENV: BuildEnvironment | '' | undefined;
  var PORTAL_ID: number;
  var culture: string;
  var device: DeviceKind;
  var device_type: DeviceKind;
  var platform: string;
  var DOMAIN: string;
  var URL_PREFIX: string;
  var brand: string | undefined;
  var theme: string | undefined;
  var appSettings: AppSettings;
  var torvikSetting: TorvikSetting;
  var iLn: ILn;
  var FEATURES: Features;
  var refreshApp: (() => void) | null | undefined;
  /** Told of every change of the currencies, while the store still changes: it must not ask the store. */
  var currencyUpdateCallback:
    | ((currencies: { currencies: Currency[] | null; selectedCurrency: Currency }) => void)
    | undefined;
  /** The host's own store, used in place of the flight app's. */
  var AIR_STORE: Store | null | undefined;
  var refreshSettings: ((force?: boolean, mode?: string) => Promise<void>) | undefined;
  /** Set by the host's home app, which rebases currency ratios itself. */
  var isReactHomeApp: boolean | undefined;
  /** The screen that opened the host's sign-in: "IRPopup" or "". */
  var irModuleSource: string | undefined;
  var DEBUG_OPTIONS: Record<string, unknown> | undefined;
  var skeleton: string | undefined;
  /** The lender's script object; a web page around the app may hold one. */
  var affirm: { ui?: { ready?(then: () => void): void; refresh?(): void } } | undefined;
  var CONSOLE_LOG: ((...values: unknown[]) => void) | undefined;
  var aiLogger: { log(record: { Message: string }, error?: unknown): void } | undefined;
  /** Shows an outside page above the app. */
  var openURL: ((url?: string, title?: string) => void) | undefined;
  /** The signed-in traveller's id at the profile service. */
  var pguid: string | undefined;
  /** The tag manager's list; on the phone nobody reads it. */
  var dataLayer: unknown[] | undefined;
  var createCookie:
    | ((name: string, value: unknown, days?: number, hostOnly?: boolean) => Promise<void>)
    | undefined;
  var readCookie: ((name: string) => Promise<string | null>) | undefined;
  var APP_VERSION: string | undefined;
  /** Set by a deep link: search, listing and verification go to the flight-search services from then on. */
  var enabledFlightSearch: boolean | undefined;
  /** When each running timer of the checkout started, in milliseconds. */
  var timers: Record<string, number | undefined> | undefined;

  // The flight app's storage, published by its root.
  var getDataFromLocalStorage: <Value = unknown>(key?: string | null) => Promise<Value | null>;
  var saveInLocalStorage: (key: string | null | undefined, value: unknown) => Promise<void>;
  var getDataFromSessionStorage: <Value = unknown>(key?: string | null) => Value | null;
  var saveInSessionStorage: (key: string | null | undefined, value: unknown) => void;
  var removeFromSessionStorage: (key: string) => void;
  /** Session values for when that storage is missing or fails. */
  var _VQSTORE: Record<string, unknown> | undefined;
  /** The host's experiment SDK. */
  var Ombrix: { logEvent?(name: string, values?: Record<string, unknown>): void } | undefined;

  /** Classic page analytics; on the phone its operations do nothing. */
  var gaEventTracking:
    | {
        eventAction(...values: unknown[]): void;
        pushEvent(): void;
        gaTrackPageView(name: string, address: string): void;
        pushPageViewEvent(): void;
      }
    | undefined;

  // Offered by a web page around the app, never by the phone.
  var continentCode: string | undefined;
  var isGDPR: boolean | undefined;
  var loginCallBack: ((session: unknown) => void) | undefined;
  var logoutCallBack: (() => void) | undefined;
  var grecaptcha: { execute?(siteKey: string, options: { action: string }): PromiseLike<string> } | undefined;
  var FB: FacebookClient | undefined;
  var gapi: GoogleClient | undefined;
  var GTMFlight:
    | { Param: Record<string, unknown>; populateAirSearch(): void; populateAirBook(): void }
    | undefined;
  var VQ_GA4LOGGER: ((provider: string) => GA4Logger) | undefined;
  /** How far a pressed control fades. */
  var CTA_OPACITY: number | undefined;
  /** Opens an address outside the app. */
  var openLink: ((address: string) => void) | undefined;
}
