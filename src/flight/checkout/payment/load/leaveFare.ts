import { sessionHasEnded } from '../../../../common/createHttpHooks';
import { rememberPerson } from '../../../../common/person';
import { presentPortal } from '../../../../common/tables/portals';
import { logAnalyticsEventObj } from '../../../analytics/classic';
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
import { isBeingVerified, type PaymentAnswer } from '../readPayment';
import { showSentCheckout } from '../sentPurchases';
import type { WhyUseless } from '../unusedApproval';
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
export const whyUseless = (reply: PaymentAnswer | null | undefined): WhyUseless | undefined =>
  sessionHasEnded(reply) ? 'ApprovedAfterSession' : undefined;

/**
 * Handles a fare that could not be loaded for the page of a declined card. Its flights are still reserved and need
 * another card. The page shows the checkout as it was sent or, if that is unknown, a notice leads back to the page.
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
      service('requestNewCard')({ site: presentPortal(), number, query, isSameTraveller: rememberPerson() }),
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
export const leaveGoneFare =
  (status: string, page: CheckoutPage, isLent: boolean): FlightThunk =>
  (dispatch) => {
    if (isLent) dispatch(keepUnusedLoan('ApprovedInVain'));
    if (mayLeavePage(page)) dispatch(redirectForStatus(status, page));
  };

/** Handles a response without the data that the checkout needs. */
export const leaveFare =
  (reply: PaymentAnswer | null | undefined, request: PaymentRequest, page: CheckoutPage): FlightThunk =>
  (dispatch, getState) => {
    const status = reply?.Data?.VerificationStatus;
    const { isPaymentData } = selectPayment(getState());
    const isLent = isLoanGranted(getState, request);
    // For a fare that has gone, the response may contain only the status. The fare's own page shows that it is sold
    // out, so the fare must already be loaded.
    const isTold = status === 'RESULTEXPIRED' || (isPaymentData && !isBeingVerified(reply));
    if (status && !isVerified(status) && isTold && page !== 'ccdpayment')
      dispatch(leaveGoneFare(status, page, isLent));
    else if (isLent && isPaymentData) dispatch(keepUnusedLoan(whyUseless(reply)));
    else if (page === 'ccdpayment') dispatch(keepCardPage(request));
    // Not if the session has ended: signing in then leads back to the fare.
    else if (mayLeavePage(page) && !sessionHasEnded(reply)) {
      redirectToListing(selectListing(getState()).search, String(request.preflightsoldout) === 'true');
      showFailure('', globalThis.iLn.PaymentResources.FareNotLoaded);
    }
  };
