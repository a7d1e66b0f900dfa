import type { MaybeTrip, ScheduleChange } from '../records/confirmationTrip';
import type { TripListItem } from '../records/tripListItem';
import { debugOptions } from '../state/debugOptions';
import { tripsState } from '../state/tripsState';
import { FlowType, TripType } from '../vocabulary/bookingKinds';
import { CAStatus, QueueType } from '../vocabulary/statusCodes';
import { getBooking, getFlowType } from './getBooking';

type Guid = string | null;

export const getBookingStatusForBooking = (trip?: MaybeTrip, guid?: Guid): string | undefined =>
  getBooking(trip, guid).bookingStatus;

/** Returns the confirmation number, or "UNCONFIRMED" until the airline or the hotel has confirmed. */
export const getPNRStatus = (trip?: MaybeTrip, guid?: Guid): string | undefined =>
  getBooking(trip, guid).transaction?.pnr;

export const getCaStatusFromConfirmation = (trip?: MaybeTrip, guid?: Guid): number | string | undefined =>
  getBooking(trip, guid).transaction?.caStatus;

export const getCAStatusFromTrip = (item?: TripListItem | null): number | undefined => item?.CAStatus;

/** Returns whether the card was declined and must be replaced. */
export const getCCDFromConfirmation = (trip?: MaybeTrip, guid?: Guid): boolean =>
  getBooking(trip, guid).ccd?.isCcd ?? false;

/**
 * Like `getCCDFromConfirmation`, but first checks the entry in the list, which is known before the booking is loaded.
 */
export const getCCDForBooking = (item?: TripListItem | null, trip?: MaybeTrip, guid?: Guid): boolean =>
  item?.CCDFlag || getCCDFromConfirmation(trip, guid);

/**
 * True for an upcoming trip whose card was not declined. Any other trip has no cart, and its itinerary cannot be
 * e-mailed.
 */
export const isUpcomingAndPaid = (
  tripType?: string,
  item?: TripListItem | null,
  trip?: MaybeTrip,
  guid?: Guid,
): boolean => tripType === TripType.UPCOMING && !getCCDForBooking(item, trip, guid);

/** Returns whether the card is being verified. The services send both codes either as numbers or as text. */
export function getCCVFromConfirmation(trip?: MaybeTrip, guid?: Guid): boolean {
  const { caStatus, queue } = getBooking(trip, guid).transaction ?? {};
  return String(caStatus) === String(CAStatus.APR) && String(queue) === String(QueueType.QCCV);
}

export function getScheduleChangeFromConfirmation(trip?: MaybeTrip): ScheduleChange | undefined {
  const { scheduleChangeScenario: scenario = 0 } = debugOptions();
  return scenario > 0
    ? { isScheduleChange: true, isCompletedIvrChatbot: false, scenario }
    : trip?.scheduleChange;
}

export function getScheduleChangeStatusTypeFromBooking(item?: TripListItem | null): number | undefined {
  const { scheduleChangeScenarioListing: scenario = 0 } = debugOptions();
  return scenario > 0 ? scenario : item?.ScheduleChangeStatusType;
}

const TICKETED: readonly unknown[] = ['Ticketed', 'SystemTicketed'];

export function checkIfConfirmedUpcomingBooking(trip?: MaybeTrip, guid?: Guid, tripType?: string): boolean {
  const flowType = getFlowType(trip, guid);
  return (
    tripType === TripType.UPCOMING &&
    (flowType === FlowType.AIR || flowType === FlowType.BREVASSA) &&
    TICKETED.includes(getBookingStatusForBooking(trip, guid))
  );
}

export const checkIfTripFailed = (item?: TripListItem | null): boolean =>
  !item || !Object.keys(item).length || Boolean(item.error);

/** Returns whether the open booking could not be loaded and no retry is running. */
export function checkIfConfirmationFailed(): boolean {
  const { confirmationError, confirmationLoader } = tripsState().ConfirmationReducer ?? {};
  return Boolean(confirmationError) && !confirmationLoader;
}

export const isFutureCreditAvailable = (item?: TripListItem | null): boolean =>
  Boolean(item?.AhcCreditAmount) && item?.AhcCreditAmount !== '$0';

export const getTripTypeFromConfirmation = (trip?: MaybeTrip): number =>
  getBooking(trip).bookingDetails?.tripType ?? 0;

export const getIsLCCBookingFromConfirmation = (trip?: MaybeTrip) => getBooking(trip).isLCCBooking;
export const getIsBasicEconomyFromConfirmation = (trip?: MaybeTrip) => getBooking(trip).isBasicEconomy;
export const getIsEconoLowestFromConfirmation = (trip?: MaybeTrip) => getBooking(trip).isEconoLowest;
