import { airHistory } from '../../config/airHistory';
import { flightSearchApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectSearchId } from '../../store/listing/listingSelectors';

type RefreshAnswer = { Errors?: unknown[] | null; SID?: number | string };

/**
 * Searches anew once a fare has sold out; `sid` is the search that brought it. Rejects when the service cannot be asked
 * or names no new search: the page then stays.
 */
export const refreshResultonSoldOut =
  (isPostSoldOut: boolean, sid?: number | string | null): FlightThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const { data } = await flightSearchApi(true).post<RefreshAnswer | null>(
      'refreshresult',
      { sid: sid ?? selectSearchId(getState()) },
      { showLoader: true },
    );
    if (!data || data.Errors?.length) {
      airHistory.push('/');
      return;
    }
    if (!data.SID) throw new Error('The refreshed search got no number');
    airHistory.push({
      pathname: '/air/listing',
      search: `sid=${data.SID}${isPostSoldOut ? '&ispostsoldout=true' : ''}`,
    });
  };
