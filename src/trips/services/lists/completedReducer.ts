import type { TripListItem } from '../../domain/records/tripListItem';
import { commonInitialState } from '../frame/commonState';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { CompletedActionTypes as types } from './tripListActions';

export type CompletedState = {
  completedTrips?: TripListItem[];
  completedLoader: boolean;
  completedError?: string;
};

export const completedInit: CompletedState = {
  completedLoader: false,
  completedError: undefined,
  completedTrips: undefined,
};

const reset = () => completedInit;

export const CompletedReducer = createTripsReducer<CompletedState>(
  { ...commonInitialState, ...completedInit },
  {
    ...requestFields<CompletedState>(
      { result: 'completedTrips', loader: 'completedLoader', error: 'completedError' },
      { started: types.FETCH, succeeded: types.UPDATE, failed: types.FAILED },
      { keepsOnFailure: true },
    ),
    [types.RESET]: reset,
    RESET_TRIPS: reset,
    RESET_STORE: reset,
  },
);
