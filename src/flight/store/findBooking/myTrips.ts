import { createReducer, replaceState, setField } from '../reducers';

/** A booking found by e-mail address. */
export type FoundBooking = {
  bookingGUID: string;
  BookingNumber: number;
  /** 1 flight, 2 hotel, 3 car, 4 vacation package */
  flowType: number;
  sentEmail: boolean;
  /** `fromCity` and `toCity` are set for flights. */
  fromCity?: string;
  toCity?: string;
  hotelName?: string;
  carName?: string;
  /** `sourceCity` and `destinationCity` are set for packages. */
  sourceCity?: string;
  destinationCity?: string;
};

export type MyTrips = {
  /** Bookings by `bookingGUID`. */
  bookings: Record<string, FoundBooking> | null;
  noBookingFound: boolean;
  emailSent: unknown;
  isError: boolean;
  userMail: string;
};

export const initialState: MyTrips = {
  bookings: null,
  noBookingFound: false,
  emailSent: null,
  isError: false,
  userMail: '',
};

export const myTripsReducer = createReducer<MyTrips>(
  initialState,
  {
    UPDATE_MY_TRIPS: replaceState(),
    SEND_MY_TRIP_EMAIL: setField('emailSent'),
    UPDATE_MY_TRIP_USER_MAIL: setField('userMail'),
    SEND_SINGLE_TRIP_EMAIL: (state, { guid, booking }: { guid: string; booking: FoundBooking }) => ({
      ...state,
      bookings: { ...state.bookings, [guid]: booking },
    }),
  },
  { comparesContent: true },
);

export const selectMyTrips = (state: { myTrips: MyTrips }) => state.myTrips;
