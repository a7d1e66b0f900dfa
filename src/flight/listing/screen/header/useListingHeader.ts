import { useEffect, useState } from 'react';
import { saveListedSearch } from '../../../../search/links/handOff';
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
import { tellSearchError } from '../../../ui/tellFailure';
import { useShownCriteria } from './useShownCriteria';

const ALERT_AFTER_MS = 100;

/** What both headers do: keep the search at hand, tell of its errors, open the form that changes it. */
export function useListingHeader() {
  const criteria = useAppSelector(selectCriteria);
  const shownCriteria = useShownCriteria();
  const isSearchCompleted = useAppSelector(selectIsSearchCompleted);
  const searchError = useAppSelector((state) => state.airListing.listing.searchError);
  const mayTell = useAppSelector((state) => state.userActivity.showSearchError);
  const isFareAlertSignUp = useAppSelector((state) =>
    Boolean(selectListingPromoCode(state).isFareAlertSignUp),
  );
  const [showWidget, setShowWidget] = useState(false);
  const isSearchError = Boolean(searchError && mayTell);

  useEffect(() => {
    if (!isSearchError) return;
    updatePortalStyles(globalThis.PORTAL_ID);
    setShowWidget(true);
    const timer = setTimeout(() => tellSearchError(searchError), ALERT_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isSearchError, searchError]);

  useEffect(() => {
    if (!criteria) return;
    saveListedSearch(criteria);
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
    /** The form can be opened to change the search. */
    canEdit: isSearchCompleted,
    isFareAlertSignUp,
    showWidget,
    openWidget,
    closeWidget,
  };
}

export type ListingHeaderModel = ReturnType<typeof useListingHeader>;
