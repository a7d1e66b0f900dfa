import { pause } from '../../../common/async/pause';
import { alertDialog } from '../../../platform/alertDialog';
import { isOffline } from '../../../platform/networkState';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import { setBookError } from '../bookError';
import { isAtWaitPage } from '../checkoutRoutes';
import { selectDue } from '../price/ledger';
import { isPayable, toCents } from '../price/money';
import { priceState, waitForPrices } from '../price/priceState';
import { removeFormerMembersCode } from '../price/promo/formerMembersCode';
import { ensureTravelersSaved } from '../travellers/passengerRequests';
import { ensurePriceKnown } from './ensurePriceKnown';

/** Book error: the total is no longer the one that the traveller agreed to. */
export const TOTAL_CHANGED = 'TOTAL_CHANGED';
/** Book error: something that the traveller chose has no price yet. */
export const PRICE_MISSING = 'PRICE_MISSING';
/** Book error: the phone is offline. */
export const NOT_CONNECTED = 'NOT_CONNECTED';
/** Book error: the service does not have the travellers as they were typed. */
export const TRAVELLERS_UNSAVED = 'TRAVELLERS_UNSAVED';

/** Minimum time the button stays in its pressed state, in ms. */
const PRESSED_MS = 300;
/** Longest time that a check may keep the button in its booking state before anything is sent, in ms. */
const CHECK_TIMEOUT_MS = 15_000;

/**
 * Updates the price to what the service holds, with everything that was chosen and without a former member's promo
 * code. Resolves to true if that price is known.
 */
const completePrice = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  // A checkout that was already sent has its final price, whatever else is still loading.
  if (getState().airPayment.sent) return true;
  const pricing = priceState(getState);
  const isCodeOwn = await dispatch(removeFormerMembersCode());
  await waitForPrices(pricing);
  const isKnown = await dispatch(ensurePriceKnown());
  await waitForPrices(pricing);
  return isCodeOwn && isKnown;
};

async function answersInTime(answer: Promise<boolean>): Promise<boolean> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<boolean>((resolve) => {
    timer = setTimeout(resolve, CHECK_TIMEOUT_MS, false);
  });
  const isSo = await Promise.race([answer, tooLate]);
  clearTimeout(timer);
  return isSo;
}

// Checks before the traveller is charged. Each resolves to true if nothing prevents the booking, and otherwise shows
// the reason.

/** Offline, it would be unclear whether a booking reached the service. */
export const requireConnection = (): FlightThunk<Promise<boolean>> => async (dispatch) => {
  if (!(await isOffline())) return true;
  await pause(PRESSED_MS);
  // These pages cannot show a book error.
  if (isAtWaitPage() || airHistory.location.pathname === '/air/applePayError')
    alertDialog('', globalThis.iLn.PaymentResources.NotConnected);
  else dispatch(setBookError(NOT_CONNECTED));
  return false;
};

/** The service books the travellers it has stored, unless the request contains them (`savePaxFallBack`). */
export const requireTravellers = (): FlightThunk<Promise<boolean>> => async (dispatch) => {
  if (globalThis.torvikSetting.ApplicationSettings.savePaxFallBack) return true;
  if (await answersInTime(dispatch(ensureTravelersSaved()))) return true;
  await pause(PRESSED_MS);
  dispatch(setBookError(TRAVELLERS_UNSAVED));
  return false;
};

/**
 * Checks that the total is still the one on the pressed button. Waits for changes that were requested before, such as a
 * promo code. If the total has changed, the traveller is informed and has to press again. Nothing is booked once the
 * traveller has left the page.
 */
export const requireAgreedTotal =
  (agreed: number, isStillHere: () => boolean): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const pricing = priceState(getState);
    const isPriceKnown = (await answersInTime(dispatch(completePrice()))) && isPayable(selectDue(getState()));
    // If another card pays for a booking that was already sent, later responses about the fare do not change its price.
    const isDoubted = pricing.priceDoubt && !getState().airPayment.sent;
    const isTotalAgreed = !isDoubted && toCents(agreed) === toCents(selectDue(getState()));
    if (isPriceKnown && isTotalAgreed && isStillHere()) return true;
    // Let the button show its pressed state before the reason appears.
    await pause(PRESSED_MS);
    if (!isStillHere()) return false;
    if (isPriceKnown && pricing.priceDoubt === 'unseen') pricing.priceDoubt = null;
    dispatch(setBookError(isPriceKnown ? TOTAL_CHANGED : PRICE_MISSING));
    return false;
  };
