import { GAEventNames } from '../../../kit/analytics/gaEvents';
import { logEvent, logGAEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { isChangeCounted } from '../../domain/alerts/flightChanges';
import { getUpcomingTripList } from '../../domain/booking/tripLists';
import { dispatchTrips } from '../../domain/state/tripsState';
import { FlowType, TripType } from '../../domain/vocabulary/bookingKinds';
import { resetTrips as emptyAllLists, resetActiveTripListingTabId } from '../../shell/global/globalActions';
import {
  getCancelledTrips,
  getCompletedTrips,
  getUpComingTrips,
  getUpComingTripsV2,
  type ListCallback,
  type ListRequest,
  resetCancelledTrips,
  resetCompletedTrips,
  resetUpcomingTrips,
  resetUpcomingTripsV2,
} from './tripListActions';

const settings = () => globalThis.torvikSetting?.ServiceModeConfigurationSettings;

/**
 * Logs each flight whose schedule the airline has changed. Without any trips, or after a failed request, logs that
 * there are no upcoming trips.
 */
const logUpcomingTrips: ListCallback = ({ response, statusCode }) => {
  const trips = getUpcomingTripList(response);
  if (!trips.length || statusCode !== 200) return logGAEvent(GAEventNames.myTripsNoUpcomingBooking());

  const kestrovaV4EnabledForUpcoming = Boolean(settings()?.EnableUpcomingTripsListingEndpointV4);
  for (const { TransactionGUID, FlowType: flowType, TripType: tripType, ...trip } of trips) {
    if (flowType !== FlowType.AIR || !isChangeCounted(trip.ScheduleChangeStatusType)) continue;
    const { ScheduleChangeStatusType: scheduleChangeStatusType } = trip;
    const change = {
      guid: TransactionGUID,
      flowType,
      tripType,
      scheduleChangeStatusType,
      kestrovaV4EnabledForUpcoming,
    };
    logEvent(EventNames.UPCOMING_TRIPS_SCHEDULE_CHANGE_BOOKING_SHOWN, change, change);
  }
};

export function callUpcomingTrips(payload?: ListRequest, callback?: ListCallback): void {
  const getTrips = settings()?.EnableCrossPortalListing ? getUpComingTripsV2 : getUpComingTrips;
  const onAnswer: ListCallback = (result) => {
    callback?.(result);
    logUpcomingTrips(result);
  };
  dispatchTrips(getTrips(onAnswer, payload));
}

export const callCompletedTrips = (payload?: ListRequest, callback?: ListCallback): void =>
  dispatchTrips(getCompletedTrips(payload, callback));

export const callCancelledTrips = (payload?: ListRequest, callback?: ListCallback): void =>
  dispatchTrips(getCancelledTrips(payload, callback));

/** Identifies the site. Each site has its own trips. */
export const tripsSite = (): string => `${globalThis.PORTAL_ID} ${globalThis.DOMAIN}`;

/** Site whose trips are in the lists. */
let site: string | undefined;

/** Reloads all lists. Loaded trips stay until the new ones arrive, unless they belong to another site. */
export function callTrips(resetHomeCard = false): void {
  if (site !== undefined && site !== tripsSite()) dispatchTrips(emptyAllLists());
  site = tripsSite();

  for (const load of [callUpcomingTrips, callCompletedTrips, callCancelledTrips]) load({ isReload: true });
  if (resetHomeCard) globalThis.resetUpcomingBestBooking?.();
}

/** Reloads all lists and switches to the first one. Called after the traveller's bookings have changed. */
export function reloadAllTrips(): void {
  dispatchTrips(resetActiveTripListingTabId());
  callTrips(true);
}

export function resetTrips(tripType?: string): void {
  if (tripType === TripType.UPCOMING)
    dispatchTrips(settings()?.EnableCrossPortalListing ? resetUpcomingTripsV2() : resetUpcomingTrips());
  if (tripType === TripType.COMPLETED) dispatchTrips(resetCompletedTrips());
  if (tripType === TripType.CANCELLED) dispatchTrips(resetCancelledTrips());
}

export function resetAllTrips(): void {
  dispatchTrips(emptyAllLists());
  dispatchTrips(resetActiveTripListingTabId());
}
