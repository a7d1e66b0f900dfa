import { countDepartures } from '../../../common/person';
import { parameterizedString } from '../../../common/placeholders';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import type { FlightState, FlightThunk } from '../../store';
import { selectPaymentMethods } from '../../store/payment/paymentSelectors';
import { selectCurrency } from '../../store/session';
import { writePrice } from '../../ui/Currency';
import { tellBookError } from '../bookError';
import { presentContract } from '../contractNames';
import { setLoadingClassLoader } from '../paymentActions';
import { isSent } from '../sentContracts';
import type { MethodCode } from './bookRequest';
import { dropSpentApproval } from './leftovers';
import { isLender } from './lenders';
import { presentPurchase } from './presentPurchase';
import type { Purchase } from './purchase';

/** The book error while a payment is approved with which nothing was booked. */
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
  purchase.departures === countDepartures() &&
  !isSent(getState, purchase.contract);

const describe = (state: FlightState, text: string, method: MethodCode, due: number): string =>
  parameterizedString(text, names[method] ?? method, writePrice(due, selectCurrency(state)));

/** Tells the traveller that a payment is approved but nothing is booked, and how to go on. */
export const tellOfUnusedApproval =
  ({ page, contract, method, due, isRebook }: Purchase): FlightThunk =>
  (dispatch, getState) => {
    const { ApprovedPressAgain, ApprovedNotBooked } = globalThis.iLn.PaymentResources;
    const isAtButton = airHistory.location.pathname === page && contract === presentContract(getState());
    if (isAtButton && page === '/air/book' && getState().airPayment.addLoadingClass)
      dispatch(tellBookError(APPROVED_NOT_BOOKED));
    else if (isAtButton && isRebook) alertDialog('', ApprovedPressAgain);
    else alertDialog('', describe(getState(), ApprovedNotBooked, method, due));
    dispatch(setLoadingClassLoader(false));
  };

/**
 * Why a lender's approval can't be used any more: the fare has gone, or the session has ended. Each is the name of a
 * text.
 */
export type WhyUseless = 'ApprovedInVain' | 'ApprovedAfterSession';

export const tellOfUselessApproval =
  ({ method, due }: Purchase, why: WhyUseless): FlightThunk =>
  (dispatch, getState) => {
    alertDialog('', describe(getState(), globalThis.iLn.PaymentResources[why], method, due));
    dispatch(setLoadingClassLoader(false));
  };

type UnusedApproval = { method: MethodCode; due: number; drop: () => void; isSameWay?: boolean };

/** PayPal approves before the press, and its approval stands in the store. */
const findUnusedApproval =
  (asked: MethodCode): FlightThunk<UnusedApproval | undefined> =>
  (dispatch, getState) => {
    const present = presentPurchase(getState);
    const { purchase } = present;
    if (isApprovalUnused(purchase, getState)) {
      const { method, due } = purchase;
      const isSameMethod = method === asked;
      // A wallet may be asked again: no money moves before the booking.
      if (isSameMethod && !isLender(method)) return undefined;
      const drop = () => {
        if (present.purchase === purchase) present.purchase = null;
      };
      return { method, due, drop, isSameWay: isSameMethod };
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
 * Before another way to pay is used, the traveller decides what becomes of an unused approval. Tells whether there is
 * one to ask about.
 */
export const askAboutUnusedApproval =
  (asked: MethodCode): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const unused = dispatch(findUnusedApproval(asked));
    if (!unused) return false;
    const { PaymentResources, HomeResources } = globalThis.iLn;
    const text = unused.isSameWay ? PaymentResources.UnusablePayment : PaymentResources.UnusedPayment;
    dispatch(setLoadingClassLoader(false));
    alertDialog('', describe(getState(), text, unused.method, unused.due), [
      { text: HomeResources.Close, style: 'cancel' },
      { text: PaymentResources.DropPayment, onPress: unused.drop },
    ]);
    return true;
  };
