import { useEffect } from 'react';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { airportTaxiWeviewRequestChangeHandler } from '../../../kit/redirection/requestFilters';
import { ModalState, ModalType } from '../../../kit/redirection/vocabulary';
import { SitePage } from '../../../kit/web/SitePage';
import { tripsState } from '../../domain/state/tripsState';
import { getModalItem, getModalListSelector, setModalItem } from '../../shell/modals/modalCalls';
import { type TaxiListingParams, taxiListingAddress } from './taxiListingAddress';
import type { WebScreenProps } from './webScreen';

/** Reopens the taxi search, which waits below this page, if the traveller comes back without a taxi. */
function reopenTaxiSearch(): void {
  const { modalState, modalPayload } = getModalItem(
    ModalType.AIRPORT_TAXI,
    getModalListSelector(tripsState()),
  );
  if (modalState === ModalState.PENDING) setModalItem(ModalType.AIRPORT_TAXI, ModalState.OPEN, modalPayload);
}

export function TaxiListingWebView({ route }: Pick<WebScreenProps<TaxiListingParams>, 'route'>) {
  const ride = route.params ?? {};
  useEffect(() => reopenTaxiSearch, []);

  return (
    <SitePage
      uri={taxiListingAddress(ride)}
      event={EventNames.AIRPORT_TAXI_WEBVIEW_URL}
      mayLoad={(request) => {
        const mayLoad = airportTaxiWeviewRequestChangeHandler(request, ride.guid, ride.confirmationGuids);
        if (!mayLoad) setModalItem(ModalType.AIRPORT_TAXI, ModalState.CLOSED);
        return mayLoad;
      }}
      testID="taxi-listing-webview"
    />
  );
}
