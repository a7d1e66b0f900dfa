import { writeClock } from '../../../common/moments';
import type { Contract } from '../../store/types';
import type { Moment } from './cardMoments';

/** Fares of this opaque type tell the days of their flights and no times. */
export const ONLY_DAYS = 3;
/** Fares of this one tell a window of some hours, and never open their details. */
export const ONLY_WINDOWS = 4;

/** A super-saver fare: it hides more of the itinerary than the others of its search. */
export const isOpaque = ({ OpaqueType }: Pick<Contract, 'OpaqueType'>, defaultOpaqueType = -1): boolean =>
  OpaqueType > defaultOpaqueType;

const writeHour = (hour: number, minute = 0) =>
  writeClock(new Date(Date.UTC(2000, 0, 1, hour, minute)), minute ? 'h:mm a' : 'h a');

/** The hours around a departure that hides its time. */
export function writeWindow(moment: Moment): string {
  if (!moment) return '';
  const hour = moment.getUTCHours();
  if (hour >= 20) return `${writeHour(16)} - ${writeHour(23, 59)}`;
  if (hour <= 4) return `${writeHour(0)} - ${writeHour(8)}`;
  return `${writeHour(hour - 4)} - ${writeHour(hour + 4)}`;
}
