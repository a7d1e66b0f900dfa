import once from 'lodash/once';
import { addToDate, startOfDay } from '../../../common/time/dates';
import type { FilterType } from './tripListFilters';

/**
 * Earliest booking date of the trips in each list, calculated on the first call. Lists that are missing here have no
 * limit.
 */
const limits = once((): Partial<Record<FilterType, string>> => {
  const today = startOfDay(new Date());
  const threeDays = 72 * 3_600_000;
  return {
    CANCELLED_LISTING: addToDate(today, -1, 'month').toISOString(),
    COMPLETED_LISTING: addToDate(today, -3, 'month').toISOString(),
    COMPLETED_FOR_HOTEL_RECOMMENDATION: new Date(today.getTime() - threeDays).toISOString(),
  };
});

export const isTripInsideLimit = (
  trip?: { BookedOn?: string },
  filter: FilterType = 'COMPLETED_LISTING',
): boolean => Boolean(trip?.BookedOn) && trip!.BookedOn! >= (limits()[filter] ?? '');
