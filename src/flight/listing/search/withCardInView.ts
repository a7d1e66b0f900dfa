import { logFailure } from '../../../common/safeLog';
import type { FlightThunk } from '../../store';
import type { Contract } from '../../store/types';
import { keyOf } from '../cards/cardHeights';
import { sendListRequest } from '../list/sendListRequest';
import type { ListingData } from '../listingData';
import { cardInView } from '../pageScroll';

const MOST_PAGES = 5;
/** Timeout for each further page, in ms. All results wait for these pages. */
const TIMEOUT_MS = 5000;

/**
 * Returns the fares to show when a search has finished. If the traveller is reading a card further down, more pages are
 * loaded until that fare is found again.
 */
export const withCardInView =
  (answer: ListingData): FlightThunk<Promise<{ contracts: Contract[]; page: number }>> =>
  async (dispatch) => {
    const contracts = [...(answer.contracts ?? [])];
    let page = answer.SelectedFlightFilter?.Page || 1;
    const read = answer.IsSearchCompleted ? cardInView() : undefined;
    const isMissing = () => read !== undefined && !contracts.some((contract) => keyOf(contract) === read);
    try {
      while (isMissing() && contracts.length < (answer.TotalResult ?? 0) && page < MOST_PAGES) {
        const question = { pageIndex: page + 1 };
        const more = await dispatch(
          sendListRequest('/getmorecontracts', question, { showLoader: false, timeout: TIMEOUT_MS }),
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
