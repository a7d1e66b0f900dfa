import { named } from '../../../common/named';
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
      /** The longitude is spelt as the service spells it. */
      locationSearchCriteria?: {
        airportCityCode?: string;
        cityName?: string;
        latitude?: number;
        longtitude?: number;
      };
    };
  };
  /** A text when the search failed. */
  hotels?: unknown;
  errorMessage?: string;
};

/** What the cards say of all offers. */
export type HotelParams = {
  location?: string;
  /** How many are shown at first. */
  count: number;
  totalCount: number;
  /** With two decimals; 0 without offers. */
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
