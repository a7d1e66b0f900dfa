/** Converts a time such as "05:30" to minutes after midnight. Returns NaN if the time cannot be read. */
function minutesOf(time = ''): number {
  const [hours, minutes] = time.split(':').map((part) => Number.parseInt(part, 10));
  return (hours ?? Number.NaN) * 60 + (minutes ?? Number.NaN);
}

/**
 * Returns whether agents can be called now: `ShowContactUs` is on, and the time is outside `NonWorkingHours`, which are
 * in UTC. If those are missing, or start and end at the same time, agents are available all day.
 */
export default function showContactUs(): boolean {
  const { ShowContactUs, NonWorkingHours } = globalThis.torvikSetting.ContactSettings;
  if (!ShowContactUs) return false;
  const [start = Number.NaN, end = Number.NaN] = (NonWorkingHours ?? '').split('-').map(minutesOf);
  if (Number.isNaN(start + end) || start === end) return true;
  const time = new Date();
  const now = time.getUTCHours() * 60 + time.getUTCMinutes();
  const isClosed = start < end ? start < now && now < end : now > start || now < end;
  return !isClosed;
}
