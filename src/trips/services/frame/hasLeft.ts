import { twoDigits } from '../../../common/dates';

const hasZone = /(?:z|[+-]\d\d:?\d\d)$/i;

/** Now as the services write a local time. */
const localNow = (now: Date): string =>
  `${now.getFullYear()}-${twoDigits(now.getMonth() + 1)}-${twoDigits(now.getDate())}T${twoDigits(now.getHours())}:${twoDigits(now.getMinutes())}:${twoDigits(now.getSeconds())}`;

/** Whether a departure has passed. One without a zone is local, and is compared with the local time of this phone. */
export function hasLeft(departure?: string | null, now = new Date()): boolean {
  if (!departure) return false;
  return departure <= (hasZone.test(departure) ? now.toISOString() : localNow(now));
}
