import type { ReactNode } from 'react';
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
  /** The click on an advertisement that brought the visitor; "no-clickid-found" for none. */
  gclid?: string;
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
  /** When the call-back form is open: times such as "21:00", and how many days later the window ends. */
  isCallBackFormEnable?: { startTime: string; endTime: string; dayDiff: number };
  airlineCarouselLink?: string;
  resetAirlineOnChange?: boolean;
  PreservingClassType?: boolean;
  isGeoLocAutoSuggest?: boolean;
  displayDefaultSuggestion?: boolean;
  isRecentSearchAutoSuggest?: boolean;
  isPopularDestination?: boolean;
  islinkToExplore?: boolean;
  isLoggingQuorvelDataEnabled?: boolean;
  googleClientId?: string;
  loadLoyaltyData?: boolean;
  isSignUPV2?: boolean;
  /** A flight search may go anywhere, which opens the explore page. */
  isAnyWhereText?: boolean;
  /** A round trip that lacks only its return day is searched as one way. */
  allowEmptyReturnDate?: boolean;
  /** Pairs of places, such as "JFKLAX", that a partner serves. */
  deltaOnDList?: string[];
  otherAffiliateListMobile?: string[];
  googleAffiliateListMobile?: string[];
  crossBrandPromotion?: string;
  otherRemoteSearchURLMobile?: string;
  /** The calendar of a round trip shows the fares of single days. */
  isExtremeSearchEnabled?: boolean;
}

/** Names in eventRecord form: what is reported to the host's analytics. */
export type EventRecord = {
  Category?: string;
  Action?: string;
  Label?: unknown;
  Value?: unknown;
  Providers?: string[];
};

/** The host's experiment SDK. */
export type ExperimentSdk = {
  isInitialized?(): boolean;
  assignToTest?(
    test: string,
    fallback?: string,
    mode?: string,
  ): PromiseLike<{ variation?: string } | null | undefined>;
  logEvent?(name: string, values?: Record<string, unknown>): void;
  addAttribute?(name: string, value: unknown): void;
};

/** The host's way to its analytics services. */
export type EventBridge = {
  sendEvent?(name: string): void;
  /** Page analytics of the Trips screens; takes the finished name. */
  logSelfServeGAEvent?(name: string): void;
  logQXEvent(category: unknown, action: unknown, label: unknown, value: unknown): void;
  logGAEvent(category: unknown, action: unknown, label: unknown): void;
  logGA4Event(name: string, parameters: Record<string, unknown>): void;
  logFirebaseEvent(name: string, parameters?: Record<string, unknown>): void;
  addQXAttribute(name: string, value: unknown): void;
  addUserScopeProp?(properties: Record<string, unknown>): void;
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
  var Ombrix: ExperimentSdk | undefined;
  var NativeUtility: EventBridge | undefined;
  /** Properties that go with every page-analytics event of this process. */
  var __VQ_GA_ATTRIBUTES__: Record<string, unknown>;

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

  // Set by the flight app's root.
  var StatusBarManagerHeight: number | undefined;
  /** Tells the car add-on that it runs inside the flight app. */
  var isAirApp: boolean | undefined;
  /** The version of the site's pictures. */
  var CDN_VERSION: string | undefined;
  var CURRRENT_PATHNAME: string | undefined;

  // The host's part of the debug menu.
  var uid: string | undefined;
  var uidClickHandler: (() => void) | undefined;
  var HomeDebugMenu: ReactNode;
  /** Opens an address outside the app. */
  var openLink: ((address: string) => void) | undefined;
  /** The host's page analytics: failures of services and notable steps. */
  var AnalyticsServiceLogEvent:
    | ((event: { Category: string; Action: string; Values?: unknown }) => void)
    | undefined;
  /** Opens a page of the flight app above the host's own screens. */
  var pushAirHistory: ((location: { pathname?: string; search?: string }) => void) | undefined;
  /** Whether the flight app's root stands inside the home screen. */
  var isHomeReactNative: boolean | undefined;
  /** Hands a started search to the host's list of recent searches. */
  var saveForRecentSearch: ((record: object) => void) | undefined;
  /** Set by a host that only wants to know of searches: a valid one is stored and nothing opens. */
  var stopFlightSearch: boolean | undefined;
  /** Where a search of the web site begins, when the host has an address of its own for it. */
  var RSHUrl: string | undefined;
  /** What the host adds to the search widgets. */
  var SearchFeatures:
    | { onBeforeSearchStart?(): string | undefined; disableFillFromLocalStorage?: boolean }
    | undefined;
  var hasActiveBooking: boolean | undefined;
  /** Set by a web page that fills the search widget itself. */
  var isGCMS: boolean | undefined;
  var flightWidgetInitialState: unknown;
  var gcms_PageConfig: { widgetOtherParam?: string } | undefined;

  // Search widgets
  var AnalyticsServiceSetSessionAttribute: ((name: string, value: unknown) => void) | undefined;
  var GA4LOG: Partial<Pick<GA4Logger, 'logEvent' | 'addAttribute'>> | undefined;
  var updateRecentSearchProfile: ((form: unknown) => void) | undefined;
  /** The visitor's country, two letters. */
  var countryCode: string | undefined;
  var serverDateTime: string | number | Date | undefined;
  var dynamicPhoneNumber: string | undefined;
  /** Adds a detail to the host's crash reports. */
  var crashlyticsSetAttribute: ((name: string, value: string) => void) | undefined;
  /** The collapsed search form has been opened by a first choice. */
  var collapsibleWidgetSeen: boolean | undefined;

  // Trips
  /** The experiment and event SDK of the Trips screens. */
  var ombrixManger: ExperimentSdk | undefined;
  /** What the Trips screens may read of the host's own store. */
  var selfServeParentReducers:
    | { globalSettingsReducer?: { selectedCurrency?: Partial<Currency> | null } }
    | undefined;
}
