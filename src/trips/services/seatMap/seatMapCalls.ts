import type { ConfirmationTrip } from '../../domain/records/confirmationTrip';
import { dispatchTrips } from '../../domain/state/tripsState';
import { whileInFront } from '../frame/bookingInFront';
import { getSeatMap, getUpcomingSeatMap } from './seatMapActions';
import { fnCallbackSeatMapMiddleware } from './seatMapEvents';

/** The seats of the open booking, asked for again after a purchase. */
export const callSeatMap = (guid?: string, confirmationTrip?: ConfirmationTrip): void =>
  dispatchTrips(
    getSeatMap(
      { data: { Guid: guid }, confirmationTrip },
      whileInFront((result) => fnCallbackSeatMapMiddleware(confirmationTrip, guid, result)),
    ),
  );

/** For the booking on the home screen. */
export const callUpcomingSeatMap = (guid?: string): void =>
  dispatchTrips(getUpcomingSeatMap({ data: { Guid: guid } }));
