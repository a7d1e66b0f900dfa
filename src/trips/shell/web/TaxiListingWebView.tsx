import { useEffect } from 'react';
import { getParsedData } from '../../../common/parsedData';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { airportTaxiWeviewRequestChangeHandler } from '../../../kit/redirection/requestFilters';
import { ModalState, ModalType } from '../../../kit/redirection/vocabulary';
import { WebViewScreen } from '../../../kit/web/WebViewScreen';
import { tripsState } from '../../domain/state/tripsState';
import { getModalItem, getModalListSelector, setModalItem } from '../modals/modalCalls';
import type { WebScreenProps } from './closingSteps';
import { HIDE_SITE_HEADER } from './pageScripts';
import { type TaxiListingParams, taxiListingAddress } from './taxiListingAddress';

/** The search for a taxi waits below; it opens again for whoever comes back without one. */
function reopenTaxiSearch(): void {
  const { modalState, modalPayload } = getModalItem(
    ModalType.AIRPORT_TAXI,
    getModalListSelector(tripsState()),
  );
  if (modalState === ModalState.PENDING) setModalItem(ModalType.AIRPORT_TAXI, ModalState.OPEN, modalPayload);
}

/** The taxis that drive to or from the airport of a booking. */
export function TaxiListingWebView({ route }: Pick<WebScreenProps<TaxiListingParams>, 'route'>) {
  const ride = route.params ?? {};
  const uri = taxiListingAddress(ride);
  useEffect(() => logEvent(EventNames.AIRPORT_TAXI_WEBVIEW_URL, { uri }, { uri }), [uri]);
  useEffect(() => reopenTaxiSearch, []);

  return (
    <WebViewScreen
      source={{ uri }}
      injectedJavaScript={HIDE_SITE_HEADER}
      enableKeyboardHeightAdjust
      onShouldStartLoadWithRequest={(request) => {
        const mayLoad = airportTaxiWeviewRequestChangeHandler(request, ride.guid, ride.confirmationGuids);
        if (!mayLoad) setModalItem(ModalType.AIRPORT_TAXI, ModalState.CLOSED);
        return mayLoad;
      }}
      onMessage={({ nativeEvent }) => {
        const message = getParsedData<{ msg?: string } | null>(nativeEvent.data, null);
        if (message?.msg === 'open') globalThis.openLink?.(uri);
      }}
      testID="taxi-listing-webview"
    />
  );
}
