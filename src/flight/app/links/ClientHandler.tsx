import { useEffect } from 'react';
import { getKeyValQueryString } from '../../../common/links/queryString';
import { rememberFormerExtras } from '../../checkout/travellers/FormerExtras';
import { airHistory } from '../../config/airHistory';
import type { RouteProps } from '../../config/airRoutes';
import { SearchingLoader } from '../../listing/screen/loaders/SearchingLoader';
import { resetListing } from '../../listing/search/listingRun';
import { useAppDispatch } from '../../store/hooks';
import { resetPayment } from '../../store/payment/resetPayment';
import { parsePaymentLink } from './paymentLinks';
import { parseNativeDeeplink } from './searchLinks';

const PAYMENT_LINK = 'vqwb';

/** Loading screen while the link in its query is resolved to a page of the app. */
export function ClientHandler({ location }: Partial<RouteProps>) {
  const dispatch = useAppDispatch();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `location` means that another link was opened
  useEffect(() => {
    const { search } = airHistory.location;
    const { bk } = getKeyValQueryString(search);
    void dispatch(bk?.toLowerCase() === PAYMENT_LINK ? parsePaymentLink() : parseNativeDeeplink(search));
    dispatch(rememberFormerExtras(search.slice(1)));
    dispatch(resetListing());
    dispatch(resetPayment());
  }, [dispatch, location]);

  // Not announced to screen readers, because the results page announces the same text right afterwards.
  return <SearchingLoader isAnnounced={false} />;
}
