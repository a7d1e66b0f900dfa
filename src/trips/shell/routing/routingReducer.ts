import type { RoutingState } from '../../domain/state/tripsState';
import { commonInitialState } from '../../services/frame/commonState';
import { createTripsReducer } from '../../services/frame/createTripsReducer';

const initialState: RoutingState = {
  ...commonInitialState,
  screen: null,
  payload: null,
  fromDeeplink: false,
  deepLinkType: null,
  fromNotification: false,
  fromUpcomingCard: false,
  loggedEvents: [],
  animationEnabledOnRouting: true,
  isRoutingInProgress: false,
};

/** Pending target of a link or of the host. The screens follow it as soon as they can, and then clear it. */
export const RoutingReducer = createTripsReducer<RoutingState>(initialState, {
  UPDATE_ROUTE: ({ screen, payload }) => ({ screen, payload, animationEnabledOnRouting: false }),
  RESET_ROUTE: () => ({ screen: null, payload: null }),
  ROUTING_IN_PROGRESS: ({ isRoutingInProgress }) => ({ isRoutingInProgress }),
  FROM_DEEPLINK: ({ fromDeeplink, deepLinkType }) => ({ fromDeeplink, deepLinkType }),
  FROM_NOTIFICATION: ({ fromNotification }) => ({ fromNotification }),
  FROM_UPCOMING_CARD: ({ fromUpcomingCard }) => ({ fromUpcomingCard }),
  UPDATE_ANIMATION_ON_ROUTING: ({ animationEnabledOnRouting }) => ({ animationEnabledOnRouting }),
  UPDATE_BOOKING_DETAILS_OPEN_LOGGED_EVENTS: ({ logEventItem }, { loggedEvents }) => ({
    loggedEvents:
      logEventItem && !loggedEvents.includes(logEventItem) ? [...loggedEvents, logEventItem] : loggedEvents,
  }),
  RESET_BOOKING_DETAILS_OPEN_LOGGED_EVENTS: () => ({
    loggedEvents: [],
    fromDeeplink: false,
    fromNotification: false,
    fromUpcomingCard: false,
  }),
});
