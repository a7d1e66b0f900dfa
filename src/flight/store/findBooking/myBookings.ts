import { createReducer, replaceState, setField, setTo } from '../reducers';

type BookingList<Booking> = { bookings: Booking[] | null };

/** Lists of a member's bookings. `hostStore` adds them to the store as `myBookings`. */
export type MyBookings<Booking = unknown> = {
  upcomingBookings: BookingList<Booking> | null;
  completedBookings: BookingList<Booking> | null;
  cancelledBookings: BookingList<Booking> | null;
  noBookingFound: boolean | { bookings: boolean };
  isError: boolean;
};

export const initialState: MyBookings = {
  upcomingBookings: null,
  completedBookings: null,
  cancelledBookings: null,
  noBookingFound: false,
  isError: false,
};

export const myBookingsReducer = createReducer<MyBookings>(initialState, {
  UPDATE_MY_BOOKINGS: replaceState(),
  UPDATE_UPCOMING_BOOKINGS: setField('upcomingBookings'),
  UPDATE_COMPLETED_BOOKINGS: setField('completedBookings'),
  UPDATE_CANCELLED_BOOKINGS: setField('cancelledBookings'),
  UPDATE_NO_BOOKINGS_FOUND: setField('noBookingFound'),
  UPDATE_ERRORS: setTo({ noBookingFound: false, isError: false }),
});
