import { sessionHasEnded } from '../../../common/createHttpHooks';
import { airHistory } from '../../config/airHistory';
import { flightSearchApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectSearchId } from '../../store/listing/listingSelectors';
import { tellSearchFailed } from '../../ui/tellFailure';

type RefreshAnswer = { Errors?: unknown[] | null; SID?: number | string };

/**
 * Searches anew once a fare has sold out; `sid` is the search that brought it. Rejects when the service cannot be asked
 * or names no new search: the page then stays.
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
    // Whoever has gone on to another page in the meantime stays there.
    if (airHistory.location.pathname !== pathname || sessionHasEnded(data)) return;
    if (!data || data.Errors?.length) {
      airHistory.push('/');
      tellSearchFailed(Boolean(data));
      return;
    }
    if (!data.SID) throw new Error('The refreshed search got no number');
    airHistory.push({
      pathname: '/air/listing',
      search: `sid=${data.SID}${isPostSoldOut ? '&ispostsoldout=true' : ''}`,
    });
  };
