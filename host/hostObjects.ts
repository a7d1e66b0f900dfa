import { experiments, pageAddress } from './address';
import { followBookings, openBookings } from './Bookings';
import { noted } from './eventLog';
import { makeStore } from './globalSettings';
import { changeHost, type HostState, hostState } from './hostState';
import { openTrips } from './openTrips';
import { keepRecentSearch } from './recentSearches';
import { switchToPortal } from './settings';
import { addWallets } from './wallets';

type Location = { pathname?: string; search?: string };

export function openFlightApp(location: Location): void {
  globalThis.appHistory.air.push(location);
  changeHost({ isFlightOpen: true });
}

const showPage = (page?: string) => changeHost({ page });

/**
 * A phone hands a link to a trip back to the app that shows trips; any other page is shown by its browser. Who is not
 * signed in finds the trip by the e-mail address that it was booked with.
 */
function catchTripLinks(): void {
  const { open } = window;
  window.open = (address, ...place) => {
    const guid = /\/tripnext\/([\w-]+)/.exec(String(address))?.[1];
    if (!guid) return open.call(window, address, ...place);
    if (hostState().user) openTrips(true, 'booking', { guid, deepLinkType: 'confirmation' });
    else {
      changeHost({ isFlightOpen: false });
      openBookings('/mytrips/find');
    }
    return null;
  };
}

const notes = (to: string, names: string[]) =>
  Object.fromEntries(names.map((name) => [name, noted(`${to}.${name}`)]));

const attributes: Record<string, unknown> = {};
const keepAttribute = (to: string) =>
  noted(`${to}.addAttribute`, (name: string, value: unknown) => {
    attributes[name] = value;
  });

const variationOf = (name: string, standard: string) => experiments[name] ?? standard;

/** Where the tabs of the Trips app lead. This host has no screens for points, deals and wallet. */
const screens: Record<string, Partial<HostState>> = {
  homeScreen: { tab: 'home' },
  deals: { tab: 'home' },
  rewards: { tab: 'account' },
  kestrovaWallet: { tab: 'account' },
  profileTab: { tab: 'account' },
  signin: { isSignInOpen: true },
};

/** What a host offers on the global object. A host function without a stand-in only notes its call. */
const hostObjects = {
  NativeUtility: notes('NativeUtility', [
    'sendEvent',
    'logQXEvent',
    'logGAEvent',
    'logGA4Event',
    'logFirebaseEvent',
    'addQXAttribute',
    'addUserScopeProp',
    'logSelfServeGAEvent',
  ]),
  Ombrix: {
    isInitialized: () => true,
    assignToTest: noted('Ombrix.assignToTest', async (name: string, standard: string) => ({
      variation: variationOf(name, standard),
    })),
    getAssignedTestVariation: (name: string) => experiments[name],
    attributes,
    getAttributes: () => attributes,
    addAttribute: keepAttribute('Ombrix'),
    logEvent: noted('Ombrix.logEvent'),
  },
  ombrixManger: {
    getExperimentValue: async (name: string, standard: string) => variationOf(name, standard),
    addAttribute: keepAttribute('ombrixManger'),
    logEvent: noted('ombrixManger.logEvent'),
  },
  paymentSdk: notes('paymentSdk', ['addAttribute', 'logEvent']),
  GA4LOG: notes('GA4LOG', ['addAttribute', 'logEvent']),
  /** The check of a card by its bank. Here the bank asks nothing. */
  Cardinal: {
    configure() {},
    setup() {},
    on: (_notice: string, answer: (data: { sessionId: string }) => void) =>
      setTimeout(() => answer({ sessionId: 'standin-check' }), 400),
  },
  aiLogger: notes('aiLogger', ['log']),
  AnalyticsServiceLogEvent: noted('AnalyticsServiceLogEvent'),
  crashlyticsSetAttribute: noted('crashlyticsSetAttribute'),
  CONSOLE_LOG: noted('CONSOLE_LOG'),

  pushAirHistory: noted('pushAirHistory', openFlightApp),
  openLoginScreen: noted('openLoginScreen', () => changeHost({ isSignInOpen: true })),
  saveForRecentSearch: noted('saveForRecentSearch', (record: Record<string, unknown>) =>
    changeHost({ recentSearches: keepRecentSearch(hostState().recentSearches, record) }),
  ),
  tripOnOtherPortal: noted('tripOnOtherPortal', switchToPortal),
  openURL: noted('openURL', showPage),
  uid: 'dev-4f1c2a90',
  uidClickHandler: noted('uidClickHandler', () => navigator.clipboard?.writeText('dev-4f1c2a90')),
  copyToClipboard: noted('copyToClipboard', (text: string) => navigator.clipboard?.writeText(text)),
  // By these the Trips app knows that it has a host, and which tabs lead somewhere.
  ...(pageAddress.trips !== 'alone' && {
    openAgentApp: noted('openAgentApp', openTrips),
    navigateToScreen: noted('navigateToScreen', (name: string) => changeHost(screens[name] ?? {})),
  }),
  pushSideMenuHistory: noted('pushSideMenuHistory', (name: string) => changeHost(screens[name] ?? {})),
  ...Object.fromEntries(
    ['resetUpcomingBestBooking', 'nativeUtilityAction', 'showNativeAppStoreRatingPopup'].map((name) => [
      name,
      noted(name),
    ]),
  ),
};

/** Called before the app starts. */
export function publishHostObjects(): void {
  Object.assign(globalThis, hostObjects);
  catchTripLinks();
  addWallets();
}

/** Called once the app has started, before any of it is mounted. */
export function followApp(): void {
  makeStore();
  // The home screen shows the site's pages for hotels, cars and packages. Open calendars mark the path that is there.
  let shown = '/';
  globalThis.appHistory.widget.listen(({ pathname, search }) => {
    if (pathname === shown) return;
    shown = pathname;
    changeHost({ sitePage: pathname.startsWith('/webview/') ? search.replace(/^\?/, '') : undefined });
  });
  followBookings();
}
