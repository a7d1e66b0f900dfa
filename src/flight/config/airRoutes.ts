import type { ComponentType } from 'react';
import type { HistoryLocation, MemoryHistory } from '../../common/links/createMemoryHistory';

/** Props that the router passes to every screen, besides those of the app's root. */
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

/**
 * Screen of each path. A function returns the screen, so that its code runs only when first opened. Null opens the home
 * route.
 */
export type RouteTable = Readonly<Record<RoutePath, (() => RouteScreen) | null> & { '/': () => RouteScreen }>;

let table: RouteTable | undefined;

/** Called once at start, before the app's root mounts. */
export function provideRoutes(routes: RouteTable): void {
  table = routes;
}

function routes(): RouteTable {
  if (!table) throw new Error('The routes are missing: startApp() in src/entry/start.ts provides them');
  return table;
}

export const routePaths = (): RoutePath[] => Object.keys(routes()) as RoutePath[];

export const screenAt = (path: string): RouteScreen => (routes()[path as RoutePath] ?? routes()['/'])();
