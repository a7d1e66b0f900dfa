import { MONTHS, WEEKDAYS } from '../../common/time/dates';

type Texts = Readonly<Record<string, string | null | undefined>>;

const shortNames = (names: readonly string[]) => new Map(names.map((name) => [name.slice(0, 3), name]));
const months = shortNames(MONTHS);
const weekdays = shortNames(WEEKDAYS);

const lookUp = (key: string | undefined, texts: Texts | undefined) => (key ? texts?.[key] : '');

/** Returns the localised name of an English three-letter month, such as "Jan", or "" for any other key. */
export const renderMonthResources = (month: string, texts?: Texts) =>
  lookUp(months.has(month) ? month : undefined, texts);

/** Returns the localised full name of an English three-letter weekday. */
export const renderDayResources = (day: string, texts?: Texts) => lookUp(weekdays.get(day), texts);

/** Returns the localised short name of an English three-letter weekday. */
export const renderShortDayResources = (day: string, texts?: Texts) =>
  lookUp(weekdays.has(day) ? day : undefined, texts);
