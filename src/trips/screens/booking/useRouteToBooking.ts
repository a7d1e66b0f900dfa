import isEmpty from 'lodash/isEmpty';
import { useEffect, useRef } from 'react';
import { screenMap } from '../../../kit/redirection/vocabulary';
import {
  getFrontBookingErrorSelector,
  getRoutingPayloadSelector,
  getRoutingScreenSelector,
} from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { isSameGuid, notedBooking } from '../../services/frame/bookingInFront';
import { callBooking } from '../../services/openBooking/openBookingCalls';
import { setIsSelfServe } from '../../shell/global/globalActions';
import { appTabSwitchMap, goToHostScreen } from '../../shell/routing/hostScreens';
import {
  type RoutePayload,
  updateAnimationEnabledOnRouting,
  updateIsRoutingInProgress,
} from '../../shell/routing/routingActions';
import { resetRouting } from '../../shell/routing/routingCalls';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUserSelector } from '../../shell/user/userSelectors';
import { bringForward } from './handlers/followLink';
import type { PageHost } from './handlers/pageHost';
import type { BookingPage } from './page/useBookingPage';

/** The way is done: nobody follows it again. */
function endRoute(): void {
  resetRouting();
  dispatchTrips(updateIsRoutingInProgress(false));
}

type Follow = (screen: string, payload: RoutePayload) => void;

/** Follows each route once, as soon as the booking that it names is on the page. */
export function useRouteToBooking(
  page: BookingPage,
  follow: Follow,
  navigation: PageHost['navigation'],
): void {
  const screen = useTripsSelector(getRoutingScreenSelector);
  const payload = useTripsSelector(getRoutingPayloadSelector) as RoutePayload | null;
  const frontError = useTripsSelector(getFrontBookingErrorSelector);
  const isSignedIn = Boolean(useTripsSelector(getUserSelector));
  const { guid, isLoading } = page;
  // The lists may also answer that they know no such booking.
  const hasFailed = !page.loader && (Boolean(frontError) || (!guid && !isEmpty(page.booking)));
  const hasGaps = hasFailed || page.hasFailed;
  const isThere = !isLoading && Boolean(guid) && (page.hasFailed || page.hasRecord);

  // The traveller waits on the page, not on what he has left. Each link brings a payload of its own.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (screen === screenMap.BOOKING) bringForward(navigation);
  }, [screen, payload, navigation]);

  const followed = useRef(payload);

  useEffect(() => {
    if (!screen) return;
    const isNew = followed.current !== payload;
    followed.current = payload;
    const isOwnFailure = isSameGuid(payload?.guid ?? notedBooking(), notedBooking());
    if (appTabSwitchMap[screen]) {
      endRoute();
      dispatchTrips(setIsSelfServe(false));
      goToHostScreen(screen);
    } else if (screen === screenMap.BOOKING && hasFailed && !isSignedIn) {
      // The session had ended: the lists lead on from here after signing in.
      dispatchTrips(updateIsRoutingInProgress(true));
    } else if (screen === screenMap.BOOKING && hasGaps && (isNew || !isOwnFailure)) {
      // The page had failed before this link came, which tries again. Another booking is being asked for.
      if (isOwnFailure) callBooking(notedBooking());
    } else if (screen === screenMap.BOOKING && hasFailed) {
      // It would open when the next booking is there.
      endRoute();
      dispatchTrips(updateAnimationEnabledOnRouting(true));
    } else if (screen === screenMap.BOOKING && isThere && isSameGuid(payload?.guid ?? guid, guid)) {
      endRoute();
      follow(screen, payload ?? {});
    }
  }, [screen, payload, guid, isThere, hasFailed, hasGaps, isSignedIn, follow]);
}
