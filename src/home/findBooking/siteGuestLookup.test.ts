import { nativeStore } from '../../flight/app/nativeStore';
import * as widgetClient from '../../search/client/widgetClient';
import { getMyBookings, sendConfirmationEmail } from './siteGuestLookup';

const post = jest.spyOn(widgetClient, 'post');
const answer = (data: unknown) => ({ status: 200, headers: {}, data });
const booking = (bookingGUID: string) => ({ bookingGUID, BookingNumber: 1 });

test('bookings are found by e-mail address, and one is marked as sent after its confirmation is sent', async () => {
  const { store } = nativeStore();
  const trips = () => store.getState().myTrips;
  post.mockResolvedValueOnce(
    answer({ flightBookings: [booking('f')], hotelBookings: [booking('h')], carBookings: null }),
  );
  await store.dispatch(getMyBookings('ann@example.com'));
  expect(trips()).toMatchObject({
    userMail: 'ann@example.com',
    isError: false,
    bookings: { f: { flowType: 1, sentEmail: false }, h: { flowType: 2, sentEmail: false } },
  });

  post.mockResolvedValueOnce(undefined);
  await store.dispatch(sendConfirmationEmail('h', false, 'ann@example.com'));
  expect(trips().bookings!.h!.sentEmail).toBe(false);
  post.mockResolvedValueOnce(answer(null));
  await store.dispatch(sendConfirmationEmail('h', false, 'ann@example.com'));
  expect([trips().bookings!.f!.sentEmail, trips().bookings!.h!.sentEmail]).toEqual([false, true]);
});

test.each([
  [
    'a single booking, whose confirmation is sent at once',
    answer({ carBookings: [booking('c')] }),
    { emailSent: { emailSent: 'success' } },
  ],
  ['no booking', answer({ flightBookings: [] }), { noBookingFound: true, isError: false }],
  ['no response', undefined, { noBookingFound: false, isError: true }],
])('the result of a guest booking search is stored: %s', async (_, found, state) => {
  const { store } = nativeStore();
  post.mockResolvedValueOnce(found).mockResolvedValue(answer(true));
  await store.dispatch(getMyBookings('ann@example.com'));
  await Promise.resolve();
  expect(store.getState().myTrips).toMatchObject(state);
});
