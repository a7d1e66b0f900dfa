import { named } from '../../../common/records/named';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';

export const HotelActionTypes = named(
  'GET_HOTELS',
  'FETCH_HOTELS',
  'UPDATE_HOTELS',
  'UPDATE_HOTEL_PARAMS',
  'FAILED_HOTELS',
  'RESET_HOTELS',
);
const types = HotelActionTypes;

export type HotelRequest = {
  destinationCity?: string;
  airportCityCode?: string;
  checkIn?: string;
  checkOut?: string;
  tokenId?: string | number;
  occupancy?: number;
  searchFrom?: number;
  salesEnvironment?: number;
};

export type HotelOffer = { room?: { baseFare?: number; totalFare?: number }; [field: string]: unknown };

export type HotelAnswer = {
  hotelToBook?: HotelOffer[];
  searchInfo?: {
    searchCacheKey?: string;
    searchCriteria?: {
      tokenId?: string | number;
      numberOfNights?: number;
      /** `longtitude` is the service's own spelling. */
      locationSearchCriteria?: {
        airportCityCode?: string;
        cityName?: string;
        latitude?: number;
        longtitude?: number;
      };
    };
  };
  /** An error message if the search failed. */
  hotels?: unknown;
  errorMessage?: string;
};

/** Summary of all hotel offers, as shown on the cards. */
export type HotelParams = {
  location?: string;
  /** Number of hotels shown at first. */
  count: number;
  totalCount: number;
  /** Lowest price with two decimals, or 0 if there are no offers. */
  minPrice: string | number;
  locationSearchCriteria?: { latitude?: number; longitude?: number };
  nights?: number;
};

export const getHotels = (payload: HotelRequest, callback?: AnswerCallback<HotelAnswer>) =>
  requestAction(types.GET_HOTELS, payload, callback);
export const updateHotelParams = (payload: { hotelParams: HotelParams }) => ({
  type: types.UPDATE_HOTEL_PARAMS,
  payload,
});
export const resetHotels = () => ({ type: types.RESET_HOTELS, payload: {} });
