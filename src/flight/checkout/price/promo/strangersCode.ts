import { logFailure } from '../../../../common/safeLog';
import type { FlightThunk } from '../../../store';
import { selectPriceDetails } from '../../../store/payment/paymentSelectors';
import { presentContract } from '../../contractNames';
import { isSent } from '../../sentContracts';
import { repriceInTurn } from '../repriceInTurn';
import { codeState } from './codeState';
import { isCodeShown, REMOVE } from './promoCodeRules';
import { codeOwners, tryCode } from './tryPromoCode';

/**
 * Removes a code that a previous member applied to the current fare. Resolves to false if that fails. A fare that is
 * being booked keeps its code.
 */
export const dropStrangersCode = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  const owners = codeOwners(getState);
  const contract = presentContract(getState());
  const isFound = !owners.known.has(contract) && isCodeShown(selectPriceDetails(getState()).flightPrice);
  if (isFound) await owners.find(contract);
  const isStrangers = () => owners.isStrangers(contract) && !isSent(getState, contract);
  if (!isStrangers()) return true;
  // Without its e-mail address, the previous member's gift card cannot be transferred to another fare while it is still
  // on this one.
  codeState(getState).giftCards.clear();
  const drop: FlightThunk<Promise<void>> = async () => {
    if (isStrangers()) await dispatch(tryCode(REMOVE, {}));
  };
  await dispatch(repriceInTurn(drop)).catch((error) =>
    logFailure('Failed to remove the promo code of the previous user', error),
  );
  return !isStrangers();
};
