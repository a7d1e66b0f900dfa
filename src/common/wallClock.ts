import { formatDate } from './dates';

/**
 * The time that the clocks of a place show, such as an airport's: a date whose UTC values are the digits of the text.
 * This device's own clocks may skip that hour, so it is never read as a time of theirs. Seconds and time zone are
 * ignored; nothing when the text holds no such time.
 */
export function readWallClock(text: string | null | undefined): Date | undefined {
  const digits = /\d{4}-\d{2}-\d{2}T\d{2}:\d{2}/.exec(text ?? '')?.[0];
  const time = new Date(`${digits}Z`);
  return Number.isNaN(time.getTime()) ? undefined : time;
}

/** Writes such a time by a mask of `formatDate`. */
export const writeWallClock = (time: Date, mask: string): string => formatDate(time, `UTC:${mask}`);
