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
 * Takes off the code that a former member put on the present fare. Resolves with whether none is left on it. A fare
 * that is being booked keeps its code.
 */
export const dropStrangersCode = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  const owners = codeOwners(getState);
  const contract = presentContract(getState());
  const isFound = !owners.known.has(contract) && isCodeShown(selectPriceDetails(getState()).flightPrice);
  if (isFound) await owners.find(contract);
  const isStrangers = () => owners.isStrangers(contract) && !isSent(getState, contract);
  if (!isStrangers()) return true;
  // While the former member's gift card is still there, it must not follow to the next fare either.
  codeState(getState).giftCards.clear();
  const drop: FlightThunk<Promise<void>> = async () => {
    if (isStrangers()) await dispatch(tryCode(REMOVE, {}));
  };
  await dispatch(repriceInTurn(drop)).catch((error) =>
    logFailure('The price still holds something of the former person', error),
  );
  return !isStrangers();
};
