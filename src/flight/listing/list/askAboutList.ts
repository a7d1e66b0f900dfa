import type { AxiosRequestConfig, AxiosResponse } from 'axios';
import { listingApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectSearchId } from '../../store/listing/listingSelectors';
import { perStore } from '../../store/perStore';
import type { ListPart } from '../listingData';
import { noteSearch } from '../search/listingRun';
import { readListPart } from '../search/readListPart';

type Reply<Answer> = AxiosResponse<{ Data?: Answer | null } | null>;

/** Each of their answers brings another list. */
const CHANGES = ['/changetab', '/changeSort', '/applyfilter', '/selecteachway', '/selecteachwaytrip'];

/** How many changes were asked for, and which of them the list shows. */
const changes = perStore(() => ({ asked: 0, shown: 0 }));

/**
 * Asks the listing service about the search in the store. `answer` is missing when the service had nothing to say, and
 * once another search has begun: its results must not be mixed with these. It is missing as well when the list already
 * shows what was asked for later.
 */
export const askAboutList =
  <Answer extends ListPart = ListPart>(
    path: string,
    question: object,
    options?: AxiosRequestConfig,
  ): FlightThunk<Promise<{ response: Reply<Answer>; answer?: Answer }>> =>
  async (_dispatch, getState) => {
    const isAsked = noteSearch(getState);
    const list = changes(getState);
    const change = CHANGES.includes(path) ? ++list.asked : undefined;
    const response: Reply<Answer> = await listingApi().post(
      path,
      { sid: selectSearchId(getState()), ...question },
      { showLoader: true, shape: 'data', ...options },
    );
    const answer = isAsked() ? readListPart(response.data?.Data) : undefined;
    if (!answer || !change) return { response, answer };
    if (change < list.shown) return { response };
    list.shown = change;
    return { response, answer };
  };
