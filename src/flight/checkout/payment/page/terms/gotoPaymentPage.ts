import { airHistory } from '../../../../config/airHistory';
import type { FlightThunk } from '../../../../store';
import { selectPayment } from '../../../../store/payment/paymentSelectors';
import { currentQuery } from '../../../checkoutRoutes';

/** Opens the payment page if `kind` is "B", otherwise the travellers page. */
export const gotoPaymentPage =
  (kind?: string): FlightThunk =>
  (_dispatch, getState) => {
    const { locatorkey, cid } = selectPayment(getState());
    airHistory.push({
      pathname: kind === 'B' ? '/air/book' : '/air/pax',
      search: `&locatorkey=${locatorkey}&cid=${cid}&cntIndex=${currentQuery().cntindex}`,
    });
  };
