import type { ConfirmationTrip } from '../../domain/records/confirmationTrip';
import { dispatchTrips } from '../../domain/state/tripsState';
import { whileInFront } from '../frame/bookingInFront';
import { getSeatMap, getUpcomingSeatMap } from './seatMapActions';
import { fnCallbackSeatMapMiddleware } from './seatMapEvents';

/** Reloads the seat map of the open booking. */
export const callSeatMap = (guid?: string, confirmationTrip?: ConfirmationTrip): void =>
  dispatchTrips(
    getSeatMap(
      { data: { Guid: guid }, confirmationTrip },
      whileInFront((result) => fnCallbackSeatMapMiddleware(confirmationTrip, guid, result)),
    ),
  );

/** Requests the seat map of the booking on the home screen. */
export const callUpcomingSeatMap = (guid?: string): void =>
  dispatchTrips(getUpcomingSeatMap({ data: { Guid: guid } }));
