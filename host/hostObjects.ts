import { experiments, pageAddress } from './address';
import { listenToBookingPages, openBookings } from './Bookings';
import { logged } from './eventLog';
import { makeStore } from './globalSettings';
import { changeHost, type HostState, hostState } from './hostState';
import { openTrips } from './openTrips';
import { addRecentSearch } from './recentSearches';
import { switchToPortal } from './settings';
import { addWallets } from './wallets';

type Location = { pathname?: string; search?: string };

export function openFlightApp(location: Location): void {
  globalThis.appHistory.air.push(location);
  changeHost({ isFlightOpen: true });
}

const showPage = (page?: string) => changeHost({ page });

/**
 * Opens links to a trip in the Trips app, as a phone does. Other links go to the browser. A traveller who is not signed
 * in is asked for the e-mail address of the booking.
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

const loggedFunctions = (to: string, names: string[]) =>
  Object.fromEntries(names.map((name) => [name, logged(`${to}.${name}`)]));

const attributes: Record<string, unknown> = {};
const storeAttribute = (to: string) =>
  logged(`${to}.addAttribute`, (name: string, value: unknown) => {
    attributes[name] = value;
  });

const variationOf = (name: string, standard: string) => experiments[name] ?? standard;

/**
 * Host screens that the app opens by name. This host has none for points, deals and the wallet, and opens one of its
 * tabs instead.
 */
const screens: Record<string, Partial<HostState>> = {
  homeScreen: { tab: 'home' },
  deals: { tab: 'home' },
  rewards: { tab: 'account' },
  kestrovaWallet: { tab: 'account' },
  profileTab: { tab: 'account' },
  signin: { isSignInOpen: true },
};

/** What a host provides on the global object. Functions without a stand-in only log their calls. */
const hostObjects = {
  NativeUtility: loggedFunctions('NativeUtility', [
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
    assignToTest: logged('Ombrix.assignToTest', async (name: string, standard: string) => ({
      variation: variationOf(name, standard),
    })),
    getAssignedTestVariation: (name: string) => experiments[name],
    attributes,
    getAttributes: () => attributes,
    addAttribute: storeAttribute('Ombrix'),
    logEvent: logged('Ombrix.logEvent'),
  },
  ombrixManger: {
    getExperimentValue: async (name: string, standard: string) => variationOf(name, standard),
    addAttribute: storeAttribute('ombrixManger'),
    logEvent: logged('ombrixManger.logEvent'),
  },
  paymentSdk: loggedFunctions('paymentSdk', ['addAttribute', 'logEvent']),
  GA4LOG: loggedFunctions('GA4LOG', ['addAttribute', 'logEvent']),
  /** Stands in for the bank's check of a card (3-D Secure). It always passes. */
  Cardinal: {
    configure() {},
    setup() {},
    on: (_notice: string, answer: (data: { sessionId: string }) => void) =>
      setTimeout(() => answer({ sessionId: 'standin-check' }), 400),
  },
  aiLogger: loggedFunctions('aiLogger', ['log']),
  AnalyticsServiceLogEvent: logged('AnalyticsServiceLogEvent'),
  crashlyticsSetAttribute: logged('crashlyticsSetAttribute'),
  CONSOLE_LOG: logged('CONSOLE_LOG'),

  pushAirHistory: logged('pushAirHistory', openFlightApp),
  openLoginScreen: logged('openLoginScreen', () => changeHost({ isSignInOpen: true })),
  saveForRecentSearch: logged('saveForRecentSearch', (record: Record<string, unknown>) =>
    changeHost({ recentSearches: addRecentSearch(hostState().recentSearches, record) }),
  ),
  tripOnOtherPortal: logged('tripOnOtherPortal', switchToPortal),
  openURL: logged('openURL', showPage),
  uid: 'dev-4f1c2a90',
  uidClickHandler: logged('uidClickHandler', () => navigator.clipboard?.writeText('dev-4f1c2a90')),
  copyToClipboard: logged('copyToClipboard', (text: string) => navigator.clipboard?.writeText(text)),
  // `openAgentApp` tells the Trips app that it has a host. Its tabs to other screens work only with `navigateToScreen`.
  ...(pageAddress.trips !== 'alone' && {
    openAgentApp: logged('openAgentApp', openTrips),
    navigateToScreen: logged('navigateToScreen', (name: string) => changeHost(screens[name] ?? {})),
  }),
  pushSideMenuHistory: logged('pushSideMenuHistory', (name: string) => changeHost(screens[name] ?? {})),
  ...Object.fromEntries(
    ['resetUpcomingBestBooking', 'nativeUtilityAction', 'showNativeAppStoreRatingPopup'].map((name) => [
      name,
      logged(name),
    ]),
  ),
};

/** Must be called before the app is loaded. */
export function publishHostObjects(): void {
  Object.assign(globalThis, hostObjects);
  catchTripLinks();
  addWallets();
}

/** Must be called once the app is loaded, before any of its roots is mounted. */
export function connectToApp(): void {
  makeStore();
  // Shows the site's pages for hotels, cars and packages. An open calendar pushes the current path again, which is
  // ignored.
  let shownPath = '/';
  globalThis.appHistory.widget.listen(({ pathname, search }) => {
    if (pathname === shownPath) return;
    shownPath = pathname;
    changeHost({ sitePage: pathname.startsWith('/webview/') ? search.replace(/^\?/, '') : undefined });
  });
  listenToBookingPages();
}
