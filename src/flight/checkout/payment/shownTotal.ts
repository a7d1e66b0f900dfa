import { noteQuestion } from '../../../common/noteQuestion';
import { countDepartures } from '../../../common/person';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { tellBookError } from '../bookError';
import { bookingLife } from '../bookingLife';
import { presentContract } from '../contractNames';
import { setLoadingClassLoader } from '../paymentActions';
import { selectDue } from '../price/ledger';
import { toCents } from '../price/money';
import type { MethodCode } from './bookRequest';
import type { NotedPurchase } from './purchaseNote';

/** The book error after a press on the book button beside a total that no longer holds. */
export const TOTAL_CHANGED = 'TOTAL_CHANGED';

/** Time to see that the press was taken. */
const SEEN_MS = 300;

/** What was shown when the wallet or the lender was opened that now pays. */
export const notedFor =
  (method: MethodCode): FlightThunk<NotedPurchase | null> =>
  (_dispatch, getState) => {
    const { noted } = bookingLife(getState);
    return noted?.method === method && noted.contract === presentContract(getState()) ? noted : null;
  };

/**
 * Whether the total is still the one that the traveller saw when he pressed the book button. What he asked for before
 * that, such as a promo code, is waited for. Where it brings another total he is told so, and has to press again. Who
 * has left by then books nothing.
 */
export const isTotalAsShown = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  const life = bookingLife(getState);
  const { shownTotal } = life;
  const isStillHere = noteQuestion(() => [
    airHistory.location.pathname,
    presentContract(getState()),
    countDepartures(),
  ]);
  dispatch(setLoadingClassLoader(true));
  // One change may bring another, as a code does whose price has other add-ons.
  for (let change = life.repriced; change; change = life.repriced === change ? null : life.repriced)
    await change;
  const isSame = shownTotal === null || toCents(shownTotal) === toCents(selectDue(getState()));
  const isAgreed = isSame && isStillHere();
  // The page hears late: first that something was sent, and only then what came of it.
  if (!isAgreed) await new Promise((resolve) => setTimeout(resolve, SEEN_MS));
  // It belongs to one press, and to the second half of a double one, which is answered alike. A method of payment with
  // a button of its own tells of none.
  life.shownTotal = null;
  if (isAgreed) return true;
  if (isStillHere()) dispatch(tellBookError(TOTAL_CHANGED));
  dispatch(setLoadingClassLoader(false));
  return false;
};
