import type { TripAddBundle } from '../../domain/records/tripAddProducts';
import { commonInitialState } from '../frame/commonState';
import { createTripsReducer } from '../frame/createTripsReducer';
import { TripAddExtrasActionTypes as types } from './tripAddActions';

/** Extras such as an eSIM, sold separately or as a bundle. */
export type TripAddExtrasState = {
  loader: boolean;
  error?: string | null;
  tripAddDetails?: TripAddBundle | null;
  showTripAddDetails: boolean;
  showPurchasedTripAddExtras: boolean;
};

const init: TripAddExtrasState = {
  loader: false,
  error: undefined,
  showTripAddDetails: false,
  showPurchasedTripAddExtras: false,
  tripAddDetails: undefined,
};

export const TripAddExtrasReducer = createTripsReducer<TripAddExtrasState>(
  { ...commonInitialState, ...init },
  {
    // Keeps the current offer while a new one loads, because the cart reads the prices of the extras from it.
    [types.FETCH_TRIP_ADD_EXTRAS]: () => ({ showTripAddDetails: false, loader: true, error: undefined }),
    [types.UPDATE_TRIP_ADD_EXTRAS]: ({ tripAddDetails }) => ({
      tripAddDetails,
      showTripAddDetails: Boolean(tripAddDetails?.Products?.length),
      loader: false,
      error: undefined,
    }),
    [types.FAILED_TRIP_ADD_EXTRAS]: ({ error }) => ({
      showTripAddDetails: false,
      tripAddDetails: undefined,
      loader: false,
      error,
    }),
    [types.SHOW_PURCHASED_TRIP_ADD_EXTRAS]: ({ show }) => ({ showPurchasedTripAddExtras: show }),
    [types.RESET_TRIP_ADD_EXTRAS]: () => init,
  },
);
