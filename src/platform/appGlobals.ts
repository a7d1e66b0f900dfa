import type { Store } from 'redux';
import type { MemoryHistory } from '../common/createMemoryHistory';
import type { ILn } from '../data/resources/en-us';
import type { TorvikSetting } from '../data/settings';
import type { Currency } from './hostGlobals';

export type DeviceKind = 'android' | 'ipad';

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
  /** Against the US dollar; "1" while nobody has told a rate. */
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
  /** As the host has named them, where they tell what the site's own is worth. */
  currencies?: Currency[];
  showUSDSymbolToNonUS?: boolean;
  /** Where the visitor came from, such as "sem-channel". */
  ChannelName?: string;
  ApplicationId?: number;
  /** The currency of the visitor's own country. */
  localCurrency?: Currency;
  DisplayFrCaSymbol?: boolean;
  /** The visitor's address, as the site and as its proxy see it. */
  clientIP?: string;
  IP?: string;
};

/** Where a part of the app is, as its host may follow and change it. */
type HostHistory = Pick<MemoryHistory, 'location' | 'push' | 'goBack' | 'listen'>;

/** What the app puts on the global object, for the host and for itself. A feature declares its own beside its code. */
declare global {
  /** Published for the host, which tells the app by it what changed. */
  var updateSettings: ((kind: string, ...values: unknown[]) => void) | undefined;
  var appHistory: {
    /** The flight app's pages. */
    readonly air: HostHistory;
    /** What the home screen's searches for hotels, cars and packages lead to. */
    readonly widget: HostHistory;
    /** The pages that find a booking. */
    readonly myTrips: HostHistory;
  };
  /** Makes a store of the app's slices and the host's own, for `AIR_STORE`. */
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
  /** The signed-in traveller's id at the profile service. */
  var pguid: string | undefined;
  /** The tag manager's list; on the phone nobody reads it. */
  var dataLayer: unknown[] | undefined;
  var createCookie:
    | ((name: string, value: unknown, days?: number, hostOnly?: boolean) => Promise<void>)
    | undefined;
  var readCookie: ((name: string) => Promise<string | null>) | undefined;
  /** Set by a deep link: search, listing and verification go to the flight-search services from then on. */
  var enabledFlightSearch: boolean | undefined;
  /** Whether the checkout sells bags; set with each payment answer. */
  var enableBaggage: boolean | undefined;
  /** The last promo or gift-card code that was tried; read again after a sign-in. */
  var lastPromoCodeApplied: string | undefined;
  /** When each running timer of the checkout started, in milliseconds. */
  var timers: Record<string, number | undefined> | undefined;
  var getDataFromLocalStorage: <Value = unknown>(key?: string | null) => Promise<Value | null>;
  var saveInLocalStorage: (key: string | null | undefined, value: unknown) => Promise<void>;
  var getDataFromSessionStorage: <Value = unknown>(key?: string | null) => Value | null;
  var saveInSessionStorage: (key: string | null | undefined, value: unknown) => void;
  var removeFromSessionStorage: (key: string) => void;
  /** Session values for when that storage is missing or fails. */
  var _VQSTORE: Record<string, unknown> | undefined;
  /** Properties that go with every page-analytics event of this process. */
  var __VQ_GA_ATTRIBUTES__: Record<string, unknown>;
  /** Classic page analytics; on the phone its operations do nothing. */
  var gaEventTracking:
    | {
        eventAction(...values: unknown[]): void;
        gaTrackPageView(name: string, address: string): void;
        pushEvent(): void;
        pushPageViewEvent(): void;
      }
    | undefined;
  var StatusBarManagerHeight: number | undefined;
  /** Tells the car add-on that it runs inside the flight app. */
  var isAirApp: boolean | undefined;
  /** The version of the site's pictures. */
  var CDN_VERSION: string | undefined;
  var CURRRENT_PATHNAME: string | undefined;
  /** Opens an address outside the app. */
  var openLink: ((address: string) => void) | undefined;
  /** Whether the flight app's root stands inside the home screen. */
  var isHomeReactNative: boolean | undefined;
  /** The collapsed search form has been opened by a first choice. */
  var collapsibleWidgetSeen: boolean | undefined;
}
