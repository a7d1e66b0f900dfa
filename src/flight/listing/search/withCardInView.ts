import { logFailure } from '../../../common/safeLog';
import type { FlightThunk } from '../../store';
import type { Contract } from '../../store/types';
import { keyOf } from '../cards/cardHeights';
import { askAboutList } from '../list/askAboutList';
import type { ListingData } from '../listingData';
import { cardInView } from '../pageScroll';

const MOST_PAGES = 5;
/** All results wait for these pages. */
const PATIENCE_MS = 5000;

/**
 * The fares that a finished search begins with. Whoever reads one further down already has as many more pages as it
 * takes to find that fare again.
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
          askAboutList('/getmorecontracts', question, { showLoader: false, timeout: PATIENCE_MS }),
        );
        if (!more.answer?.contracts?.length) break;
        contracts.push(...more.answer.contracts);
        page++;
      }
    } catch (error) {
      logFailure('The fare that is being read was not found again', error);
    }
    return { contracts, page };
  };
