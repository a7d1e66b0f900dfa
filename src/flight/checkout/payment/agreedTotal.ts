import { pause } from '../../../common/pause';
import { alertDialog } from '../../../platform/alertDialog';
import { isOffline } from '../../../platform/networkState';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { tellBookError } from '../bookError';
import { bookingLife, waitForPrices } from '../bookingLife';
import { isAtWait } from '../checkoutRoutes';
import { selectDue } from '../price/ledger';
import { isPayable, toCents } from '../price/money';
import { dropStrangersCode } from '../price/promo/strangersCode';
import { areTravellersSaved } from '../travellers/passengerRequests';
import { settlePrice } from './settlePrice';

/** The book error when the total is no longer the one that was agreed to. */
export const TOTAL_CHANGED = 'TOTAL_CHANGED';
/** The book error while something that was chosen has no price yet. */
export const PRICE_MISSING = 'PRICE_MISSING';
/** The book error while the phone is offline. */
export const NOT_CONNECTED = 'NOT_CONNECTED';
/** The book error while the service does not have the travellers as they were typed. */
export const TRAVELLERS_UNSAVED = 'TRAVELLERS_UNSAVED';

/** Time to see that the press was taken. */
const SEEN_MS = 300;
/** Longer than this nobody is told that his trip is being booked while nothing is sent. */
const PATIENCE_MS = 15_000;

/** Whether the price is that of the service, and holds all that he has chosen and nothing that somebody else has paid for. */
const isPriceHis = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  // What was sent to be booked has its price already, whatever else is still loading.
  if (getState().airPayment.sent) return true;
  const life = bookingLife(getState);
  const isHis = await dispatch(dropStrangersCode());
  await waitForPrices(life);
  const isKnown = await dispatch(settlePrice());
  await waitForPrices(life);
  return isHis && isKnown;
};

/** What is answered, or no when that takes too long. */
async function inTime(answer: Promise<boolean>): Promise<boolean> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<boolean>((resolve) => {
    timer = setTimeout(resolve, PATIENCE_MS, false);
  });
  const isSo = await Promise.race([answer, tooLate]);
  clearTimeout(timer);
  return isSo;
}

/** What can't leave the phone is not sent: nobody would know what became of it. */
export const isConnected = (): FlightThunk<Promise<boolean>> => async (dispatch) => {
  if (!(await isOffline())) return true;
  await pause(SEEN_MS);
  // These pages have no place that tells what came of a press.
  if (isAtWait() || airHistory.location.pathname === '/air/applePayError')
    alertDialog('', globalThis.iLn.PaymentResources.NotConnected);
  else dispatch(tellBookError(NOT_CONNECTED));
  return false;
};

/** A booking that does not name its travellers is made for those that the service has: they must be the ones shown. */
export const areTravellersKnown = (): FlightThunk<Promise<boolean>> => async (dispatch) => {
  if (globalThis.torvikSetting.ApplicationSettings.savePaxFallBack) return true;
  if (await inTime(dispatch(areTravellersSaved()))) return true;
  await pause(SEEN_MS);
  dispatch(tellBookError(TRAVELLERS_UNSAVED));
  return false;
};

/**
 * Whether the total is still the one that the traveller has agreed to. What he asked for before that, such as a promo
 * code, is waited for. Where it brings another total he is told so, and has to press again. Who has left by then books
 * nothing.
 */
export const isTotalAgreed =
  (agreed: number, isStillHere: () => boolean): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const life = bookingLife(getState);
    const areKnown = (await inTime(dispatch(isPriceHis()))) && isPayable(selectDue(getState()));
    const isSeen = !life.priceDoubt && toCents(agreed) === toCents(selectDue(getState()));
    if (areKnown && isSeen && isStillHere()) return true;
    // The page hears late: first that something was sent, and only then what came of it.
    await pause(SEEN_MS);
    if (!isStillHere()) return false;
    if (areKnown && life.priceDoubt === 'unseen') life.priceDoubt = null;
    dispatch(tellBookError(areKnown ? TOTAL_CHANGED : PRICE_MISSING));
    return false;
  };
