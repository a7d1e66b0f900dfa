import { useEffect } from 'react';
import { getIsDepartureWithinNext3Days } from '../../trips/domain/boardingPass/checkInTime';
import { getTransactionGuidFromConfirmationTrip } from '../../trips/domain/booking/transactionGuid';
import {
  getBoardingPassUpcomingCardEnhancementExperimentLoaderSelector,
  getBoardingPassUpcomingCardEnhancementExperimentSelector,
  getIsSelfServeSelector,
  getSelfServeShownSelector,
  getUserAssignedToAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentSelector,
  getUserAssignedToBoardingPassUpcomingCardEnhancementExperimentSelector,
} from '../../trips/domain/state/tripsSelectors';
import { dispatchTrips } from '../../trips/domain/state/tripsState';
import { resetUpcomingConfirmation } from '../../trips/services/confirmation/confirmationActions';
import { askTripsExperiment } from '../../trips/services/frame/askTripsExperiment';
import { bookingGuidAtHome, isSameGuid } from '../../trips/services/frame/bookingInFront';
import { callUpcomingBookingConfirmation } from '../../trips/services/homeCard/homeCardCalls';
import {
  getUpcomingConfirmationLoaderSelector,
  getUpcomingConfirmationSelector,
} from '../../trips/services/homeCard/homeCardSelectors';
import { isMainApp } from '../../trips/shell/app/isMainApp';
import {
  ExperimentCodes,
  ExperimentMode,
  setAncillaryNudgeMessagingHomeScreenUpcomingBookingExperiment,
  setAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentLoader,
  setBoardingPassUpcomingCardEnhancementExperiment,
  setBoardingPassUpcomingCardEnhancementExperimentLoader,
} from '../../trips/shell/global/experiments';
import { useTripsSelector } from '../../trips/shell/store/hooks';
import { matchGuidsOfBookingAndBestBooking } from './cardLinks';
import type { HomeBooking } from './homeBooking';

/** Loads the full record of the card's booking, if extras can still be bought or changed. */
export function useLoadBooking(booking: HomeBooking, tripType: number | undefined, isOpen: boolean): void {
  const { transactionGuid: guid, portal } = booking;
  const loadedTrip = useTripsSelector(getUpcomingConfirmationSelector);
  const loadedGuid = getTransactionGuidFromConfirmationTrip(loadedTrip);
  const isLoading = useTripsSelector(getUpcomingConfirmationLoaderSelector);
  const isInTrips = useTripsSelector(getIsSelfServeSelector);
  const isTripsShown = useTripsSelector(getSelfServeShownSelector);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the end of a failed request must not start the next one
  useEffect(() => {
    const isOwn = matchGuidsOfBookingAndBestBooking(loadedTrip, guid);
    // The running request may belong to the booking that the card showed before.
    const isOwnLoading = isLoading && isSameGuid(bookingGuidAtHome(), guid);
    // Removing the record of the other booking runs this effect again, which then loads the right one.
    if (!isOwn && Object.keys(loadedTrip ?? {}).length) dispatchTrips(resetUpcomingConfirmation());
    else if (!isOwn && isOpen && !isInTrips && !isOwnLoading)
      callUpcomingBookingConfirmation(guid, portal || globalThis.PORTAL_ID, tripType);
  }, [guid, loadedGuid, isTripsShown]);
}

/**
 * Requests the experiments that decide the wording of the recommendation, and whether a boarding pass may come first.
 */
export function useCardExperiments(flowType: number | undefined, isOpen: boolean): void {
  const trip = useTripsSelector(getUpcomingConfirmationSelector);
  const leavesSoon = getIsDepartureWithinNext3Days(trip, getTransactionGuidFromConfirmationTrip(trip));
  const hasWordingExperiment = useTripsSelector(
    getUserAssignedToAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentSelector,
  );
  const hasPassExperiment = useTripsSelector(
    getUserAssignedToBoardingPassUpcomingCardEnhancementExperimentSelector,
  );
  const isPassExperimentLoading = useTripsSelector(
    getBoardingPassUpcomingCardEnhancementExperimentLoaderSelector,
  );
  const passes = useTripsSelector(getBoardingPassUpcomingCardEnhancementExperimentSelector);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only these changes may start a request
  useEffect(() => {
    if (!isOpen) return;
    if (!hasWordingExperiment)
      void askTripsExperiment({
        code: ExperimentCodes.ANCILLARY_NUDGE_MESSAGING_HOMESCREEN_UPCOMING_BOOKING,
        loader: setAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentLoader,
        value: (variation) =>
          setAncillaryNudgeMessagingHomeScreenUpcomingBookingExperiment(
            variation === ExperimentMode.VARIATION,
          ),
      });
    if (!hasPassExperiment && !isPassExperimentLoading && isMainApp() && leavesSoon)
      void askTripsExperiment({
        code: ExperimentCodes.UPCOMING_BOOKING_BOARDING_PASS_ENHANCEMENT,
        loader: setBoardingPassUpcomingCardEnhancementExperimentLoader,
        value: (variation) =>
          setBoardingPassUpcomingCardEnhancementExperiment(variation === ExperimentMode.VARIATION),
      });
  }, [flowType, hasPassExperiment, isPassExperimentLoading, passes, isOpen, leavesSoon]);
}
