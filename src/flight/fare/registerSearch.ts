import { saveInSessionStorage } from '../config/airStorage';
import { flightSearchApi } from '../config/apiClients';
import type { FlightSearchDetails } from '../store/types';
import { getSearchCriteria } from '../webcommon/flightSearch';

type SearchForm = FlightSearchDetails & { loyaltyData?: unknown };

/**
 * Registers a new search, which the response identifies by `SID`. Its results begin with the outbound flight. The
 * caller must handle an ended session, because the default handling leads back to the previous search.
 */
export async function validateSearch(form: SearchForm) {
  void saveInSessionStorage('DepartureSelected', JSON.stringify(false));
  const body = {
    flightDetails: getSearchCriteria(form),
    captchaValidated: true,
    loyaltyData: form.loyaltyData,
  };
  return flightSearchApi(true).post<{ SID?: number | string }>('/validatesearch', JSON.stringify(body), {
    showLoader: true,
    handlesSessionEnd: true,
  });
}

export const getSearchUrl = (sid: number | string) =>
  flightSearchApi(true).post('/getsearchurl/?sid=', JSON.stringify({ sid }), { showLoader: true });
