/*
 * Combines what the screen already knows about a booking with the confirmation record from the
 * store. The transaction guid is read from the list entry first, because many of the lookups in
 * the confirmation need it to find the right booking. Those lookups are memoised as one group,
 * while loading flags, ids and the traveller's data are worked out on each render. The result is
 * one flat object, whose type is derived from the hook.
 */
import { useMemo } from 'react';
import { getPortalIdFromBooking } from '../../../domain/booking/bookingPortal';
import { getConnectedBookings } from '../../../domain/booking/connectedBookings';
import { getDpParentBooking } from '../../../domain/booking/getBooking';
import { getDLocalStatusFromConfirmation } from '../../../domain/booking/localCurrency';
import {
  getCCDForBooking,
  getCCVFromConfirmation,
  getScheduleChangeFromConfirmation,
  getScheduleChangeStatusTypeFromBooking,
} from '../../../domain/booking/statusFlags';
import { getTransactionGuidFromTrip } from '../../../domain/booking/transactionGuid';
import { getDestinationAirportDetailsFromConfirmation } from '../../../domain/booking/tripFlights';
import type { TripListItem } from '../../../domain/records/tripListItem';
import {
  getConfirmationErrorSelector,
  getConfirmationLoaderSelector,
  getConfirmationSelector,
  getProfileUserIdSelector,
  getPurchasesAndRecommendatiosAllowed,
  getUidSelector,
  getWhatCanWeHelpSectionExperimentSelector,
} from '../../../domain/state/tripsSelectors';
import { FlowType, type TripType } from '../../../domain/vocabulary/bookingKinds';
import {
  getFlightTripTypeFromBooking,
  getTransactionIdFromTrip,
} from '../../../services/openBooking/bookingFields';
import { ExperimentMode } from '../../../shell/global/experiments';
import { useTripsSelector } from '../../../shell/store/hooks';
import { getUserSelector } from '../../../shell/user/userSelectors';

/** What the screen knows about its booking before the page reads the details. */
export type BookingOnScreen = {
  /** The booking's entry in the trip lists. Empty while the entry loads, and if that failed. */
  booking: TripListItem;
  /**
   * This field, the two below and the two `show` flags aren't read by the hook here.
   */
  bookingType?: string;
  tripType?: keyof typeof TripType;
  flowType?: number;
  /** The entry is loading. */
  loader: boolean;
  showCart: boolean;
  showDisclaimer: boolean;
};

/**
 * Returns the booking's record with its loading state, values derived from the record and from its entry in the trip
 * lists, and the signed-in traveller.
 */
export function useBookingRecord({ booking, loader }: BookingOnScreen) {
  const confirmationTrip = useTripsSelector(getConfirmationSelector);
  const confirmationLoader = Boolean(useTripsSelector(getConfirmationLoaderSelector));
  const confirmationError = useTripsSelector(getConfirmationErrorSelector);
  const user = useTripsSelector(getUserSelector);
  const isAllowed = Boolean(useTripsSelector(getPurchasesAndRecommendatiosAllowed));
  // Compared with the variation below, so a missing or different value leaves the new help section
  // off.
  const helpSection = useTripsSelector(getWhatCanWeHelpSectionExperimentSelector);

  const guid = getTransactionGuidFromTrip(booking);
  // Missing settings count as switched off.
  const withTaxis = Boolean(globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableAirportTaxi);
  // Keeps the derived objects and lists identical between renders until one of the four inputs
  // changes, so that sections comparing them don't render again for nothing. A reader added here
  // that uses another value needs it in the dependencies too, or it returns old results.
  const read = useMemo(
    () => ({
      isCCD: getCCDForBooking(booking, confirmationTrip, guid),
      isCCV: getCCVFromConfirmation(confirmationTrip, guid),
      isDLocalBooking: getDLocalStatusFromConfirmation(confirmationTrip, guid),
      isPackage: getDpParentBooking(confirmationTrip)?.flowType === FlowType.DYNAMIC_PACKAGE,
      dpBookings: getConnectedBookings(confirmationTrip, guid, withTaxis),
      scheduleChangeScenario: getScheduleChangeFromConfirmation(confirmationTrip)?.scenario,
      scheduleChangeStatusType: getScheduleChangeStatusTypeFromBooking(booking),
      destination: getDestinationAirportDetailsFromConfirmation(confirmationTrip, guid),
    }),
    [booking, confirmationTrip, guid, withTaxis],
  );
  // A record left from before doesn't count during a reload: while the confirmation loads,
  // `hasRecord` and `hasFailed` are both false and `isLoading` is true. If loading ends without an
  // error but with no bookings, all three are false. Some values are read with hooks inside this
  // object, so no early return may come before it.
  return {
    ...read,
    user,
    uid: useTripsSelector(getUidSelector),
    /** The traveller's own guid, not that of the booking. */
    profileUserId: useTripsSelector(getProfileUserIdSelector),
    guid,
    portalId: getPortalIdFromBooking(booking),
    tid: getTransactionIdFromTrip(booking),
    confirmationTrip,
    confirmationLoader,
    hasRecord: !confirmationLoader && Boolean(confirmationTrip?.bookings?.length),
    hasFailed: Boolean(confirmationError) && !confirmationLoader,
    isLoading: loader || confirmationLoader,
    flightTripType: getFlightTripTypeFromBooking(booking),
    purchasesAndRecommendationsAllowed: isAllowed,
    showNewWhatCanWeHelpSection: helpSection === ExperimentMode.VARIATION,
  };
}

/**
 * Follows the returned object, so a field added to the hook appears here by itself.
 */
export type BookingRecord = ReturnType<typeof useBookingRecord>;
