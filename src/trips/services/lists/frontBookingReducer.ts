import type { TripListItem } from '../../domain/records/tripListItem';
import { commonInitialState } from '../frame/commonState';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { withEvent } from '../frame/withEvent';
import { FrontBookingActionTypes as types } from './frontBookingActions';

/** The most recently opened booking, as described by its entry in the trip lists. */
export type FrontBookingState = {
  frontBooking: TripListItem;
  frontBookingLoader: boolean;
  frontBookingError?: string | null;
  /**
   * True while the open booking is requested again in the background. Payments must wait, because the page may be out
   * of date.
   */
  isCheckingFrontBooking: boolean;
  /** Guid of the last requested booking. */
  frontBookingGuid: string;
  /** Events of this booking that are logged only once. */
  loggedEvents: string[];
};

const init: FrontBookingState = {
  frontBooking: {},
  frontBookingLoader: false,
  frontBookingError: undefined,
  isCheckingFrontBooking: false,
  frontBookingGuid: '',
  loggedEvents: [],
};

const steps = (succeeded: string) =>
  requestFields<FrontBookingState>(
    { result: 'frontBooking', loader: 'frontBookingLoader', error: 'frontBookingError' },
    { started: types.FRONT_BOOKING_REQUEST, succeeded, failed: types.FRONT_BOOKING_FAILED },
    { clearsAtStart: true, empty: init.frontBooking },
  );

export const FrontBookingReducer = createTripsReducer<FrontBookingState>(
  { ...commonInitialState, ...init },
  {
    ...steps(types.FRONT_BOOKING_SUCCESS),
    ...steps(types.SET_FRONT_BOOKING),
    [types.GET_FRONT_BOOKING_IN_BACKGROUND]: () => ({ isCheckingFrontBooking: true }),
    [types.FRONT_BOOKING_CHECKED]: () => ({ isCheckingFrontBooking: false }),
    // The open booking is being closed or loaded in full, so the check has become irrelevant.
    RESET_CONFIRMATION: () => ({ isCheckingFrontBooking: false }),
    [types.SET_FRONT_BOOKING_GUID]: ({ frontBookingGuid }, state) =>
      frontBookingGuid === state.frontBookingGuid ? {} : { frontBookingGuid, loggedEvents: [] },
    [types.UPDATE_FRONT_BOOKING_LOGGED_EVENTS]: withEvent,
    [types.RESET_FRONT_BOOKING_LOGGED_EVENTS]: () => ({ loggedEvents: [] }),
    [types.RESET_FRONT_BOOKING]: () => init,
  },
);
