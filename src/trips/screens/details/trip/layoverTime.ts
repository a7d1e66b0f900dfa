/** "1.03:05:00", days and the time, as " 27 hrs  5 mins"; nothing for no wait. Seconds do not count. */
export function getLayoverTime(duration = ''): string {
  const texts = globalThis.iLn.SelfServeResources;
  const [days, time = days] = duration.includes('.') ? duration.split('.') : ['0', duration];
  const [hours = 0, minutes = 0] = (time ?? '').split(':').map(Number);
  const allHours = hours + 24 * Number(days);
  const part = (count: number, one: string, more: string) =>
    count ? ` ${count} ${count === 1 ? one : more}` : '';
  const hoursText = part(allHours, texts.Hour, texts.Hours);
  return `${hoursText && `${hoursText} `}${part(minutes, texts.Minute, texts.Minutes)}`;
}

/** Whether the traveller waits before a flight at all. */
export const hasLayover = (duration?: string): boolean => Boolean(duration) && duration !== '00:00:00';
