import memoize from 'lodash/memoize';
import { useMemo } from 'react';
import { getParsedData } from '../../../../common/parsedData';
import { getPortalIdFromBooking } from '../../../domain/booking/bookingPortal';
import { getLocationsFromConfirmation } from '../../../domain/booking/tripSummaries';
import { getValidToCity } from '../../../domain/offers/carRecommendation';
import { isRecommended } from '../../../domain/offers/showOffers';
import { getShowTripAddExtrasSectionSelector } from '../../../domain/state/tripsSelectors';
import { FlowType, TripType } from '../../../domain/vocabulary/bookingKinds';
import {
  AllowedFlightTripTypeForKnowBeforeYouGo,
  AllowedFlowTypesForKnowBeforeYouGo,
  AllowedFlowTypesForVisaRequirement,
  AllowedPortalsForKnowBeforeYouGo,
  type RecommendationType,
} from '../../../domain/vocabulary/recommendationKinds';
import {
  getCarErrorSelector,
  getCarLoaderSelector,
  getCarsSelector,
  getPreviewCars,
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

/** The page about a city, which tells what to know before one goes there. */
export type Destination = { cityName: string; imageCityCode: string; websiteUrlKeyword: string };

const settings = () => globalThis.torvikSetting?.ServiceModeConfigurationSettings;

const briefs = memoize((text?: string) => getParsedData<Record<string, Destination> | null>(text, {}));

/** What there is to read about the place that the booking leads to. */
function briefFor({ booking, flowType }: BookingOnScreen, record: BookingRecord): Destination | undefined {
  const isOffered =
    AllowedFlowTypesForKnowBeforeYouGo.includes(flowType ?? 0) &&
    AllowedPortalsForKnowBeforeYouGo.includes(getPortalIdFromBooking(booking) ?? 0) &&
    AllowedFlightTripTypeForKnowBeforeYouGo.includes(record.flightTripType ?? 0);
  const city = booking.ToCityCode || record.destination.code;
  return isOffered && city ? briefs(settings()?.KnowBeforeYouGoDestinations)?.[city] : undefined;
}

/** What is offered beside the booking, and whether it is shown. */
export function useOffers(screen: BookingOnScreen, record: BookingRecord, options: TripOptions) {
  const { booking, tripType, flowType } = screen;
  const { confirmationTrip, guid, isPackage, purchasesAndRecommendationsAllowed: isAllowed } = record;
  const hotels = useTripsSelector(getHotelsSelector);
  const hotelLoader = Boolean(useTripsSelector(getHotelLoaderSelector));
  const hotelError = useTripsSelector(getHotelErrorSelector);
  const cars = useTripsSelector(getCarsSelector);
  const carLoader = Boolean(useTripsSelector(getCarLoaderSelector));
  const carError = useTripsSelector(getCarErrorSelector);
  const hasExtras = Boolean(useTripsSelector(getShowTripAddExtrasSectionSelector));
  const previewHotels = useMemo(() => getPreviewHotels(hotels?.hotelToBook), [hotels]);
  const previewCars = useMemo(() => getPreviewCars(cars?.CarAvails), [cars]);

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
  const addOns = options.insurancePurchased ? options.purchasedAncillaries : options.recommendedAncillaries;
  const isUpcoming = tripType === TripType.UPCOMING;
  const showHotelRecommendations =
    Boolean(HotelCard) && isOffered('HOTEL', previewHotels, hotels, hotelLoader, hotelError);
  const showCarRecommendations = Boolean(CarCard) && isOffered('CAR', previewCars, cars, carLoader, carError);
  const hasRides = useMemo(
    () => getLocationsFromConfirmation(confirmationTrip, guid).length > 0,
    [confirmationTrip, guid],
  );
  const { searchInfo } = hotels ?? {};

  return {
    showSingleInsuranceCard,
    showAddOns: isOffered(
      'ADDONS',
      showSingleInsuranceCard ? addOns : options.recommendedAncillaries,
      options.services,
      options.ancillaryLoader,
    ),
    showTripAddExtras: hasExtras && isAllowed && isUpcoming,
    showHotelRecommendations,
    showCarRecommendations,
    /** A package has its hotel and its car. */
    showHotel: showHotelRecommendations && !isPackage,
    showCar: showCarRecommendations && !isPackage,
    showAirportTaxi:
      Boolean(TaxiSheet && settings()?.EnableAirportTaxi) &&
      isAllowed &&
      isUpcoming &&
      flowType === FlowType.AIR &&
      hasRides,
    showVisaRequirements:
      isUpcoming && !booking.IsDomestic && AllowedFlowTypesForVisaRequirement.includes(flowType ?? 0),
    knowBeforeYouGoDetails: isUpcoming ? briefFor(screen, record) : undefined,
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
