import { GAEventNames } from '../../../../kit/analytics/gaEvents';
import { logEvent, logGAEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import {
  getBookingDetailsOpenLoggedEventsSelector,
  getFromDeeplinkSelector,
  getFromNotificationSelector,
  getFromUpcomingCardSelector,
} from '../../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../../domain/state/tripsState';
import { updateBookingDetailsOpenLoggedEvents } from '../../../shell/routing/routingActions';

export function openingEventName(): string {
  const state = tripsState();
  if (getFromNotificationSelector(state)) return EventNames.BOOKING_DETAILS_OPENED_FROM_NOTIFICATION;
  if (getFromUpcomingCardSelector(state)) return EventNames.BOOKING_DETAILS_OPENED_FROM_UPCOMING_CARD;
  if (getFromDeeplinkSelector(state)) return EventNames.BOOKING_DETAILS_OPENED_FROM_DEEPLINK;
  return EventNames.BOOKING_DETAILS_OPENED;
}

/**
 * Logs that the page is shown. The event `name` for its opening is only logged once, until the list of events is
 * cleared.
 */
export function addEvent(name: string, guid?: string, flowType?: number): void {
  logGAEvent(GAEventNames.bookingDetailsPageShown(), flowType);
  if (getBookingDetailsOpenLoggedEventsSelector(tripsState())?.includes(name)) return;
  dispatchTrips(updateBookingDetailsOpenLoggedEvents(name));
  logEvent(name, { guid }, { guid });
}
