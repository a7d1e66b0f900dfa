// A minimal host. It provides only what the README describes, imports nothing of the app but its entry point, and calls
// `updateSettings` only for the portal. Start it with `?host=plain` in the URL.
import { AppRegistry } from 'react-native';

type Mounted = { unmount(): void } | undefined;

const place = document.createElement('main');
place.style.cssText = 'flex:1;min-height:0;display:flex;flex-direction:column';
let mounted: Mounted;

function show(root: string, initialProps = {}): void {
  // Delayed, since the app may call this while it handles a press on the screen that is to be unmounted.
  setTimeout(() => {
    mounted?.unmount();
    mounted = AppRegistry.runApplication(root, {
      rootTag: place,
      initialProps,
    } as never) as unknown as Mounted;
  });
}

function openFlights(location: string | { pathname?: string; search?: string }): void {
  globalThis.appHistory.air.push(location);
  show('App');
}

function addTab(label: string, open: () => void): HTMLElement {
  const tab = document.createElement('button');
  tab.textContent = label;
  tab.style.cssText = 'flex:1;min-height:48px';
  tab.onclick = open;
  return tab;
}

const address = new URLSearchParams(window.location.search);
const site = address.get('portal')?.toUpperCase() ?? 'US';

Object.assign(globalThis, {
  SERVICE_ORIGIN: window.location.origin,
  brand: site === 'KQ' ? 'kq' : 'ztr',
  uid: 'plain-host-visitor',
  Ombrix: {
    assignToTest: async (test: string, standard: string) => ({
      variation: test === 'paypal_v2' ? 'variation' : standard,
    }),
  },
  pushAirHistory: openFlights,
});
require('../index');
void globalThis.createCookie?.('site', site);
globalThis.updateSettings?.('portal', site);

/**
 * Path of the app's `widget` history. A search for hotels, cars or packages changes it to that of a site's page, and
 * leaving that page resets it.
 */
let sitePath = '/';
globalThis.appHistory.widget.listen(({ pathname, search }) => {
  // An open calendar pushes the current path again.
  if (pathname === sitePath) return;
  sitePath = pathname;
  if (pathname === '/') show('Widget');
  else show('ExternalScreen', { deeplinkURI: search });
});

function openSearch(): void {
  sitePath = '/';
  globalThis.appHistory.widget.push('/');
  show('Widget');
}

const tabs = document.createElement('nav');
tabs.style.cssText = 'display:flex';
tabs.append(
  addTab('Host: search', openSearch),
  addTab('Host: trips', () => {
    show('Trips');
    globalThis.navigateToSelfServe?.('trips');
  }),
);
const page = document.getElementById('root')!;
page.style.flexDirection = 'column';
page.append(place, tabs);

const link = address.get('link');
if (link) openFlights(`/air/clienthandler${new URL(link).search}`);
else show('Widget');
