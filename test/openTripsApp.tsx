/*
 * Sets up what the Trips app expects from its host, signs Sam in, renders the app and returns once
 * trip cards are on the screen. The routes, globals, services and user are all in place before
 * rendering, because the app may use them from its first render on.
 */
import { render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { tripsRoutes } from '../src/entry/tripsRoutes';
import { provideTripsScreens, type TripsScreens } from '../src/trips/shell/app/screenTable';
import { App } from '../src/trips/shell/app/TripsRoot';
import { setUserDetails } from '../src/trips/shell/user/userCalls';
import { sam } from './bookingTraveller';
import { samsProfile } from './openTrip';
import { connectServices } from './standIn';

/**
 * Renders the Trips app inside a host, with the stand-in services. Sam is signed in and sees the list of upcoming
 * trips.
 */
export async function openTripsApp(instead: Partial<TripsScreens>) {
  provideTripsScreens({ ...tripsRoutes, ...instead });
  jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  globalThis.openAgentApp = () => {};
  globalThis.navigateToScreen = () => {};
  globalThis.selfServeParentReducers = {
    globalSettingsReducer: { sessionToken: sam['x-sessiontoken'], personGuid: 'P' },
  } as never;
  const services = connectServices();
  setUserDetails(samsProfile);
  render(<App selfServShown parentStore={{ getState: () => globalThis.selfServeParentReducers! }} />);
  // Waits for the list, so that a test can press a card at once. It rejects if no card appears in
  // time.
  await screen.findAllByTestId(/^trip-list-card/);
  return services;
}
