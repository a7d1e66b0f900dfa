import { commonInitialState } from '../frame/commonState';
import { createTripsReducer } from '../frame/createTripsReducer';
import { pagedList, type TripPages } from './pagedList';
import { CancelledActionTypes } from './tripListActions';

export type CancelledState = {
  cancelledTrips?: TripPages;
  cancelledPage: number;
  lastPageCount: number;
  /** True if the last request was for a further page, and not for a new list. */
  isLaterPage?: boolean;
  cancelledLoader: boolean;
  cancelledError?: string;
};

export const cancelledInit: CancelledState = {
  cancelledLoader: false,
  cancelledError: undefined,
  cancelledTrips: undefined,
  cancelledPage: 0,
  lastPageCount: 0,
};

export const CancelledReducer = createTripsReducer<CancelledState>(
  { ...commonInitialState, ...cancelledInit },
  pagedList({
    name: 'cancelled',
    types: CancelledActionTypes,
    key: 'CanceledTripDetails',
    init: cancelledInit,
    later: ({ Count = 0 }) => ({ Count }),
  }),
);
