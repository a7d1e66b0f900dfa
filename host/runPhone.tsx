import { AppRegistry } from 'react-native';
import { pageAddress } from './address';
import { portals, prepareGlobals, startPortal } from './beforeLoad';
import { connectToApp, openFlightApp, publishHostObjects } from './hostObjects';
import { changeHost, type Tab } from './hostState';
import { openTrips } from './openTrips';
import { Phone } from './Phone';
import { logServiceComplaints } from './serviceComplaints';
import { startSession } from './session';
import { switchTo } from './settings';

prepareGlobals();
publishHostObjects();
logServiceComplaints();
require('../index');
connectToApp();

// The app applies the skin of the portal and theme only once the host has set them.
switchTo('theme', globalThis.theme ?? 'light');
switchTo('currency', pageAddress.currency?.toUpperCase() ?? portals[startPortal]?.currency ?? 'USD');
if (pageAddress.tab === 'trips') openTrips(true);
else if (pageAddress.tab) changeHost({ tab: pageAddress.tab as Tab });
if (pageAddress.open) {
  const [pathname, search = ''] = pageAddress.open.split(/\?(.*)/);
  openFlightApp({ pathname, search });
}

startSession(pageAddress.user).catch((error) =>
  console.warn('host: failed to start the session:', error.message),
);

AppRegistry.registerComponent('Host', () => Phone);
AppRegistry.runApplication('Host', { rootTag: document.getElementById('root') } as never);
