import type { HttpResult } from '../../../common/http/apiRequest';
import type { TripListItem } from '../../domain/records/tripListItem';
import { dispatchTrips } from '../../domain/state/tripsState';
import { whileInFront } from '../frame/bookingInFront';
import { getHotels, type HotelAnswer, updateHotelParams } from './hotelActions';
import { getHotelParams } from './hotelOffers';
import { getRecommendationPayload, isHotelRequestComplete } from './hotelStay';

/** Stores the summary of all hotel offers that the cards show. */
export function fnCallbackHotelMiddleware({ response }: Partial<HttpResult<HotelAnswer>> = {}): void {
  if (response) dispatchTrips(updateHotelParams({ hotelParams: getHotelParams(response) }));
}

export function callHotelRecommendations(
  booking?: TripListItem | null,
  tripType?: string,
  profileUserId?: string | number | null,
): void {
  const request = getRecommendationPayload(booking, tripType, profileUserId);
  if (isHotelRequestComplete(request))
    dispatchTrips(getHotels(request, whileInFront(fnCallbackHotelMiddleware)));
}
