import type { ReactNode } from 'react';
import type { Store } from 'redux';

export type BuildEnvironment = 'dev' | 'test' | 'staging' | 'production';

/** One of the currencies that prices can be shown in; the ratio stands against the portal's default currency. */
export type Currency = { code: string; symbol: string; ratio: number };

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
  /** Hotels are searched on the partner's site. */
  hotelWhiteLableRedirection?: boolean;
  /** Hotels beside a recent flight search are offered for two adults. */
  isRecentSearchBanner?: boolean;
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
  /** How the Trips app asks for a variation. */
  getExperimentValue?(test: string, fallback?: string): PromiseLike<string | null | undefined> | string;
  addAttribute?(name: string, value: unknown): void;
  /** What was set before. */
  attributes?: Record<string, unknown>;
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

export type GA4Logger = {
  logEvent(...args: unknown[]): void;
  addUserProperties(properties: unknown): void;
  addAttribute(name: string, value: unknown): void;
};

/** The host's own store, as far as the Trips app reads it. */
export type HostStoreState = {
  globalSettingsReducer?: {
    selectedCurrency?: Partial<Currency> | null;
    sessionToken?: string;
    personGuid?: string;
    kestrovaWalletEnabled?: boolean;
    homeScreenUpdate?: unknown;
  };
  userDetails?: { loyaltyData?: { CurrentTierStatus?: string } } | null;
  /** Whether a notification was read is told as a text. */
  homeScreenReducer?: { notifications?: { data?: { markAsRead?: string }[] } };
};

/** What the host sets or offers on the global object. It may leave out whatever is optional here. */
declare global {
  /** Set by the development host: all services are reached at this origin, whatever the portal. */
  var SERVICE_ORIGIN: string | undefined;
  /** Set by the development host to open the app as on a tablet. */
  var HOST_IDIOM: 'pad' | 'phone' | undefined;
  var BUILD_ENV: BuildEnvironment | '' | undefined;
  var PORTAL_ID: number;
  var culture: string;
  var brand: string | undefined;
  var theme: string | undefined;
  var FEATURES: Features;
  /** Told of every change of the currencies, while the store still changes: it must not ask the store. */
  var currencyUpdateCallback:
    | ((currencies: { currencies: Currency[] | null; selectedCurrency: Currency }) => void)
    | undefined;
  /** The host's own store, used in place of the flight app's. */
  var AIR_STORE: Store | null | undefined;
  /** Set by the host's home app, which rebases currency ratios itself. */
  var isReactHomeApp: boolean | undefined;
  var CONSOLE_LOG: ((...values: unknown[]) => void) | undefined;
  var aiLogger: { log(record: { Message: string }, error?: unknown): void } | undefined;
  /** Shows an outside page above the app. */
  var openURL: ((url?: string, title?: string) => void) | undefined;
  var APP_VERSION: string | undefined;
  var Ombrix: ExperimentSdk | undefined;
  var NativeUtility: EventBridge | undefined;
  var GA4LOG: Partial<Pick<GA4Logger, 'logEvent' | 'addAttribute'>> | undefined;
  /** How far a pressed control fades. */
  var CTA_OPACITY: number | undefined;
  /** Lets the texts of tight places follow the system's text size. */
  var allowAppFontScaling: boolean | undefined;
  var handleBack: (() => void) | undefined;
  var chatMenuClick: (() => void) | undefined;
  var openDrawer: (() => void) | undefined;
  var uid: string | undefined;
  var uidClickHandler: (() => void) | undefined;
  var HomeDebugMenu: ReactNode;
  /** The host's page analytics: failures of services and notable steps. */
  var AnalyticsServiceLogEvent:
    | ((event: { Category: string; Action: string; Values?: unknown }) => void)
    | undefined;
  /** Opens a page of the flight app above the host's own screens. */
  var pushAirHistory: ((location: { pathname?: string; search?: string }) => void) | undefined;
  /** Hands a started search to the host's list of recent searches. */
  var saveForRecentSearch: ((record: object) => void) | undefined;
  /** Set by a host that only wants to know of searches: a valid one is stored and nothing opens. */
  var stopFlightSearch: boolean | undefined;
  /** Where a search of the web site begins, when the host has an address of its own for it. */
  var RSHUrl: string | undefined;
  /** What the host adds to the search widgets. */
  var SearchFeatures:
    | {
        onBeforeSearchStart?(): string | undefined;
        disableFillFromLocalStorage?: boolean;
        /** The home screen offers no flights. */
        disableFlights?: boolean;
        /** The product that the home screen opens with, whatever was searched last. */
        defaultWidgetTab?: 'FLIGHTS' | 'VACATIONS' | 'HOTELS' | 'CARS';
      }
    | undefined;
  var hasActiveBooking: boolean | undefined;
  /** Opens the Trips app: on one of its screens, or at the booking that the record names. */
  var openAgentApp:
    | ((isOpen: boolean, page?: string | { screen: string }, target?: Record<string, unknown>) => void)
    | undefined;
  /** Shows one of the host's own screens, such as "homeScreen" or "signin". */
  var navigateToScreen: ((screen: string) => void) | undefined;
  /** Loads the home screen's trip card anew. */
  var resetUpcomingBestBooking: (() => void) | undefined;
  var showNativeAppStoreRatingPopup: (() => void) | undefined;
  /** A tablet. */
  var isIPAD: boolean | undefined;
  /** Keeps the cookies of the app out of the page that follows a booking. */
  var disableBookingNextSharedCookies: boolean | undefined;
  var AnalyticsServiceSetSessionAttribute: ((name: string, value: unknown) => void) | undefined;
  var updateRecentSearchProfile: ((form: unknown) => void) | undefined;
  /** Adds a detail to the host's crash reports. */
  var crashlyticsSetAttribute: ((name: string, value: string) => void) | undefined;
  /** The experiment and event SDK of the Trips screens. */
  var ombrixManger: ExperimentSdk | undefined;
  /** What the Trips screens may read of the host's own store. */
  var selfServeParentReducers: HostStoreState | undefined;
}
