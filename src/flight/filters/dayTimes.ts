import { formatDate } from '../../common/time/dates';
import { writeClock } from '../../common/time/moments';
import type { DefaultFlightFilter, SelectedFlightFilter } from '../store/types';
import { TIME_FIELDS, type TimeFilter } from './filterTables';

type Filters = SelectedFlightFilter | DefaultFlightFilter;

/** Start and end, each as "HH:MM:SS". The store holds a choice that was just made without seconds. */
export type TimeWindow = readonly [from: string, to: string];

export const timeWindow = (kind: TimeFilter, filters: Filters): TimeWindow => {
  const [from, to] = TIME_FIELDS[kind];
  return [filters[from] ?? '', filters[to] ?? ''];
};

export const withSeconds = (time: string): string => (/^\d+:\d+$/.test(time) ? `${time}:00` : time);

/** Returns the seconds after midnight, or NaN for a text without seconds. */
export function getSecondsFromTime(time: string): number {
  const [hours, minutes, seconds] = time.split(':').map(Number);
  return hours! * 3600 + minutes! * 60 + seconds!;
}

/** Formats seconds after midnight as "HH:MM", as the service expects. */
export const getTimeString = (seconds: number): string =>
  formatDate(new Date(2000, 0, 1, 0, 0, seconds), 'HH:MM');

/** Formats seconds after midnight for travellers, such as "05:59 am". */
export const getFormattedTime = (seconds: number): string => writeClock(new Date(seconds * 1000), 'hh:mm a');

export type DayZone = {
  code: number;
  label: string;
  icon: 'earlyMorning' | 'morning' | 'afternoon' | 'evening';
  displayTimeIn: string;
  displayTimeOut: string;
  /** Start and end that are sent when the zone is chosen. */
  actualTimeIn: string;
  actualTimeOut: string;
  isEnable: boolean;
  isSelected: boolean;
};

const zone = (
  code: number,
  icon: DayZone['icon'],
  labelKey: 'EarlyMorning' | 'Morning' | 'Afternoon' | 'Evening',
  [actualTimeIn, actualTimeOut]: TimeWindow,
) => ({ code, labelKey, icon, actualTimeIn, actualTimeOut });

const DAY_ZONES = [
  zone(0, 'earlyMorning', 'EarlyMorning', ['00:00', '05:59']),
  zone(1, 'morning', 'Morning', ['06:00', '11:59']),
  zone(2, 'afternoon', 'Afternoon', ['12:00', '17:59']),
  zone(3, 'evening', 'Evening', ['18:00', '23:59']),
];

const writeLimit = (time: string) =>
  writeClock(new Date(getSecondsFromTime(withSeconds(time)) * 1000), 'h:mm a');

const isWithin = (time: string, [from, to]: TimeWindow) =>
  withSeconds(from) <= withSeconds(time) && withSeconds(time) <= withSeconds(to);

/**
 * Returns the four parts of the day as choices for one kind of time. A zone that extends beyond the flights' times, or
 * beyond the chosen ones, is cut there. A zone with neither its start nor its end within the flights' times cannot be
 * chosen.
 */
export function updateTimeAsSearch(all: TimeWindow, chosen: TimeWindow): DayZone[] {
  const isFiltered = chosen[0] !== all[0] || chosen[1] !== all[1];
  const limits = isFiltered ? chosen : all;
  return DAY_ZONES.map((each) => {
    const { labelKey, actualTimeIn, actualTimeOut } = each;
    const startsInside = isWithin(actualTimeIn, limits);
    const endsInside = isWithin(actualTimeOut, limits);
    return {
      ...each,
      label: globalThis.iLn.ListingResources[labelKey],
      displayTimeIn: writeLimit(actualTimeIn),
      displayTimeOut: writeLimit(actualTimeOut),
      actualTimeIn: endsInside && !startsInside ? limits[0] : actualTimeIn,
      actualTimeOut: startsInside && !endsInside ? limits[1] : actualTimeOut,
      isEnable: isWithin(actualTimeIn, all) || isWithin(actualTimeOut, all),
      isSelected: isFiltered && (startsInside || endsInside),
    };
  });
}
