import { services } from '../src/entry/services';
import { type AppServices, provideServices } from '../src/flight/config/appServices';

/** Replaces some of the app's services for a test. All others are reset to the app's own. */
export function replaceServices(changes: Partial<AppServices>): void {
  const changed = Object.entries(changes).map(([name, service]) => [name, () => service]);
  provideServices({ ...services, ...Object.fromEntries(changed) });
}
