import { getKeyValQueryString } from '../../../common/links/queryString';
import { logFailure } from '../../../common/safeLog';
import { updateFlightSearchDetailsAction } from '../../../search/form/flightForm';
import { callNoteAPI } from '../../analytics/abandonment';
import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import { addHistoryHashEntry, airHistory } from '../../config/airHistory';
import { airStorage } from '../../config/airStorage';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import {
  applyPromotionalPromoCode,
  getPromotionalPromoCode,
  PROMO_CODE_ACCEPTED,
} from '../../fare/promotedCode';
import { restoreSignUp } from '../../fareAlert/rememberedSignUp';
import type { FlightThunk } from '../../store';
import { selectListingPromoCode } from '../../store/listing/listingSelectors';
import type { Criteria, FlightSearchDetails } from '../../store/types';
import { updateLmsPhoneNumber, updateUserEmail } from '../../store/userActivityActions';
import { getFsdFromSearchCriteria, getSearchDeeplink } from '../../webcommon/flightSearch';
import { readSearchLink } from '../../webcommon/readSearchLink';
import { getEachWayData } from '../list/listUpdates';
import { updateUserSelectPosition } from '../listingActions';
import type { ListingData } from '../listingData';
import { scrollPageBack } from '../pageScroll';
import { checkPreferredAirlines } from './airlines';
import { uploadTackingingData } from './impressionRecord';
import { comesFromSoldOut } from './listingParams';
import { isOnPageOf, type ListingRun } from './listingRun';
import { callListingGtm, sendEvents } from './searchAnalytics';

/** Lets `work` finish in the background. A failure is only logged, because the results do not depend on it. */
const runInBackground = (what: string, work: Promise<unknown>): void => {
  work.catch((error) => logFailure(what, error));
};

export const EACH_WAY = 'eachway';

/** Adds a history entry, so that the back button undoes the choice of one flight. */
export function addEachWayEntry(): void {
  if (!airHistory.location.hash.includes(EACH_WAY)) addHistoryHashEntry(EACH_WAY);
}

/**
 * Scrolls back to where the traveller chose a fare, and forgets that position. Returns whether the page was scrolled.
 */
export const restoreScrollPosition =
  (scrollPage = scrollPageBack): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const { eachWaySelectScrollPosition, selectContractScrollPosition: place } = getState().airListing;
    const { search } = airHistory.location;
    const isFromTop = comesFromSoldOut(search) || getKeyValQueryString(search).isscroll === 'top';
    const shouldScroll = place > 0 && !isFromTop;
    if (shouldScroll) scrollPage(place);
    dispatch(updateUserSelectPosition(eachWaySelectScrollPosition, 0));
    return shouldScroll;
  };

export const fillSearchForm =
  (criteria: Criteria): FlightThunk =>
  (dispatch, getState) => {
    try {
      const searched = getFsdFromSearchCriteria(criteria);
      const form = {
        ...getState().flightSearchDetails,
        isOpenJaw: false,
        preferredAirline: null,
        ...searched,
      };
      dispatch(updateFlightSearchDetailsAction(form as FlightSearchDetails));
      runInBackground('The preferred airline has no name', dispatch(checkPreferredAirlines(criteria)));
    } catch (error) {
      logFailure('Failed to fill the search form with the search criteria', error);
    }
  };

/** Fills the search form from a link, so that the form is complete if the search finds nothing. */
export const fillFormFromLink =
  (link: string): FlightThunk =>
  (dispatch, getState) => {
    const form = getState().flightSearchDetails;
    const linked = readSearchLink(link);
    // If the link comes from the form itself, the form is kept, because it has more details, such as the names of its
    // places.
    if (!linked || getSearchDeeplink(linked) === getSearchDeeplink(form)) return;
    dispatch(
      updateFlightSearchDetailsAction({ ...form, isOpenJaw: false, preferredAirline: null, ...linked }),
    );
  };

/** Saves what a response contains about the visitor. */
export const sendMultipledispatch =
  (answer: ListingData): FlightThunk =>
  (dispatch) => {
    dispatch(updateLmsPhoneNumber(answer.lmsPhoneNumber as string));
    if (answer.savedEmail) dispatch(updateUserEmail(answer.savedEmail));
    if (answer.SessionId) void airStorage.saveInLocalStorage('sessionid', answer.SessionId);
  };

export const loadPromoCode =
  (criteria: Criteria): FlightThunk =>
  (dispatch, getState) => {
    if (selectListingPromoCode(getState()).promoCodeDetails?.code) return;
    const request = { portalid: globalThis.PORTAL_ID, criteria };
    runInBackground('No code is promoted', dispatch(getPromotionalPromoCode(request)));
  };

const applyAcceptedOffers =
  ({ sid }: ListingData): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (await airStorage.getDataFromSessionStorage(PROMO_CODE_ACCEPTED)) {
      await dispatch(applyPromotionalPromoCode());
    }
    await dispatch(restoreSignUp(sid));
  };

const handleFinishedSearch =
  (run: ListingRun, answer: ListingData): FlightThunk =>
  (dispatch) => {
    const { criteria, contracts, SelectedFlightFilter: filter, OmbrixTestList } = answer;
    void sendEvents(answer);
    callListingGtm(answer);
    if (answer.IsNonExactSearchCompleted === false)
      logEvent({ ...analyticsEvents.nonExactSearchNotCompleted });

    const { isEachWaySelected, selectedTrip } = getEachWayData(filter, answer.selectedTrip);
    if (isOnPageOf(run)) {
      if (isEachWaySelected && selectedTrip) addEachWayEntry();
      dispatch(restoreScrollPosition());
    }
    void dispatch(callNoteAPI('air/listing'));
    runInBackground('The offers were not taken up', dispatch(applyAcceptedOffers(answer)));
    void airStorage.saveInSessionStorage('fullServiceTicket', OmbrixTestList?.full_service_ticket);
    loadOnAffirmReady();
    if (!answer.saveSearchCompleteEvent) return;
    uploadTackingingData(criteria, contracts, filter, 'listing_search', {
      searchResponseTime: answer.SearchResponseTime,
      searchError: answer.SearchError,
      listingApiTime: answer.listingApiTime,
    });
  };

/** Runs what follows a finished search, once its results are in the store. Failures here do not affect the results. */
export const finishSearch =
  (run: ListingRun, answer: ListingData): FlightThunk =>
  (dispatch) => {
    try {
      dispatch(handleFinishedSearch(run, answer));
    } catch (error) {
      logFailure('Failed to complete the steps after a search', error);
    }
  };

/** Handles the criteria of a response before its results are shown. */
export const handleCriteria =
  (run: ListingRun, criteria: Criteria): FlightThunk =>
  (dispatch) => {
    // Only once per search, because the traveller may have started to change the form since.
    if (isOnPageOf(run) && !run.isFormFilled) {
      run.isFormFilled = true;
      dispatch(fillSearchForm(criteria));
    }
    addAttribute('trip_type', criteria.tripType);
  };
