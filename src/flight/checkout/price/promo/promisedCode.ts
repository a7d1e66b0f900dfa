import { rememberPerson } from '../../../../common/person';
import { logFailure } from '../../../../common/safeLog';
import { withColon } from '../../../../common/text/withColon';
import { getDataFromSessionStorage } from '../../../config/airStorage';
import { PROMO_CODE_ACCEPTED } from '../../../fare/promotedCode';
import type { FlightThunk } from '../../../store';
import { selectListingPromoCode } from '../../../store/listing/listingSelectors';
import { selectPriceDetails, selectPromo } from '../../../store/payment/paymentSelectors';
import { currentContractName } from '../../contractNames';
import { repriceInTurn } from '../repriceInTurn';
import { codeState } from './codeState';
import { isCodeShown, pointsConflict } from './promoCodeRules';
import { tryCode, updatePromoErrorMessage } from './tryPromoCode';

/**
 * Applies the promoted code that the traveller accepted on the results page, which promises this. The code is tried
 * once per fare, unless the fare has another code or points, or a code was removed from it.
 */
const tryPromisedCode =
  (code: string): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const codes = codeState(getState);
    const contract = currentContractName(getState());
    const prices = selectPriceDetails(getState());
    if (codes.promisedCodeDone.get(contract)?.()) return;
    if (isCodeShown(prices.flightPrice) || pointsConflict(code, prices)) return;
    codes.promisedCodeDone.set(contract, rememberPerson());
    // The traveller did not type this code, so messages about it include its name.
    const showCodeError = (text: string) => {
      if (currentContractName(getState()) === contract)
        dispatch(updatePromoErrorMessage(`${withColon(code)} ${text}`));
    };
    codes.isCodePromised = true;
    try {
      await dispatch(tryCode(code, {}));
      const refusal = selectPromo(getState()).promoErrorMessage;
      if (refusal) showCodeError(refusal);
    } catch (error) {
      logFailure('Failed to apply the promo code from the search results', error);
      codes.promisedCodeDone.delete(contract);
      showCodeError(globalThis.iLn.PaymentResources.CodeNotChecked);
    }
  };

export const applyPromisedCode = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const isTakenUp = await getDataFromSessionStorage(PROMO_CODE_ACCEPTED);
  const code = selectListingPromoCode(getState()).promoCodeDetails?.code;
  if (isTakenUp && code) await dispatch(repriceInTurn(tryPromisedCode(code)));
};
