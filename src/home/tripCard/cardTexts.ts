import { daysBetween, readDate } from '../../common/time/dates';
import type { HomeLeg } from './homeBooking';

type Counted = 'Traveler' | 'Guest' | 'Night' | 'Day' | 'Stop';

/** Returns a count such as "  3 Travelers". The leading spaces separate the text from the icon before it. */
export function getNumberOfItemsText(count = 0, item: Counted, withBlanks = true): string {
  if (!(count > 0)) return '';
  const text = globalThis.iLn.SelfServeResources[`Upcoming${item}${count === 1 ? '' : 's'}`];
  return `${withBlanks ? '  ' : ''}${count} ${text}`;
}

export function getStopsText(count?: number | null): string {
  if (count === undefined || count === null) return '';
  return getNumberOfItemsText(count, 'Stop', false) || globalThis.iLn.SelfServeResources.UpcomingNonStop;
}

/** Formats a duration that has a point between hours and minutes: "5.30" is 5h 30m. */
export function writeDottedDuration(duration?: string | number): string {
  const [hours, minutes] = String(duration ?? '')
    .split('.')
    .map((part) => Number.parseInt(part, 10));
  return [hours && hours > 0 ? `${hours}h` : '', minutes && minutes > 0 ? `${minutes}m` : '']
    .filter(Boolean)
    .join(' ');
}

/** Returns "+1 Day" for a flight that arrives on the day after its departure. */
export function getDayShiftText({ FromDateTime, ToDateTime }: HomeLeg): string {
  const days = daysBetween(readDate(FromDateTime), readDate(ToDateTime));
  return days > 0 ? `+${getNumberOfItemsText(days, 'Day', false)}` : '';
}
