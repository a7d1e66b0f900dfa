import { useEffect } from 'react';
import { onPersonSignedIn } from '../../../common/person';
import { currentPortal } from '../../../common/tables/portals';
import type { FlightThunk } from '../../store';
import { useAppDispatch } from '../../store/hooks';
import { keptPurchases, readSentContracts } from '../sentContracts';
import { followBookingInBackground } from './followBooking';

/**
 * Follows bookings whose added protection may still have to be bought. If a booking ended while the app was closed,
 * another site was open or the traveller was signed out, they have not been notified yet.
 */
export const followProtectedBookings = (): FlightThunk<Promise<void>> => async (dispatch) => {
  for (const [contract, { protectionPrice, site }] of await keptPurchases.read()) {
    if (protectionPrice === undefined || site !== currentPortal()) continue;
    await dispatch(readSentContracts());
    const [locatorkey, cid] = contract.split('/');
    void dispatch(followBookingInBackground({ locatorkey, cid }, true));
  }
};

/** Calls `followProtectedBookings` when the app starts and whenever a traveller signs in. */
export function useFollowProtectedBookings(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const followAll = () => void dispatch(followProtectedBookings());
    followAll();
    return onPersonSignedIn(followAll);
  }, [dispatch]);
}
