import axios from 'axios';
import { airHistory } from '../../config/airHistory';
import { removeParameterFromUrl } from '../../config/helpers/links';
import { AXIOS_DEFAULT_CONFIG } from '../../config/options';
import type { FlightThunk } from '../../store';
import { redirectTo } from './redirect';
import { parseNativeDeeplink } from './searchLinks';

/** Opens the checkout that a payment link leads to. Once its fare is gone, the link may still name a search. */
export const parsePaymentLink = (): FlightThunk<Promise<void>> => async (dispatch) => {
  const link = airHistory.location;
  const { search } = link;
  const query = `${removeParameterFromUrl(search, 'tabid')}&timestamp=${Date.now()}`;
  let target = '';
  try {
    const { data } = await axios.get<{ Data?: string } | undefined>(
      `${globalThis.URL_PREFIX}/airpaymentapi/api/deeplink/parsedeeplink${query}`,
      { ...AXIOS_DEFAULT_CONFIG, timeout: 120_000 },
    );
    target = data?.Data ?? '';
  } catch {
    // The home route is the way out of every failure.
  }
  if (target.includes('listing?')) await dispatch(parseNativeDeeplink(search, link));
  else redirectTo(target.includes('review?') ? target : undefined, link);
};
