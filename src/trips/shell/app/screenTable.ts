import type { ComponentType, ReactNode } from 'react';
import type { TripsScreenTable } from '../../../kit/web/tripsScreens';

type Wrapper = ComponentType<{ children?: ReactNode }>;

/**
 * Screens that the shell shows without importing them. Each is returned by a function, so that its code only runs when
 * it is first shown.
 */
export type TripsScreens = Omit<TripsScreenTable, 'AppTabNavigator'> & {
  /** The lists of trips. */
  readonly TripsScreen: () => ComponentType;
  /** Only for an app without a host, because a host has its own sign-in. */
  readonly LoginScreen: () => ComponentType;
  /** Renders the guided tours over the app. */
  readonly CoachMarkWrapper: () => Wrapper;
  readonly ChatbotWrapper: () => Wrapper;
};

let table: TripsScreens | undefined;

/** Must be called once, when the app starts. */
export function provideTripsScreens(screens: TripsScreens): void {
  table = screens;
}

export function tripsScreens(): TripsScreens {
  if (!table)
    throw new Error('The Trips screens are missing: provideTripsScreens() was not called at startup');
  return table;
}
