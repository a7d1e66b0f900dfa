import type { FlightState, FlightThunk } from '../../store';
import { selectOptionalServices } from '../../store/payment/paymentSelectors';
import { getOptionalService } from '../extras/optionalServices';
import { sentContracts } from '../sentContracts';
import { updateSentPurchase } from './sentPurchases';

// Protection that the traveller added while the booking was being made. The page after the booking sells it, once. If
// no such page opens, the traveller is informed that it was not bought.

/** Adds protection at the price shown on the button. */
export const addProtection = (contract: string, protectionPrice: number): FlightThunk =>
  updateSentPurchase(contract, { protectionPrice });

/** Price of the protection that the current traveller added, if any. Survives an app restart. */
export function addedProtection(getState: () => FlightState, contract: string): number | undefined {
  const purchase = sentContracts(getState).purchases.get(contract);
  return purchase?.isSameTraveller() ? purchase.protectionPrice : undefined;
}

/**
 * Returns whether protection was added, and clears the flag. The caller must then sell the protection or say that it
 * was not bought.
 */
export const clearAddedProtection =
  (contract: string): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const isAdded = addedProtection(getState, contract) !== undefined;
    if (isAdded) dispatch(updateSentPurchase(contract, { protectionPrice: undefined }));
    return isAdded;
  };

/**
 * Like `clearAddedProtection`, for a fare that has sold out. Also adds the protection to the extras that were sent, so
 * that the next fare lists it as lost, even after an app restart.
 */
export const recordLostProtection =
  (contract: string): FlightThunk<boolean> =>
  (dispatch, getState) => {
    if (!dispatch(clearAddedProtection(contract))) return false;
    const { sent } = sentContracts(getState).purchases.get(contract) ?? {};
    const insurance = getOptionalService(selectOptionalServices(getState()), 'Insurance');
    if (sent && insurance) {
      const services = [...sent.services, { ...insurance, Selected: true }];
      dispatch(updateSentPurchase(contract, { sent: { ...sent, services } }));
    }
    return true;
  };

/**
 * Returns the message for a booking that no page follows. If protection was to be sold on that page, the message says
 * that it was not bought.
 */
export function bookedText(isProtectionLost: boolean): string {
  const { BookedWithoutPage, ProtectionNotBought } = globalThis.iLn.PaymentResources;
  return isProtectionLost ? `${BookedWithoutPage} ${ProtectionNotBought}` : BookedWithoutPage;
}
