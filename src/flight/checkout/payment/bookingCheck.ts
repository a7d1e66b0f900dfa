import { hasShape } from '../../../common/answerShape';
import { gaBeginCheckout } from '../../analytics/ga4';
import { addAttribute } from '../../analytics/logEvent';
import { paymentApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment, selectPaymentMethods } from '../../store/payment/paymentSelectors';
import { bookingLife } from '../bookingLife';
import { editedPassenger, isAtWait, isInCheckout, openPage, WAIT_PATH } from '../checkoutRoutes';
import { noteContract } from '../contractNames';
import type { CheckoutPage } from '../pageType';
import { type ContractIds, noteStanding } from './sentBookings';

type StatusAnswer = { Message: string; Data?: { EnableMapBox?: boolean } | null };

const underWay = ['INPROGRESS', 'SUCCESS', 'COMPLETE', 'CHANGEPRICE'];

export const openWait = (xmlid: unknown, locatorKey: string | null, isRecommended = false): void =>
  openPage(WAIT_PATH, `cid=${xmlid}&locatorkey=${locatorKey}${isRecommended ? '&isrecommended=true' : ''}`);

/**
 * Asks whether a contract, the present one unless told, is being booked, and then opens the wait. Resolves with whether
 * it is; rejects when nobody can tell.
 */
export const askForBooking =
  (page: CheckoutPage, contract?: ContractIds): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { locatorkey = null, cid } = contract ?? selectPayment(getState());
    const body = {
      ContractLocatorKey: locatorkey,
      XmlID: Number.parseInt(String(cid), 10),
      pageType: page,
      isEditPax: editedPassenger() > -1,
    };
    const isStillAsked = noteContract(getState);
    const client = await paymentApi();
    // Who asks about a certain contract has pressed a button, and must hear the answer where he is.
    const options = { timeout: 60_000, handlesSessionEnd: Boolean(contract) };
    const { data } = await client.post<StatusAnswer>('/getflightbookingstatus', body, options);
    if (!hasShape(data, { Message: 'string' })) throw new Error('The answer tells nothing of the booking');
    if (page === 'book' && data.Data) {
      dispatch({ type: T.UPDATE_AFFIRM_LATETEST, payload: { mapboxTest: data.Data.EnableMapBox } });
      const { selectedPaymentMethod } = selectPaymentMethods(getState());
      addAttribute('payment_method', selectedPaymentMethod);
      void gaBeginCheckout(selectedPaymentMethod);
    }
    const isFound = underWay.includes(data.Message);
    // A question is none that runs: it may be answered with another attempt.
    dispatch(noteStanding({ locatorkey, cid }, isFound && data.Message !== 'CHANGEPRICE' ? 'running' : null));
    // Whoever has left the checkout, or is in another fare's, stays there.
    if (!isStillAsked() || !isInCheckout()) return isFound;
    // Who completes the address of a wallet is already accepting that new price.
    const { purchase } = bookingLife(getState);
    const isAccepted =
      page === 'applePayDetails' && data.Message === 'CHANGEPRICE' && Boolean(purchase?.isRebook);
    // Only the outcome of a booking leaves the wait.
    if (isFound && !isAccepted && page !== 'bookingmidscreen' && !isAtWait()) openWait(cid, locatorkey);
    return isFound;
  };

/** The same for pages that go on without an answer. */
export const getFlightBookingStatus =
  (page: CheckoutPage): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(askForBooking(page)).catch(() => {});
  };
