import { airHistory } from '../../../../config/airHistory';
import type { FlightThunk } from '../../../../store';
import { selectPayment } from '../../../../store/payment/paymentSelectors';
import { currentQuery } from '../../../checkoutRoutes';

/** Back to the book step with "B", else to the travellers. */
export const gotoPaymentPage =
  (kind?: string): FlightThunk =>
  (_dispatch, getState) => {
    const { locatorkey, cid } = selectPayment(getState());
    airHistory.push({
      pathname: kind === 'B' ? '/air/book' : '/air/pax',
      search: `&locatorkey=${locatorkey}&cid=${cid}&cntIndex=${currentQuery().cntindex}`,
    });
  };
