import { useEffect } from 'react';
import { screenMap } from '../../../kit/redirection/vocabulary';
import {
  getActiveScreenSelector,
  getIsRoutingInProgress,
  getRoutingPayloadSelector,
  getRoutingScreenSelector,
} from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { navigationRef } from '../../shell/app/navigationRef';
import { updateIsRoutingInProgress } from '../../shell/routing/routingActions';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUserSelector } from '../../shell/user/userSelectors';

const PERIOD_MS = 300;
const endRouting = () => dispatchTrips(updateIsRoutingInProgress(false));

/** Opens the booking that a link names as soon as the screens can navigate to it. */
export function usePendingBooking(open: (guid: string) => void): void {
  const isPending = useTripsSelector(getIsRoutingInProgress);
  const target = useTripsSelector(getRoutingScreenSelector);
  const payload = useTripsSelector(getRoutingPayloadSelector);
  const activeScreen = useTripsSelector(getActiveScreenSelector);
  const isSignedIn = Boolean(useTripsSelector(getUserSelector));

  // `payload` is different for each link, even if the links lead to the same screen. `isPending` is not a dependency:
  // the cleanup of the previous run resets it, and another run would then drop the new link.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    // The link stays pending until a traveller signs in.
    if (!isSignedIn) return;
    if (!isPending || target !== screenMap.BOOKING || activeScreen !== screenMap.TRIPS) return endRouting;
    const timer = setInterval(() => {
      if (!navigationRef.isReady()) return;
      clearInterval(timer);
      open((payload as { guid?: string } | null)?.guid ?? '');
      endRouting();
    }, PERIOD_MS);
    return () => {
      clearInterval(timer);
      endRouting();
    };
  }, [target, payload, activeScreen, isSignedIn]);
}
