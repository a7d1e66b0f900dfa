import { useEffect, useState } from 'react';
import { logFailure } from '../../../../common/safeLog';
import type { FlightThunk } from '../../../store';
import { useAppSelector, useAppStore } from '../../../store/hooks';
import { initialState as noCheckout } from '../../../store/payment';
import type { Contract } from '../../../store/types';
import { contractName } from '../../contractNames';
import { readBoughtExtras } from '../../extras/boughtExtras';
import { lostExtrasState } from '../../extras/lostExtrasState';
import { canReuseCard } from '../../payment/reusableCard';
import { fieldsAsSent, readSentCheckout } from '../../payment/sentPurchases';

/**
 * Restores what was bought with the sold-out fare after an app restart, from the record of what was sent to be booked.
 */
const restoreLostExtras =
  (soldOutFare: Contract): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const lostState = lostExtrasState(getState);
    const { soldOutExtras } = lostState;
    if (soldOutExtras.isSameTraveller) return;
    const sent = await dispatch(
      readSentCheckout(contractName(soldOutFare.ContractLocatorKey, soldOutFare.XmlId)),
    );
    // Another fare may have sold out meanwhile.
    if (!sent || lostState.soldOutExtras !== soldOutExtras) return;
    const state = { ...getState(), airPayment: { ...noCheckout, ...fieldsAsSent(sent) } };
    const bought = readBoughtExtras(getState, undefined, state);
    // Gift card numbers are not stored on the device. The card is listed as lost, and the traveller can enter it again.
    const isPromoCode = Boolean(sent.prices.flightPrice.couponlocatorKey);
    lostState.soldOutExtras = { ...bought, code: isPromoCode ? bought.code : null };
  };

/**
 * Returns whether the card used for the sold-out fare can pay for its replacement. Also restores what was bought with
 * the sold-out fare.
 */
export function useCanReuseCard(): boolean {
  const { dispatch, getState } = useAppStore();
  const soldOutFare = useAppSelector((state) => state.airListing.recommendedlisting.soldoutContract);
  // The restored data is not in the store, so this state triggers the next render.
  const [, setRecalled] = useState<Contract>();
  useEffect(() => {
    if (!soldOutFare) return;
    let isOpen = true;
    dispatch(restoreLostExtras(soldOutFare))
      .then(() => isOpen && setRecalled(soldOutFare))
      .catch((error) =>
        logFailure('Failed to read the extras that were booked with the sold-out fare', error),
      );
    return () => {
      isOpen = false;
    };
  }, [soldOutFare, dispatch]);
  return useAppSelector(() => canReuseCard(getState));
}
