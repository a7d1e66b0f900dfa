import { isPriceKnown } from '../cart/cartSubTotal';
import type {
  BoardingPassAvailability,
  BoardingPassOffer,
  BoardingPassPax,
} from '../records/boardingPassAnswers';
import { debugOptions } from '../state/debugOptions';

type Availability = BoardingPassAvailability | null | undefined;

export const getBoardingPassAvailability = (availability: Availability) =>
  availability?.boardingPassAvailability?.[0] ?? {};

export const getBoardingPassDetails = (availability: Availability): BoardingPassOffer | undefined =>
  getBoardingPassAvailability(availability).boardingPassDetails;

/** Returns whether check-in can be bought for the booking. */
export const getBoardingPassIsAvailable = (availability: Availability): boolean =>
  debugOptions().boardingPassTestState === 'APPLICABLE' ||
  (getBoardingPassDetails(availability)?.IsAvailable ?? false);

/** Returns whether check-in has been bought. */
export function getBoardingPassIsApplied(availability: Availability): boolean {
  const forced = debugOptions().boardingPassTestState;
  return (
    forced === 'PURCHASED' ||
    forced === 'AVAILABLE' ||
    (getBoardingPassDetails(availability)?.IsBoardingpassApplied ?? false)
  );
}

/** Marks check-in as bought in the response of a partner that does not know about the purchase yet. */
export function withCheckInBought(answer: BoardingPassAvailability): BoardingPassAvailability {
  const [first, ...others] = answer.boardingPassAvailability ?? [];
  if (!first) return answer;
  const boardingPassDetails = { ...first.boardingPassDetails, IsBoardingpassApplied: true };
  return { ...answer, boardingPassAvailability: [{ ...first, boardingPassDetails }, ...others] };
}

export const getBoardingPassIsValidated = (availability: Availability): boolean =>
  getBoardingPassDetails(availability)?.IsValidated ?? false;

export const getBoardingPassIsFree = (availability: Availability): boolean =>
  getBoardingPassAvailability(availability).isFree ?? false;

export const getBoardingPassPriceDetails = (availability: Availability) =>
  getBoardingPassDetails(availability)?.PriceDetails;

/** Returns the price of check-in for all passengers together. */
export const getBoardingPassPrice = (availability: Availability): number =>
  getBoardingPassIsFree(availability)
    ? 0
    : (getBoardingPassPriceDetails(availability)?.TotalServicePrice ?? 0);

export const isBoardingPassPriceKnown = (availability: Availability): boolean =>
  getBoardingPassIsFree(availability) ||
  isPriceKnown(getBoardingPassPriceDetails(availability)?.TotalServicePrice);

export const getBoardingPassAllPaxDetails = (availability: Availability): BoardingPassPax[] =>
  getBoardingPassDetails(availability)?.PaxDetails ?? [];

export const getBoardingPassPaxDetails = (
  availability: Availability,
  paxOrder = 0,
): BoardingPassPax | undefined =>
  getBoardingPassAllPaxDetails(availability).find((passenger) => passenger.PaxOrder === paxOrder);
