import { removeParameterFromUrl } from '../../../common/queryString';
import { airHistory } from '../../config/airHistory';
import { siteApi } from '../../config/siteApi';
import type { FlightThunk } from '../../store';
import { tellFailure } from '../../ui/tellFailure';
import { openedLinks, redirectTo } from './redirect';
import { parseNativeDeeplink } from './searchLinks';

/** Opens the checkout that a payment link leads to. Once its fare is gone, the link may still name a search. */
export const parsePaymentLink = (): FlightThunk<Promise<void>> => async (dispatch) => {
  const link = airHistory.location;
  const { search } = link;
  const { signal, isLatest } = openedLinks.start();
  const query = `${removeParameterFromUrl(search, 'tabid')}&timestamp=${Date.now()}`;
  let target = '';
  try {
    const { data } = await siteApi().get<{ Data?: string } | undefined>(
      `${globalThis.URL_PREFIX}/airpaymentapi/api/deeplink/parsedeeplink${query}`,
      // Without a session the link leads on all the same.
      { timeout: 120_000, signal, handlesSessionEnd: true },
    );
    target = data?.Data ?? '';
  } catch {
    // The home route is the way out of every failure.
  }
  if (!isLatest()) return;
  if (target.includes('listing?')) await dispatch(parseNativeDeeplink(search, link));
  else {
    redirectTo(target.includes('review?') ? target : undefined, link);
    if (airHistory.location.pathname === '/') tellFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
  }
};
