import { notePerson } from '../../../../common/person';
import { logFailure } from '../../../../common/safeLog';
import { withColon } from '../../../../common/withColon';
import { getDataFromSessionStorage } from '../../../config/airStorage';
import { CODE_TAKEN_UP } from '../../../fare/promotedCode';
import type { FlightThunk } from '../../../store';
import { selectListingPromoCode } from '../../../store/listing/listingSelectors';
import { selectPriceDetails, selectPromo } from '../../../store/payment/paymentSelectors';
import { presentContract } from '../../contractNames';
import { repriceInTurn } from '../repriceInTurn';
import { codeState } from './codeState';
import { isCodeShown, pointsConflict } from './promoCodeRules';
import { tryCode, updatePromoErrorMessage } from './tryPromoCode';

/**
 * The results say that a promoted code, once taken up, is applied at checkout. It is tried once on each fare, unless
 * there are another code or points on it, or a code was taken off there.
 */
const keepPromise =
  (code: string): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const codes = codeState(getState);
    const contract = presentContract(getState());
    const prices = selectPriceDetails(getState());
    if (codes.codesSettled.get(contract)?.()) return;
    if (isCodeShown(prices.flightPrice) || pointsConflict(code, prices)) return;
    codes.codesSettled.set(contract, notePerson());
    // Nobody has typed it: what is said of it names it.
    const tell = (text: string) => {
      if (presentContract(getState()) === contract)
        dispatch(updatePromoErrorMessage(`${withColon(code)} ${text}`));
    };
    codes.isCodePromised = true;
    try {
      await dispatch(tryCode(code, {}));
      const refusal = selectPromo(getState()).promoErrorMessage;
      if (refusal) tell(refusal);
    } catch (error) {
      logFailure('The promised code was not tried', error);
      codes.codesSettled.delete(contract);
      tell(globalThis.iLn.PaymentResources.CodeNotChecked);
    }
  };

export const applyPromisedCode = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const isTakenUp = await getDataFromSessionStorage(CODE_TAKEN_UP);
  const code = selectListingPromoCode(getState()).promoCodeDetails?.code;
  if (isTakenUp && code) await dispatch(repriceInTurn(keepPromise(code)));
};
