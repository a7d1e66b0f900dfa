import { pause } from '../../../common/pause';
import { alertDialog } from '../../../platform/alertDialog';
import { isOffline } from '../../../platform/networkState';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { tellBookError } from '../bookError';
import { isAtWait } from '../checkoutRoutes';
import { selectDue } from '../price/ledger';
import { isPayable, toCents } from '../price/money';
import { priceState, waitForPrices } from '../price/priceState';
import { dropStrangersCode } from '../price/promo/strangersCode';
import { finishSaving } from '../travellers/passengerRequests';
import { settlePrice } from './settlePrice';

/** The book error when the total is no longer the one that was agreed to. */
export const TOTAL_CHANGED = 'TOTAL_CHANGED';
/** The book error while something that was chosen has no price yet. */
export const PRICE_MISSING = 'PRICE_MISSING';
/** The book error while the phone is offline. */
export const NOT_CONNECTED = 'NOT_CONNECTED';
/** The book error while the service does not have the travellers as they were typed. */
export const TRAVELLERS_UNSAVED = 'TRAVELLERS_UNSAVED';

/** For so long at least the button shows that it was pressed. */
const SEEN_MS = 300;
/** For so long at most the button says that the trip is being booked while nothing has been sent. */
const PATIENCE_MS = 15_000;

/**
 * Brings the price to what the service holds, with all that was chosen and without the code of a former member. Tells
 * whether that is known.
 */
const completePrice = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  // What was sent to be booked has its price already, whatever else is still loading.
  if (getState().airPayment.sent) return true;
  const pricing = priceState(getState);
  const isCodeOwn = await dispatch(dropStrangersCode());
  await waitForPrices(pricing);
  const isKnown = await dispatch(settlePrice());
  await waitForPrices(pricing);
  return isCodeOwn && isKnown;
};

/** The answer, or false when it takes too long. */
async function answersInTime(answer: Promise<boolean>): Promise<boolean> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<boolean>((resolve) => {
    timer = setTimeout(resolve, PATIENCE_MS, false);
  });
  const isSo = await Promise.race([answer, tooLate]);
  clearTimeout(timer);
  return isSo;
}

// Before money moves. Each of these tells the traveller what stands in the way, and resolves with whether nothing does.

/** Nothing is sent while the phone is offline: nobody would know whether it has arrived. */
export const requireConnection = (): FlightThunk<Promise<boolean>> => async (dispatch) => {
  if (!(await isOffline())) return true;
  await pause(SEEN_MS);
  // These pages have no place for a book error.
  if (isAtWait() || airHistory.location.pathname === '/air/applePayError')
    alertDialog('', globalThis.iLn.PaymentResources.NotConnected);
  else dispatch(tellBookError(NOT_CONNECTED));
  return false;
};

/** A booking that does not name its travellers is made for those that the service has: they must be the ones shown. */
export const requireTravellers = (): FlightThunk<Promise<boolean>> => async (dispatch) => {
  if (globalThis.torvikSetting.ApplicationSettings.savePaxFallBack) return true;
  if (await answersInTime(dispatch(finishSaving()))) return true;
  await pause(SEEN_MS);
  dispatch(tellBookError(TRAVELLERS_UNSAVED));
  return false;
};

/**
 * The total must still be the one on the pressed button. Changes that were asked for before, such as a promo code,
 * are waited for. If they make another total, the traveller is told, and has to press again. After leaving the page
 * nothing is booked.
 */
export const requireAgreedTotal =
  (agreed: number, isStillHere: () => boolean): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const pricing = priceState(getState);
    const areKnown = (await answersInTime(dispatch(completePrice()))) && isPayable(selectDue(getState()));
    // A late answer about the fare does not change what was sent, which another card pays.
    const isDoubted = pricing.priceDoubt && !getState().airPayment.sent;
    const isSeen = !isDoubted && toCents(agreed) === toCents(selectDue(getState()));
    if (areKnown && isSeen && isStillHere()) return true;
    // The button shows first that it was pressed, and only then why nothing was booked.
    await pause(SEEN_MS);
    if (!isStillHere()) return false;
    if (areKnown && pricing.priceDoubt === 'unseen') pricing.priceDoubt = null;
    dispatch(tellBookError(areKnown ? TOTAL_CHANGED : PRICE_MISSING));
    return false;
  };
