import { hasShape } from '../../../common/http/answerShape';
import { currentPersonKey } from '../../../common/person';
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
  isAtWaitPage,
  isInCheckout,
  openPage,
  passengerIndexInAddress,
  WAIT_PATH,
} from '../checkoutRoutes';
import { contractName, currentContractName, isOfContract, rememberContract } from '../contractNames';
import type { CheckoutPage } from '../pageType';
import { setLoadingClassLoader } from '../paymentActions';
import { type ContractIds, readSentContracts, sentContracts } from '../sentContracts';
import { dropLaterChoices } from './laterChoices';
import { purchaseState } from './purchaseState';
import { isAcceptanceSent, mayStillBeMade, recordBookingStatus } from './sentBookings';
import { isOfFormerBuyer } from './sentPurchases';
import { waitState } from './waitState';

type RunningBookingAnswer = { Message: string; Data?: { EnableMapBox?: boolean } | null };

const underWay = ['INPROGRESS', 'SUCCESS', 'COMPLETE', 'CHANGEPRICE'];

function notifyBookingClosed(): void {
  const { FareNotLoaded, SessionOverWhileBooking } = globalThis.iLn.PaymentResources;
  alertDialog('', currentPersonKey() ? FareNotLoaded : SessionOverWhileBooking);
}

/** Closes the wait page and returns to the results, because only the traveller who booked may see the wait page. */
export const leaveBooking = (): FlightThunk => (dispatch, getState) => {
  const { search, locatorkey } = selectPayment(getState());
  waitState(getState).wait.cancel();
  openPage('/air/listing', selectListing(getState()).search || search);
  forgetCheckout(locatorkey);
  dispatch(setLoadingClassLoader(false));
  notifyBookingClosed();
};

export const openWaitPage =
  (xmlid: unknown, locatorKey: string | null, isRecommended = false): FlightThunk =>
  (dispatch, getState) => {
    const query = `cid=${xmlid}&locatorkey=${locatorKey}${isRecommended ? '&isrecommended=true' : ''}`;
    const contract = contractName(locatorKey, xmlid);
    // A traveller who has opened another fare meanwhile stays there.
    if (isOfFormerBuyer(getState, contract))
      return contract === currentContractName(getState()) ? dispatch(leaveBooking()) : notifyBookingClosed();
    dispatch(dropLaterChoices(contract));
    openPage(WAIT_PATH, query);
  };

/**
 * Asks the service whether a contract, by default the current one, is booked or being booked, and opens the wait page
 * if so. Resolves to whether it is. Rejects if the service gives no usable answer.
 */
export const findRunningBooking =
  (page: CheckoutPage, contract?: ContractIds): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { locatorkey = null, cid } = contract ?? selectPayment(getState());
    const body = {
      ContractLocatorKey: locatorkey,
      XmlID: Number.parseInt(String(cid), 10),
      pageType: page,
      isEditPax: passengerIndexInAddress() > -1,
    };
    const isSameFare = rememberContract(getState);
    const requestedAt = Date.now();
    const client = await paymentApi();
    // With a given contract, the caller handles the end of the session and treats the state of the booking as unknown.
    const options = { timeout: 60_000, handlesSessionEnd: Boolean(contract) };
    const { data } = await client.post<RunningBookingAnswer>('/getflightbookingstatus', body, options);
    if (!hasShape(data, { Message: 'string' })) throw new Error('The answer contains no booking status');
    if (page === 'book' && data.Data) {
      dispatch({ type: T.UPDATE_AFFIRM_LATETEST, payload: { mapboxTest: data.Data.EnableMapBox } });
      const { selectedPaymentMethod } = selectPaymentMethods(getState());
      addAttribute('payment_method', selectedPaymentMethod);
      void gaBeginCheckout(selectedPaymentMethod);
    }
    // Bookings sent before an app restart may not be loaded yet. Without them, the code below would forget a booking
    // that may still be made.
    await dispatch(readSentContracts());
    // On CHANGEPRICE, the booking is on hold until a new price is accepted. Only the traveller who sent it may accept
    // the price or try again.
    const isQuestion = data.Message === 'CHANGEPRICE';
    const isFound =
      underWay.includes(data.Message) &&
      !(isQuestion && isOfFormerBuyer(getState, contractName(locatorkey, cid)));
    // The response says nothing about bookings sent after the request.
    const { sentAt = 0, status } = sentContracts(getState).bookings.get(contractName(locatorkey, cid)) ?? {};
    /** True if the traveller was informed of the outcome while this request was pending. */
    const isTravellerInformed = !status || status === 'booked';
    if (isFound && !isQuestion) dispatch(recordBookingStatus({ locatorkey, cid }, 'running'));
    else if (
      sentAt <= requestedAt &&
      !(isQuestion
        ? isAcceptanceSent(getState, data.Message, { locatorkey, cid })
        : mayStillBeMade(getState, { locatorkey, cid }))
    )
      dispatch(recordBookingStatus({ locatorkey, cid }, null));
    // A traveller who has left the checkout or opened another fare stays there. `followBooking` informs them of the
    // outcome.
    if (!isSameFare() || !isInCheckout()) {
      const isWaitedFor = isAtWaitPage() && isOfContract(currentQuery(), { locatorkey, cid });
      if (isFound && contract && !isTravellerInformed && !isWaitedFor)
        void dispatch(service('followBooking')(contract));
      return isFound;
    }
    // On `applePayDetails` the traveller may be completing their address to accept the new price. That page stays open.
    const { purchase } = purchaseState(getState);
    const isAccepted = page === 'applePayDetails' && isQuestion && Boolean(purchase?.isRebook);
    // Only the outcome of a booking may close the wait page.
    if (isFound && !isAccepted && page !== 'bookingmidscreen' && !isAtWaitPage())
      dispatch(openWaitPage(cid, locatorkey));
    return isFound;
  };

/** Like `findRunningBooking`, for pages that continue even if the request fails. */
export const getFlightBookingStatus =
  (page: CheckoutPage): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(findRunningBooking(page)).catch(() => {});
  };
