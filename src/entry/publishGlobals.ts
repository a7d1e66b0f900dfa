import { Linking } from 'react-native';
import { createCookie, readCookie } from '../common/deviceCookies';
import { refreshRoots } from '../common/mountedRoots';
import { asUri } from '../common/outsideAddress';
import { logFailure } from '../common/safeLog';
import * as deviceStorage from '../flight/config/deviceStorage';
import { refreshSettings } from '../flight/config/settingsTimer';
import { setfeatures } from '../flight/config/widgetSettingsBridge';
import { createQueuedLogger } from '../flight/webcommon/login/ga4Logger';
import { statusBarHeight } from '../platform/deviceInfo';
import { updateSettings } from './hostSettings';

const ignore = () => {};

/** Puts on the global object what the host, and code written for the web site and the phone alike, expect there. */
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
    openLink: (address: string) => {
      Linking.openURL(asUri(address)).catch((error) => logFailure('The link was not opened', error));
    },
    ...deviceStorage,
    createCookie,
    readCookie,
    refreshApp: refreshRoots,
    updateSettings,
    refreshSettings,
    VQGA4: (provider: string) => createQueuedLogger(provider),
  });
  setfeatures();
  globalThis.FEATURES.PreservingClassType = true;
}
