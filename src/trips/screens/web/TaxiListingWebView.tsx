import { useEffect } from 'react';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { airportTaxiWeviewRequestChangeHandler } from '../../../kit/redirection/requestFilters';
import { ModalState, ModalType } from '../../../kit/redirection/vocabulary';
import { SitePage } from '../../../kit/web/SitePage';
import { tripsState } from '../../domain/state/tripsState';
import { getModalItem, getModalListSelector, setModalItem } from '../../shell/modals/modalCalls';
import type { WebScreenProps } from './closingSteps';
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
