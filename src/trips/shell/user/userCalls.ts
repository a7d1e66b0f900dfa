import { dispatchTrips } from '../../domain/state/tripsState';
import { resetAllTrips } from '../../services/lists/tripListCalls';
import { resetBooking } from '../../services/openBooking/resetBooking';
import { setUserLoader, type TripsUser, updateUser } from './userActions';

/** Called by the host with the signed-in traveller, or without a value if there is none. */
export function setUserDetails(user?: TripsUser | null): void {
  dispatchTrips(updateUser(user || undefined));
  if (user) return;
  resetAllTrips();
  resetBooking();
}

/** Called by the host while it is finding out who is signed in. */
export const setSelfServeUserLoader = (isLoading: boolean): void => dispatchTrips(setUserLoader(isLoading));
