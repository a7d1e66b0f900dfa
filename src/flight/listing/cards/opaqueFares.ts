import type { Contract } from '../../store/types';
import type { Moment } from './moments';

/** Fares of this opaque type tell the days of their flights and no times. */
export const ONLY_DAYS = 3;
/** Fares of this one tell a window of some hours, and never open their details. */
export const ONLY_WINDOWS = 4;

/** A super-saver fare: it hides more of the itinerary than the others of its search. */
export const isOpaque = ({ OpaqueType }: Pick<Contract, 'OpaqueType'>, defaultOpaqueType = -1): boolean =>
  OpaqueType > defaultOpaqueType;

const writeHour = (hour: number) => `${hour % 12 || 12} ${hour < 12 ? 'am' : 'pm'}`;

/** The hours around a departure that hides its time. */
export function writeWindow(moment: Moment | undefined): string {
  if (!moment) return '';
  if (moment.hour >= 20) return '4 pm - 11:59 pm';
  if (moment.hour <= 4) return '12 am - 8 am';
  return `${writeHour(moment.hour - 4)} - ${writeHour(moment.hour + 4)}`;
}
