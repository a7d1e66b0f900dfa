import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { carWebviewRequestChangeHandler } from '../../../kit/redirection/requestFilters';
import { TripAttachWebView } from '../../../kit/web/TripAttachWebView';
import { type BookingParams, listingQuery } from './listingQuery';

type Params = BookingParams & { carRecommendationEntry?: string };

export function CarListingWebView({ route }: { route: { params?: Params } }) {
  const { guid, carRecommendationEntry, flowType } = route.params ?? {};
  return (
    <TripAttachWebView
      query={listingQuery('car', guid)}
      event={EventNames.CAR_LISTING_WEBVIEW_URL}
      mayLoad={(request) => carWebviewRequestChangeHandler(request, guid, carRecommendationEntry, flowType)}
      testID="car-listing-webview"
    />
  );
}
