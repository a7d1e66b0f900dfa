import type { AxiosRequestConfig, AxiosResponse } from 'axios';
import { listingApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectSearchId } from '../../store/listing/listingSelectors';
import type { ListPart } from '../listingData';
import { noteSearch } from '../search/listingRun';
import { readListPart } from '../search/readListPart';

type Reply<Answer> = AxiosResponse<{ Data?: Answer | null } | null>;

/**
 * Asks the listing service about the search in the store. `answer` is missing when the service had nothing to say, and
 * once another search has begun: its results must not be mixed with these.
 */
export const askAboutList =
  <Answer extends ListPart = ListPart>(
    path: string,
    question: object,
    options?: AxiosRequestConfig,
  ): FlightThunk<Promise<{ response: Reply<Answer>; answer?: Answer }>> =>
  async (_dispatch, getState) => {
    const isAsked = noteSearch(getState);
    const response: Reply<Answer> = await listingApi().post(
      path,
      { sid: selectSearchId(getState()), ...question },
      { showLoader: true, shape: 'data', ...options },
    );
    return { response, answer: isAsked() ? readListPart(response.data?.Data) : undefined };
  };
