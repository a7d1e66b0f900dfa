import { phone } from './browser';

/** A day so many days from today, as the phone's calendar counts them. */
export function day(days: number) {
  const today = new Date().toLocaleDateString('sv-SE', { timeZone: phone.timezoneId });
  const date = new Date(`${today}T12:00:00Z`);
  date.setUTCDate(date.getUTCDate() + days);
  const write = (format: Intl.DateTimeFormatOptions) =>
    date.toLocaleDateString('en-US', { timeZone: 'UTC', ...format });
  return {
    /** As a calendar calls it: "Sunday, January 3, 2027", with its fare where one is known. */
    label: new RegExp(`^${write({ weekday: 'long', month: 'long', day: 'numeric', year: 'numeric' })}`),
    /** As a search names it: "20270103". */
    stamp: date.toISOString().slice(0, 10).replaceAll('-', ''),
    /** As the site's addresses write it: "01/03/2027". */
    written: write({ month: '2-digit', day: '2-digit', year: 'numeric' }),
  };
}

/** Typed into a form, the last month of a card that is good for another year: "1227". */
export const cardExpiry = `12${String(new Date().getFullYear() + 1).slice(-2)}`;
