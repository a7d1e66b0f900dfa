import { TIME_VALUES } from '../../common/tables/searchOptions';
import type { Segment } from './flightForm';

export type TimeEntry = { value: string; text: string };
export type Day = Segment['date'];

/** One leg as a search form keeps it: a flight of the flight form, or one end of a stay or a car rental. */
export type WidgetSegment = Pick<
  Segment,
  'origin' | 'originText' | 'destination' | 'destinationText' | 'date'
> &
  Partial<Segment> & {
    /** The chosen place as it was suggested. */
    item?: object;
    /** Cars are searched by the hour's code alone. */
    time?: TimeEntry | string;
    LocationID?: string;
    areaType?: string;
    subText?: string;
  };

/** What the forms read of a suggested place. */
export type WidgetPlace = {
  Code: string;
  Text: string;
  Type?: string;
  LocationID?: string;
  SubType?: string;
  SubText?: string;
  MCity?: string;
};

export type LegValues = {
  FROM: WidgetPlace;
  TO: WidgetPlace;
  DATE: Day;
  TIME: number | string;
};

/** The leg that a choice belongs to, and what it changes there. */
export type LegChange = [leg: number, changes: Partial<WidgetSegment>];

export const blankLeg = (): WidgetSegment => ({
  item: {},
  origin: '',
  originText: '',
  destination: '',
  destinationText: '',
  date: null,
});

export const datesOf = (segments: readonly WidgetSegment[]): Day[] => segments.map(({ date }) => date);

/** A choice in a form whose first place always stands in leg 0, and the second in leg 1. */
export function placeOnLeg<Kind extends keyof LegValues>(
  index: number,
  kind: Kind,
  value: LegValues[Kind],
): LegChange {
  if (kind === 'DATE') return [index, { date: value as Day }];
  if (kind === 'TIME') return [index, { time: TIME_VALUES[value as number] }];
  const place = value as WidgetPlace;
  const named = { origin: place.Code, originText: place.Text };
  if (kind === 'FROM') return [0, { ...named, floctype: place.Type, LocationID: place.LocationID ?? '' }];
  return [
    1,
    {
      ...named,
      areaType: place.SubType || (place.MCity ? 'CTC' : ''),
      subText: place.SubText || place.MCity || '',
      tloctype: place.Type,
    },
  ];
}

/** The same for a search that needs more of a place than its code: all that was suggested stays with the leg. */
export function wholePlaceOnLeg<Kind extends keyof LegValues>(
  index: number,
  kind: Kind,
  value: LegValues[Kind],
): LegChange {
  if (kind !== 'FROM' && kind !== 'TO') return placeOnLeg(index, kind, value);
  const place = value as WidgetPlace;
  return [kind === 'FROM' ? 0 : 1, { origin: place.Code, originText: place.Text, item: place }];
}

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
