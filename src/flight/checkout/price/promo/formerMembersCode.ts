import { logFailure } from '../../../../common/safeLog';
import type { FlightThunk } from '../../../store';
import { selectPriceDetails } from '../../../store/payment/paymentSelectors';
import { currentContractName } from '../../contractNames';
import { isSent } from '../../sentContracts';
import { repriceInTurn } from '../repriceInTurn';
import { codeState } from './codeState';
import { isCodeShown, REMOVE } from './promoCodeRules';
import { codeOwners, tryCode } from './tryPromoCode';

/**
 * Removes a code that a previous member applied to the current fare. Resolves to false if that fails. A fare that is
 * being booked keeps its code.
 */
export const removeFormerMembersCode = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  const owners = codeOwners(getState);
  const contract = currentContractName(getState());
  const isOwnerUnknown =
    !owners.known.has(contract) && isCodeShown(selectPriceDetails(getState()).flightPrice);
  if (isOwnerUnknown) await owners.find(contract);
  const isFormerMembers = () => owners.isStrangers(contract) && !isSent(getState, contract);
  if (!isFormerMembers()) return true;
  // Forgets the e-mail addresses of gift cards. Without its address, the previous member's card cannot be used for
  // another fare before it is removed from this one.
  codeState(getState).giftCards.clear();
  const removeCode: FlightThunk<Promise<void>> = async () => {
    if (isFormerMembers()) await dispatch(tryCode(REMOVE, {}));
  };
  await dispatch(repriceInTurn(removeCode)).catch((error) =>
    logFailure('Failed to remove the promo code of the previous user', error),
  );
  return !isFormerMembers();
};
