// What code that was written for the web site and the phone alike expects on the global object.
import { Linking, LogBox } from 'react-native';
import { refreshCookies } from '../../common/deviceCookies';
import { describeFailure, logFailure } from '../../common/safeLog';
import { statusBarHeight } from '../../platform/deviceInfo';
import { watchUnhandledRejections } from '../../platform/unhandledRejections';
import { getAllDataFromStorage } from '../config/airStorage';
import { createCookie, readCookie } from '../config/cookies';
import * as deviceStorage from '../config/deviceStorage';

const ignore = () => {};

LogBox.ignoreAllLogs();
watchUnhandledRejections((reason) => console.log('#########', describeFailure(reason)));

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
    Linking.openURL(address).catch((error) => logFailure('The link was not opened', error));
  },
  ...deviceStorage,
  createCookie,
  readCookie,
  refreshApp: null,
});

globalThis.FEATURES ??= {};
globalThis.FEATURES.PreservingClassType = true;

// Reads through the storage functions published above.
void getAllDataFromStorage();
// Callers that cannot wait for a cookie find it from here on.
refreshCookies().catch((error) => logFailure('The cookies were not read', error));
