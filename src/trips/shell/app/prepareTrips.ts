import { provideTripsApp } from '../../../kit/tripsApp';
import { provideTripsStore } from '../../domain/state/tripsState';
import { store } from '../store/tripsStore';
import { publishHostBridge } from './hostBridge';
import { provideTripsScreens, type TripsScreens } from './screenTable';
import { tripsFront } from './tripsFront';

/** What the Trips app needs before the host calls it or shows it. Nothing of it runs until then. */
export function prepareTrips(screens: TripsScreens): void {
  provideTripsScreens(screens);
  provideTripsApp(tripsFront);
  // The store takes its own place here as soon as an action makes it.
  provideTripsStore({ getState: () => ({}), dispatch: (action) => store.dispatch(action) });
  publishHostBridge();
}
