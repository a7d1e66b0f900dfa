import isEqual from 'lodash/isEqual';
import { countDepartures } from '../../../../common/person';
import type { FlightState, FlightThunk } from '../../../store';
import { contractName } from '../../contractNames';
import type { PaymentRequest } from '../paymentRequest';
import { presentPurchase } from '../presentPurchase';
import { endPurchase, keepApproval } from '../purchase';
import { tellOfUselessApproval, type WhyUseless } from '../unusedApproval';

/**
 * Whether the traveller comes back from a lender who has granted the loan that was asked for. The address alone proves
 * nothing: anybody can write one.
 */
export function isLoanGranted(
  getState: () => FlightState,
  { orderNo, refrenceNo, ammount, ...asked }: PaymentRequest,
): boolean {
  const { purchase } = presentPurchase(getState);
  return (
    purchase?.state === 'approved' &&
    purchase.departures === countDepartures() &&
    purchase.contract === contractName(asked.contractLocatorKey, asked.xmlid) &&
    isEqual(purchase.loan, { orderNo, reference: refrenceNo, amount: ammount })
  );
}

/**
 * Nothing could be booked with a loan: the checkout comes back, and the next press uses the loan. If the fare has gone,
 * the loan can't be used.
 */
export const keepUnusedLoan =
  (why?: WhyUseless): FlightThunk =>
  (dispatch, getState) => {
    const { purchase } = presentPurchase(getState);
    if (!purchase) return;
    const isFareGone = why === 'ApprovedInVain';
    dispatch(endPurchase(purchase, isFareGone));
    dispatch(isFareGone ? tellOfUselessApproval(purchase, why) : keepApproval(purchase, why));
  };
