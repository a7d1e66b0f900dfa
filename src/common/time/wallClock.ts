import { formatDate } from './dates';

/**
 * Parses a local time, such as an airport's, into a date whose UTC fields are the digits of the text. Avoids this
 * device's time zone, in which that hour may not exist. Ignores seconds and time zone.
 */
export function readWallClock(text: string | null | undefined): Date | undefined {
  const digits = /\d{4}-\d{2}-\d{2}T\d{2}:\d{2}/.exec(text ?? '')?.[0];
  const time = new Date(`${digits}Z`);
  return Number.isNaN(time.getTime()) ? undefined : time;
}

/** Formats a date from `readWallClock` with a mask of `formatDate`. */
export const writeWallClock = (time: Date, mask: string): string => formatDate(time, `UTC:${mask}`);
