import { useEffect } from 'react';
import { onPersonCame } from '../../../common/person';
import { presentPortal } from '../../../common/tables/portals';
import type { FlightThunk } from '../../store';
import { useAppDispatch } from '../../store/hooks';
import { keptPurchases, readSentContracts } from '../sentContracts';
import { followLeft } from './followBooking';

/**
 * A booking may have ended while the app was closed, its traveller signed out, or another site open. Then nobody has told
 * that the protection which was added to it is still to be bought.
 */
export const recallProtected = (): FlightThunk<Promise<void>> => async (dispatch) => {
  for (const [contract, { protectionPrice, site }] of await keptPurchases.read()) {
    if (protectionPrice === undefined || site !== presentPortal()) continue;
    await dispatch(readSentContracts());
    const [locatorkey, cid] = contract.split('/');
    void dispatch(followLeft({ locatorkey, cid }, true));
  }
};

/** Asks at the start of the app, and whenever somebody signs in. */
export function useRecallProtected(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const recall = () => void dispatch(recallProtected());
    recall();
    return onPersonCame(recall);
  }, [dispatch]);
}
