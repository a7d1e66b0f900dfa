import { named } from '../../../common/records/named';
import {
  getCancelledTripList,
  getCompletedTripList,
  getUpcomingTripList,
  type TripListAnswer,
} from '../../domain/booking/tripLists';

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

// These functions copy a single response, which may be one page of several. `useTripList` decides which trips a list
// shows, and in which order.
export const getFilteredUpcomingTrips = (answer?: TripListAnswer) => getUpcomingTripList(answer);
export const getFilteredCancelledTrips = (answer?: TripListAnswer) => getCancelledTripList(answer);
export const getFilteredCompletedTrips = (
  answer?: TripListAnswer,
  _filter: FilterType = 'COMPLETED_LISTING',
) => getCompletedTripList(answer);
