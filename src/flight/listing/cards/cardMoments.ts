import { writeClock } from '../../../common/moments';
import { oncePerRecord } from '../../../common/oncePerRecord';
import { readWallClock } from '../../../common/wallClock';
import type { ContractFlight } from '../../store/types';

/** What the clocks of an airport show at a departure or an arrival; nothing when a text holds no date. */
export type Moment = Date | undefined;

/** A flight's two moments, worked out once for each record of an answer. */
export const momentsOf = oncePerRecord((flight: ContractFlight) => ({
  departure: readWallClock(flight.departDate),
  arrival: readWallClock(flight.arrivalDate),
}));

/** "07:05 pm" */
export const writeTime = (moment: Moment): string => writeClock(moment, 'hh:mm a');

/** "Tue, Mar 04" */
export const writeDay = (moment: Moment): string => writeClock(moment, 'ddd, MMM DD');

/** Whether two moments are on one calendar day. */
export const isOneDay = (one: Date, other: Date): boolean =>
  one.toISOString().slice(0, 10) === other.toISOString().slice(0, 10);
