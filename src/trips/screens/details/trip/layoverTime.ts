/**
 * Converts a duration such as "1.03:05:00" (days and time) to "27 hrs 5 mins", with extra spaces. Ignores seconds.
 * Returns an empty text if there is no wait.
 */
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

export const hasLayover = (duration?: string): boolean => Boolean(duration) && duration !== '00:00:00';
