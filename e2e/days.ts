import { phone } from './browser';

/** Returns a date some days from today, in the phone's time zone and in the formats that journeys need. */
export function day(days: number) {
  const today = new Date().toLocaleDateString('sv-SE', { timeZone: phone.timezoneId });
  const date = new Date(`${today}T12:00:00Z`);
  date.setUTCDate(date.getUTCDate() + days);
  const write = (format: Intl.DateTimeFormatOptions) =>
    date.toLocaleDateString('en-US', { timeZone: 'UTC', ...format });
  return {
    /** Accessible name of the day in a calendar: "Sunday, January 3, 2027", followed by its fare if known. */
    label: new RegExp(`^${write({ weekday: 'long', month: 'long', day: 'numeric', year: 'numeric' })}`),
    /** Format of search links: "20270103". */
    stamp: date.toISOString().slice(0, 10).replaceAll('-', ''),
    /** Format of the site's URLs: "01/03/2027". */
    written: write({ month: '2-digit', day: '2-digit', year: 'numeric' }),
  };
}

/** Expiry date as typed into a form, for a card that is valid until the end of next year: "1227". */
export const cardExpiry = `12${String(new Date().getFullYear() + 1).slice(-2)}`;
