import { AppRegistry } from 'react-native';
import { pageAddress } from './address';
import { portals, prepareGlobals, startPortal } from './beforeLoad';
import { openFlightApp, publishHostObjects } from './hostObjects';
import { changeHost, type Tab } from './hostState';
import { Phone } from './Phone';
import { watchServices } from './serviceComplaints';
import { restoreSession, signIn } from './session';
import { switchTo } from './settings';

prepareGlobals();
publishHostObjects();
watchServices();
require('../index');

// The skin follows portal and theme from the first time on that the host names them.
switchTo('theme', globalThis.theme ?? 'light');
switchTo('currency', pageAddress.currency?.toUpperCase() ?? portals[startPortal]?.currency ?? 'USD');
if (pageAddress.tab) changeHost({ tab: pageAddress.tab as Tab });
if (pageAddress.open) {
  const [pathname, search = ''] = pageAddress.open.split(/\?(.*)/);
  openFlightApp({ pathname, search });
}

async function start(): Promise<void> {
  if (pageAddress.user) await signIn(pageAddress.user, 'demo');
  else await restoreSession();
}
start().catch((error) => console.warn('host: nobody is signed in:', error.message));

AppRegistry.registerComponent('Host', () => Phone);
AppRegistry.runApplication('Host', { rootTag: document.getElementById('root') } as never);
