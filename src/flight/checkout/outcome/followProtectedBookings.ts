import { useEffect } from 'react';
import { onPersonCame } from '../../../common/person';
import { presentPortal } from '../../../common/tables/portals';
import type { FlightThunk } from '../../store';
import { useAppDispatch } from '../../store/hooks';
import { keptPurchases, readSentContracts } from '../sentContracts';
import { followBookingInBackground } from './followBooking';

/**
 * Follows bookings whose added protection may still have to be bought. The traveller has not been notified if a booking
 * ended while the app was closed, they were signed out or another site was open.
 */
export const followProtectedBookings = (): FlightThunk<Promise<void>> => async (dispatch) => {
  for (const [contract, { protectionPrice, site }] of await keptPurchases.read()) {
    if (protectionPrice === undefined || site !== presentPortal()) continue;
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
    return onPersonCame(followAll);
  }, [dispatch]);
}
