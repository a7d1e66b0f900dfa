/*
 * Gathers the state of a flight's extras, such as bags, seats, insurance, lounges and check-in,
 * and flattens it into one object of flags and data. Store values are read first, memoized rules
 * then turn them into options, and the returned object adds the purchase flags. useOffers takes
 * this object as its options argument and reads the add-on lists, the services, the loader and the
 * insurance flag from it.
 */
import { useMemo } from 'react';
import { getIsAncillaryPurchased, isAncillaryAvailable } from '../../../domain/ancillaries/ancillaryStates';
import type { ShownAncillary } from '../../../domain/ancillaries/shownAncillaries';
import { getBoardingPassState } from '../../../domain/boardingPass/boardingPassState';
import { hasBegun } from '../../../domain/booking/connectedBookings';
import { getBooking } from '../../../domain/booking/getBooking';
import { getTripOptionsToBeShown } from '../../../domain/offers/tripOptionsToShow';
import { hasAllSeatsPurchasedForTrip } from '../../../domain/seats/boughtSeats';
import { AdditionalServiceType as code } from '../../../domain/vocabulary/additionalServices';
import { tripOptionIds as options } from '../../../domain/vocabulary/tripOptions';
import {
  getAncillariesLoaderSelector,
  getAncillariesSelector,
} from '../../../services/ancillaries/ancillarySelectors';
import { getBaggageDataSelector } from '../../../services/baggage/baggageSelectors';
import {
  getBoardingPassAvailabilityLoaderSelector,
  getBoardingPassAvailabilitySelector,
  getBoardingPassSelector,
} from '../../../services/boardingPass/boardingPassSelectors';
import { getIsAllLoungesPurchased, getLoungeDetails } from '../../../services/lounge/loungeDetails';
import {
  getSeatMapLoaderSelector,
  getSeatMapSelector,
  getSelectedSeatsSelector,
} from '../../../services/seatMap/seatMapSelectors';
import { useTripsSelector } from '../../../shell/store/hooks';
import { useAncillary } from '../useAncillary';
import { useBaggage } from '../useBaggage';
import type { BookingRecord } from './useBookingRecord';

/**
 * One shared array, so that an absent list keeps the same identity from render to render.
 */
const none: ShownAncillary[] = [];

/**
 * Returns what can be bought for a booked flight and what has been bought. The options of the trip card depend on it.
 */
export function useTripOptions({ confirmationTrip, guid, ...record }: BookingRecord) {
  // In this hook the permission affects only the two lounge calls; the other options are worked
  // out without it.
  const { purchasesAndRecommendationsAllowed: isAllowed } = record;
  const { insuranceState, recommendedAncillaries = none, purchasedAncillaries = none } = useAncillary();
  // No segment is passed, so segment 0 is used. That is enough here, because the two bag flags
  // read below come from the answer for the whole booking.
  const { baggage } = useBaggage(confirmationTrip);
  const services = useTripsSelector(getAncillariesSelector);
  const ancillaryLoader = Boolean(useTripsSelector(getAncillariesLoaderSelector));
  const bags = useTripsSelector(getBaggageDataSelector);
  const availability = useTripsSelector(getBoardingPassAvailabilitySelector);
  const passes = useTripsSelector(getBoardingPassSelector);
  const seatMapResponse = useTripsSelector(getSeatMapSelector);

  // getBoardingPassState runs inside the memo, so its inputs are listed as dependencies and not
  // its result.
  const shownOptions = useMemo(
    () => getTripOptionsToBeShown(bags, insuranceState, getBoardingPassState(availability, passes)),
    [bags, insuranceState, availability, passes],
  );
  // Two calls with the same arguments give four lounge flags, kept in one object that is spread
  // into the result.
  const lounges = useMemo(() => {
    const { showLoungeOption, isLoungeAvailable, isLoungePurchased } = getLoungeDetails(
      confirmationTrip,
      guid,
      isAllowed,
    );
    const isAllLoungePurchased = getIsAllLoungesPurchased(confirmationTrip, guid, isAllowed);
    return { showLoungeOption, isLoungeAvailable, isLoungePurchased, isAllLoungePurchased };
  }, [confirmationTrip, guid, isAllowed]);
  const seatPurchased = useMemo(
    () => hasAllSeatsPurchasedForTrip(confirmationTrip, seatMapResponse, guid),
    [confirmationTrip, seatMapResponse, guid],
  );

  // Not memoized: each render asks again with the current services and loader, so a finished
  // request shows up in the purchase flags at once.
  const isBought = (service: number) => getIsAncillaryPurchased(services, ancillaryLoader, service);
  const automatedCheckInPurchased = isBought(code.Automated_CheckIn);
  // UPGRADED insurance sets both insurance flags, BASIC only insurancePurchased. Once hasBegun
  // holds for the booking, the recommended list is empty while the purchased list stays. Some
  // selector hooks are called inside this object, so no early return may be placed before it.
  return {
    ...lounges,
    services,
    ancillaryLoader,
    recommendedAncillaries: hasBegun(getBooking(confirmationTrip, guid)) ? none : recommendedAncillaries,
    purchasedAncillaries,
    insuranceState,
    showPurchaseBaggage: shownOptions.includes(options.BAGS_TRIP_OPTION),
    showBaggagePolicyTripOption: shownOptions.includes(options.BAGGAGE_POLICY_TRIP_OPTION),
    // Bought check-in must always be accessible. If the partner does not respond, the sheet says so.
    showBoardingPass: shownOptions.includes(options.BOARDING_PASS_TRIP_OPTION) || automatedCheckInPurchased,
    showInsurance: shownOptions.includes(options.INSURANCE_TRIP_OPTION),
    insurancePurchased: insuranceState === 'BASIC' || insuranceState === 'UPGRADED',
    insuranceUpgradePurchased: insuranceState === 'UPGRADED',
    baggagePurchased: baggage.baggagePurchased,
    isExtraBaggageAvailable: baggage.isExtraBaggageAvailable,
    seatPurchased,
    automatedCheckInPurchased,
    travelAssistClassicAvailable: isAncillaryAvailable(code.Travel_Assist_Classic, services),
    travelAssistClassicPurchased: isBought(code.Travel_Assist_Classic),
    blueRibbonBagAvailable: isAncillaryAvailable(code.Blue_Ribbon_Bag, services),
    blueRibbonBagPurchased: isBought(code.Blue_Ribbon_Bag),
    seatMapResponse,
    seatMapLoader: Boolean(useTripsSelector(getSeatMapLoaderSelector)),
    selectedSeats: useTripsSelector(getSelectedSeatsSelector),
    boardingPassAvailabilityLoader: Boolean(useTripsSelector(getBoardingPassAvailabilityLoaderSelector)),
  };
}

/**
 * Derived from the hook, so a change to the returned fields is checked wherever the type is used,
 * as in useOffers.
 */
export type TripOptions = ReturnType<typeof useTripOptions>;
