import omitBy from 'lodash/omitBy';
import { named } from '../../../common/records/named';
import type { RedirectionPayload } from '../../../kit/redirection/redirectionParams';

export const RoutingActionTypes = named(
  'UPDATE_ROUTE',
  'RESET_ROUTE',
  'ROUTING_IN_PROGRESS',
  'FROM_DEEPLINK',
  'FROM_NOTIFICATION',
  'FROM_UPCOMING_CARD',
  'UPDATE_ANIMATION_ON_ROUTING',
  'UPDATE_BOOKING_DETAILS_OPEN_LOGGED_EVENTS',
  'RESET_BOOKING_DETAILS_OPEN_LOGGED_EVENTS',
);

const action = <Payload extends object>(type: keyof typeof RoutingActionTypes, payload: Payload) => ({
  type,
  payload,
});

/** Data that the host sends when it opens a booking. */
export type HostLink = { deepLinkType?: string; guid?: string; url?: string; fromUpcomingCard?: boolean };

const TEXTS = ['deepLinkType', 'guid', 'url'];

/**
 * Returns a link from the host, or undefined if the value is not an object. Text fields without a string are removed,
 * because the link may come from anywhere.
 */
export const readHostLink = (link: unknown): HostLink | undefined =>
  typeof link === 'object' && link !== null
    ? omitBy(link, (value, name) => TEXTS.includes(name) && typeof value !== 'string')
    : undefined;

/** Payload of the pending route. Also contains the host's original link if the host named the booking. */
export type RoutePayload = RedirectionPayload & { originalDeeplinkPayload?: HostLink };

/** Sets the pending route, which the screens will follow. */
export const updateRoute = (screen?: string, payload?: RoutePayload) =>
  action('UPDATE_ROUTE', { screen, payload });
export const resetRoute = () => action('RESET_ROUTE', {});
export const updateIsRoutingInProgress = (isRoutingInProgress: boolean) =>
  action('ROUTING_IN_PROGRESS', { isRoutingInProgress });
export const updateFromDeeplink = (fromDeeplink: boolean, deepLinkType?: string) =>
  action('FROM_DEEPLINK', { fromDeeplink, deepLinkType });
export const updateFromNotification = (fromNotification?: boolean) =>
  action('FROM_NOTIFICATION', { fromNotification });
export const updateFromUpcomingCard = (fromUpcomingCard: boolean) =>
  action('FROM_UPCOMING_CARD', { fromUpcomingCard });
export const updateAnimationEnabledOnRouting = (animationEnabledOnRouting: boolean) =>
  action('UPDATE_ANIMATION_ON_ROUTING', { animationEnabledOnRouting });
export const updateBookingDetailsOpenLoggedEvents = (logEventItem?: string) =>
  action('UPDATE_BOOKING_DETAILS_OPEN_LOGGED_EVENTS', { logEventItem });
export const resetBookingDetailsOpenLoggedEvents = () =>
  action('RESET_BOOKING_DETAILS_OPEN_LOGGED_EVENTS', {});
