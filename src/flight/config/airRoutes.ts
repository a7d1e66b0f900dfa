import type { ComponentType } from 'react';
import type { HistoryLocation, MemoryHistory } from '../../common/createMemoryHistory';

/** What the router gives every screen, beside the properties of the app's root. */
export type RouteProps = {
  location: HistoryLocation;
  history: MemoryHistory;
  /** Path, query and fragment as one text. */
  currURL: string;
};
export type RouteScreen = ComponentType<RouteProps>;

export type RoutePath =
  | '/'
  | '/air/listing'
  | '/air/clienthandler'
  | '/air/review'
  | '/air/pax'
  | '/air/seatmap'
  | '/air/book'
  | '/air/editpax'
  | '/air/bookingmidscreen'
  | '/air/recommendedlisting'
  | '/air/recommendedlistingall'
  | '/air/recommendedpayment'
  | '/air/bookingnext'
  | '/confirmation'
  | '/confirmationnext'
  | '/changemytrip'
  | '/managemytrip'
  | '/tripnext/'
  | '/air/ccdpayment'
  | '/air/applePayError';

/** Each path's screen behind a function, so that its code runs when it is first opened; null leads to the home route. */
export type RouteTable = Readonly<Record<RoutePath, (() => RouteScreen) | null> & { '/': () => RouteScreen }>;

let table: RouteTable | undefined;

/** Called once at start, before the app's root mounts. */
export function provideRoutes(routes: RouteTable): void {
  table = routes;
}

function routes(): RouteTable {
  if (!table) throw new Error('The routes are handed over by startApp() in src/entry/start.ts');
  return table;
}

/** The paths in the table's order. */
export const routePaths = (): RoutePath[] => Object.keys(routes()) as RoutePath[];

/** The screen of a path; the home route's for a path that has none. */
export const screenAt = (path: string): RouteScreen => (routes()[path as RoutePath] ?? routes()['/'])();
