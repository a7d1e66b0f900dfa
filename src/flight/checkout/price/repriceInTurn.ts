import { isAxiosError } from 'axios';
import { pause } from '../../../common/pause';
import type { FlightThunk } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import type { FlightPrice } from '../../store/payment/priceDetails';
import { spinner } from '../../ui/spinner';
import { isInCheckout } from '../checkoutRoutes';
import { noteContract, presentContract } from '../contractNames';
import { isVerified } from '../steps';
import { noteRepricing, priceState } from './priceState';
import { isPrice } from './serverPrice';

const LOOK_AGAIN_MS = 100;

/**
 * While a fare is still being checked its data is loaded once more, which would undo the change: it waits until then.
 * Resolves with whether the fare can be had.
 */
const waitForCheck = (): FlightThunk<Promise<boolean>> => async (_dispatch, getState) => {
  const isSameFare = noteContract(getState);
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
 * Makes a change whose answer brings the whole price of the fare, such as another brand or a promo code. They go one
 * after the other: an earlier answer that came late would take a newer change out of the shown price.
 */
export const repriceInTurn =
  (change: FlightThunk<Promise<void>>): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const pricing = priceState(getState);
    const isSameFare = noteContract(getState);
    const waitForTurn = async (before: Promise<unknown> | null) => {
      await before;
      if (isSameFare() && (await dispatch(waitForCheck()))) await dispatch(change);
    };
    const isFree = !pricing.priceChange && selectPayment(getState()).verificationStatus !== 'INPROGRESS';
    const turn = isFree ? dispatch(change) : waitForTurn(pricing.priceChange);
    const ended = Promise.allSettled([turn]).then(() => {
      if (pricing.priceChange === ended) pricing.priceChange = null;
    });
    pricing.priceChange = ended;
    return noteRepricing(getState, turn);
  };

/**
 * Asks for what tells the whole price. A change that got no answer may have been made all the same: until an answer tells
 * the price, it is unknown. One that does not name the brand of the fare leaves open which one is paid for. Only a
 * connection that broke off is reason to ask again, for a refusal is an answer.
 */
export const askForPrice =
  <Answer>(
    ask: () => Promise<Answer>,
    priceIn: (answer: Answer) => Partial<FlightPrice> | null | undefined,
    namesBrand = true,
  ): FlightThunk<Promise<Answer>> =>
  async (_dispatch, getState) => {
    const pricing = priceState(getState);
    const isSameFare = noteContract(getState);
    const contract = presentContract(getState());
    const left = !namesBrand && pricing.priceDoubt === 'unknown' ? 'unknown' : null;
    const { fareLoads } = pricing;
    const tryOnce = async () => {
      try {
        const answer = await ask();
        // The service may have made the change before it was asked for the fare, or after that.
        if (isSameFare() && pricing.fareLoads !== fareLoads)
          throw new Error('The fare was loaded anew meanwhile');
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
