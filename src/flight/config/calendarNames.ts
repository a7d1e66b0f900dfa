import { MONTHS, WEEKDAYS } from '../../common/dates';

type Texts = Readonly<Record<string, string | null | undefined>>;

const shortNames = (names: readonly string[]) => new Map(names.map((name) => [name.slice(0, 3), name]));
const months = shortNames(MONTHS);
const weekdays = shortNames(WEEKDAYS);

const lookUp = (key: string | undefined, texts: Texts | undefined) => (key ? texts?.[key] : '');

/** The user's word for an English three-letter month, such as "Jan"; "" for any other key. */
export const renderMonthResources = (month: string, texts?: Texts) =>
  lookUp(months.has(month) ? month : undefined, texts);

/** The full weekday name for an English three-letter one. */
export const renderDayResources = (day: string, texts?: Texts) => lookUp(weekdays.get(day), texts);

/** The short weekday name for an English three-letter one. */
export const renderShortDayResources = (day: string, texts?: Texts) =>
  lookUp(weekdays.has(day) ? day : undefined, texts);
