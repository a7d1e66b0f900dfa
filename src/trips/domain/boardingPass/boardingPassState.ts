import { EventNames } from '../../../kit/analytics/tripsEventNames';
import type { BoardingPassAnswer, BoardingPassAvailability } from '../records/boardingPassAnswers';
import { AdditionalServiceType } from '../vocabulary/additionalServices';
import { type BoardingPassStateType, tripOptionIds } from '../vocabulary/tripOptions';
import { getBoardingPassIsApplied, getBoardingPassIsAvailable } from './availability';

/** Returns the state of a booking's boarding passes: ready, check-in bought, check-in on offer, or none of these. */
export function getBoardingPassState(
  availability?: BoardingPassAvailability | null,
  passes?: BoardingPassAnswer | null,
): BoardingPassStateType {
  if (getBoardingPassIsApplied(availability)) return passes?.success ? 'AVAILABLE' : 'PURCHASED';
  return getBoardingPassIsAvailable(availability) ? 'APPLICABLE' : 'NOT_APPLICABLE';
}

export const getBoardingPassStateFromAvailablity = (
  availability?: BoardingPassAvailability | null,
): BoardingPassStateType => (getBoardingPassIsAvailable(availability) ? 'APPLICABLE' : 'PURCHASED');

/** State of check-in according to the booking's optional services. */
export const BoardingPassState = {
  UNAVAILABLE: 'UNAVAILABLE',
  NOT_PURCHASED: 'NOT_PURCHASED',
  PURCHASED: 'PURCHASED',
} as const;

type ServiceOfBooking = { ServiceTypeCode?: number; selected?: boolean };

const checkInOf = (services: readonly ServiceOfBooking[] | null | undefined) =>
  services?.find(({ ServiceTypeCode }) => ServiceTypeCode === AdditionalServiceType.Automated_CheckIn);

export function getBoardingPassStateFromConfirmation(
  services?: readonly ServiceOfBooking[] | null,
): keyof typeof BoardingPassState {
  const checkIn = checkInOf(services);
  if (!checkIn) return 'UNAVAILABLE';
  return checkIn.selected ? 'PURCHASED' : 'NOT_PURCHASED';
}

/** Despite its name, returns whether check-in is among the services at all, bought or not. */
export const checkIfAutomatedCheckInPurchased = (services?: readonly ServiceOfBooking[] | null): boolean =>
  Boolean(checkInOf(services));

const shownEvents: Readonly<Record<string, string>> = {
  [tripOptionIds.SEATS_TRIP_OPTION]: EventNames.SEATS_TRIP_OPTION_SHOWN,
  [tripOptionIds.BAGS_TRIP_OPTION]: EventNames.BAGS_TRIP_OPTION_SHOWN,
  [tripOptionIds.BAGGAGE_POLICY_TRIP_OPTION]: EventNames.BAGGAGE_POLICY_TRIP_OPTION_SHOWN,
  [tripOptionIds.BOARDING_PASS_TRIP_OPTION]: EventNames.BOARDING_PASS_TRIP_OPTION_SHOWN,
  [tripOptionIds.INSURANCE_TRIP_OPTION]: EventNames.INSURANCE_TRIP_OPTION_SHOWN,
  [tripOptionIds.ADDONS_TRIP_OPTION]: EventNames.ADDONS_TRIP_OPTION_SHOWN,
};

export const getIconShowEventName = (tripOptionId?: string): string | undefined =>
  shownEvents[tripOptionId ?? ''];
