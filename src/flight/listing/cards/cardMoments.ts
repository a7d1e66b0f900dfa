import { oncePerRecord } from '../../../common/records/oncePerRecord';
import { writeClock } from '../../../common/time/moments';
import { readWallClock } from '../../../common/time/wallClock';
import type { ContractFlight } from '../../store/types';

/** Departure or arrival in the local time of the airport. Undefined if a text contains no date. */
export type Moment = Date | undefined;

export const momentsOf = oncePerRecord((flight: ContractFlight) => ({
  departure: readWallClock(flight.departDate),
  arrival: readWallClock(flight.arrivalDate),
}));

/** Formats the time, such as "07:05 pm". */
export const writeTime = (moment: Moment): string => writeClock(moment, 'hh:mm a');

/** Formats the day, such as "Tue, Mar 04". */
export const writeDay = (moment: Moment): string => writeClock(moment, 'ddd, MMM DD');

export const isOneDay = (one: Date, other: Date): boolean =>
  one.toISOString().slice(0, 10) === other.toISOString().slice(0, 10);
