import { dispatchTrips } from '../../domain/state/tripsState';
import { getUpcomingBoardingPassAvailability } from './boardingPassActions';

/** Requests the availability of check-in for the booking on the home screen. */
export const callUpcomingBoardingPassAvailablity = (
  bGuid?: string,
  pGuid?: string | number | null,
  portalId?: number,
): void => dispatchTrips(getUpcomingBoardingPassAvailability({ bGuid, pGuid, portalId }));
