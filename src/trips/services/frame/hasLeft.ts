const hasZone = /(?:z|[+-]\d\d:?\d\d)$/i;

const pad = (value: number) => String(value).padStart(2, '0');

/** Now as the services write a local time. */
const localNow = (now: Date): string =>
  `${now.getFullYear()}-${pad(now.getMonth() + 1)}-${pad(now.getDate())}T${pad(now.getHours())}:${pad(now.getMinutes())}:${pad(now.getSeconds())}`;

/** Whether a departure has passed. One without a zone is local, and is compared with the local time of this phone. */
export function hasLeft(departure?: string | null, now = new Date()): boolean {
  if (!departure) return false;
  return departure <= (hasZone.test(departure) ? now.toISOString() : localNow(now));
}
