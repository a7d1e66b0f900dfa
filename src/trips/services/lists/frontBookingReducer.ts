import type { TripListItem } from '../../domain/records/tripListItem';
import { commonInitialState } from '../frame/commonState';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { withEvent } from '../frame/withEvent';
import { FrontBookingActionTypes as types } from './frontBookingActions';

/** The booking that a screen shows, as the lists have it. */
export type FrontBookingState = {
  frontBooking: TripListItem;
  frontBookingLoader: boolean;
  frontBookingError?: string | null;
  /** It is about to be loaded anew, if the line allows: what stands on its page may be out of date. */
  isCheckingFrontBooking: boolean;
  /** The one last asked for. */
  frontBookingGuid: string;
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
    // Another one, or the same, is loaded in full. Nobody waits for the check any more.
    RESET_CONFIRMATION: () => ({ isCheckingFrontBooking: false }),
    [types.SET_FRONT_BOOKING_GUID]: ({ frontBookingGuid }) => ({ frontBookingGuid }),
    [types.UPDATE_FRONT_BOOKING_LOGGED_EVENTS]: withEvent,
    [types.RESET_FRONT_BOOKING_LOGGED_EVENTS]: () => ({ loggedEvents: [] }),
    [types.RESET_FRONT_BOOKING]: () => init,
  },
);
