import type { FlightThunk } from '../../store';
import { sentContracts } from '../sentContracts';
import { noteSince } from './sentCheckout';

// Protection that was added while its booking ran. The page after the booking sells it, once. Where no such page opens,
// the traveller is told that it was not bought.

/** Adds it for the sum that the button names. */
export const addProtection = (contract: string, protectionPrice: number): FlightThunk =>
  noteSince(contract, { protectionPrice });

/** For how much the present traveller has added it, also before a new start of the app. */
export const addedProtection =
  (contract: string): FlightThunk<number | undefined> =>
  (_dispatch, getState) => {
    const buyer = sentContracts(getState).buyers.get(contract);
    return buyer?.isHere() ? buyer.protectionPrice : undefined;
  };

/** Whether it was added. Whoever asks has to sell it, or to tell that it was not bought: it does not count again. */
export const takeProtection =
  (contract: string): FlightThunk<boolean> =>
  (dispatch) => {
    const isAdded = dispatch(addedProtection(contract)) !== undefined;
    if (isAdded) dispatch(noteSince(contract, { protectionPrice: undefined }));
    return isAdded;
  };
