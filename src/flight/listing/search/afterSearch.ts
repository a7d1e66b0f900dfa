import { getKeyValQueryString } from '../../../common/queryString';
import { logFailure } from '../../../common/safeLog';
import { updateFlightSearchDetailsAction } from '../../../search/form/flightForm';
import { callNoteAPI } from '../../analytics/abandonment';
import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import { addHistoryHashEntry, airHistory } from '../../config/airHistory';
import { airStorage } from '../../config/airStorage';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import { applyPromotionalPromoCode, CODE_TAKEN_UP, getPromotionalPromoCode } from '../../fare/promotedCode';
import { recallSignUp } from '../../fareAlert/rememberedSignUp';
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

/** Nobody waits for these, and the results are none the worse without them. */
const alongside = (what: string, work: Promise<unknown>): void => {
  work.catch((error) => logFailure(what, error));
};

export const EACH_WAY = 'eachway';

/** A step back then undoes the choice of one way. */
export function addEachWayEntry(): void {
  if (!airHistory.location.hash.includes(EACH_WAY)) addHistoryHashEntry(EACH_WAY);
}

/** Leads back to where the fares stood when one was chosen, and forgets the place. Tells whether there was one. */
export const returnToPlace =
  (lead = scrollPageBack): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const { eachWaySelectScrollPosition, selectContractScrollPosition: place } = getState().airListing;
    const { search } = airHistory.location;
    const isFromTop = comesFromSoldOut(search) || getKeyValQueryString(search).isscroll === 'top';
    const isLed = place > 0 && !isFromTop;
    if (isLed) lead(place);
    dispatch(updateUserSelectPosition(eachWaySelectScrollPosition, 0));
    return isLed;
  };

/** The search form shows what was searched. */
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
      alongside('The preferred airline has no name', dispatch(checkPreferredAirlines(criteria)));
    } catch (error) {
      logFailure('The search form keeps what it shows', error);
    }
  };

/** The search form shows what a link asks for, so that it stands there when the search comes to nothing. */
export const fillFormFromLink =
  (link: string): FlightThunk =>
  (dispatch, getState) => {
    const form = getState().flightSearchDetails;
    const linked = readSearchLink(link);
    // A search out of the form itself: the form knows more of it, such as the names of its places.
    if (!linked || getSearchDeeplink(linked) === getSearchDeeplink(form)) return;
    dispatch(
      updateFlightSearchDetailsAction({ ...form, isOpenJaw: false, preferredAirline: null, ...linked }),
    );
  };

/** Copies what an answer tells of the visitor. */
export const sendMultipledispatch =
  (answer: ListingData): FlightThunk =>
  (dispatch) => {
    dispatch(updateLmsPhoneNumber(answer.lmsPhoneNumber as string));
    if (answer.savedEmail) dispatch(updateUserEmail(answer.savedEmail));
    if (answer.SessionId) void airStorage.saveInLocalStorage('sessionid', answer.SessionId);
  };

/** Offers the promoted code of the search, unless one is held already. */
export const askForPromoCode =
  (criteria: Criteria): FlightThunk =>
  (dispatch, getState) => {
    if (selectListingPromoCode(getState()).promoCodeDetails?.code) return;
    const request = { portalid: globalThis.PORTAL_ID, criteria };
    alongside('No code is promoted', dispatch(getPromotionalPromoCode(request)));
  };

const takeUpOffers =
  ({ sid }: ListingData): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (await airStorage.getDataFromSessionStorage(CODE_TAKEN_UP)) {
      await dispatch(applyPromotionalPromoCode());
    }
    await dispatch(recallSignUp(sid));
  };

const followFinish =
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
      dispatch(returnToPlace());
    }
    void dispatch(callNoteAPI('air/listing'));
    alongside('The offers were not taken up', dispatch(takeUpOffers(answer)));
    void airStorage.saveInSessionStorage('fullServiceTicket', OmbrixTestList?.full_service_ticket);
    loadOnAffirmReady();
    if (!answer.saveSearchCompleteEvent) return;
    uploadTackingingData(criteria, contracts, filter, 'listing_search', {
      searchResponseTime: answer.SearchResponseTime,
      searchError: answer.SearchError,
      listingApiTime: answer.listingApiTime,
    });
  };

/** What a finished search sets off, once its results are in the store. They stay whatever goes wrong here. */
export const finishSearch =
  (run: ListingRun, answer: ListingData): FlightThunk =>
  (dispatch) => {
    try {
      dispatch(followFinish(run, answer));
    } catch (error) {
      logFailure('Not all that follows a search was done', error);
    }
  };

/** What the criteria of an answer set off before its results are shown. */
export const followCriteria =
  (run: ListingRun, criteria: Criteria): FlightThunk =>
  (dispatch) => {
    // Once a search, and only here: the traveller may be changing the form by now.
    if (isOnPageOf(run) && !run.isFormFilled) {
      run.isFormFilled = true;
      dispatch(fillSearchForm(criteria));
    }
    addAttribute('trip_type', criteria.tripType);
  };
