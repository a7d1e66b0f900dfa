import { notePerson } from '../../../../common/person';
import { logFailure } from '../../../../common/safeLog';
import { withColon } from '../../../../common/withColon';
import { getDataFromSessionStorage } from '../../../config/airStorage';
import { CODE_TAKEN_UP } from '../../../fare/promotedCode';
import type { FlightThunk } from '../../../store';
import { selectListingPromoCode } from '../../../store/listing/listingSelectors';
import { selectPriceDetails, selectPromo } from '../../../store/payment/paymentSelectors';
import { bookingLife } from '../../bookingLife';
import { presentContract } from '../../contractNames';
import { repriceInTurn } from '../repriceInTurn';
import { isCodeShown, pointsConflict } from './promoCodeRules';
import { tryCode, updatePromoErrorMessage } from './tryPromoCode';

/**
 * The results say that the promoted code is applied at checkout, to whoever has taken it up. It is tried once on each fare.
 * Another code and points go before it, and so does whoever took a code off there.
 */
const keepPromise =
  (code: string): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const life = bookingLife(getState);
    const contract = presentContract(getState());
    const prices = selectPriceDetails(getState());
    if (life.codesSettled.get(contract)?.()) return;
    if (isCodeShown(prices.flightPrice) || pointsConflict(code, prices)) return;
    life.codesSettled.set(contract, notePerson());
    // Nobody has typed it: what is said of it names it.
    const tell = (text: string) => dispatch(updatePromoErrorMessage(`${withColon(code)} ${text}`));
    life.isCodePromised = true;
    try {
      await dispatch(tryCode(code, {}));
      const refusal = selectPromo(getState()).promoErrorMessage;
      if (refusal) tell(refusal);
    } catch (error) {
      logFailure('The promised code was not tried', error);
      life.codesSettled.delete(contract);
      tell(globalThis.iLn.PaymentResources.CodeNotChecked);
    }
  };

export const applyPromisedCode = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const isTakenUp = await getDataFromSessionStorage(CODE_TAKEN_UP);
  const code = selectListingPromoCode(getState()).promoCodeDetails?.code;
  if (isTakenUp && code) await dispatch(repriceInTurn(keepPromise(code)));
};
