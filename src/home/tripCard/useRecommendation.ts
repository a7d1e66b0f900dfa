import { useEffect, useMemo } from 'react';
import { stillOffered } from '../../trips/domain/ancillaries/recommendedFirst';
import { hasAllExtraBaggagesPurchased } from '../../trips/domain/baggage/bagsOnSale';
import {
  getBoardingPassIsApplied,
  getBoardingPassIsAvailable,
} from '../../trips/domain/boardingPass/availability';
import { getIsDepartureWithinNext3Days } from '../../trips/domain/boardingPass/checkInTime';
import { getBooking, getFlowType } from '../../trips/domain/booking/getBooking';
import { getTransactionGuidFromConfirmationTrip } from '../../trips/domain/booking/transactionGuid';
import { flownFlights } from '../../trips/domain/offers/flownFlights';
import { whatCanBeBought } from '../../trips/domain/payments/purchaseRules';
import { hasAllSeatsPurchasedForTrip } from '../../trips/domain/seats/boughtSeats';
import { dispatchTrips } from '../../trips/domain/state/tripsState';
import { AncillaryServiceNames as kinds } from '../../trips/domain/vocabulary/additionalServices';
import {
  type Propensity,
  setUpcomingPropensityValues,
} from '../../trips/services/ancillaries/ancillaryActions';
import {
  getUpcomingBoardingPassAvailabilityLoaderSelector,
  getUpcomingBoardingPassAvailabilitySelector,
} from '../../trips/services/boardingPass/boardingPassSelectors';
import {
  getUpcomingBaggageDataLoaderSelector,
  getUpcomingBaggageDataSelector,
  getUpcomingConfirmationSelector,
  getUpcomingPropensityReferenceSelector,
  getUpcomingSeatMapLoaderSelector,
  getUpcomingSeatMapSelector,
} from '../../trips/services/homeCard/homeCardSelectors';
import { useTripsSelector } from '../../trips/shell/store/hooks';

/** Used if nothing is recommended. */
export const NONE = 'NA';

/** Returns the most likely extra, or `NONE` if the traveller is not expected to want any. */
const kindOf = ([first]: readonly Propensity[] = []): string =>
  (first && first.value > 0 && first.type) || NONE;

const passes = { type: kinds.BOARDING_PASS, value: 1 } as Propensity;

function useOffers() {
  const trip = useTripsSelector(getUpcomingConfirmationSelector);
  const seatMap = useTripsSelector(getUpcomingSeatMapSelector);
  const bags = useTripsSelector(getUpcomingBaggageDataSelector);
  const availability = useTripsSelector(getUpcomingBoardingPassAvailabilitySelector);
  const guid = getTransactionGuidFromConfirmationTrip(trip);
  const enabled = useMemo(
    () => whatCanBeBought(getBooking(trip, guid), getFlowType(trip, guid)),
    [trip, guid],
  );
  return {
    /** The last flight has departed. */
    isTooLate: flownFlights(trip).areAllFlown,
    hasSeats:
      enabled.seat &&
      Boolean(seatMap?.IsSeatMapAvailable) &&
      !hasAllSeatsPurchasedForTrip(trip, seatMap, guid),
    hasBags: enabled.baggage && Boolean(bags?.IsBaggageAvailable) && !hasAllExtraBaggagesPurchased(bags),
    hasPasses:
      enabled.boardingPass &&
      getIsDepartureWithinNext3Days(trip, guid) &&
      getBoardingPassIsAvailable(availability) &&
      !getBoardingPassIsApplied(availability),
    loadsSeats: Boolean(useTripsSelector(getUpcomingSeatMapLoaderSelector)),
    loadsBags: Boolean(useTripsSelector(getUpcomingBaggageDataLoaderSelector)),
    loadsPasses: Boolean(useTripsSelector(getUpcomingBoardingPassAvailabilityLoaderSelector)),
  };
}
type Offers = ReturnType<typeof useOffers>;

/**
 * Returns the extras that are still on offer. Extras that are still loading stay in the list, but are not recommended
 * yet.
 */
function withoutPasses(forecast: readonly Propensity[], offers: Offers) {
  const { hasSeats, hasBags, loadsSeats, loadsBags } = offers;
  const open = stillOffered(forecast, {
    [kinds.SEAT]: hasSeats || loadsSeats,
    [kinds.BAGGAGE]: hasBags || loadsBags,
  });
  const kind = kindOf(open);
  const isWaiting = (kind === kinds.SEAT && loadsSeats) || (kind === kinds.BAGGAGE && loadsBags);
  return { open, isWaiting };
}

/** Like `withoutPasses`, but shortly before departure the boarding pass comes first, whatever the forecast says. */
function withPasses(forecast: readonly Propensity[], offers: Offers) {
  const { hasSeats, hasBags, hasPasses } = offers;
  const isWaiting = offers.loadsSeats || offers.loadsBags || offers.loadsPasses;
  if (hasPasses) return { open: [passes, ...forecast], isWaiting };
  const open = stillOffered(forecast, {
    [kinds.SEAT]: hasSeats,
    [kinds.BAGGAGE]: hasBags,
    [kinds.BOARDING_PASS]: false,
  });
  return { open, isWaiting };
}

/**
 * Returns which extra to recommend among those that can still be bought, and whether that is still unknown. If it is
 * not the first one in the stored forecast, updates the forecast.
 */
export function useRecommendation(isEligible: boolean, recommendsPasses: boolean) {
  const forecast = useTripsSelector(getUpcomingPropensityReferenceSelector);
  const offers = useOffers();
  const storedForecast = forecast ?? [];
  const currentKind = kindOf(storedForecast);
  // If the traveller is unlikely to want the first extra and no boarding pass can be recommended, nothing is
  // recommended and the stored forecast stays unchanged.
  const isOver = currentKind === NONE && !(recommendsPasses && offers.hasPasses);
  const { open, isWaiting } = recommendsPasses
    ? withPasses(storedForecast, offers)
    : withoutPasses(storedForecast, offers);
  const kind = isOver || !forecast ? NONE : kindOf(open);
  const changes = isEligible && !isWaiting && !isOver && Boolean(forecast) && kind !== currentKind;

  // biome-ignore lint/correctness/useExhaustiveDependencies: `open` is a new list on each render
  useEffect(() => {
    if (changes) dispatchTrips(setUpcomingPropensityValues(open));
  }, [changes, kind]);
  const canShow = isEligible && !offers.isTooLate;
  return { kind: canShow && !isWaiting ? kind : NONE, isAwaited: canShow && (isWaiting || !forecast) };
}
