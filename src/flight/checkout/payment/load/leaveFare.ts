import { sessionHasEnded } from '../../../../common/http/createHttpHooks';
import { rememberPerson } from '../../../../common/person';
import { currentPortal } from '../../../../common/tables/portals';
import { logAnalyticsEventObj } from '../../../analytics/pageAnalytics';
import { airHistory } from '../../../config/airHistory';
import { service } from '../../../config/appServices';
import type { FlightThunk } from '../../../store';
import { selectListing } from '../../../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import { showFailure } from '../../../ui/showFailure';
import { eventNames } from '../../../webcommon/eventNames';
import { currentQuery, isAtWaitPage, openPage } from '../../checkoutRoutes';
import { contractName } from '../../contractNames';
import type { CheckoutPage } from '../../pageType';
import { isVerified, redirectFirstStep } from '../../steps';
import type { PaymentRequest } from '../paymentRequest';
import { isBeingVerified, type PaymentReply } from '../readPayment';
import { showSentCheckout } from '../sentPurchases';
import type { UnusableReason } from '../unusedApproval';
import { isLoanGranted, keepUnusedLoan } from './grantedLoan';

export const redirectToListing = (search: string, isSoldOut = false): void =>
  openPage('/air/listing', isSoldOut ? `${search}&issoldout=true` : search);

/**
 * Handles a fare that cannot be booked: marks it as sold out, or takes the traveller back to the results or the start
 * page.
 */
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
        showFailure('', globalThis.iLn.ListingResources.SearchSessionOver);
        return;
      case 'CONTRACTNOTFOUND':
        redirectToListing(selectListing(getState()).search);
        break;
      default:
        redirectToListing(selectPayment(getState()).search);
    }
    showFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
  };

/** False on the wait page, which only the outcome of a booking may close. */
export const mayLeavePage = (page: CheckoutPage) => page !== 'bookingmidscreen' && !isAtWaitPage();

/** Returns why a loan cannot be used, if the response says so. */
export const readUnusableReason = (reply: PaymentReply | null | undefined): UnusableReason | undefined =>
  sessionHasEnded(reply) ? 'ApprovedAfterSession' : undefined;

/**
 * Handles a fare that could not be loaded for the page of a declined card. Its flights are still reserved and need
 * another card. Shows the checkout as it was sent. If that is unknown, returns to the results and offers to open the
 * card page again.
 */
const keepCardPage =
  ({ contractLocatorKey, xmlid }: PaymentRequest): FlightThunk =>
  (dispatch, getState) => {
    if (dispatch(showSentCheckout(contractName(contractLocatorKey, xmlid)))) return;
    const { search } = airHistory.location;
    const { bookingnumber: number } = currentQuery();
    redirectToListing(selectListing(getState()).search);
    if (!number) return showFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
    const query = search.replace(/^\?/, '');
    dispatch(
      service('requestNewCard')({ site: currentPortal(), number, query, isSameTraveller: rememberPerson() }),
    );
  };

/**
 * Handles the status of a fare. If it is sold out, opens the first checkout step, the only one that says so and offers
 * a way on.
 */
const redirectForStatus =
  (status: string, page: CheckoutPage): FlightThunk =>
  (dispatch, getState) => {
    dispatch(handleVerificationStatus(status));
    const payment = selectPayment(getState());
    if (payment.verificationStatus === 'SOLDOUT') redirectFirstStep(false, page, payment, status);
  };

/** Leaves a fare that can no longer be booked. A loan that was granted for it cannot be used either. */
export const leaveUnavailableFare =
  (status: string, page: CheckoutPage, hasLoan: boolean): FlightThunk =>
  (dispatch) => {
    if (hasLoan) dispatch(keepUnusedLoan('ApprovedInVain'));
    if (mayLeavePage(page)) dispatch(redirectForStatus(status, page));
  };

/** Handles a response without the data that the checkout needs. */
export const leaveFare =
  (reply: PaymentReply | null | undefined, request: PaymentRequest, page: CheckoutPage): FlightThunk =>
  (dispatch, getState) => {
    const status = reply?.Data?.VerificationStatus;
    const { isPaymentData } = selectPayment(getState());
    const hasLoan = isLoanGranted(getState, request);
    // The response for an unavailable fare may contain only the status. The page of the fare can say that it is sold
    // out only if the fare was loaded before.
    const canShowStatus = status === 'RESULTEXPIRED' || (isPaymentData && !isBeingVerified(reply));
    if (status && !isVerified(status) && canShowStatus && page !== 'ccdpayment')
      dispatch(leaveUnavailableFare(status, page, hasLoan));
    else if (hasLoan && isPaymentData) dispatch(keepUnusedLoan(readUnusableReason(reply)));
    else if (page === 'ccdpayment') dispatch(keepCardPage(request));
    // Not if the session has ended: signing in then leads back to the fare.
    else if (mayLeavePage(page) && !sessionHasEnded(reply)) {
      redirectToListing(selectListing(getState()).search, String(request.preflightsoldout) === 'true');
      showFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
    }
  };
