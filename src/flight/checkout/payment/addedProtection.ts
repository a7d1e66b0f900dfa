import type { FlightState, FlightThunk } from '../../store';
import { selectOptionalServices } from '../../store/payment/paymentSelectors';
import { getOptionalService } from '../extras/optionalServices';
import { sentContracts } from '../sentContracts';
import { noteSince } from './sentPurchases';

// Protection that was added while its booking ran. The page after the booking sells it, once. Where no such page opens,
// the traveller is told that it was not bought.

/** Adds it for the sum that the button names. */
export const addProtection = (contract: string, protectionPrice: number): FlightThunk =>
  noteSince(contract, { protectionPrice });

/** For how much the present traveller has added it, also before a new start of the app. */
export function addedProtection(getState: () => FlightState, contract: string): number | undefined {
  const purchase = sentContracts(getState).purchases.get(contract);
  return purchase?.isHere() ? purchase.protectionPrice : undefined;
}

/** Whether it was added. Whoever asks has to sell it, or to tell that it was not bought: it does not count again. */
export const takeProtection =
  (contract: string): FlightThunk<boolean> =>
  (dispatch, getState) => {
    const isAdded = addedProtection(getState, contract) !== undefined;
    if (isAdded) dispatch(noteSince(contract, { protectionPrice: undefined }));
    return isAdded;
  };

/** The same when its fare has sold out. It is lost with the other extras: the next fare names it, also after a new start. */
export const loseProtection =
  (contract: string): FlightThunk<boolean> =>
  (dispatch, getState) => {
    if (!dispatch(takeProtection(contract))) return false;
    const { sent } = sentContracts(getState).purchases.get(contract) ?? {};
    const insurance = getOptionalService(selectOptionalServices(getState()), 'Insurance');
    if (sent && insurance) {
      const services = [...sent.services, { ...insurance, Selected: true }];
      dispatch(noteSince(contract, { sent: { ...sent, services } }));
    }
    return true;
  };

/** What is said of a booking that no page follows, and of protection that was to be bought there. */
export function bookedText(isProtectionLost: boolean): string {
  const { BookedWithoutPage, ProtectionNotBought } = globalThis.iLn.PaymentResources;
  return isProtectionLost ? `${BookedWithoutPage} ${ProtectionNotBought}` : BookedWithoutPage;
}
