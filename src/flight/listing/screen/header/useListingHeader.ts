/*
 * Joins the listing's store state with the local state of the search form for whichever header is
 * mounted. Two effects follow the store: one opens the form when a search fails, the other saves
 * each new listed search. Both ways of opening the form, and closing it, first call
 * `updatePortalStyles` for the current portal.
 */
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
import { explainSearchError } from '../../../ui/showFailure';
import { useShownCriteria } from './useShownCriteria';

const ALERT_AFTER_MS = 100;

/**
 * State and actions that both headers share: saves the search, reports its errors and opens the form that changes it.
 */
export function useListingHeader() {
  const criteria = useAppSelector(selectCriteria);
  const shownCriteria = useShownCriteria();
  const isSearchCompleted = useAppSelector(selectIsSearchCompleted);
  const searchError = useAppSelector((state) => state.airListing.listing.searchError);
  const mayShowError = useAppSelector((state) => state.userActivity.showSearchError);
  const isFareAlertSignUp = useAppSelector((state) =>
    Boolean(selectListingPromoCode(state).isFareAlertSignUp),
  );
  const [showWidget, setShowWidget] = useState(false);
  const isSearchError = Boolean(searchError && mayShowError);

  // Opens the form at once and explains the error 100 ms later; if the error changes or the header
  // goes away before that, the message is cancelled. Closing the form does not reopen it for the
  // same error, since neither dependency has changed.
  useEffect(() => {
    if (!isSearchError) return;
    updatePortalStyles(globalThis.PORTAL_ID);
    setShowWidget(true);
    const timer = setTimeout(() => explainSearchError(searchError), ALERT_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isSearchError, searchError]);

  // Uses the store's criteria, not `shownCriteria`, which may come from a form whose search has no
  // response yet and must not be saved as listed.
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
    canEdit: isSearchCompleted,
    isFareAlertSignUp,
    showWidget,
    openWidget,
    closeWidget,
  };
}

export type ListingHeaderModel = ReturnType<typeof useListingHeader>;
