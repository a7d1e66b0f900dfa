import type { Day } from '../form/legs';

/** The days after one was picked for a leg: later legs lose theirs up to the first that lies after it. */
function withDay(dates: Day[], leg: number, day: number): Day[] {
  const kept = dates.findIndex((date, index) => index > leg && Boolean(date) && Number(date) > day);
  const end = kept < 0 ? dates.length : kept;
  return dates.map((date, index) => {
    if (index === leg) return day;
    return index > leg && index < end ? null : date;
  });
}

/** Whether the calendar moves on to the return day. */
export const asksReturn = (calIndex: number, dates: Day[]): boolean =>
  calIndex === 0 && dates.length === 2 && !dates[1];

type OpenDay = {
  dates: Day[];
  /** Which of the days the calendar asks for, counted from the first leg. */
  leg: number;
  calIndex: number;
  isMultiCity?: boolean;
};

/** What a press on a day makes of the days, and which of them the calendar asks for next; none when it is done. */
export function pickDay(
  stamp: number,
  { dates, leg: slot, calIndex, isMultiCity = false }: OpenDay,
  goesOn = asksReturn,
): { dates: Day[]; next?: 0 | 1 } {
  const leg = !isMultiCity && slot === 2 ? 1 : slot;
  // A return before the departure starts the pair anew.
  const startsAnew = !isMultiCity && leg === 1 && stamp < Number(dates[0]);
  const picked = startsAnew ? withDay([stamp, null], 0, stamp) : withDay(dates, leg, stamp);
  // The return was chosen first: the departure is still to be asked for.
  if (!isMultiCity && leg === 1 && !picked[0]) return { dates: picked, next: 0 };
  return { dates: picked, next: goesOn(startsAnew ? 0 : calIndex, picked) ? 1 : undefined };
}
