import isEqual from 'lodash/isEqual';
import { countSignOuts } from '../../../../common/person';
import type { FlightState, FlightThunk } from '../../../store';
import { contractName } from '../../contractNames';
import type { PaymentRequest } from '../paymentRequest';
import { endPurchase, keepApproval } from '../purchase';
import { purchaseState } from '../purchaseState';
import { notifyUnusableApproval, type UnusableReason } from '../unusedApproval';

/**
 * True if the traveller returns from a lender that has granted the requested loan. The address alone proves nothing,
 * since anyone can write one.
 */
export function isLoanGranted(
  getState: () => FlightState,
  { orderNo, refrenceNo, ammount, ...request }: PaymentRequest,
): boolean {
  const { purchase } = purchaseState(getState);
  return (
    purchase?.state === 'approved' &&
    purchase.signOutCount === countSignOuts() &&
    purchase.contract === contractName(request.contractLocatorKey, request.xmlid) &&
    isEqual(purchase.loan, { orderNo, reference: refrenceNo, amount: ammount })
  );
}

/**
 * Handles a loan with which nothing could be booked. The checkout is restored, and the next press uses the loan, unless
 * the fare is gone or the session has ended.
 */
export const keepUnusedLoan =
  (why?: UnusableReason): FlightThunk =>
  (dispatch, getState) => {
    const { purchase } = purchaseState(getState);
    if (!purchase) return;
    const isFareGone = why === 'ApprovedInVain';
    dispatch(endPurchase(purchase, isFareGone));
    dispatch(isFareGone ? notifyUnusableApproval(purchase, why) : keepApproval(purchase, why));
  };
