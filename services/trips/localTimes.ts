import { findAirport } from '../data/airports';
import { localText } from '../offers/ways';

// Functions for local times without an offset, such as "2027-01-05T08:00:00".

const minute = 60_000;
const moved = (time: string, milliseconds: number) =>
  new Date(Date.parse(`${time}Z`) + milliseconds).toISOString().slice(0, 19);

export const addMinutes = (time: string, minutes: number): string => moved(time, minutes * minute);

/** Adds days to a date or a time, and keeps its format. */
export const addDays = (time: string, days: number): string =>
  time.length === 10
    ? moved(`${time}T00:00:00`, days * 1440 * minute).slice(0, 10)
    : moved(time, days * 1440 * minute);

export const nowAt = (airport: string): string => localText(Date.now(), findAirport(airport)!);

/** Returns the date a number of days from today, in the airport's time zone. */
export const dayAt = (airport: string, days: number): string => addDays(nowAt(airport).slice(0, 10), days);
