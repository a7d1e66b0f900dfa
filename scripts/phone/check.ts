// Starts the phone bundles like a host, mounts each root component and loads every module. Fails on code that only runs
// in a browser, on native modules that a project with this app does not contain, and on roots that do not show their
// text.
import { basename } from 'node:path';
import type { Platform } from './natives';
import { type Phone, startPhone } from './phone';
import { openNextTrip, openTrips, startServices, waitFor } from './steps';

const inAMonth = new Date(Date.now() + 30 * 86_400_000).toISOString().slice(0, 10).replaceAll('-', '');

/** A text that each root component shows, and how to open it. */
const roots: Record<string, [text: string, open?: (phone: Phone) => unknown]> = {
  App: [
    'Recommended results',
    ({ app, mount }) => {
      app.appHistory.air.push({ pathname: '/air/clienthandler', search: `?ad=1&segments=LAXJFK${inAMonth}` });
      mount('App');
    },
  ],
  Widget: ['Search flights'],
  Trips: ['What can we help you with?', async (phone) => phone.press(await openTrips(phone))],
  ExternalScreen: [
    'best hotel deals',
    ({ app, mount }) => {
      const deeplinkURI = `${app.SERVICE_ORIGIN}/remotesearch`;
      app.appHistory.widget.push({ pathname: '/webview/hotel', search: deeplinkURI });
      mount('ExternalScreen', { deeplinkURI });
    },
  ],
  UpcomingTripCard: ['View flight details', openNextTrip],
  XRWGetUserDetails: ['Send itinerary'],
  XRWEmailItineraryScreen: ['Which itinerary'],
  XRWMyBookingsScreen: ['Try again'],
};

function loadAllModules({ app, faults }: Phone): void {
  // Reads every global by name, as the app does, since some are created on first read.
  for (const name of Object.getOwnPropertyNames(app)) void app[name];
  const isEnd = () => faults.at(-1)?.includes('Requiring unknown module');
  for (let id = 0; !isEnd(); id++) app.__r(id);
  faults.pop();
}

async function main(): Promise<void> {
  const { server, origin } = await startServices();
  for (const script of process.argv.slice(2)) {
    const platform: Platform = basename(script).startsWith('ios') ? 'ios' : 'android';
    const start = () =>
      startPhone(platform, script, { SERVICE_ORIGIN: origin, BUILD_ENV: 'dev', openAgentApp() {} });
    for (const [name, [text, open = ({ mount }: Phone) => mount(name)]] of Object.entries(roots)) {
      const phone = start();
      await open(phone);
      await waitFor(
        phone,
        () => phone.views().length && phone.text().includes(text),
        `"${text}" in ${name} (${platform})`,
      );
      phone.unmount();
      await waitFor(phone, () => !phone.views().length, `${name} to unmount (${platform})`);
      if (phone.faults.length) throw new Error(`${platform}, ${name}:\n${phone.faults.join('\n')}`);
      console.log(`${platform}: ${name} mounts and unmounts without errors`);
    }
    const phone = start();
    loadAllModules(phone);
    if (phone.faults.length)
      throw new Error(`${platform}: some modules fail to load:\n${phone.faults.join('\n')}`);
    console.log(`${platform}: all modules load`);
  }
  server.close();
  // The apps that were started would keep the process alive.
  process.exit();
}

main().catch((error) => {
  console.error(error.message);
  process.exit(1);
});
