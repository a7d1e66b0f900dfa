import { findAirport } from '../data/airports';
import { localText } from '../offers/ways';

// Times by the clocks of a place, without a zone: "2027-01-05T08:00:00".

const minute = 60_000;
const moved = (time: string, milliseconds: number) =>
  new Date(Date.parse(`${time}Z`) + milliseconds).toISOString().slice(0, 19);

export const addMinutes = (time: string, minutes: number): string => moved(time, minutes * minute);

/** A day or a time so many days later, in the form in which it came. */
export const addDays = (time: string, days: number): string =>
  time.length === 10
    ? moved(`${time}T00:00:00`, days * 1440 * minute).slice(0, 10)
    : moved(time, days * 1440 * minute);

/** What the clocks at the airport show now. */
export const nowAt = (airport: string): string => localText(Date.now(), findAirport(airport)!);

/** The day that lies so many days from today at the airport. */
export const dayAt = (airport: string, days: number): string => addDays(nowAt(airport).slice(0, 10), days);
