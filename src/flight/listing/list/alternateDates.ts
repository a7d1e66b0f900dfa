import type { AxiosResponse } from 'axios';
import { updateFlightSearchDetailsAction } from '../../../search/form/flightForm';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import { analyticsEvents } from '../../analytics/siteFlightEvents';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import { trackDaysAndPrice } from '../../config/helpers/siteReports';
import { AXIOS_DEFAULT_CONFIG } from '../../config/requestDefaults';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import { selectChosenFilter, selectListing, selectTabs } from '../../store/listing/listingSelectors';
import type { Contract, Criteria, FlightSearchDetails } from '../../store/types';
import { getFsdFromSearchCriteria } from '../../webcommon/flightSearch';
import { updateAlternateListing } from '../listingActions';
import type { ListPart } from '../listingData';
import { rememberSearch } from '../search/listingRun';
import { readListPart } from '../search/readListPart';
import { updateAlternateMatrix } from './alternateMatrix';
import { sendListRequest } from './sendListRequest';
import { storeAnswer } from './storeAnswer';

type DatesAnswer = ListPart & { AlternateNewSearchStatus?: string };
type SearchAnswer = ListPart & {
  criteria: Criteria;
  selectedTrip?: Contract | null;
  IsRecommenderScoreExist?: boolean;
};

const OTHER_DATES = 'alternatedate';
const PAUSE_MS = 2000;

const searchStatus = (
  alternateStatus: string | undefined,
  DepartDate: string,
  ReturnDate?: string | null,
) => ({
  type: types.UPDATE_ALTERNATE_SEARCH_STATUS,
  payload: { alternateStatus, DepartDate, ReturnDate },
});

/** Shows the fares of other dates, given as "mm/dd/yyyy". Repeats the request until the service has found them. */
export const applyAlternateFilter =
  (departDate: string, returnDate?: string | null, farePrice = 0): FlightThunk<Promise<AxiosResponse>> =>
  async (dispatch, getState) => {
    const isSameSearch = rememberSearch(getState);
    const body = { departDate, returnDate };
    const {
      response,
      answer: data,
      isOutdated,
    } = await dispatch(sendListRequest<DatesAnswer>('/searchflexibledateflights', body));
    // Unlike the others, this call may respond without a `Data` record around the result.
    const answer = data ?? readListPart(response.data as DatesAnswer | null);
    if (!answer || isOutdated || !isSameSearch()) return response;
    if (answer.AlternateNewSearchStatus === 'inprogress') {
      dispatch(searchStatus('inprogress', departDate, returnDate));
      setTimeout(() => {
        if (isSameSearch()) void dispatch(applyAlternateFilter(departDate, returnDate, farePrice));
      }, PAUSE_MS);
      return response;
    }
    const { LowestExactFare, criteria } = selectListing(getState());
    await dispatch(storeAnswer({ ...answer, EnableFiltersOnEachway: undefined }, 'filter'));
    dispatch(updateAlternateMatrix(answer.flexiFares, LowestExactFare, departDate, returnDate));
    await dispatch(storeAnswer(answer, 'flexiFares'));
    dispatch(searchStatus(answer.AlternateNewSearchStatus, departDate, returnDate));
    await dispatch(storeAnswer(answer, 'contracts'));
    const { selectedTab } = selectTabs(getState());
    dispatch({ type: types.UPDATE_SELECTED_TAB, payload: OTHER_DATES });
    if (departDate && farePrice > 0 && criteria) {
      trackDaysAndPrice(farePrice, departDate, returnDate, LowestExactFare, criteria);
      addAttribute('altdate_noofcontract', answer.contracts?.length ?? 0);
      const Label = selectedTab === OTHER_DATES ? 'onalttab' : 'onrecommnededtab';
      logEvent({ ...analyticsEvents.listingFlexiTabClick, Label });
    }
    loadOnAffirmReady();
    return response;
  };

/** Repeats the search with another departure date. The service returns the new criteria. */
export const searchAlternateDates =
  (AlternateDepartDate: string): FlightThunk<Promise<AxiosResponse>> =>
  async (dispatch, getState) => {
    const flightFilter = { ...selectChosenFilter(getState()), AlternateDepartDate };
    const { response, answer } = await dispatch(
      sendListRequest<SearchAnswer>('/searchalternatedateflights', { flightFilter }, AXIOS_DEFAULT_CONFIG),
    );
    if (!answer) return response;
    const form = { ...getState().flightSearchDetails, ...getFsdFromSearchCriteria(answer.criteria) };
    await dispatch(storeAnswer({ ...answer, EnableFiltersOnEachway: undefined }, 'filter', 'contracts'));
    dispatch(updateAlternateListing(answer));
    dispatch(updateFlightSearchDetailsAction(form as FlightSearchDetails));
    loadOnAffirmReady();
    return response;
  };
