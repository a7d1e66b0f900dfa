/*
 * Reads the bought and recommended add-ons, the insurance state and the boarding pass availability
 * from the store, and turns the availability into a state. Absent lists are passed on as they are,
 * so callers such as useTripOptions supply their own defaults.
 */
import { getBoardingPassStateFromAvailablity } from '../../domain/boardingPass/boardingPassState';
import {
  getInsuranceStateSelector,
  getPurchasedAncillariesSelector,
  getRecommendedAncillariesSelector,
} from '../../services/ancillaries/ancillarySelectors';
import { getBoardingPassAvailabilitySelector } from '../../services/boardingPass/boardingPassSelectors';
import { useTripsSelector } from '../../shell/store/hooks';

export function useAncillary() {
  return {
    purchasedAncillaries: useTripsSelector(getPurchasedAncillariesSelector),
    recommendedAncillaries: useTripsSelector(getRecommendedAncillariesSelector),
    insuranceState: useTripsSelector(getInsuranceStateSelector),
    boardingPassState: getBoardingPassStateFromAvailablity(
      useTripsSelector(getBoardingPassAvailabilitySelector),
    ),
  };
}
