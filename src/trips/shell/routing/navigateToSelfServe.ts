import { getDeepLinkRedirection } from '../../../kit/redirection/redirectionLinks';
import { DeepLinkType, screenMap } from '../../../kit/redirection/vocabulary';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { setIsSelfServe } from '../global/globalActions';
import { getUserSelector } from '../user/userSelectors';
import {
  type HostLink,
  updateFromDeeplink,
  updateFromUpcomingCard,
  updateIsRoutingInProgress,
  updateRoute,
} from './routingActions';

const screenOfKey: Readonly<Record<string, string | undefined>> = {
  trips: screenMap.TRIPS,
  booking: screenMap.BOOKING,
};

type Navigation = { navigate(screen: string): void };

/** The host brings the lists of trips or a booking to the front. */
export function navigateToSelfServe(
  navigation: Navigation | undefined,
  screenKey?: string,
  payload: HostLink = {},
): void {
  const { deepLinkType, guid, url, fromUpcomingCard } = payload;
  if (screenKey === 'booking' || guid) {
    dispatchTrips(updateFromDeeplink(true, deepLinkType));
    if (fromUpcomingCard === true) dispatchTrips(updateFromUpcomingCard(true));
  }
  dispatchTrips(setIsSelfServe(true));
  let screen = screenOfKey[screenKey ?? ''];
  if (guid) {
    const route = getDeepLinkRedirection(deepLinkType || DeepLinkType.CONFIRMATION, guid, url);
    dispatchTrips(updateRoute(route.screen, { ...route.payload, originalDeeplinkPayload: payload }));
    if (screen === screenMap.BOOKING && route.screen === screen && !getUserSelector(tripsState())) {
      // The lists ask to sign in, and lead on from there.
      dispatchTrips(updateIsRoutingInProgress(true));
      screen = screenMap.TRIPS;
    }
  }
  if (screen) navigation?.navigate(screen);
}
