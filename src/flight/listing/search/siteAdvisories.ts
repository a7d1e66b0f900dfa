/*
 * Loads the advisories of a page into the store. A request action goes out before the call;
 * afterwards a response action carries the data with its page, or an error action follows if the
 * status is not 200 or the body is empty.
 */
import { socialNudgeAPI } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';

/** The request names the page that needs the advisories. */
export const getAdvisoryDetails =
  (baseUrl: string, request: { page?: unknown }): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: types.ADVISORY_API_REQUEST });
    const { status, data } = await socialNudgeAPI.post(`${baseUrl}/api/Advisories/GetAdvisories`, request);
    if (status === 200 && data) {
      dispatch({ type: types.ADVISORY_API_RESPONSE, payload: { data, page: request.page } });
    } else dispatch({ type: types.ADVISORY_API_ERROR, errors: data });
  };
