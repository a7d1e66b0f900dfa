import { dispatchTrips } from '../../domain/state/tripsState';
import { resetAllTrips } from '../../services/lists/tripListCalls';
import { resetBooking } from '../../services/openBooking/resetBooking';
import { setUserLoader, type TripsUser, updateUser } from './userActions';

/** The host tells who is signed in, or with nothing that nobody is. */
export function setUserDetails(user?: TripsUser | null): void {
  dispatchTrips(updateUser(user || undefined));
  if (user) return;
  resetAllTrips();
  resetBooking();
}

/** The host is finding out who is signed in. */
export const setSelfServeUserLoader = (isLoading: boolean): void => dispatchTrips(setUserLoader(isLoading));
