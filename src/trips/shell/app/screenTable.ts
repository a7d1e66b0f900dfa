import type { ComponentType, ReactNode } from 'react';
import type { TripsScreenTable } from '../../../kit/web/tripsScreens';

type Wrapper = ComponentType<{ children?: ReactNode }>;

/** What the shell shows and does not know itself, each behind a function: its code runs when it is first shown. */
export type TripsScreens = Omit<TripsScreenTable, 'AppTabNavigator'> & {
  /** The lists of trips. */
  readonly TripsScreen: () => ComponentType;
  /** For an app without a host that signs travellers in. */
  readonly LoginScreen: () => ComponentType;
  /** Draws the guided tours over the app. */
  readonly CoachMarkWrapper: () => Wrapper;
  /** Draws the chat over the app. */
  readonly ChatbotWrapper: () => Wrapper;
};

let table: TripsScreens | undefined;

/** Called once at start. */
export function provideTripsScreens(given: TripsScreens): void {
  table = given;
}

export function tripsScreens(): TripsScreens {
  if (!table) throw new Error('The Trips screens are handed over at start, by provideTripsScreens()');
  return table;
}
