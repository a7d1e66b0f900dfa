import { hasAllExtraBaggagesPurchased } from '../baggage/bagsOnSale';
import type { BaggageAnswer } from '../records/baggageAnswer';
import { type TripOptionId, tripOptionIds } from '../vocabulary/tripOptions';

const MAX_OPTIONS = 4;

/**
 * Returns the shortcuts on a trip card. If no bags are on sale, the baggage rules take their place if there is room.
 */
export function getTripOptionsToBeShown(
  baggage?: BaggageAnswer | null,
  insuranceState?: string,
  boardingPassState?: string,
): TripOptionId[] {
  const hasBags = Boolean(baggage?.IsBaggageAvailable) && !hasAllExtraBaggagesPurchased(baggage);
  const hasInsurance = insuranceState === 'NOT_PURCHASED' || insuranceState === 'BASIC';
  const hasBoardingPass = boardingPassState !== 'NOT_APPLICABLE';

  const options: TripOptionId[] = [tripOptionIds.SEATS_TRIP_OPTION];
  if (hasBags) options.push(tripOptionIds.BAGS_TRIP_OPTION);
  else if (!hasInsurance || !hasBoardingPass) options.push(tripOptionIds.BAGGAGE_POLICY_TRIP_OPTION);
  if (hasBoardingPass) options.push(tripOptionIds.BOARDING_PASS_TRIP_OPTION);
  if (hasInsurance) options.push(tripOptionIds.INSURANCE_TRIP_OPTION);
  options.push(tripOptionIds.ADDONS_TRIP_OPTION);
  return options.slice(0, MAX_OPTIONS);
}
