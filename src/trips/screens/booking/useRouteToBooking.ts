import isEmpty from 'lodash/isEmpty';
import { useEffect, useRef } from 'react';
import { screenMap } from '../../../kit/redirection/vocabulary';
import {
  getFrontBookingErrorSelector,
  getRoutingPayloadSelector,
  getRoutingScreenSelector,
} from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { isSameGuid, openedBookingGuid } from '../../services/frame/bookingInFront';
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
import type { PageHost } from './handlers/pageHost';
import { popToBookingPage } from './handlers/routeHandlers';
import type { BookingPage } from './page/useBookingPage';

/** Marks the route as done, so that it is not followed again. */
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
  // The lists may also respond that they do not know the booking.
  const hasFailed = !page.loader && (Boolean(frontError) || (!guid && !isEmpty(page.booking)));
  const hasGaps = hasFailed || page.hasFailed;
  const isReady = !isLoading && Boolean(guid) && (page.hasFailed || page.hasRecord);

  // Brings the booking page to the front at once, so that the traveller waits there. Runs for every link, since each
  // one has its own payload object.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (screen === screenMap.BOOKING) popToBookingPage(navigation);
  }, [screen, payload, navigation]);

  const followed = useRef(payload);

  useEffect(() => {
    if (!screen) return;
    const isNew = followed.current !== payload;
    followed.current = payload;
    const isOwnFailure = isSameGuid(payload?.guid ?? openedBookingGuid(), openedBookingGuid());
    if (appTabSwitchMap[screen]) {
      endRoute();
      dispatchTrips(setIsSelfServe(false));
      goToHostScreen(screen);
    } else if (screen === screenMap.BOOKING && hasFailed && !isSignedIn) {
      // The session had expired. The lists continue with the route after the traveller has signed in.
      dispatchTrips(updateIsRoutingInProgress(true));
    } else if (screen === screenMap.BOOKING && hasGaps && (isNew || !isOwnFailure)) {
      // The page had already failed when this link arrived, so the link tries again. If the link names another booking,
      // that one is already being loaded.
      if (isOwnFailure) callBooking(openedBookingGuid());
    } else if (screen === screenMap.BOOKING && hasFailed) {
      // Otherwise the route would be followed once the next booking has loaded.
      endRoute();
      dispatchTrips(updateAnimationEnabledOnRouting(true));
    } else if (screen === screenMap.BOOKING && isReady && isSameGuid(payload?.guid ?? guid, guid)) {
      endRoute();
      follow(screen, payload ?? {});
    }
  }, [screen, payload, guid, isReady, hasFailed, hasGaps, isSignedIn, follow]);
}
