import { useEffect } from 'react';
import { screenMap } from '../../../kit/redirection/vocabulary';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import type { TripListItem } from '../../domain/records/tripListItem';
import {
  getFrontBookingErrorSelector,
  getFrontBookingLoaderSelector,
  getFrontBookingSelector,
  getRoutingPayloadSelector,
  getRoutingScreenSelector,
} from '../../domain/state/tripsSelectors';
import { tripsState } from '../../domain/state/tripsState';
import { isSameGuid, openedBookingGuid } from '../../services/frame/bookingInFront';
import { callBooking } from '../../services/openBooking/openBookingCalls';
import type { RoutePayload } from '../../shell/routing/routingActions';
import { useTripsSelector } from '../../shell/store/hooks';

const none: TripListItem = {};

/**
 * Returns the list entry of the most recently opened booking. If a link leads to another booking, that one is loaded.
 */
export function useBookingInFront() {
  const loader = Boolean(useTripsSelector(getFrontBookingLoaderSelector));
  const booking = useTripsSelector(getFrontBookingSelector) ?? none;
  const guid = getTransactionGuidFromTrip(booking);

  const target = useTripsSelector(getRoutingScreenSelector);
  const payload = useTripsSelector(getRoutingPayloadSelector) as RoutePayload | null;
  const requestedGuid = target === screenMap.BOOKING ? payload?.guid : undefined;
  useEffect(() => {
    // Read from the store and not while rendering: the page may have requested the booking a moment ago, and the end of
    // a request must not start another one.
    const state = tripsState();
    const wasRequested =
      (getFrontBookingLoaderSelector(state) || getFrontBookingErrorSelector(state)) &&
      isSameGuid(requestedGuid, openedBookingGuid());
    if (requestedGuid && !isSameGuid(requestedGuid, guid) && !wasRequested) callBooking(requestedGuid);
  }, [requestedGuid, guid]);
  return { booking, guid, loader };
}
