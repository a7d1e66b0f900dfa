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

const HOME = '/';

// The order is that of a booking: animated route changes slide by it.
const paths = [
  HOME,
  '/air/listing',
  '/air/clienthandler',
  '/air/review',
  '/air/pax',
  '/air/seatmap',
  '/air/book',
  '/air/editpax',
  '/air/bookingmidscreen',
  '/air/recommendedlisting',
  '/air/recommendedlistingall',
  '/air/recommendedpayment',
  '/air/bookingnext',
  '/confirmation',
  '/confirmationnext',
  '/changemytrip',
  '/managemytrip',
  '/tripnext/',
  '/air/ccdpayment',
  '/air/applePayError',
] as const;

export type RoutePath = (typeof paths)[number];
export type AirRoute = { readonly path: RoutePath; render?: RouteScreen };

export const airRoutes: readonly AirRoute[] = paths.map((path) => ({ path }));

const routeAt = (path: string) => airRoutes.find((route) => route.path === path);

/** Called by each feature for its screens when it loads. */
export function registerRoute(path: RoutePath, screen: RouteScreen): void {
  routeAt(path)!.render = screen;
}

/** The screen of a path; the home route's for a path that has none. */
export const screenAt = (path: string): RouteScreen | undefined =>
  routeAt(path)?.render ?? routeAt(HOME)?.render;

export default airRoutes;
