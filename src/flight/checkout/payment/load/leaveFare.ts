import { sessionHasEnded } from '../../../../common/createHttpHooks';
import { notePerson } from '../../../../common/person';
import { presentPortal } from '../../../../common/tables/portals';
import { logAnalyticsEventObj } from '../../../analytics/classic';
import { airHistory } from '../../../config/airHistory';
import { service } from '../../../config/appServices';
import type { FlightThunk } from '../../../store';
import { selectListing } from '../../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { tellFailure } from '../../../ui/tellFailure';
import { eventNames } from '../../../webcommon/eventNames';
import { currentQuery, isAtWait, openPage } from '../../checkoutRoutes';
import { contractName } from '../../contractNames';
import type { CheckoutPage } from '../../pageType';
import { isVerified, redirectFirstStep } from '../../steps';
import type { PaymentRequest } from '../paymentRequest';
import { isBeingVerified, type PaymentAnswer } from '../readPayment';
import { showAsSent } from '../sentPurchases';
import type { WhyUseless } from '../unusedApproval';
import { isLoanGranted, keepUnusedLoan } from './grantedLoan';

export const redirectToListing = (search: string, isSoldOut = false): void =>
  openPage('/air/listing', isSoldOut ? `${search}&issoldout=true` : search);

/** Where a fare leads that can't be booked. */
export const handleVerificationStatus =
  (status: string): FlightThunk =>
  (dispatch, getState) => {
    switch (status) {
      case 'SOLDOUT':
      case 'VERIFICATIONFAILED':
        dispatch({ type: T.UPDATE_VERIFICATION_STATUS, payload: 'SOLDOUT' });
        logAnalyticsEventObj(eventNames.preflight_soldout);
        return;
      case 'RESULTEXPIRED':
        openPage('/', 'SESSIONTIMEOUT=sessiontimeout&step=verification');
        tellFailure('', globalThis.iLn.ListingResources.SearchSessionOver);
        return;
      case 'CONTRACTNOTFOUND':
        redirectToListing(selectListing(getState()).search);
        break;
      default:
        redirectToListing(selectPayment(getState()).search);
    }
    tellFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
  };

/** Only the outcome of a booking leads away from its wait. */
export const mayMove = (page: CheckoutPage) => page !== 'bookingmidscreen' && !isAtWait();

/** Why a loan can't be used, where the answer tells. */
export const whyUseless = (reply: PaymentAnswer | null | undefined): WhyUseless | undefined =>
  sessionHasEnded(reply) ? 'ApprovedAfterSession' : undefined;

/**
 * A traveller whose card was declined has flights that wait for another one. If their fare can't be loaded, the page
 * shows what was sent, or a notice leads back to it.
 */
const keepCardPage =
  ({ contractLocatorKey, xmlid }: PaymentRequest): FlightThunk =>
  (dispatch, getState) => {
    if (dispatch(showAsSent(contractName(contractLocatorKey, xmlid)))) return;
    const { search } = airHistory.location;
    const { bookingnumber: number } = currentQuery();
    redirectToListing(selectListing(getState()).search);
    if (!number) return tellFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
    const query = search.replace(/^\?/, '');
    dispatch(service('wantCard')({ site: presentPortal(), number, query, isHere: notePerson() }));
  };

/** Of all steps the first one tells that a fare is sold out, and leads on from there. */
const leadAway =
  (status: string, page: CheckoutPage): FlightThunk =>
  (dispatch, getState) => {
    dispatch(handleVerificationStatus(status));
    const payment = selectPayment(getState());
    if (payment.verificationStatus === 'SOLDOUT') redirectFirstStep(false, page, payment, status);
  };

/** Nobody can book the fare any more, nor use a loan that was granted for it. */
export const leaveGoneFare =
  (status: string, page: CheckoutPage, isLent: boolean): FlightThunk =>
  (dispatch) => {
    if (isLent) dispatch(keepUnusedLoan('ApprovedInVain'));
    if (mayMove(page)) dispatch(leadAway(status, page));
  };

/** The service does not tell what is needed of the fare. */
export const leaveFare =
  (reply: PaymentAnswer | null | undefined, request: PaymentRequest, page: CheckoutPage): FlightThunk =>
  (dispatch, getState) => {
    const status = reply?.Data?.VerificationStatus;
    const { isPaymentData } = selectPayment(getState());
    const isLent = isLoanGranted(getState, request);
    // Of a fare that has gone it may tell nothing else. That it is sold out stands on the page of the fare.
    const isTold = status === 'RESULTEXPIRED' || (isPaymentData && !isBeingVerified(reply));
    if (status && !isVerified(status) && isTold && page !== 'ccdpayment')
      dispatch(leaveGoneFare(status, page, isLent));
    else if (isLent && isPaymentData) dispatch(keepUnusedLoan(whyUseless(reply)));
    else if (page === 'ccdpayment') dispatch(keepCardPage(request));
    // After the end of a session the sign-in leads back to the fare.
    else if (mayMove(page) && !sessionHasEnded(reply)) {
      redirectToListing(selectListing(getState()).search, String(request.preflightsoldout) === 'true');
      tellFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
    }
  };
