import { useEffect, useRef } from 'react';
import {
  getUserAssignedToAddonsEnhancementExperimentSelector,
  getUserAssignedToAncillaryNudgeMessagingBookingDetailsExperimentSelector,
} from '../../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../../domain/state/tripsState';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import { askTripsExperiment } from '../../../services/frame/askTripsExperiment';
import { getScheduleChangePendingEventSelector } from '../../../shell/chatState/chatSelectors';
import {
  ExperimentCodes,
  ExperimentMode,
  setAddonsEnhancement,
  setAddonsEnhancementExperimentLoader,
  setAncillaryNudgeMessagingBookingDetailsExperiment,
  setAncillaryNudgeMessagingBookingDetailsExperimentLoader,
} from '../../../shell/global/experiments';
import { resetBookingDetailsOpenLoggedEvents } from '../../../shell/routing/routingActions';
import { useTripsSelector } from '../../../shell/store/hooks';
import type { BookingPage } from '../page/useBookingPage';
import { logScheduleChange } from './logScheduleChange';
import { addEvent, openingEventName } from './openingEvent';

/** Logs the events of the booking page, and loads the experiments that its offers depend on. */
export function useBookingEvents(page: BookingPage): void {
  const { guid, flowType, isLoading, scheduleChangeScenario, scheduleChangeStatusType } = page;
  const isLoaded = !isLoading && Boolean(guid);

  // Guid of the booking that was logged last. Reloading that booking does not log it again.
  const loggedGuid = useRef('');
  useEffect(() => {
    if (!isLoaded || loggedGuid.current === guid) return;
    loggedGuid.current = guid;
    addEvent(openingEventName(), guid, flowType);
  }, [isLoaded, guid, flowType]);
  useEffect(() => () => dispatchTrips(resetBookingDetailsOpenLoggedEvents()), []);

  const pending = useTripsSelector(getScheduleChangePendingEventSelector);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `pending` triggers the events that a chat left behind
  useEffect(() => {
    if (isLoaded)
      logScheduleChange({ guid, scenario: scheduleChangeScenario, statusType: scheduleChangeStatusType });
  }, [isLoaded, guid, scheduleChangeScenario, scheduleChangeStatusType, pending]);

  const isEligible = page.tripType === 'UPCOMING' && flowType === FlowType.AIR && !page.isCCD;
  const hasAddOns = page.recommendedAncillaries.length > 0;
  useEffect(() => {
    const isAssigned = getUserAssignedToAddonsEnhancementExperimentSelector(tripsState());
    if (isEligible && hasAddOns && !isAssigned)
      void askTripsExperiment({
        code: ExperimentCodes.ADDONS_ENHANCEMENTS,
        loader: setAddonsEnhancementExperimentLoader,
        value: (variation) => setAddonsEnhancement(variation === ExperimentMode.VARIATION),
      });
  }, [isEligible, hasAddOns]);
  useEffect(() => {
    const isAssigned = getUserAssignedToAncillaryNudgeMessagingBookingDetailsExperimentSelector(tripsState());
    if (isEligible && !isAssigned)
      void askTripsExperiment({
        code: ExperimentCodes.ANCILLARY_NUDGE_MESSAGING_BOOKING_DETAILS,
        loader: setAncillaryNudgeMessagingBookingDetailsExperimentLoader,
        value: (variation) =>
          setAncillaryNudgeMessagingBookingDetailsExperiment(variation === ExperimentMode.VARIATION),
      });
  }, [isEligible]);
}
