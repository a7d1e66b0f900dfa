import { oncePerRecord } from '../../../common/oncePerRecord';
import { readWallClock, writeWallClock } from '../../../common/wallClock';
import { renderMonthResources, renderShortDayResources } from '../../config/calendarNames';
import type { ContractFlight } from '../../store/types';

/** A departure or an arrival on the clocks of its airport, written as the cards and details need it. */
export type Moment = {
  hour: number;
  /** "07:05 pm" */
  time: string;
  /** "Tue", "Mar" and "04" */
  weekday: string;
  month: string;
  dayOfMonth: string;
  /** "Tue Mar 04" */
  day: string;
  /** Tells whether two moments are on one calendar day. */
  dayKey: string;
};

/** Nothing when the text holds no date. */
export function readMoment(text: string | null | undefined): Moment | undefined {
  const clock = readWallClock(text);
  if (!clock) return undefined;
  const [time = '', weekday = '', month = '', dayOfMonth = '', year = ''] = writeWallClock(
    clock,
    'hh:MM tt|ddd|mmm|dd|yyyy',
  ).split('|');
  return {
    hour: clock.getUTCHours(),
    time,
    weekday,
    month,
    dayOfMonth,
    day: `${weekday} ${month} ${dayOfMonth}`,
    dayKey: `${year}${month}${dayOfMonth}`,
  };
}

/** A flight's two moments, worked out once for each record of an answer. */
export const momentsOf = oncePerRecord((flight: ContractFlight) => ({
  departure: readMoment(flight.departDate),
  arrival: readMoment(flight.arrivalDate),
}));

/** "Tue, Mar 04" */
export const writeDay = (moment: Moment | undefined): string =>
  moment ? `${moment.weekday}, ${moment.month} ${moment.dayOfMonth}` : '';

/** The same with the traveller's words for the weekday, and for the month where that is asked for. */
export function writeNamedDay(moment: Moment | undefined, isMonthNamed = false): string {
  if (!moment) return '';
  const texts = globalThis.iLn.WidgetResources;
  const weekday = renderShortDayResources(moment.weekday, texts);
  const month = renderMonthResources(moment.month, texts);
  if (!weekday || !month) return writeDay(moment);
  return `${weekday}, ${isMonthNamed ? month : moment.month} ${moment.dayOfMonth}`;
}
