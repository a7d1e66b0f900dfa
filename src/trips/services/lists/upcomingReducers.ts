import { commonInitialState } from '../frame/commonState';
import { createTripsReducer } from '../frame/createTripsReducer';
import { pagedList, type TripPages } from './pagedList';
import { UpComingActionTypes, UpComingActionTypesV2 } from './tripListActions';

export type UpComingState = {
  /** An empty array if the first response was empty. */
  upcomingTrips?: TripPages;
  upcomingPage: number;
  lastPageCount: number;
  /** True if the last request was for a further page, and not for a new list. */
  isLaterPage?: boolean;
  upcomingLoader: boolean;
  upcomingError?: string;
};

export const upcomingInit: UpComingState = {
  upcomingLoader: false,
  upcomingError: undefined,
  upcomingTrips: undefined,
  upcomingPage: 0,
  lastPageCount: 0,
};

const upcomingList = (types: typeof UpComingActionTypes | typeof UpComingActionTypesV2) =>
  createTripsReducer<UpComingState>(
    { ...commonInitialState, ...upcomingInit },
    pagedList({ name: 'upcoming', types, key: 'Trips', init: upcomingInit }),
  );

export const UpComingReducer = upcomingList(UpComingActionTypes);
export const UpComingReducerV2 = upcomingList(UpComingActionTypesV2);
