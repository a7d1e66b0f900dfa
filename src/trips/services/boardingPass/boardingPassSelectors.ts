import memoize from 'lodash/memoize';
import { getOptionalService } from '../../domain/ancillaries/ancillaryStates';
import {
  getBoardingPassIsApplied,
  getBoardingPassIsAvailable,
  getBoardingPassIsFree,
  withCheckInBought,
} from '../../domain/boardingPass/availability';
import { checkInStillSold } from '../../domain/offers/flownFlights';
import { stillSold } from '../../domain/state/stillSold';
import { fieldsOf, getConfirmationSelector } from '../../domain/state/tripsSelectors';
import type { TripsState } from '../../domain/state/tripsState';
import { AdditionalServiceType } from '../../domain/vocabulary/additionalServices';
import { getAncillariesSelector } from '../ancillaries/ancillarySelectors';

const passes = fieldsOf('BoardingPassReducer');
export const getBoardingPassAvailabilityLoaderSelector = passes('availabilityLoader');
export const getBoardingPassLoaderSelector = passes('loader');
export const getBoardingPassDetailsSelector = passes('boardingPassDetails');
export const getBoardingPassStateSelector = passes('boardingPassState');
export const getIsBuyingCheckInSelector = passes('isBuyingCheckIn');

const getOfferSelector = stillSold(passes('availability'), getConfirmationSelector, checkInStillSold);
const asBought = memoize(withCheckInBought);
asBought.cache = new WeakMap();

/**
 * Returns the offer for check-in. The offer counts as bought as soon as the booking's add-ons say so, because the
 * partner may update it later. While check-in is being bought, only the response to that purchase decides. A free offer
 * stays, because travellers with check-in in their bundle still enter their passports there.
 */
export const getBoardingPassAvailabilitySelector: typeof getOfferSelector = (state) => {
  const offer = getOfferSelector(state);
  const isBought =
    !getIsBuyingCheckInSelector(state) &&
    getOptionalService(AdditionalServiceType.Automated_CheckIn, getAncillariesSelector(state))?.Selected;
  const isLate = isBought && getBoardingPassIsAvailable(offer) && !getBoardingPassIsFree(offer);
  return offer && isLate ? asBought(offer) : offer;
};
export const getIsCheckInSuccessSelector = passes('isCheckInSuccess');
export const getBoardingPassSelector = passes('boardingPass');
export const getBoardingPassPageSelector = passes('page');
export const getBoardingPassPageIdSelector = passes('pageId');
export const getPassportFormsSelector = passes('passportForms');
export const getBoardingPassErrorSelector = passes('error');

/**
 * Returns whether the availability of check-in could not be loaded or, after check-in was bought, the boarding passes.
 */
export function hasBoardingPassFailed({ BoardingPassReducer: slice }: TripsState): boolean {
  const { availability, boardingPass, isCheckInSuccess } = slice ?? {};
  if (availability === undefined || isCheckInSuccess) return false;
  if (!availability?.boardingPassAvailability) return true;
  const wasRequested = getBoardingPassIsApplied(availability) && boardingPass !== undefined;
  return wasRequested && typeof boardingPass?.success !== 'boolean';
}

/** Selectors for the booking on the home screen. */
export const getUpcomingBoardingPassAvailabilityLoaderSelector = passes('upcomingAvailabilityLoader');
export const getUpcomingBoardingPassAvailabilitySelector = passes('upcomingAvailability');
export const getUpcomingBoardingPassErrorSelector = passes('upcomingAvailabilityError');
