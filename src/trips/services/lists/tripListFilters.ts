import once from 'lodash/once';
import { addToDate, startOfDay } from '../../../common/dates';
import { named } from '../../../common/named';
import {
  getCancelledTripList,
  getCompletedTripList,
  getUpcomingTripList,
  type TripListAnswer,
} from '../../domain/booking/tripLists';

/** What the trips service can be asked for. */
export const ProductType = { All: 0, Flight: 1, Car: 2, Hotel: 3, AirportTransfers: 4 } as const;

export const FilterType = named(
  'UPCOMING_LISTING',
  'CANCELLED_LISTING',
  'COMPLETED_LISTING',
  'OLD_COMPLETED_LISTING',
  'COMPLETED_FOR_HOTEL_RECOMMENDATION',
  'NONE',
);
export type FilterType = keyof typeof FilterType;

// The services send what is to be shown, in its order: no list is narrowed or sorted here.
export const getFilteredUpcomingTrips = (answer?: TripListAnswer) => getUpcomingTripList(answer);
export const getFilteredCancelledTrips = (answer?: TripListAnswer) => getCancelledTripList(answer);
export const getFilteredCompletedTrips = (
  answer?: TripListAnswer,
  _filter: FilterType = 'COMPLETED_LISTING',
) => getCompletedTripList(answer);

/** How far back a booking may have been made. The days are those of the first question. */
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
