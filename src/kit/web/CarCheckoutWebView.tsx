import { EventNames } from '../analytics/tripsEventNames';
import { carWebviewRequestChangeHandler } from '../redirection/requestFilters';
import { TripAttachWebView } from './TripAttachWebView';

type CarCheckoutParams = { selectedCar?: string; guid?: string; uid?: string; flowType?: unknown };

export function CarCheckoutWebView({ route }: { route: { params?: CarCheckoutParams } }) {
  const { selectedCar, guid, uid = '', flowType } = route.params ?? {};
  // A link may supply these parameters. Its selected car is still encoded, so it must not be encoded again.
  const car = `guid=${encodeURIComponent(guid ?? '')}&SelectedCar=${selectedCar}&uid=${encodeURIComponent(uid)}`;
  return (
    <TripAttachWebView
      query={`flow=car&page=payment&${car}&source=self_serve`}
      event={EventNames.CAR_CHECKOUT_WEBVIEW_URL}
      mayLoad={(request) => carWebviewRequestChangeHandler(request, guid, 'CAR_ITEM', flowType)}
      testID="car-checkout-webview"
    />
  );
}
