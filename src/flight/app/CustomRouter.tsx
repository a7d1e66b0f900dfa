import { useEffect, useSyncExternalStore } from 'react';
import { logFailure } from '../../common/safeLog';
import { watchBackButton } from '../../platform/backButton';
import { analyticsEvents } from '../analytics/flightEvents';
import { logEvent } from '../analytics/logEvent';
import { airHistory } from '../config/airHistory';
import { screenAt } from '../config/airRoutes';
import { AnimateRoute } from './AnimateRoute';
import { handOnRoutes } from './otherApps';

type CustomRouterProps = {
  /** Shown whatever the history's path is. */
  stackroute?: string;
  /** Changes whenever the app is asked to draw itself again, so that memoised screens follow. */
  refreshCount?: number;
};

const LAST_ROUTE = 'lastRoute';

async function restoreLastRoute(): Promise<void> {
  const route = await globalThis.getDataFromLocalStorage<string>(LAST_ROUTE);
  const { pathname, search } = airHistory.location;
  // A page that was opened since then is what the traveller wants to see.
  if (route && pathname === '/' && !search) airHistory.push(route);
}

function saveLastRoute(): void {
  const { pathname, search } = airHistory.location;
  void globalThis.saveInLocalStorage(LAST_ROUTE, pathname + search);
}

/** After a page failed: the route that the router saved on its way out would lead back to it. */
export function forgetLastRoute(): void {
  void globalThis.saveInLocalStorage(LAST_ROUTE, undefined);
}

function useRouteMemory(): void {
  useEffect(() => {
    const stopHandingOn = handOnRoutes();
    const stopListening = airHistory.listen(() => {
      globalThis.CURRRENT_PATHNAME = airHistory.location.pathname;
    });
    // Inside the host's home screen the route and the back button are the host's.
    const isOnItsOwn = !globalThis.isHomeReactNative;
    const stopWatching = isOnItsOwn ? watchBackButton(() => airHistory.goBack()) : undefined;
    if (isOnItsOwn) restoreLastRoute().catch((error) => logFailure('The last route was not read', error));
    return () => {
      stopHandingOn();
      stopListening();
      stopWatching?.();
      saveLastRoute();
    };
  }, []);
}

function usePageViews(path: string): void {
  useEffect(() => {
    if (path) logEvent({ ...analyticsEvents.pageViewEvent, Action: path, Label: path });
  }, [path]);
}

/** Shows the screen of the history's current path. */
export function CustomRouter(props: CustomRouterProps) {
  const location = useSyncExternalStore(airHistory.listen, () => airHistory.location);
  const { pathname, search, hash } = location;
  useRouteMemory();
  usePageViews(pathname);

  const Screen = screenAt(props.stackroute || pathname);
  const screen = (
    <Screen {...props} location={location} history={airHistory} currURL={pathname + search + hash} />
  );
  if (!globalThis.DEBUG_OPTIONS?.routeanimation) return screen;
  return <AnimateRoute location={location}>{screen}</AnimateRoute>;
}
