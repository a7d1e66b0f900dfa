import { openLink } from '../common/links/outsideAddress';
import { createCookie, readCookie } from '../common/storage/deviceCookies';
import { refreshRoots } from '../common/ui/mountedRoots';
import { hostStore } from '../flight/app/hostStore';
import { airHistory } from '../flight/config/airHistory';
import * as deviceStorage from '../flight/config/deviceStorage';
import { refreshSettings } from '../flight/config/settingsTimer';
import { setfeatures } from '../flight/config/widgetSettingsBridge';
import { myTripsHistory } from '../flight/webcommon/findBooking/http';
import { createQueuedLogger } from '../flight/webcommon/login/ga4Logger';
import { statusBarHeight } from '../platform/deviceInfo';
import { widgetHistory } from '../search/client/history';
import { updateSettings } from './hostSettings';

const ignore = () => {};

/** Each history is created when the host or a screen first reads it. */
const appHistory: typeof globalThis.appHistory = {
  get air() {
    return airHistory;
  },
  get widget() {
    return widgetHistory;
  },
  get myTrips() {
    return myTripsHistory.default;
  },
};

/** Sets the globals that the host reads, and those that code shared with the web site expects. */
export function publishGlobals(): void {
  Object.assign(globalThis, {
    platform: 'native',
    StatusBarManagerHeight: statusBarHeight(),
    isAirApp: true,
    dataLayer: [],
    gaEventTracking: {
      eventAction: ignore,
      pushEvent: ignore,
      gaTrackPageView: ignore,
      pushPageViewEvent: ignore,
    },
    DEBUG_OPTIONS: {},
    scrollTo: ignore,
    openLink,
    ...deviceStorage,
    createCookie,
    readCookie,
    appHistory,
    nativeStore: hostStore,
    refreshApp: refreshRoots,
    updateSettings,
    refreshSettings,
    VQGA4: (provider: string) => createQueuedLogger(provider),
  });
  setfeatures();
}
