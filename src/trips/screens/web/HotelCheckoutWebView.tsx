import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { hotelWebviewRequestChangeHandler } from '../../../kit/redirection/requestFilters';
import { TripAttachWebView } from '../../../kit/web/TripAttachWebView';
import { HotelRecommendationEntrySource } from '../../domain/vocabulary/recommendationKinds';
import { guidInAddress, onceEncoded } from '../../services/frame/addressValues';
import { Source } from '../../services/frame/requestSources';
import type { BookingParams } from './listingQuery';

type Params = BookingParams & {
  engineId?: string | number;
  vqId?: string | number;
  code?: string;
  airportCityCode?: string;
  searchCacheKey?: string;
  /** The number of the booking. */
  ptid?: string | number;
};

export function HotelCheckoutWebView({ route }: { route: { params?: Params } }) {
  const { guid, flowType, ...hotel } = route.params ?? {};
  const pairs: [key: string, value: unknown][] = [
    ['engineId', hotel.engineId],
    ['code', hotel.code],
    ['vqId', hotel.vqId],
    ['searchCacheKey', hotel.searchCacheKey],
    ['suppliers', ''],
    ['vqAffiliate', ''],
    ['vqSubAffiliate', ''],
    ['source', Source],
    ['airportCityCode', hotel.airportCityCode],
    ['pguid', guid],
    ['ptid', hotel.ptid],
  ];
  const values = pairs.map(([key, value]) => `&${key}=${onceEncoded(value)}`).join('');
  return (
    <TripAttachWebView
      query={`flow=hotel&page=detail&guid=${guidInAddress(guid)}${values}`}
      event={EventNames.HOTEL_CHECKOUT_WEBVIEW_URL}
      mayLoad={(request) =>
        hotelWebviewRequestChangeHandler(request, guid, HotelRecommendationEntrySource.HOTEL_ITEM, flowType)
      }
      testID="hotel-checkout-webview"
    />
  );
}
