import { useEffect, useSyncExternalStore } from 'react';
import { watchBackButton } from '../../platform/backButton';
import { analyticsEvents } from '../analytics/flightEvents';
import { logEvent } from '../analytics/logEvent';
import { useRecallProtected } from '../checkout/outcome/recallProtected';
import { airHistory, showPages } from '../config/airHistory';
import { screenAt } from '../config/airRoutes';
import { useAppDispatch } from '../store/hooks';
import { AnimateRoute } from './AnimateRoute';
import { followLastRoute } from './lastRoute';
import { handOnRoutes } from './otherApps';

type CustomRouterProps = {
  /** Shown whatever the history's path is. */
  stackroute?: string;
  /** Changes whenever the app is asked to draw itself again, so that memoised screens follow. */
  refreshCount?: number;
};

function useRouteMemory(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const stopHandingOn = handOnRoutes();
    const stopListening = airHistory.listen(() => {
      globalThis.CURRRENT_PATHNAME = airHistory.location.pathname;
    });
    // Inside the host's home screen the route and the back button are the host's.
    const isOnItsOwn = !globalThis.isHomeReactNative;
    const stopWatching = isOnItsOwn ? watchBackButton(() => airHistory.goBack()) : undefined;
    const leaveRoute = followLastRoute(dispatch);
    return () => {
      stopHandingOn();
      stopListening();
      stopWatching?.();
      leaveRoute();
    };
  }, [dispatch]);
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
  useRecallProtected();
  // With a route of its own it is the search form of the home screen.
  useEffect(() => (props.stackroute ? undefined : showPages()), [props.stackroute]);
  usePageViews(pathname);

  const Screen = screenAt(props.stackroute || pathname);
  const screen = (
    <Screen {...props} location={location} history={airHistory} currURL={pathname + search + hash} />
  );
  if (!globalThis.DEBUG_OPTIONS?.routeanimation) return screen;
  return <AnimateRoute location={location}>{screen}</AnimateRoute>;
}
