import type { Day } from '../form/legs';

/** Returns the dates after `day` was picked for a leg. Later legs lose their dates, up to the first one after `day`. */
function withDay(dates: Day[], leg: number, day: number): Day[] {
  const firstLaterIndex = dates.findIndex(
    (date, index) => index > leg && Boolean(date) && Number(date) > day,
  );
  const end = firstLaterIndex < 0 ? dates.length : firstLaterIndex;
  return dates.map((date, index) => {
    if (index === leg) return day;
    return index > leg && index < end ? null : date;
  });
}

export const needsReturnDate = (calIndex: number, dates: Day[]): boolean =>
  calIndex === 0 && dates.length === 2 && !dates[1];

type OpenDay = {
  dates: Day[];
  /** Index of the date being chosen, counted from the first leg. */
  leg: number;
  calIndex: number;
  isMultiCity?: boolean;
};

/**
 * Returns the dates after a press on a day, and which of the two to choose next (undefined when the choice is
 * complete).
 */
export function pickDay(
  stamp: number,
  { dates, leg: slot, calIndex, isMultiCity = false }: OpenDay,
  movesToReturn = needsReturnDate,
): { dates: Day[]; next?: 0 | 1 } {
  const leg = !isMultiCity && slot === 2 ? 1 : slot;
  // A return date before the departure becomes the new departure date.
  const startsAnew = !isMultiCity && leg === 1 && stamp < Number(dates[0]);
  const picked = startsAnew ? withDay([stamp, null], 0, stamp) : withDay(dates, leg, stamp);
  // The return date was chosen first, so the departure date is still missing.
  if (!isMultiCity && leg === 1 && !picked[0]) return { dates: picked, next: 0 };
  return { dates: picked, next: movesToReturn(startsAnew ? 0 : calIndex, picked) ? 1 : undefined };
}
