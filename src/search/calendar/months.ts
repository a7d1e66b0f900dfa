import { addToDate, fromStamp, MONTHS, startOfDay, toStamp, WEEKDAYS } from '../../common/time/dates';

/** First day of a calendar week, 0 for Sunday. */
const FIRST_WEEKDAY = 0;
export const WEEK = [...WEEKDAYS.slice(FIRST_WEEKDAY), ...WEEKDAYS.slice(0, FIRST_WEEKDAY)];

export type DayRecord = {
  /** Day of the month. */
  lbl: number;
  /** Local midnight in whole seconds. */
  stamp: number;
  isDisabled: boolean;
  isSelected: boolean;
  isToday?: boolean;
  isFrom?: boolean;
  isTo?: boolean;
  isBetween?: boolean;
  isSameDay?: boolean;
  isMulticity?: boolean;
  /** True for days on the coloured band that joins the two chosen days. */
  hasBand?: boolean;
  isTabStop?: boolean;
  /** Lowest fare of the day in the base currency. */
  price?: number;
};

export type MonthRecord = {
  /** Continues after December: the month after 11 is 12. */
  monthIndex: number;
  monthName: string;
  yearName: number;
  /** One entry for each weekday before the 1st. */
  emptyCells: undefined[];
  dates: DayRecord[];
  isVisible: boolean;
};

type Span = { stDate: Date; totalMonths: number; currDate: Date };

export function buildCalendar({ stDate, totalMonths, currDate }: Span): MonthRecord[] {
  const today = toStamp(startOfDay(currDate));
  return Array.from({ length: totalMonths }, (_, position) => {
    const monthIndex = stDate.getMonth() + position;
    const first = new Date(stDate.getFullYear(), monthIndex, 1);
    const days = new Date(stDate.getFullYear(), monthIndex + 1, 0).getDate();
    return {
      monthIndex,
      monthName: MONTHS[first.getMonth()]!,
      yearName: first.getFullYear(),
      emptyCells: Array.from({ length: (first.getDay() - FIRST_WEEKDAY + 7) % 7 }),
      dates: Array.from({ length: days }, (_day, index) => {
        const stamp = toStamp(new Date(first.getFullYear(), first.getMonth(), index + 1));
        return { lbl: index + 1, stamp, isDisabled: false, isSelected: false, isToday: stamp === today };
      }),
      isVisible: true,
    };
  });
}

export type Marks = {
  selectedDates: readonly (number | null | '' | undefined)[];
  /** The first and the last day that can be chosen. */
  first: number;
  last: number;
  /** Index of the flight whose date is being chosen. Only set in multi-city searches. */
  multiCityIndex?: number;
  tabStop?: number;
  fares?: Readonly<Record<number, number>>;
};

function marked(day: DayRecord, marks: Marks): DayRecord {
  const { selectedDates, first, last, multiCityIndex, tabStop, fares } = marks;
  const { lbl, stamp, isToday } = day;
  const base = {
    lbl,
    stamp,
    isToday,
    isDisabled: stamp < first || stamp > last,
    isSelected: false,
    isTabStop: stamp === tabStop,
    price: fares?.[stamp],
  };
  if (multiCityIndex !== undefined) {
    const isFrom = selectedDates[multiCityIndex] === stamp;
    const isMulticity = selectedDates.includes(stamp);
    return { ...base, isFrom, isMulticity, isSelected: isMulticity && !isFrom };
  }
  const [from, to] = selectedDates;
  const isFrom = stamp === from;
  const isTo = stamp === to;
  const isSameDay = isFrom && isTo;
  const isBetween = Boolean(from && to && stamp > from && stamp < to);
  const hasBand = !isSameDay && (isBetween || isTo || (isFrom && Boolean(to)));
  return { ...base, isFrom, isTo, isSameDay, isBetween, hasBand };
}

const isSameRecord = (one: DayRecord, other: DayRecord) =>
  (Object.keys(other) as (keyof DayRecord)[]).every((key) => one[key] === other[key]);

/**
 * Updates the marks of every day. Unchanged days and months stay the same objects, so that they are not rendered again.
 */
export function markMonths(months: readonly MonthRecord[], marks: Marks): MonthRecord[] {
  return months.map((month) => {
    const dates = month.dates.map((day) => {
      const next = marked(day, marks);
      return isSameRecord(day, next) ? day : next;
    });
    return dates.every((day, index) => day === month.dates[index]) ? month : { ...month, dates };
  });
}

export function monthOffsets(months: readonly MonthRecord[], heightOf: (month: MonthRecord) => number) {
  let top = 0;
  return months.map((month) => {
    const offset = top;
    top += heightOf(month);
    return offset;
  });
}

export const weeksOf = ({ emptyCells, dates }: MonthRecord): number =>
  Math.ceil((emptyCells.length + dates.length) / 7);

/** Returns the index of the month that contains a day, or 0 if there is none. */
export function monthOfStamp(months: readonly MonthRecord[], stamp?: number | null | ''): number {
  if (!stamp) return 0;
  const date = fromStamp(stamp);
  const position = months.findIndex(
    ({ monthName, yearName }) => monthName === MONTHS[date.getMonth()] && yearName === date.getFullYear(),
  );
  return Math.max(position, 0);
}

/** Returns the day that an arrow or paging key moves to, or undefined for other keys. */
export function dayAfterKey(stamp: number, key: string): number | undefined {
  const steps: Record<string, [number, 'day' | 'month']> = {
    ArrowLeft: [-1, 'day'],
    ArrowRight: [1, 'day'],
    ArrowUp: [-7, 'day'],
    ArrowDown: [7, 'day'],
    PageUp: [-1, 'month'],
    PageDown: [1, 'month'],
  };
  const step = steps[key];
  return step && toStamp(startOfDay(addToDate(fromStamp(stamp), ...step)));
}
