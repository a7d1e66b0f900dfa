import { provideTripsApp } from '../../../kit/tripsApp';
import { provideTripsStore } from '../../domain/state/tripsState';
import { store } from '../store/tripsStore';
import { publishHostBridge } from './hostBridge';
import { provideTripsScreens, type TripsScreens } from './screenTable';
import { tripsAppForKit } from './tripsAppForKit';

/**
 * Registers everything that must exist before the host calls or shows the Trips app. The store and the screens are only
 * created when they are first needed.
 */
export function prepareTrips(screens: TripsScreens): void {
  provideTripsScreens(screens);
  provideTripsApp(tripsAppForKit);
  // Placeholder. The first action creates the real store, which then replaces this one.
  provideTripsStore({ getState: () => ({}), dispatch: (action) => store.dispatch(action) });
  publishHostBridge();
}
