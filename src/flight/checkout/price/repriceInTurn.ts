import { isAxiosError } from 'axios';
import { pause } from '../../../common/async/pause';
import type { FlightThunk } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import type { FlightPrice } from '../../store/payment/priceDetails';
import { spinner } from '../../ui/spinner';
import { isInCheckout } from '../checkoutRoutes';
import { currentContractName, rememberContract } from '../contractNames';
import { isVerified } from '../steps';
import { priceState, trackRepricing } from './priceState';
import { isPrice } from './serverPrice';

const LOOK_AGAIN_MS = 100;

/**
 * Waits for a running check of the fare, because the data is loaded again afterwards, which would undo a price change.
 * Resolves to false if the fare turns out to be unavailable, or the traveller has left it.
 */
const waitForCheck = (): FlightThunk<Promise<boolean>> => async (_dispatch, getState) => {
  const isSameFare = rememberContract(getState);
  const status = () => selectPayment(getState()).verificationStatus;
  if (status() !== 'INPROGRESS') return true;
  spinner.toggleAnimation(true);
  while (status() === 'INPROGRESS' && isInCheckout() && isSameFare()) {
    await pause(LOOK_AGAIN_MS);
  }
  spinner.toggleAnimation(false);
  return isVerified(status()) && isSameFare();
};

/**
 * Runs a change whose response contains the whole price of the fare, such as another brand or a promo code. Changes run
 * one at a time: otherwise a late response to an older change could remove a newer one from the shown price.
 */
export const repriceInTurn =
  (change: FlightThunk<Promise<void>>): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const pricing = priceState(getState);
    const isSameFare = rememberContract(getState);
    const waitForTurn = async (before: Promise<unknown> | null) => {
      await before;
      if (isSameFare() && (await dispatch(waitForCheck()))) await dispatch(change);
    };
    const isFree = !pricing.priceChange && selectPayment(getState()).verificationStatus !== 'INPROGRESS';
    const turn = isFree ? dispatch(change) : waitForTurn(pricing.priceChange);
    const settled = Promise.allSettled([turn]).then(() => {
      if (pricing.priceChange === settled) pricing.priceChange = null;
    });
    pricing.priceChange = settled;
    return trackRepricing(getState, turn);
  };

/**
 * Sends a request whose response contains the whole price. Without a response, the change may still have been made, so
 * the price is unknown until a later response contains it. A response that does not name the brand (`namesBrand` is
 * false) cannot settle an unknown price. The request is repeated only if the connection broke, because a refusal is a
 * response.
 */
export const requestPrice =
  <Answer>(
    sendRequest: () => Promise<Answer>,
    priceIn: (answer: Answer) => Partial<FlightPrice> | null | undefined,
    namesBrand = true,
  ): FlightThunk<Promise<Answer>> =>
  async (_dispatch, getState) => {
    const pricing = priceState(getState);
    const isSameFare = rememberContract(getState);
    const contract = currentContractName(getState());
    const left = !namesBrand && pricing.priceDoubt === 'unknown' ? 'unknown' : null;
    const { fareLoads } = pricing;
    const tryOnce = async () => {
      try {
        const answer = await sendRequest();
        // The fare was reloaded meanwhile, and its data may be from before or after this change.
        if (isSameFare() && pricing.fareLoads !== fareLoads)
          throw new Error('The fare was reloaded during the price change');
        if (isSameFare() && isPrice(priceIn(answer))) pricing.priceDoubt = left;
        return answer;
      } catch (error) {
        if (isSameFare()) pricing.priceDoubt = 'unknown';
        throw error;
      } finally {
        pricing.changed.add(contract);
      }
    };
    try {
      return await tryOnce();
    } catch (error) {
      if (isAxiosError(error) && error.code === 'ERR_NETWORK') return tryOnce();
      throw error;
    }
  };
