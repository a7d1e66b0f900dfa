import './beforeLoad';
import { openFlightApp } from './hostObjects';
import '../index';
import './ListingStandIn';
import { AppRegistry } from 'react-native';
import { pageAddress } from './address';
import { portals, startPortal } from './beforeLoad';
import { changeHost, type Tab } from './hostState';
import { Phone } from './Phone';
import { restoreSession, signIn } from './session';
import { switchTo } from './settings';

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
