import { useEffect, useState } from 'react';
import { alertDialog } from '../../../../platform/alertDialog';
import { LAST_FLIGHT_SEARCH } from '../../../../search/links/storedSearches';
import { updatePortalStyles } from '../../../../search/skins/widgetSkin';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { useAppSelector } from '../../../store/hooks';
import { setLastSearchCriteria } from '../../../store/lastSearchCriteria';
import {
  selectCriteria,
  selectIsSearchCompleted,
  selectListingPromoCode,
} from '../../../store/listing/listingSelectors';
import { useShownCriteria } from './useShownCriteria';

const ALERT_AFTER_MS = 100;
const NO_ANSWER = /XMLERROR|XMLCALLEXCEPTION|XMLTIMEOUT/;

/** Tells why a search brought nothing, and what to do next. */
function showSearchError(searchError: string): void {
  const { HomeResources, ListingResources } = globalThis.iLn;
  const buttons = [{ text: 'OK' }];
  if (NO_ANSWER.test(searchError)) {
    const { Sorry, HighSearchVolume, CallMsg } = HomeResources;
    const number = globalThis.appSettings.dynamicPhoneNumber;
    alertDialog(Sorry, `${HighSearchVolume}! \n\n${CallMsg} ${number}`, buttons);
    return;
  }
  const known = (ListingResources as Record<string, string>)[searchError];
  // A single word is a code of the service, which says nothing to a traveller.
  const isCode = !/\s/.test(searchError.trim());
  alertDialog('', known ?? (isCode ? ListingResources.SearchFailed : searchError), buttons);
}

/** What both headers do: keep the search at hand, tell of its errors, open the form that changes it. */
export function useListingHeader() {
  const criteria = useAppSelector(selectCriteria);
  const shownCriteria = useShownCriteria();
  const isSearchCompleted = useAppSelector(selectIsSearchCompleted);
  const searchError = useAppSelector((state) => state.airListing.listing.searchError);
  const mayTell = useAppSelector((state) => state.userActivity.showSearchError);
  const isNewsletterSignUp = useAppSelector((state) =>
    Boolean(selectListingPromoCode(state).isNewsletterSignUp),
  );
  const [showWidget, setShowWidget] = useState(false);
  const isSearchError = Boolean(searchError && mayTell);

  useEffect(() => {
    if (!isSearchError) return;
    updatePortalStyles(globalThis.PORTAL_ID);
    setShowWidget(true);
    const timer = setTimeout(() => showSearchError(searchError), ALERT_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isSearchError, searchError]);

  useEffect(() => {
    if (!criteria) return;
    void globalThis.saveInLocalStorage(LAST_FLIGHT_SEARCH, criteria);
    setLastSearchCriteria(criteria);
  }, [criteria]);

  const openWidget = () => {
    updatePortalStyles(globalThis.PORTAL_ID);
    logEvent(analyticsEvents.editButtonClick);
    setShowWidget(true);
  };
  const closeWidget = () => {
    updatePortalStyles(globalThis.PORTAL_ID);
    setShowWidget(false);
  };
  return {
    criteria: shownCriteria,
    isSearchCompleted,
    isNewsletterSignUp,
    isSearchError,
    showWidget,
    openWidget,
    closeWidget,
  };
}

export type ListingHeaderModel = ReturnType<typeof useListingHeader>;
