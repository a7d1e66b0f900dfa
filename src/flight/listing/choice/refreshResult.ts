import { sessionHasEnded } from '../../../common/http/createHttpHooks';
import { airHistory } from '../../config/airHistory';
import { flightSearchApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectSearchId } from '../../store/listing/listingSelectors';
import { showSearchFailure } from '../../ui/showFailure';

type RefreshAnswer = { Errors?: unknown[] | null; SID?: number | string };

/**
 * Repeats the search after a fare has sold out. `sid` is the search that found the fare, by default the current one. If
 * the service reports errors or returns nothing, opens the search form. If the request fails or the response names no
 * new search, rejects and leaves the page open.
 */
export const refreshResultonSoldOut =
  (isPostSoldOut: boolean, sid?: number | string | null): FlightThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const { pathname } = airHistory.location;
    const { data } = await flightSearchApi(true).post<RefreshAnswer | null>(
      'refreshresult',
      { sid: sid ?? selectSearchId(getState()) },
      { showLoader: true },
    );
    // A traveller who has gone to another page in the meantime stays there.
    if (airHistory.location.pathname !== pathname || sessionHasEnded(data)) return;
    if (!data || data.Errors?.length) {
      airHistory.push('/');
      showSearchFailure(Boolean(data));
      return;
    }
    if (!data.SID) throw new Error('The refreshed search returned no search id');
    airHistory.push({
      pathname: '/air/listing',
      search: `sid=${data.SID}${isPostSoldOut ? '&ispostsoldout=true' : ''}`,
    });
  };
