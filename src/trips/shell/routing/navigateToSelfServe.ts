import { getDeepLinkRedirection } from '../../../kit/redirection/redirectionLinks';
import { DeepLinkType, screenMap } from '../../../kit/redirection/vocabulary';
import { dispatchTrips } from '../../domain/state/tripsState';
import { setIsSelfServe } from '../global/globalActions';
import { type HostLink, updateFromDeeplink, updateFromUpcomingCard, updateRoute } from './routingActions';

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
  if (guid) {
    const route = getDeepLinkRedirection(deepLinkType || DeepLinkType.CONFIRMATION, guid, url);
    dispatchTrips(updateRoute(route.screen, { ...route.payload, originalDeeplinkPayload: payload }));
  }
  const screen = screenOfKey[screenKey ?? ''];
  if (screen) navigation?.navigate(screen);
}
