import type { ReactNode } from 'react';
import type { Store } from 'redux';

export type BuildEnvironment = 'dev' | 'test' | 'staging' | 'production';

/**
 * Currency in which prices can be shown. `ratio` is its rate: against the US dollar in the list that the host passes,
 * against the portal's default currency after the app has converted the list.
 */
export type Currency = { code: string; symbol: string; ratio: number };

/** Switches that the host sets. Features add theirs by declaration merging or here. */
export interface Features {
  /** Opening hours of the call-back form: times such as "21:00", and the number of days after which the window ends. */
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
  /** Flight searches can go to "Anywhere", which opens the explore page. */
  isAnyWhereText?: boolean;
  /** A round trip that lacks only the return date is searched as one-way. */
  allowEmptyReturnDate?: boolean;
  /** Routes that a partner serves, such as "JFKLAX". */
  deltaOnDList?: string[];
  otherAffiliateListMobile?: string[];
  googleAffiliateListMobile?: string[];
  crossBrandPromotion?: string;
  otherRemoteSearchURLMobile?: string;
  /** The calendar of a round trip shows the fare of each day. */
  isExtremeSearchEnabled?: boolean;
  /** Hotels are searched on the partner's site. */
  hotelWhiteLableRedirection?: boolean;
  /** Hotels offered beside a recent flight search are always for two adults. */
  isRecentSearchBanner?: boolean;
}

export type EventRecord = {
  Category?: string;
  Action?: string;
  Label?: unknown;
  Value?: unknown;
  Providers?: string[];
};

export type ExperimentSdk = {
  isInitialized?(): boolean;
  assignToTest?(
    test: string,
    fallback?: string,
    mode?: string,
  ): PromiseLike<{ variation?: string } | null | undefined>;
  logEvent?(name: string, values?: Record<string, unknown>): void;
  /** Used by the Trips app to request a variation. */
  getExperimentValue?(test: string, fallback?: string): PromiseLike<string | null | undefined> | string;
  addAttribute?(name: string, value: unknown): void;
  attributes?: Record<string, unknown>;
};

/** The host's interface to its analytics services. */
export type EventBridge = {
  sendEvent?(name: string): void;
  /** Page analytics of the Trips screens. Expects the complete event name. */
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

export type HostStoreState = {
  globalSettingsReducer?: {
    selectedCurrency?: Partial<Currency> | null;
    sessionToken?: string;
    personGuid?: string;
    kestrovaWalletEnabled?: boolean;
    homeScreenUpdate?: unknown;
  };
  userDetails?: { loyaltyData?: { CurrentTierStatus?: string } } | null;
  /** `markAsRead` is a text, not a boolean. */
  homeScreenReducer?: { notifications?: { data?: { markAsRead?: string }[] } };
};

/** Globals that the host provides. The host may omit everything that is optional here. */
declare global {
  /** Set by the stand-in host. All services are then requested from this origin, whatever the portal. */
  var SERVICE_ORIGIN: string | undefined;
  /** Set by the stand-in host to run the app as on a tablet. */
  var HOST_IDIOM: 'pad' | 'phone' | undefined;
  var BUILD_ENV: BuildEnvironment | '' | undefined;
  var PORTAL_ID: number;
  var culture: string;
  var brand: string | undefined;
  var theme: string | undefined;
  var FEATURES: Features;
  /** Called on every change of the currencies, while the store is still updating. Must not read the store. */
  var currencyUpdateCallback:
    | ((currencies: { currencies: Currency[] | null; selectedCurrency: Currency }) => void)
    | undefined;
  /** The host's own store, which replaces the flight app's. */
  var AIR_STORE: Store | null | undefined;
  /** Set by the host's home app, which rebases currency ratios itself. */
  var isReactHomeApp: boolean | undefined;
  var CONSOLE_LOG: ((...values: unknown[]) => void) | undefined;
  var aiLogger: { log(record: { Message: string }, error?: unknown): void } | undefined;
  /** Shows an external page on top of the app. */
  var openURL: ((url?: string, title?: string) => void) | undefined;
  var APP_VERSION: string | undefined;
  var Ombrix: ExperimentSdk | undefined;
  var NativeUtility: EventBridge | undefined;
  var GA4LOG: Partial<Pick<GA4Logger, 'logEvent' | 'addAttribute'>> | undefined;
  /** Opacity of a pressed control. */
  var CTA_OPACITY: number | undefined;
  /** Lets texts in narrow places follow the system's text size. */
  var allowAppFontScaling: boolean | undefined;
  var handleBack: (() => void) | undefined;
  var chatMenuClick: (() => void) | undefined;
  var openDrawer: (() => void) | undefined;
  var uid: string | undefined;
  var uidClickHandler: (() => void) | undefined;
  var HomeDebugMenu: ReactNode;
  /** The host's log of failed requests and important steps. */
  var AnalyticsServiceLogEvent:
    | ((event: { Category: string; Action: string; Values?: unknown }) => void)
    | undefined;
  /** Opens a page of the flight app on top of the host's own screens. */
  var pushAirHistory: ((location: { pathname?: string; search?: string }) => void) | undefined;
  var saveForRecentSearch: ((record: object) => void) | undefined;
  /** Set by a host that only wants to know about searches. A valid search is saved, but no results open. */
  var stopFlightSearch: boolean | undefined;
  /** Base address of searches on the web site, if the host has a separate one. */
  var RSHUrl: string | undefined;
  var SearchFeatures:
    | {
        onBeforeSearchStart?(): string | undefined;
        disableFillFromLocalStorage?: boolean;
        disableFlights?: boolean;
        /** Product selected when the home screen opens, whatever was searched last. */
        defaultWidgetTab?: 'FLIGHTS' | 'VACATIONS' | 'HOTELS' | 'CARS';
      }
    | undefined;
  var hasActiveBooking: boolean | undefined;
  /**
   * Opens the Trips app, on one of its screens or at the booking that `target` names. If `isOpen` is false, leaves the
   * Trips app.
   */
  var openAgentApp:
    | ((isOpen: boolean, page?: string | { screen: string }, target?: Record<string, unknown>) => void)
    | undefined;
  /** Shows one of the host's own screens, such as "homeScreen" or "signin". */
  var navigateToScreen: ((screen: string) => void) | undefined;
  /** Reloads the trip card on the home screen. */
  var resetUpcomingBestBooking: (() => void) | undefined;
  var showNativeAppStoreRatingPopup: (() => void) | undefined;
  /** Whether the device is a tablet. */
  var isIPAD: boolean | undefined;
  /** Keeps the cookies of the app out of the page that follows a booking. */
  var disableBookingNextSharedCookies: boolean | undefined;
  var AnalyticsServiceSetSessionAttribute: ((name: string, value: unknown) => void) | undefined;
  var updateRecentSearchProfile: ((form: unknown) => void) | undefined;
  var crashlyticsSetAttribute: ((name: string, value: string) => void) | undefined;
  /** The experiment and event SDK of the Trips screens. */
  var ombrixManger: ExperimentSdk | undefined;
  /** Parts of the host's own store that the Trips screens may read. */
  var selfServeParentReducers: HostStoreState | undefined;
}
