import { useEffect, useSyncExternalStore } from 'react';
import { watchBackButton } from '../../platform/backButton';
import { analyticsEvents } from '../analytics/flightEvents';
import { logEvent } from '../analytics/logEvent';
import { useFollowProtectedBookings } from '../checkout/outcome/followProtectedBookings';
import { airHistory, enterFlightPages } from '../config/airHistory';
import { screenAt } from '../config/airRoutes';
import { useAppDispatch } from '../store/hooks';
import { AnimateRoute } from './AnimateRoute';
import { followLastRoute } from './lastRoute';
import { forwardOtherAppRoutes } from './otherApps';

type CustomRouterProps = {
  /** Route to show instead of the history's current path. */
  stackroute?: string;
  /** Changes whenever the whole app must re-render, so that memoised screens do so, too. */
  refreshCount?: number;
};

function useRouteMemory(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const stopForwarding = forwardOtherAppRoutes();
    const stopListening = airHistory.listen(() => {
      globalThis.CURRRENT_PATHNAME = airHistory.location.pathname;
    });
    // Inside the host's home screen, the host controls the route and the back button.
    const isOnItsOwn = !globalThis.isHomeReactNative;
    const stopWatching = isOnItsOwn ? watchBackButton(() => airHistory.goBack()) : undefined;
    const leaveRoute = followLastRoute(dispatch);
    return () => {
      stopForwarding();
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

export function CustomRouter(props: CustomRouterProps) {
  const location = useSyncExternalStore(airHistory.listen, () => airHistory.location);
  const { pathname, search, hash } = location;
  useRouteMemory();
  useFollowProtectedBookings();
  // With `stackroute`, the search form of the home screen is shown instead of the flight pages.
  useEffect(() => (props.stackroute ? undefined : enterFlightPages()), [props.stackroute]);
  usePageViews(pathname);

  const Screen = screenAt(props.stackroute || pathname);
  const screen = (
    <Screen {...props} location={location} history={airHistory} currURL={pathname + search + hash} />
  );
  if (!globalThis.DEBUG_OPTIONS?.routeanimation) return screen;
  return <AnimateRoute location={location}>{screen}</AnimateRoute>;
}
