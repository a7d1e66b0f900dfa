import { getBooking, getFlowType, getIsCarAdded } from '../../domain/booking/getBooking';
import { getDLocalStatusFromConfirmation } from '../../domain/booking/localCurrency';
import {
  checkIfConfirmedUpcomingBooking,
  getCCDForBooking,
  getCCVFromConfirmation,
} from '../../domain/booking/statusFlags';
import { isPurchasesAndRecommendationsAllowed } from '../../domain/offers/offerRules';
import { isNonCardBooking } from '../../domain/payments/purchaseRules';
import type { BookingData, MaybeTrip } from '../../domain/records/confirmationTrip';
import { getFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { tripsState } from '../../domain/state/tripsState';
import { BookingType, FlowType } from '../../domain/vocabulary/bookingKinds';
import {
  getFlightTripTypeFromBooking,
  getTransactionIdFromConfirmationTrip,
  getTripTypeFromBooking,
} from './bookingFields';

export function getVisitor() {
  const { uid, profileUserId } = tripsState().GlobalReducer ?? {};
  const host = globalThis.selfServeParentReducers?.globalSettingsReducer;
  return { uid, profileUserId: profileUserId || host?.personGuid };
}

/**
 * Returns whether seats and bags are requested for the booking: for a flight, alone or in a package, but not for a
 * Brevassa fare.
 */
export const hasFlight = ({ transaction }: BookingData, flowType?: number | null): boolean =>
  flowType === FlowType.AIR ||
  (flowType === FlowType.DYNAMIC_PACKAGE && transaction?.flowType === BookingType.AIR);

/** Returns the facts that decide what to load and to offer for a booking that has just arrived. */
export function getBookingFacts(guid: string | undefined, confirmationTrip: MaybeTrip) {
  const frontBooking = getFrontBookingSelector(tripsState());
  const tripType = getTripTypeFromBooking(frontBooking);
  const flowType = getFlowType(confirmationTrip, guid);
  const booking = getBooking(confirmationTrip, guid);
  return {
    guid,
    confirmationTrip,
    frontBooking,
    tripType,
    flightTripType: getFlightTripTypeFromBooking(frontBooking),
    flowType,
    booking,
    tid: getTransactionIdFromConfirmationTrip(confirmationTrip, guid),
    portalId: confirmationTrip?.portalId,
    isAllowed: isPurchasesAndRecommendationsAllowed(confirmationTrip, guid, flowType, frontBooking),
    isCCD: getCCDForBooking(frontBooking, confirmationTrip, guid),
    isCCV: getCCVFromConfirmation(confirmationTrip, guid),
    isDLocalBooking: getDLocalStatusFromConfirmation(confirmationTrip, guid),
    isNonCard: isNonCardBooking(booking, flowType),
    isConfirmedUpcoming: checkIfConfirmedUpcomingBooking(confirmationTrip, guid, tripType),
    isCarAdded: Boolean(getIsCarAdded(confirmationTrip)),
    ...getVisitor(),
  };
}

export type BookingFacts = ReturnType<typeof getBookingFacts>;
