import { writeClock } from '../../../common/time/moments';
import type { Contract } from '../../store/types';
import type { Moment } from './cardMoments';

/** Opaque type of fares that show the days of their flights, but no times. */
export const ONLY_DAYS = 3;
/** Opaque type of fares that show a window of several hours, and never open their details. */
export const ONLY_TIME_WINDOWS = 4;

/** True for a super-saver fare, which hides more of its itinerary than the other fares of the search. */
export const isOpaque = ({ OpaqueType }: Pick<Contract, 'OpaqueType'>, defaultOpaqueType = -1): boolean =>
  OpaqueType > defaultOpaqueType;

const writeHour = (hour: number, minute = 0) =>
  writeClock(new Date(Date.UTC(2000, 0, 1, hour, minute)), minute ? 'h:mm a' : 'h a');

/** Returns the window of hours shown for a departure whose time is hidden. */
export function writeWindow(moment: Moment): string {
  if (!moment) return '';
  const hour = moment.getUTCHours();
  if (hour >= 20) return `${writeHour(16)} - ${writeHour(23, 59)}`;
  if (hour <= 4) return `${writeHour(0)} - ${writeHour(8)}`;
  return `${writeHour(hour - 4)} - ${writeHour(hour + 4)}`;
}
