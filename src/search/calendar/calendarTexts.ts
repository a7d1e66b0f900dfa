import { fromStamp, MONTHS } from '../../common/time/dates';
import { writeDate } from '../../common/time/moments';

export type WidgetTexts = Readonly<Record<string, string | undefined>>;
export type CalendarKind = { isFlight?: boolean; isHotel?: boolean; isCar?: boolean };

const noTexts: WidgetTexts = {};

export const widgetTexts = (): WidgetTexts => globalThis.iLn?.WidgetResources ?? noTexts;

/** Returns the translation of an English month name. */
export const renderMonthResources = (month: string, texts: WidgetTexts): string =>
  ((MONTHS as readonly string[]).includes(month) && texts[month]) || '';

export function getHeaderTitle(
  calIndex: number,
  texts: WidgetTexts,
  isFlight?: boolean,
  headerTitles?: readonly (string | undefined)[],
): string {
  const position = calIndex === 1 ? 1 : 0;
  const titles = isFlight
    ? [texts.WhenAreYouDeparting, texts.WhenAreYouReturning]
    : (headerTitles ?? [texts.SelectDepartureDate, texts.SelectReturnDate]);
  return titles[position] ?? '';
}

/** Returns the title of a tab: 0 for the first date, 1 for the second. */
export function getTabText(
  tab: number,
  texts: WidgetTexts,
  { isFlight, isHotel, isCar }: CalendarKind,
): string {
  if (isFlight) return [texts.Depart, texts.Return][tab] ?? '';
  if (isHotel) return [texts.Checkin, texts.CheckOut][tab] ?? '';
  return (isCar && [texts.Pickup, texts.DropOff][tab]) || '';
}

/** Returns the names of the two dates for screen readers, even if their tabs have no title. */
export const getDayNames = (texts: WidgetTexts, kind: CalendarKind): [first: string, second: string] => [
  getTabText(0, texts, kind) || (texts.Depart ?? ''),
  getTabText(1, texts, kind) || (texts.Return ?? ''),
];

/** Returns a full date for screen readers, such as "Friday, March 7, 2025". */
export const spokenDate = (stamp: number, texts: WidgetTexts): string =>
  writeDate(fromStamp(stamp), 'dddd, MMMM D, YYYY', texts);
