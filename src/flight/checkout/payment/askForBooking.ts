import { hasShape } from '../../../common/answerShape';
import { presentName } from '../../../common/person';
import { alertDialog } from '../../../platform/alertDialog';
import { gaBeginCheckout } from '../../analytics/ga4';
import { addAttribute } from '../../analytics/logEvent';
import { paymentApi } from '../../config/apiClients';
import { service } from '../../config/appServices';
import type { FlightThunk } from '../../store';
import { selectListing } from '../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment, selectPaymentMethods } from '../../store/payment/paymentSelectors';
import {
  currentQuery,
  forgetCheckout,
  isAtWait,
  isInCheckout,
  namedPassenger,
  openPage,
  WAIT_PATH,
} from '../checkoutRoutes';
import { contractName, isOfContract, noteContract, presentContract } from '../contractNames';
import type { CheckoutPage } from '../pageType';
import { setLoadingClassLoader } from '../paymentActions';
import { type ContractIds, readSentContracts, sentContracts } from '../sentContracts';
import { dropLaterChoices } from './laterChoices';
import { presentPurchase } from './presentPurchase';
import { isAcceptanceSent, mayStillBeMade, noteStanding } from './sentBookings';
import { isOfFormerBuyer } from './sentPurchases';
import { waitState } from './waitState';

type StatusAnswer = { Message: string; Data?: { EnableMapBox?: boolean } | null };

const underWay = ['INPROGRESS', 'SUCCESS', 'COMPLETE', 'CHANGEPRICE'];

function tellOfLeft(): void {
  const { FareNotLoaded, SessionOverWhileBooking } = globalThis.iLn.PaymentResources;
  alertDialog('', presentName() ? FareNotLoaded : SessionOverWhileBooking);
}

/** Nobody else sees the wait of a former member: it leads back to the results. */
export const leaveBooking = (): FlightThunk => (dispatch, getState) => {
  const { search, locatorkey } = selectPayment(getState());
  waitState(getState).wait.cancel();
  openPage('/air/listing', selectListing(getState()).search || search);
  forgetCheckout(locatorkey);
  dispatch(setLoadingClassLoader(false));
  tellOfLeft();
};

export const openWait =
  (xmlid: unknown, locatorKey: string | null, isRecommended = false): FlightThunk =>
  (dispatch, getState) => {
    const query = `cid=${xmlid}&locatorkey=${locatorKey}${isRecommended ? '&isrecommended=true' : ''}`;
    const contract = contractName(locatorKey, xmlid);
    // Whoever has opened another fare since stays there.
    if (isOfFormerBuyer(getState, contract))
      return contract === presentContract(getState()) ? dispatch(leaveBooking()) : tellOfLeft();
    dispatch(dropLaterChoices(contract));
    openPage(WAIT_PATH, query);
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
      isEditPax: namedPassenger() > -1,
    };
    const isStillAsked = noteContract(getState);
    const askedAt = Date.now();
    const client = await paymentApi();
    // A question about a certain contract comes from a press: the end of the session is told on that page.
    const options = { timeout: 60_000, handlesSessionEnd: Boolean(contract) };
    const { data } = await client.post<StatusAnswer>('/getflightbookingstatus', body, options);
    if (!hasShape(data, { Message: 'string' })) throw new Error('The answer tells nothing of the booking');
    if (page === 'book' && data.Data) {
      dispatch({ type: T.UPDATE_AFFIRM_LATETEST, payload: { mapboxTest: data.Data.EnableMapBox } });
      const { selectedPaymentMethod } = selectPaymentMethods(getState());
      addAttribute('payment_method', selectedPaymentMethod);
      void gaBeginCheckout(selectedPaymentMethod);
    }
    // What was sent before a new start of the app may not be read yet, and would be forgotten.
    await dispatch(readSentContracts());
    // A booking that asks for a new price does not run: only its own traveller may accept it, or try again.
    const isQuestion = data.Message === 'CHANGEPRICE';
    const isFound =
      underWay.includes(data.Message) &&
      !(isQuestion && isOfFormerBuyer(getState, contractName(locatorkey, cid)));
    // Of what was sent after the question, the answer tells nothing.
    const { sentAt = 0, standing } =
      sentContracts(getState).bookings.get(contractName(locatorkey, cid)) ?? {};
    /** The end was told while this answer was on its way. */
    const isEndTold = !standing || standing === 'booked';
    if (isFound && !isQuestion) dispatch(noteStanding({ locatorkey, cid }, 'running'));
    else if (
      sentAt <= askedAt &&
      !(isQuestion
        ? isAcceptanceSent(getState, data.Message, { locatorkey, cid })
        : mayStillBeMade(getState, { locatorkey, cid }))
    )
      dispatch(noteStanding({ locatorkey, cid }, null));
    // A traveller who has left the checkout, or opened another fare, stays there, and hears how what he has sent ends.
    if (!isStillAsked() || !isInCheckout()) {
      const isWaitedFor = isAtWait() && isOfContract(currentQuery(), { locatorkey, cid });
      if (isFound && contract && !isEndTold && !isWaitedFor)
        void dispatch(service('followBooking')(contract));
      return isFound;
    }
    // The page that completes a wallet's address belongs to a new price that is being accepted.
    const { purchase } = presentPurchase(getState);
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
