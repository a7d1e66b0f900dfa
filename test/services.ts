import { services } from '../src/entry/services';
import { type AppServices, provideServices } from '../src/flight/config/appServices';

/** Puts a test's own services in the place of the app's; those that it leaves out are the app's again. */
export function replaceServices(changes: Partial<AppServices>): void {
  const changed = Object.entries(changes).map(([name, service]) => [name, () => service]);
  provideServices({ ...services, ...Object.fromEntries(changed) });
}
