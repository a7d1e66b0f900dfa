/*
 * Decides which offers the booking page shows and returns the data they need. Hotel and car
 * answers come from the store, become preview lists and go, together with the booking, through one
 * shared rule call, isOffered; taxis, visa help and the travel brief have rules of their own. The
 * outcome for hotels and cars then also feeds their short links. The booking record and the trip
 * options are inputs, so both must be computed before this hook runs.
 */
import { useMemo } from 'react';
import { getLocationsFromConfirmation } from '../../../domain/booking/tripSummaries';
import { getValidToCity } from '../../../domain/offers/carRecommendation';
import {
  areTripExtrasOffered,
  getTravelBrief,
  hasShortLink,
  isRecommended,
  isTaxiOffered,
  isVisaHelpOffered,
} from '../../../domain/offers/offerRules';
import {
  getAddOnPurchaseEnabledSelector,
  getShowTripAddExtrasSectionSelector,
} from '../../../domain/state/tripsSelectors';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import type { RecommendationType } from '../../../domain/vocabulary/recommendationKinds';
import { getPreviewCars } from '../../../services/cars/carOffers';
import {
  getCarErrorSelector,
  getCarLoaderSelector,
  getCarsSelector,
} from '../../../services/cars/carSelectors';
import { getPreviewHotels } from '../../../services/hotels/hotelOffers';
import {
  getHotelErrorSelector,
  getHotelLoaderSelector,
  getHotelsSelector,
} from '../../../services/hotels/hotelSelectors';
import { useTripsSelector } from '../../../shell/store/hooks';
import { bookingParts } from '../bookingParts';
import type { BookingOnScreen, BookingRecord } from './useBookingRecord';
import type { TripOptions } from './useTripOptions';

export function useOffers(screen: BookingOnScreen, record: BookingRecord, options: TripOptions) {
  const { booking, tripType, flowType } = screen;
  // The permission reaches the rules in two forms: isRecommended gets it inverted as isBlocked,
  // while the rules for taxis and trip extras take it as it is.
  const { confirmationTrip, guid, isPackage, purchasesAndRecommendationsAllowed: isAllowed } = record;
  const hotels = useTripsSelector(getHotelsSelector);
  const hotelLoader = Boolean(useTripsSelector(getHotelLoaderSelector));
  const hotelError = useTripsSelector(getHotelErrorSelector);
  const cars = useTripsSelector(getCarsSelector);
  const carLoader = Boolean(useTripsSelector(getCarLoaderSelector));
  const carError = useTripsSelector(getCarErrorSelector);
  const hasExtras = Boolean(useTripsSelector(getShowTripAddExtrasSectionSelector));
  const canPayForAddOns = Boolean(useTripsSelector(getAddOnPurchaseEnabledSelector));
  // Memoized on the whole answer, so the preview list stays the same object until the store holds
  // another answer.
  const previewHotels = useMemo(() => getPreviewHotels(hotels?.hotelToBook), [hotels]);
  const previewCars = useMemo(() => getPreviewCars(cars?.CarAvails), [cars]);

  // Fills in what all offers share, so callers give only the type, the offers and their request
  // state. The add-ons call leaves out error, which then reaches the rule as undefined.
  const isOffered = (
    type: keyof typeof RecommendationType,
    offers: readonly unknown[],
    details?: object,
    isLoading?: boolean,
    error?: unknown,
  ) =>
    isRecommended({
      type,
      booking,
      tripType,
      flowType,
      trip: confirmationTrip,
      details,
      offers,
      isLoading,
      error,
      isBlocked: !isAllowed,
      isDLocal: record.isDLocalBooking,
    });

  const { HotelCard, CarCard, TaxiSheet } = bookingParts;
  const showSingleInsuranceCard = flowType === FlowType.HOTEL || flowType === FlowType.CAR;
  // Example with canPayForAddOns false: a HOTEL booking with bought insurance gives false || (true
  // && true), so add-ons may show, and the list that is checked is the purchased one. A flow that
  // is neither HOTEL nor CAR gives false, whatever was bought.
  const addOns = options.insurancePurchased ? options.purchasedAncillaries : options.recommendedAncillaries;
  // If no card may pay for add-ons, only insurance that the booking already has is shown.
  const areAddOnsShown = canPayForAddOns || (showSingleInsuranceCard && options.insurancePurchased);
  // The card component is checked first: without it the rule is not asked, and the short link
  // receives false as well.
  const showHotelRecommendations =
    Boolean(HotelCard) && isOffered('HOTEL', previewHotels, hotels, hotelLoader, hotelError);
  const showCarRecommendations = Boolean(CarCard) && isOffered('CAR', previewCars, cars, carLoader, carError);
  const hasAirports = useMemo(
    () => getLocationsFromConfirmation(confirmationTrip, guid).length > 0,
    [confirmationTrip, guid],
  );
  // Without a hotel answer the fallback object keeps the destructuring from throwing, and
  // searchInfo is undefined.
  const { searchInfo } = hotels ?? {};

  return {
    showSingleInsuranceCard,
    showAddOns:
      areAddOnsShown &&
      isOffered(
        'ADDONS',
        showSingleInsuranceCard ? addOns : options.recommendedAncillaries,
        options.services,
        options.ancillaryLoader,
      ),
    showTripAddExtras: hasExtras && areTripExtrasOffered(tripType, isAllowed),
    showHotelRecommendations,
    showCarRecommendations,
    showHotel: hasShortLink(showHotelRecommendations, isPackage),
    showCar: hasShortLink(showCarRecommendations, isPackage),
    showAirportTaxi: Boolean(TaxiSheet) && isTaxiOffered(tripType, flowType, isAllowed, hasAirports),
    showVisaRequirements: isVisaHelpOffered(booking, tripType, flowType),
    knowBeforeYouGoDetails: getTravelBrief(booking, tripType, flowType, record.destination.code),
    hotels,
    hotelLoader,
    hotelError,
    previewHotels,
    cars,
    carLoader,
    carError,
    previewCars,
    hotelSearch: searchInfo,
    recommendationsLocation: searchInfo?.searchCriteria?.locationSearchCriteria,
    destinationCityName: useMemo(
      () => getValidToCity(confirmationTrip, record.tid, tripType, booking),
      [confirmationTrip, record.tid, tripType, booking],
    ),
  };
}
