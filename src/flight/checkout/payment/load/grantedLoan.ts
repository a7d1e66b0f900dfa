import isEqual from 'lodash/isEqual';
import { countSignOuts } from '../../../../common/person';
import type { FlightState, FlightThunk } from '../../../store';
import { contractName } from '../../contractNames';
import type { PaymentRequest } from '../paymentRequest';
import { presentPurchase } from '../presentPurchase';
import { endPurchase, keepApproval } from '../purchase';
import { notifyUselessApproval, type WhyUseless } from '../unusedApproval';

/**
 * True if the traveller returns from a lender that has granted the requested loan. The address alone proves nothing,
 * since anyone can write one.
 */
export function isLoanGranted(
  getState: () => FlightState,
  { orderNo, refrenceNo, ammount, ...asked }: PaymentRequest,
): boolean {
  const { purchase } = presentPurchase(getState);
  return (
    purchase?.state === 'approved' &&
    purchase.departures === countSignOuts() &&
    purchase.contract === contractName(asked.contractLocatorKey, asked.xmlid) &&
    isEqual(purchase.loan, { orderNo, reference: refrenceNo, amount: ammount })
  );
}

/**
 * Handles a loan with which nothing could be booked. The checkout is restored, and the next press uses the loan. If the
 * fare has gone, the loan cannot be used.
 */
export const keepUnusedLoan =
  (why?: WhyUseless): FlightThunk =>
  (dispatch, getState) => {
    const { purchase } = presentPurchase(getState);
    if (!purchase) return;
    const isFareGone = why === 'ApprovedInVain';
    dispatch(endPurchase(purchase, isFareGone));
    dispatch(isFareGone ? notifyUselessApproval(purchase, why) : keepApproval(purchase, why));
  };
