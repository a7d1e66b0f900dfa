import { TIME_VALUES } from '../../common/tables/searchOptions';
import type { Segment } from './flightForm';

export type TimeEntry = { value: string; text: string };
export type Day = Segment['date'];

/** One leg of a search form: a flight, or one end of a stay or a car rental. */
export type WidgetSegment = Pick<
  Segment,
  'origin' | 'originText' | 'destination' | 'destinationText' | 'date'
> &
  Partial<Segment> & {
    /** The suggestion that the traveller chose. */
    item?: object;
    /** Car searches only keep the code of the hour, such as "1000A". */
    time?: TimeEntry | string;
    LocationID?: string;
    areaType?: string;
    subText?: string;
  };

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

/** Index of the leg that a choice belongs to, and the fields that change there. */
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

/** Returns the change for a choice, in a form whose first place is always in leg 0 and whose second is in leg 1. */
export function getLegChange<Kind extends keyof LegValues>(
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

/**
 * Like `getLegChange`, for searches that need more of a place than its code. The leg keeps the whole suggestion as
 * `item`.
 */
export function getLegChangeWithItem<Kind extends keyof LegValues>(
  index: number,
  kind: Kind,
  value: LegValues[Kind],
): LegChange {
  if (kind !== 'FROM' && kind !== 'TO') return getLegChange(index, kind, value);
  const place = value as WidgetPlace;
  return [kind === 'FROM' ? 0 : 1, { origin: place.Code, originText: place.Text, item: place }];
}
