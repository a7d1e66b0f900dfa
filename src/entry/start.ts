import { LogBox } from 'react-native';
import { frameDrawn } from '../common/frameDrawn';
import { onPersonCame, onPersonLeft } from '../common/person';
import { describeFailure, logFailure } from '../common/safeLog';
import { endSessionsElsewhere, forgetOwnCookies, provideSites } from '../common/signIn/endSession';
import { followMember } from '../common/signIn/lastMember';
import { readPresentSession } from '../common/signIn/presentSession';
import { forgetStranger } from '../flight/app/forgetPerson';
import { provideRoutes } from '../flight/config/airRoutes';
import { getAllDataFromStorage } from '../flight/config/airStorage';
import { provideServices } from '../flight/config/appServices';
import { noteOwnCurrency } from '../flight/config/chosenCurrency';
import { initTimer } from '../flight/config/settingsTimer';
import { portalSites, startSettings, updateCulture, updatePortal } from '../flight/config/startup';
import { watchUnhandledRejections } from '../platform/unhandledRejections';
import { prepareTrips } from '../trips/shell/app/prepareTrips';
import { writtenCulture } from './hostSettings';
import { publishGlobals } from './publishGlobals';
import { airRoutes } from './routes';
import { services } from './services';
import { tripsRoutes } from './tripsRoutes';

/** Selects what follows from the host's portal and culture, unless the host brought that along too. */
function followHost(): void {
  if (!globalThis.torvikSetting || !globalThis.URL_PREFIX) updatePortal(globalThis.PORTAL_ID);
  noteOwnCurrency();
  const culture = writtenCulture(globalThis.culture);
  if (globalThis.iLn)
    Object.assign(globalThis.appSettings, { pixelCulture: culture, selectedLanguage: culture });
  else updateCulture(culture);
}

const whenSomebodyCame = (follow: () => Promise<void>, failure: string) =>
  onPersonCame(() => void follow().catch((error) => logFailure(failure, error)));

/** Puts in place what the host may read or call, and the app's modules ask for, before anything is mounted. */
export function prepareApp(): void {
  provideServices(services);
  provideRoutes(airRoutes);
  startSettings();
  followHost();
  publishGlobals();
  prepareTrips(tripsRoutes);
  provideSites(portalSites);
  onPersonLeft(forgetOwnCookies);
  onPersonLeft(() => void endSessionsElsewhere());
  whenSomebodyCame(followMember, 'It is not known who was here before');
  whenSomebodyCame(forgetStranger, 'The device still keeps what is a stranger’s');
}

/** What the device keeps, for callers that cannot wait for it: stored values and the site's cookies. */
function readDevice(): void {
  void getAllDataFromStorage();
  readPresentSession().catch((error) => logFailure('The cookies were not read', error));
}

/** All that happens because the app was loaded, in order: no module acts on being imported. */
export function startApp(): void {
  LogBox.ignoreAllLogs();
  watchUnhandledRejections((reason) => console.log('#########', describeFailure(reason)));
  prepareApp();
  // A browser holds up the page when it is first asked for either. The first frame is still an empty one.
  void frameDrawn().then(frameDrawn).then(readDevice);
  void initTimer('app');
}
