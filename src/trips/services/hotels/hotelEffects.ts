import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { takeLatest } from '../../../kit/store/guardedRuns';
import { inQuery } from '../frame/addressValues';
import { createRequestEffect, hasErrorStatus, RequestFailure } from '../frame/createRequestEffect';
import { endedBy } from '../frame/endedBy';
import { Source } from '../frame/requestSources';
import { type HotelAnswer, type HotelRequest, HotelActionTypes as types } from './hotelActions';
import { isHotelRequestComplete } from './hotelStay';

function failureText({ destinationCity }: HotelRequest): string {
  const { FallbackForHotelFailure, FallbackForHotel = '' } = globalThis.iLn.SelfServeResources;
  return destinationCity ? `${FallbackForHotelFailure} ${destinationCity}` : FallbackForHotel;
}

const query = (request: HotelRequest): string =>
  Object.entries({
    Source,
    TokenId: `${request.tokenId}_1`,
    CheckIn: request.checkIn,
    CheckOut: request.checkOut,
    AirportCityCode: request.airportCityCode,
    VqAffiliate: '',
    VqSubAffiliate: '',
    SearchFrom: request.searchFrom,
    SalesChannel: request.salesEnvironment,
    Occupancy: request.occupancy,
  })
    .map(([key, value]) => `${key}=${inQuery(value)}`)
    .join('&');

export const GetHotels = createRequestEffect<HotelRequest, HotelAnswer>({
  start: types.FETCH_HOTELS,
  headers: () => null,
  call: (request) => {
    if (!isHotelRequestComplete(request)) throw new RequestFailure(failureText(request));
    return { url: `${getBaseUrls().TAVO}/hotel/RecommendedAvailability?${query(request)}` };
  },
  result: 'RECOMMENDEDAVAILABILITY_API_RESULT',
  error: 'RECOMMENDEDAVAILABILITY_API_ERROR',
  readOptions: { texts: ['rating', 'address1', 'hotelName'] },
  acceptsEmptyAnswer: true,
  noAnswerError: '',
  done: (hotels: HotelAnswer | null, request, result) => {
    if (!hotels || hasErrorStatus(result)) throw new RequestFailure(failureText(request));
    const { checkIn, checkOut, airportCityCode, destinationCity } = request;
    const stay = { checkIn, checkOut, airportCityCode, destinationCity };
    if (hotels.hotelToBook?.length) logEvent(EventNames.HOTEL_RECOMMENDATION_SHOWN, stay, stay);
    return { type: types.UPDATE_HOTELS, payload: { hotels } };
  },
  failed: types.FAILED_HOTELS,
  defaultError: '',
});

export function* HotelSaga() {
  yield takeLatest(types.GET_HOTELS, endedBy('RESET_CONFIRMATION', GetHotels));
}
