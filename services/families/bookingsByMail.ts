import { route } from '../router';

const booking = (bookingGUID: string, BookingNumber: number) => ({ bookingGUID, BookingNumber });

/** What was booked with an e-mail address, a list for each product. */
route('POST', '/confirmationapi/api/Email/GetBookingsByEmail', ({ hasCase }) =>
  hasCase('noBookings')
    ? { flightBookings: [], hotelBookings: null }
    : {
        flightBookings: [booking('0b6f2d1e-7c43-4a58-9d0f-3e8a5b7c2f61', 4102817)],
        hotelBookings: [booking('5e9c1a7b-2f60-4d3e-8b14-6a0d9f8e3c72', 4102944)],
        carBookings: null,
        vacationBookings: [],
      },
);
route<{ BookingGuid?: string }>(
  'POST',
  '/confirmationapi/api/Confirmation/SendConfirmationEmail',
  ({ body }) => ({ BookingGuid: body.BookingGuid, IsSent: true }),
);

route('GET', '/profiles/publicapi/v1/Person/UserType', () => ({
  PersonType: 'Returning',
  HasActiveBooking: true,
}));
