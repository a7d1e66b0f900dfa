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
const arrive = () => dispatchTrips(updateIsRoutingInProgress(false));

/** Opens the booking that a link named, once the screens can follow it. */
export function usePendingBooking(open: (guid: string) => void): void {
  const isPending = useTripsSelector(getIsRoutingInProgress);
  const target = useTripsSelector(getRoutingScreenSelector);
  const payload = useTripsSelector(getRoutingPayloadSelector);
  const activeScreen = useTripsSelector(getActiveScreenSelector);
  const isSignedIn = Boolean(useTripsSelector(getUserSelector));

  // Each link brings a payload of its own, also to a screen that an earlier one led to. That it is under way counts as
  // of this moment: the end of the run before already says that the way is done.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    // The way is not done: it begins when somebody signs in.
    if (!isSignedIn) return;
    if (!isPending || target !== screenMap.BOOKING || activeScreen !== screenMap.TRIPS) return arrive;
    const timer = setInterval(() => {
      if (!navigationRef.isReady()) return;
      clearInterval(timer);
      open((payload as { guid?: string } | null)?.guid ?? '');
      arrive();
    }, PERIOD_MS);
    return () => {
      clearInterval(timer);
      arrive();
    };
  }, [target, payload, activeScreen, isSignedIn]);
}
