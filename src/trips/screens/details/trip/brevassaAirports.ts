import { removeExtraSpace } from '../../../../kit/text/textUtils';
import type { Trip } from '../../../domain/records/confirmationTrip';
import { getLayoverTime } from './layoverTime';

/**
 * Returns where and how long the traveller changes planes on the first connection. Without a connection, all texts are
 * empty.
 */
export function getBrevassaAirportDetails(trips?: readonly Trip[]) {
  const [before, after] = trips?.find(({ flights }) => (flights?.length ?? 0) > 1)?.flights ?? [];
  return {
    layoverAirport: (after && before?.destinationAirportDetails?.name) ?? '',
    connectingAirport: after?.sourceAirportDetails?.name ?? '',
    connectingAirline: after?.airlineName ?? '',
    connectingDestination: after?.destinationAirportDetails?.name ?? '',
    waitTime: removeExtraSpace(getLayoverTime(after?.layoverTime)),
  };
}
