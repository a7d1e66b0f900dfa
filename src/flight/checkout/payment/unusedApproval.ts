import { countSignOuts } from '../../../common/person';
import { parameterizedString } from '../../../common/text/placeholders';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import type { FlightState, FlightThunk } from '../../store';
import { selectPaymentMethods } from '../../store/payment/paymentSelectors';
import { selectCurrency } from '../../store/session';
import { writePrice } from '../../ui/Currency';
import { setBookError } from '../bookError';
import { currentContractName } from '../contractNames';
import { setLoadingClassLoader } from '../paymentActions';
import { isSent } from '../sentContracts';
import type { MethodCode } from './bookRequest';
import { dropSpentApproval } from './checkoutCleanup';
import { isLender } from './lenders';
import type { Purchase } from './purchase';
import { purchaseState } from './purchaseState';

/** Book error shown while a payment is approved but nothing was booked with it. */
export const APPROVED_NOT_BOOKED = 'APPROVED_NOT_BOOKED';

const names: Partial<Record<MethodCode, string>> = {
  affirmpay: 'Affirm',
  paybright: 'PayBright',
  paypal: 'PayPal',
  venmo: 'Venmo',
  applepay: 'Apple Pay',
  paze: 'Paze',
};

export const isApprovalUnused = (
  purchase: Purchase | null,
  getState: () => FlightState,
): purchase is Purchase =>
  Boolean(purchase?.bookWithApproval) &&
  purchase?.state === 'approved' &&
  purchase.signOutCount === countSignOuts() &&
  !isSent(getState, purchase.contract);

const describe = (state: FlightState, text: string, method: MethodCode, due: number): string =>
  parameterizedString(text, names[method] ?? method, writePrice(due, selectCurrency(state)));

export const notifyUnusedApproval =
  ({ page, contract, method, due, isRebook }: Purchase): FlightThunk =>
  (dispatch, getState) => {
    const { ApprovedPressAgain, ApprovedNotBooked } = globalThis.iLn.PaymentResources;
    const isAtButton = airHistory.location.pathname === page && contract === currentContractName(getState());
    if (isAtButton && page === '/air/book' && getState().airPayment.addLoadingClass)
      dispatch(setBookError(APPROVED_NOT_BOOKED));
    else if (isAtButton && isRebook) alertDialog('', ApprovedPressAgain);
    else alertDialog('', describe(getState(), ApprovedNotBooked, method, due));
    dispatch(setLoadingClassLoader(false));
  };

/**
 * Why a lender's approval can no longer be used: the fare is gone, or the session has ended. Each value is the key of a
 * text.
 */
export type UnusableReason = 'ApprovedInVain' | 'ApprovedAfterSession';

export const notifyUnusableApproval =
  ({ method, due }: Purchase, why: UnusableReason): FlightThunk =>
  (dispatch, getState) => {
    alertDialog('', describe(getState(), globalThis.iLn.PaymentResources[why], method, due));
    dispatch(setLoadingClassLoader(false));
  };

type UnusedApproval = { method: MethodCode; due: number; drop: () => void; isSameMethod?: boolean };

/**
 * Returns an unused approval that must be settled before paying with `asked`. PayPal approves before the book button is
 * pressed, so its approval is in the store.
 */
const findUnusedApproval =
  (asked: MethodCode): FlightThunk<UnusedApproval | undefined> =>
  (dispatch, getState) => {
    const current = purchaseState(getState);
    const { purchase } = current;
    if (isApprovalUnused(purchase, getState)) {
      const { method, due } = purchase;
      const isSameMethod = method === asked;
      // The same wallet may be asked again, because no money moves before the booking.
      if (isSameMethod && !isLender(method)) return undefined;
      const drop = () => {
        if (current.purchase === purchase) current.purchase = null;
      };
      return { method, due, drop, isSameMethod };
    }
    const { paypalInfo } = selectPaymentMethods(getState());
    if (asked === 'paypal' || paypalInfo?.Status !== 'Approve') return undefined;
    return {
      method: 'paypal',
      due: Number(paypalInfo.totalPriceWithDisount),
      drop: () => dispatch(dropSpentApproval()),
    };
  };

/**
 * Asks the traveller what to do with an unused approval before another payment starts. Returns whether there is one.
 */
export const askAboutUnusedApproval =
  (asked: MethodCode): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const unused = dispatch(findUnusedApproval(asked));
    if (!unused) return false;
    const { PaymentResources, HomeResources } = globalThis.iLn;
    const text = unused.isSameMethod ? PaymentResources.UnusablePayment : PaymentResources.UnusedPayment;
    dispatch(setLoadingClassLoader(false));
    alertDialog('', describe(getState(), text, unused.method, unused.due), [
      { text: HomeResources.Close, style: 'cancel' },
      { text: PaymentResources.DropPayment, onPress: unused.drop },
    ]);
    return true;
  };
