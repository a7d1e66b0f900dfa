import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getDeepLinkRedirection, getRedirectionParamsV2 } from '../../../kit/redirection/redirectionLinks';
import { DeepLinkType, screenMap } from '../../../kit/redirection/vocabulary';
import { alertDialog } from '../../../platform/alertDialog';
import { getDeeplinkTypeSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import {
  readHostLink,
  resetRoute,
  updateFromDeeplink,
  updateFromNotification,
  updateIsRoutingInProgress,
  updateRoute,
} from './routingActions';

const NOTIFICATION_LINK = 'vqinapp://';

/** Handles a link from the host. The screens follow the link as soon as they are ready. */
export function openDeepLink(written: unknown = {}): void {
  globalThis.openAgentApp?.(true);
  const link = readHostLink(written);
  if (!link) {
    alertDialog(globalThis.iLn.SelfServeResources.DeeplinkFailureMessage);
    return;
  }

  dispatchTrips(updateIsRoutingInProgress(true));
  const { deepLinkType, guid, url } = link;
  const fromNotification = url?.includes(NOTIFICATION_LINK);
  const { screen, payload } = getDeepLinkRedirection(deepLinkType, guid, url, false, [], fromNotification);
  logEvent(EventNames.POSTBOOKING_DEEPLINK_OPENED, { guid }, { screen, payload, deepLinkType, guid });

  dispatchTrips(updateFromDeeplink(true, deepLinkType));
  dispatchTrips(updateFromNotification(fromNotification));
  dispatchTrips(updateRoute(screen, { ...payload, metadata: { source: 'deeplink' } }));
  // For a booking, the lists of trips end the routing after they have opened the booking.
  if (screen !== screenMap.BOOKING) dispatchTrips(updateIsRoutingInProgress(false));
}

export function openBookingSection(link?: unknown): void {
  const { deepLinkType, guid, url } = readHostLink(link) ?? {};
  const { screen, payload } = getRedirectionParamsV2(deepLinkType, guid, url);
  dispatchTrips(updateRoute(screen, payload));
}

export const checkIsSeatmapOpenedFromDeeplink = (): boolean =>
  getDeeplinkTypeSelector(tripsState()) === DeepLinkType.SEAT_SELECTION;

/**
 * Clears the pending route, either after the screens have followed it or because the traveller has opened another trip.
 */
export const resetRouting = (): void => dispatchTrips(resetRoute());
