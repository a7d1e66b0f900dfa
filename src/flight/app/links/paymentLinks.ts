import { removeParameterFromUrl } from '../../../common/links/queryString';
import { airHistory } from '../../config/airHistory';
import { siteApi } from '../../config/siteApi';
import type { FlightThunk } from '../../store';
import { showFailure } from '../../ui/showFailure';
import { openedLinks, redirectTo } from './redirect';
import { parseNativeDeeplink } from './searchLinks';

/**
 * Opens the checkout that a payment link refers to. If its fare is no longer available, the link may still contain a
 * search.
 */
export const parsePaymentLink = (): FlightThunk<Promise<void>> => async (dispatch) => {
  const link = airHistory.location;
  const { search } = link;
  const { signal, isLatest } = openedLinks.start();
  const query = `${removeParameterFromUrl(search, 'tabid')}&timestamp=${Date.now()}`;
  let target = '';
  try {
    const { data } = await siteApi().get<{ Data?: string } | undefined>(
      `${globalThis.URL_PREFIX}/airpaymentapi/api/deeplink/parsedeeplink${query}`,
      // Payment links also work without a session.
      { timeout: 120_000, signal, handlesSessionEnd: true },
    );
    target = data?.Data ?? '';
  } catch {
    // Without a target, the home route is opened.
  }
  if (!isLatest()) return;
  if (target.includes('listing?')) await dispatch(parseNativeDeeplink(search, link));
  else {
    redirectTo(target.includes('review?') ? target : undefined, link);
    if (airHistory.location.pathname === '/') showFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
  }
};
