import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { hotelWebviewRequestChangeHandler } from '../../../kit/redirection/requestFilters';
import { TripAttachWebView } from '../../../kit/web/TripAttachWebView';
import { type BookingParams, listingQuery } from './listingQuery';

type Params = BookingParams & { hotelRecommendationEntry?: string };

export function HotelListingWebView({ route }: { route: { params?: Params } }) {
  const { guid, hotelRecommendationEntry, flowType } = route.params ?? {};
  return (
    <TripAttachWebView
      query={listingQuery('hotel', guid)}
      event={EventNames.HOTEL_LISTING_WEBVIEW_URL}
      mayLoad={(request) =>
        hotelWebviewRequestChangeHandler(request, guid, hotelRecommendationEntry, flowType)
      }
      testID="hotel-listing-webview"
    />
  );
}
