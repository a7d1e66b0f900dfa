import { logFailure } from '../../../common/safeLog';
import type { FlightThunk } from '../../store';
import type { Contract } from '../../store/types';
import { cardKey } from '../cards/cardHeights';
import { sendListRequest } from '../list/sendListRequest';
import type { ListingData } from '../listingData';
import { cardInView } from '../pageScroll';

const MOST_PAGES = 5;
/** Timeout for each further page, in ms. All results wait for these pages. */
const TIMEOUT_MS = 5000;

/**
 * Returns the fares of a response. If the search has finished while the traveller is reading a card further down, loads
 * more pages until that fare is found, up to page five.
 */
export const withCardInView =
  (answer: ListingData): FlightThunk<Promise<{ contracts: Contract[]; page: number }>> =>
  async (dispatch) => {
    const contracts = [...(answer.contracts ?? [])];
    let page = answer.SelectedFlightFilter?.Page || 1;
    const visibleKey = answer.IsSearchCompleted ? cardInView() : undefined;
    const isMissing = () =>
      visibleKey !== undefined && !contracts.some((contract) => cardKey(contract) === visibleKey);
    try {
      while (isMissing() && contracts.length < (answer.TotalResult ?? 0) && page < MOST_PAGES) {
        const body = { pageIndex: page + 1 };
        const more = await dispatch(
          sendListRequest('/getmorecontracts', body, { showLoader: false, timeout: TIMEOUT_MS }),
        );
        if (!more.answer?.contracts?.length) break;
        contracts.push(...more.answer.contracts);
        page++;
      }
    } catch (error) {
      logFailure('Failed to load the result pages up to the fare in view', error);
    }
    return { contracts, page };
  };
