/*
 * Turns car records and car search details into what the cards and screens display. The list
 * builders give each entry an id and a text and drop the entries without one, so callers can
 * render the result as it is.
 */
import type { CarDeal } from '../../../../carinpath/carRecords';
import { readDate } from '../../../../common/time/dates';
import { writeDate } from '../../../../common/time/moments';
import { formatUrl } from '../../../../kit/addresses/pictureAddresses';
import { PersonIcon } from '../../kit/rideIcons';
import { CarLuggageIcon } from './CarLuggageIcon';

export type CarOffer = Partial<Pick<CarDeal, 'CarID' | 'CarType' | 'CompanyDetails'>> & {
  /** Price per day. */
  RateDetailsInRequestedCurrency?: { CarPrice?: { CarRateToDisplay?: number } };
};

/**
 * An address that contains `https` is returned unchanged; others, and a missing one, go through
 * `formatUrl`.
 */
export const getCarImage = (address?: string): string | undefined =>
  address?.includes('https') ? address : formatUrl(address);

/**
 * The filter removes zero as well as missing values: capacities of 0 and 2 leave only the luggage
 * entry.
 */
export const getCarRecommendationAttributes = ({ CarType }: CarOffer) =>
  [
    { id: 'passenger-capacity', text: CarType?.AllowedPassengerCapacity, IconComponent: PersonIcon },
    { id: 'luggage-capacity', text: CarType?.AllowedLuggageCapacity, IconComponent: CarLuggageIcon },
  ].filter(({ text }) => text);

export const getCarRecommendationFeatures = ({ CarType, CompanyDetails }: CarOffer) =>
  [
    { id: 'rental-desk-location', text: CompanyDetails?.RentalDeskLocation },
    { id: 'air-conditioning', text: CarType?.AirConditioningDescription },
    { id: 'transmission', text: CarType?.TransmissionDescription },
  ].filter(({ text }) => text);

type SearchDetail = { PickUpDateTime?: string; DropOffDateTime?: string; PickUpLocationName?: string };

/**
 * A missing or empty time is returned as it is, without being parsed. `2025-03-07T14:05:00`
 * becomes `Fri, Mar 07 2025 / 02:05 PM`.
 */
const writeTime = (time?: string) => time && writeDate(readDate(time), 'ddd, MMM DD YYYY / hh:mm A');

/**
 * The three keys are present even without a `SearchDetail`; their values are then `undefined`.
 */
export const getCarRecommendationParams = ({ SearchDetail }: { SearchDetail?: SearchDetail }) => ({
  pickUpDateTime: writeTime(SearchDetail?.PickUpDateTime),
  dropOffDateTime: writeTime(SearchDetail?.DropOffDateTime),
  pickUpLocation: SearchDetail?.PickUpLocationName,
});
