import { LogBox } from 'react-native';
import { waitForFrame } from '../common/async/waitForFrame';
import { onPersonLeft, onPersonSignedIn } from '../common/person';
import { describeFailure, logFailure } from '../common/safeLog';
import { endSessionsElsewhere, forgetOwnCookies, provideSites } from '../common/signIn/endSession';
import { updateLastMember } from '../common/signIn/lastMember';
import { readPresentSession } from '../common/signIn/presentSession';
import { forgetFormerMember } from '../flight/app/forgetPerson';
import { provideRoutes } from '../flight/config/airRoutes';
import { getAllDataFromStorage } from '../flight/config/airStorage';
import { provideServices } from '../flight/config/appServices';
import { recordSiteCurrency } from '../flight/config/chosenCurrency';
import { initTimer } from '../flight/config/settingsTimer';
import { portalSites, startSettings, updateCulture, updatePortal } from '../flight/config/startup';
import { watchUnhandledRejections } from '../platform/unhandledRejections';
import { prepareTrips } from '../trips/shell/app/prepareTrips';
import { normalizeCulture } from './hostSettings';
import { publishGlobals } from './publishGlobals';
import { airRoutes } from './routes';
import { services } from './services';
import { tripsRoutes } from './tripsRoutes';

/** Selects the settings and texts for the host's portal and culture, unless the host has provided them. */
function applyHostSettings(): void {
  if (!globalThis.torvikSetting || !globalThis.URL_PREFIX) updatePortal(globalThis.PORTAL_ID);
  recordSiteCurrency();
  const culture = normalizeCulture(globalThis.culture);
  if (globalThis.iLn)
    Object.assign(globalThis.appSettings, { pixelCulture: culture, selectedLanguage: culture });
  else updateCulture(culture);
}

const afterEachSignIn = (follow: () => Promise<void>, failure: string) =>
  onPersonSignedIn(() => void follow().catch((error) => logFailure(failure, error)));

/** Sets up everything that the host and the app's modules rely on before a root is mounted. */
export function prepareApp(): void {
  provideServices(services);
  provideRoutes(airRoutes);
  startSettings();
  applyHostSettings();
  publishGlobals();
  prepareTrips(tripsRoutes);
  provideSites(portalSites);
  onPersonLeft(forgetOwnCookies);
  onPersonLeft(() => void endSessionsElsewhere());
  afterEachSignIn(updateLastMember, 'Failed to update the record of the last member');
  afterEachSignIn(forgetFormerMember, 'Failed to remove the data of the former member');
}

/** Preloads the stored values and the site's cookies for callers that cannot wait for them. */
function preloadDeviceData(): void {
  void getAllDataFromStorage();
  readPresentSession().catch((error) => logFailure('Failed to read the session cookie', error));
}

/**
 * Runs everything that must happen when the app is loaded, in order. Modules must not have side effects when they are
 * imported.
 */
export function startApp(): void {
  LogBox.ignoreAllLogs();
  watchUnhandledRejections((reason) => console.log('#########', describeFailure(reason)));
  prepareApp();
  // In a browser, the first access to storage or cookies blocks the page. Waits for two frames, because the first one
  // is still empty.
  void waitForFrame().then(waitForFrame).then(preloadDeviceData);
  void initTimer('app');
}
