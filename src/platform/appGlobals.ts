import type { Store } from 'redux';
import type { MemoryHistory } from '../common/links/createMemoryHistory';
import type { ILn } from '../data/resources/en-us';
import type { TorvikSetting } from '../data/settings';
import type { Currency } from './hostGlobals';

export type DeviceKind = 'android' | 'ipad';

/** Settings of the current visit. The app creates the record, and the host may add to it. */
export type AppSettings = {
  isGDPR: boolean;
  portalId: number;
  pixelCulture: string;
  selectedLanguage: string;
  affiliateId: string;
  vqSubAffiliate: string;
  /** ID of the click on an advertisement that brought the visitor, or "no-clickid-found". */
  gclid?: string;
  displaySymbol: string;
  displayCurrency: string;
  /** Value of one US dollar in the displayed currency, or "1" as long as no rate is known. */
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
  /** Currencies as provided by the host. Missing if the host gives no rate for the site's own currency. */
  currencies?: Currency[];
  showUSDSymbolToNonUS?: boolean;
  /** Where the visitor came from, such as "sem-channel". */
  ChannelName?: string;
  ApplicationId?: number;
  /** The currency of the visitor's own country. */
  localCurrency?: Currency;
  DisplayFrCaSymbol?: boolean;
  /** IP address of the visitor, as seen by the site and by its proxy. */
  clientIP?: string;
  IP?: string;
};

/** Current location in a part of the app, which the host may watch and change. */
type HostHistory = Pick<MemoryHistory, 'location' | 'push' | 'goBack' | 'listen'>;

/** Globals that the app sets, for the host and for itself. Features declare their own globals beside their code. */
declare global {
  /** Called by the host to notify the app of changes. */
  var updateSettings: ((kind: string, ...values: unknown[]) => void) | undefined;
  var appHistory: {
    /** Pages of the flight app. */
    readonly air: HostHistory;
    /** Pages that the home screen's searches for hotels, cars and packages open. */
    readonly widget: HostHistory;
    /** Pages for finding a booking. */
    readonly myTrips: HostHistory;
  };
  /** Creates a store from the app's slices and the host's own ones, for `AIR_STORE`. */
  var nativeStore: (
    initialState?: object | null,
    slices?: Record<string, (state: never, action: never) => unknown>,
  ) => { store: Store };
  var device: DeviceKind;
  var device_type: DeviceKind;
  var platform: string;
  var DOMAIN: string;
  var URL_PREFIX: string;
  var appSettings: AppSettings;
  var torvikSetting: TorvikSetting;
  var iLn: ILn;
  var refreshApp: (() => void) | null | undefined;
  var refreshSettings: ((force?: boolean, mode?: string) => Promise<void>) | undefined;
  /** The screen that opened the host's sign-in: "IRPopup" or "". */
  var irModuleSource: string | undefined;
  var DEBUG_OPTIONS: Record<string, unknown> | undefined;
  /** ID of the signed-in traveller in the profile service. */
  var pguid: string | undefined;
  /** Event list of the tag manager. Nothing reads it on the phone. */
  var dataLayer: unknown[] | undefined;
  var createCookie:
    | ((name: string, value: unknown, days?: number, hostOnly?: boolean) => Promise<void>)
    | undefined;
  var readCookie: ((name: string) => Promise<string | null>) | undefined;
  /** Set by a deep link. From then on, search, listing and verification use the flight-search services. */
  var enabledFlightSearch: boolean | undefined;
  /** Whether the checkout sells bags. Updated with every payment response. */
  var enableBaggage: boolean | undefined;
  /** Last promo or gift-card code that was tried. Read again after a sign-in. */
  var lastPromoCodeApplied: string | undefined;
  /** Start time of each running timer of the checkout, in ms. */
  var timers: Record<string, number | undefined> | undefined;
  var getDataFromLocalStorage: <Value = unknown>(key?: string | null) => Promise<Value | null>;
  var saveInLocalStorage: (key: string | null | undefined, value: unknown) => Promise<void>;
  var getDataFromSessionStorage: <Value = unknown>(key?: string | null) => Value | null;
  var saveInSessionStorage: (key: string | null | undefined, value: unknown) => void;
  var removeFromSessionStorage: (key: string) => void;
  /** Session values, used if the session storage is missing or fails. */
  var _VQSTORE: Record<string, unknown> | undefined;
  /** Properties sent with every page-analytics event of this process. */
  var __VQ_GA_ATTRIBUTES__: Record<string, unknown>;
  /** Classic page analytics. Its functions do nothing on the phone. */
  var gaEventTracking:
    | {
        eventAction(...values: unknown[]): void;
        gaTrackPageView(name: string, address: string): void;
        pushEvent(): void;
        pushPageViewEvent(): void;
      }
    | undefined;
  var StatusBarManagerHeight: number | undefined;
  /** Whether the car add-on runs inside the flight app. */
  var isAirApp: boolean | undefined;
  /** The version of the site's pictures. */
  var CDN_VERSION: string | undefined;
  var CURRRENT_PATHNAME: string | undefined;
  /** Opens an address outside the app. */
  var openLink: ((address: string) => void) | undefined;
  /** Whether the flight app runs inside the home screen. */
  var isHomeReactNative: boolean | undefined;
  /** Whether the traveller has already expanded the collapsed search form by choosing a place. */
  var collapsibleWidgetSeen: boolean | undefined;
}
