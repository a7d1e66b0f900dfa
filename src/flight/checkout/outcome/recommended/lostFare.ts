import { useEffect, useState } from 'react';
import { logFailure } from '../../../../common/safeLog';
import type { FlightThunk } from '../../../store';
import { useAppSelector, useAppStore } from '../../../store/hooks';
import { initialState as noCheckout } from '../../../store/payment';
import type { Contract } from '../../../store/types';
import { contractName } from '../../contractNames';
import { noteBought } from '../../extras/boughtExtras';
import { goneExtras } from '../../extras/goneExtras';
import { isCardThere } from '../../payment/cardOfLostFare';
import { asSent, recallCheckout } from '../../payment/sentPurchases';

/** After a new start of the app, what was sent to be booked tells what was bought beside the fare that was lost. */
const recallLostFare =
  (lost: Contract): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const gone = goneExtras(getState);
    const { extrasBefore } = gone;
    if (extrasBefore.isHere) return;
    const sent = await dispatch(recallCheckout(contractName(lost.ContractLocatorKey, lost.XmlId)));
    // Another fare may have been lost meanwhile.
    if (!sent || gone.extrasBefore !== extrasBefore) return;
    const state = { ...getState(), airPayment: { ...noCheckout, ...asSent(sent) } };
    const bought = noteBought(getState, undefined, state);
    // The device keeps no number of a gift card: that is named, and can be typed again.
    const isPromoCode = Boolean(sent.prices.flightPrice.couponlocatorKey);
    gone.extrasBefore = { ...bought, code: isPromoCode ? bought.code : null };
  };

/** Whether the card of the lost fare can pay for the one that takes its place, with what was bought beside it. */
export function useLostFare(): boolean {
  const { dispatch, getState } = useAppStore();
  const lost = useAppSelector((state) => state.airListing.recommendedlisting.soldoutContract);
  // What the device tells lies beside the store: only this draws it.
  const [, setRecalled] = useState<Contract>();
  useEffect(() => {
    if (!lost) return;
    let isOpen = true;
    dispatch(recallLostFare(lost))
      .then(() => isOpen && setRecalled(lost))
      .catch((error) => logFailure('What was bought beside the lost fare is not known', error));
    return () => {
      isOpen = false;
    };
  }, [lost, dispatch]);
  return useAppSelector(() => isCardThere(getState));
}
