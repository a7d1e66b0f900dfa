import { countDepartures } from '../../../common/person';
import { parameterizedString } from '../../../common/placeholders';
import { alertDialog } from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import type { FlightState, FlightThunk } from '../../store';
import { selectPaymentMethods } from '../../store/payment/paymentSelectors';
import { selectCurrency } from '../../store/session';
import { writePrice } from '../../ui/Currency';
import { tellBookError } from '../bookError';
import { type BookingLife, bookingLife } from '../bookingLife';
import { presentContract } from '../contractNames';
import { setLoadingClassLoader } from '../paymentActions';
import type { MethodCode } from './bookRequest';
import { dropSpentApproval } from './leftovers';
import { isLender } from './lenders';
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

export const isUnused = (purchase: Purchase | null, life: BookingLife): purchase is Purchase =>
  Boolean(purchase?.yes) &&
  purchase?.state === 'approved' &&
  purchase.departures === countDepartures() &&
  !life.sent.has(purchase.contract);

const describe = (state: FlightState, text: string, method: MethodCode, due: number): string =>
  parameterizedString(text, names[method] ?? method, writePrice(due, selectCurrency(state)));

/** Tells the owner of a yes that nothing is booked with it yet, and how it can be used. */
export const tellOfUnusedYes =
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

/** What a lender has paid for is gone: the fare, or the session in which it was chosen. */
export type Loss = 'ApprovedInVain' | 'ApprovedAfterSession';

export const tellOfVainYes =
  ({ method, due }: Purchase, loss: Loss): FlightThunk =>
  (dispatch, getState) => {
    alertDialog('', describe(getState(), globalThis.iLn.PaymentResources[loss], method, due));
    dispatch(setLoadingClassLoader(false));
  };

type Unused = { method: MethodCode; due: number; drop: () => void; isSameWay?: boolean };

/** PayPal approves before the press, and its approval stands in the store. */
const findUnused =
  (asked: MethodCode): FlightThunk<Unused | undefined> =>
  (dispatch, getState) => {
    const life = bookingLife(getState);
    const { purchase } = life;
    if (isUnused(purchase, life)) {
      const { method, due } = purchase;
      const isSameWay = method === asked;
      // A wallet is asked anew without more ado: its yes has moved no money yet.
      if (isSameWay && !isLender(method)) return undefined;
      const drop = () => {
        if (life.purchase === purchase) life.purchase = null;
      };
      return { method, due, drop, isSameWay };
    }
    const { paypalInfo } = selectPaymentMethods(getState());
    if (asked === 'paypal' || paypalInfo?.Status !== 'Approve') return undefined;
    return {
      method: 'paypal',
      due: Number(paypalInfo.totalPriceWithDisount),
      drop: () => dispatch(dropSpentApproval()),
    };
  };

/** Before he pays otherwise, the traveller decides on a yes that was not used. Tells whether he is asked. */
export const askAboutUnusedYes =
  (asked: MethodCode): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const unused = dispatch(findUnused(asked));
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
