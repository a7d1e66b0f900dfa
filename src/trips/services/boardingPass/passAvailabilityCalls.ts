import { dispatchTrips } from '../../domain/state/tripsState';
import { getUpcomingBoardingPassAvailability } from './boardingPassActions';

/** For the booking on the home screen. */
export const callUpcomingBoardingPassAvailablity = (
  bGuid?: string,
  pGuid?: string | number | null,
  portalId?: number,
): void => dispatchTrips(getUpcomingBoardingPassAvailability({ bGuid, pGuid, portalId }));
