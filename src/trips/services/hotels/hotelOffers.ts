import sortBy from 'lodash/sortBy';
import type { HotelAnswer, HotelOffer, HotelParams } from './hotelActions';

/** Number of hotels, and of cars, shown on a booking's page. */
export const PREVIEW_LIST_COUNT = 3;

/** Placeholder for a missing price, so high that any hotel with a price is cheaper. */
const NO_FARE = 100_000_000;

export const getCost = (price?: string | number): string | undefined =>
  price === undefined || price === '' ? undefined : Number.parseFloat(String(price)).toFixed(2);

function getLowestFare(hotels: readonly HotelOffer[] = []): string | number {
  if (!hotels.length) return 0;
  return getCost(Math.min(...hotels.map(({ room }) => room?.baseFare || NO_FARE)))!;
}

export function getHotelParams({ hotelToBook, searchInfo }: HotelAnswer = {}): HotelParams {
  const { locationSearchCriteria: place, numberOfNights: nights } = searchInfo?.searchCriteria ?? {};
  return {
    location: place?.cityName,
    count: PREVIEW_LIST_COUNT,
    totalCount: hotelToBook?.length ?? 0,
    minPrice: getLowestFare(hotelToBook),
    locationSearchCriteria: { latitude: place?.latitude, longitude: place?.longtitude },
    nights,
  };
}

/**
 * Returns the first hotels of the service's list, cheapest first. Hotels further down the list may be cheaper. Hotels
 * without a price are left out.
 */
export function getPreviewHotels(hotels: readonly HotelOffer[] = []): HotelOffer[] {
  const priceOf = ({ room }: HotelOffer) => room?.totalFare;
  return sortBy(hotels.filter(priceOf).slice(0, PREVIEW_LIST_COUNT), priceOf);
}

export const checkIfHotelFailed = (answer?: HotelAnswer | null, error?: string | null): boolean =>
  Boolean((typeof answer?.hotels === 'string' && answer.hotels) || error || answer?.errorMessage);
