import { getDeepLinkRedirection } from '../../../kit/redirection/redirectionLinks';
import { DeepLinkType, screenMap } from '../../../kit/redirection/vocabulary';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { setIsSelfServe } from '../global/globalActions';
import { getUserSelector } from '../user/userSelectors';
import {
  type HostLink,
  readHostLink,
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

/** Opens the lists of trips or a booking when the host requests this. */
export function navigateToSelfServe(
  navigation: Navigation | undefined,
  screenKey?: string,
  link?: HostLink,
): void {
  const payload = readHostLink(link) ?? {};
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
    const canOpenBooking = navigation && getUserSelector(tripsState());
    if (screen === screenMap.BOOKING && route.screen === screen && !canOpenBooking) {
      // The lists ask the traveller to sign in if necessary, and then open the booking.
      dispatchTrips(updateIsRoutingInProgress(true));
      screen = screenMap.TRIPS;
    }
  }
  if (screen) navigation?.navigate(screen);
}

/** For calls from the host before the screens are mounted. The lists continue to the target as soon as they are. */
export const navigateToSelfServeLater = (screenKey?: string, payload?: HostLink): void =>
  navigateToSelfServe(undefined, screenKey, payload);
