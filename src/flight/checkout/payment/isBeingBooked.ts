import { hasShape } from '../../../common/answerShape';
import { presentName } from '../../../common/person';
import { alertDialog } from '../../../platform/alertDialog';
import { gaBeginCheckout } from '../../analytics/ga4';
import { addAttribute } from '../../analytics/logEvent';
import { paymentApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectListing } from '../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment, selectPaymentMethods } from '../../store/payment/paymentSelectors';
import { bookingLife } from '../bookingLife';
import {
  editedPassenger,
  forgetCheckout,
  isAtWait,
  isInCheckout,
  openPage,
  WAIT_PATH,
} from '../checkoutRoutes';
import { noteContract } from '../contractNames';
import type { CheckoutPage } from '../pageType';
import { setLoadingClassLoader } from '../paymentActions';
import { type ContractIds, isAnswered, isOfFormerBuyer, mayFollow, noteStanding } from './sentBookings';

type StatusAnswer = { Message: string; Data?: { EnableMapBox?: boolean } | null };

const underWay = ['INPROGRESS', 'SUCCESS', 'COMPLETE', 'CHANGEPRICE'];

/** A booking belongs to whoever sent it. Once he has left, the next one goes on among the results. */
export const leaveBooking = (): FlightThunk => (dispatch, getState) => {
  const { search, locatorkey } = selectPayment(getState());
  bookingLife(getState).wait.cancel();
  openPage('/air/listing', selectListing(getState()).search || search);
  forgetCheckout(locatorkey);
  dispatch(setLoadingClassLoader(false));
  const { FareNotLoaded, SessionOverWhileBooking } = globalThis.iLn.PaymentResources;
  alertDialog('', presentName() ? FareNotLoaded : SessionOverWhileBooking);
};

export const openWait =
  (xmlid: unknown, locatorKey: string | null, isRecommended = false): FlightThunk =>
  (dispatch) => {
    const query = `cid=${xmlid}&locatorkey=${locatorKey}${isRecommended ? '&isrecommended=true' : ''}`;
    if (dispatch(isOfFormerBuyer(locatorKey, xmlid))) dispatch(leaveBooking());
    else openPage(WAIT_PATH, query);
  };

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
    // A question is none that runs: it may be answered with another attempt, and by nobody but whom it asks.
    const isQuestion = data.Message === 'CHANGEPRICE';
    const isFound =
      underWay.includes(data.Message) && !(isQuestion && dispatch(isOfFormerBuyer(locatorkey, cid)));
    if (isFound && !isQuestion) dispatch(noteStanding({ locatorkey, cid }, 'running'));
    else if (
      !dispatch(isQuestion ? isAnswered(data.Message, { locatorkey, cid }) : mayFollow({ locatorkey, cid }))
    )
      dispatch(noteStanding({ locatorkey, cid }, null));
    // Whoever has left the checkout, or is in another fare's, stays there.
    if (!isStillAsked() || !isInCheckout()) return isFound;
    // Who completes the address of a wallet is already accepting that new price.
    const { purchase } = bookingLife(getState);
    const isAccepted = page === 'applePayDetails' && isQuestion && Boolean(purchase?.isRebook);
    // Only the outcome of a booking leaves the wait.
    if (isFound && !isAccepted && page !== 'bookingmidscreen' && !isAtWait())
      dispatch(openWait(cid, locatorkey));
    return isFound;
  };

/** The same for pages that go on without an answer. */
export const getFlightBookingStatus =
  (page: CheckoutPage): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(askForBooking(page)).catch(() => {});
  };
