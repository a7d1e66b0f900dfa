import { guidOf, openTrip } from '../../../../../test/openTrip';
import { getTripAlertDataV2 } from '../../../domain/alerts/tripAlerts';
import { getFlowType } from '../../../domain/booking/getBooking';
import { tripsState } from '../../../domain/state/tripsState';
import { getBookingStatus } from './bookingStatus';

test.each([
  ['a room that the hotel has not confirmed', 3, /confirming your room/, 'Reservation not confirmed yet'],
  ['a declined card', 9, /card was declined/, 'Reservation not confirmed yet'],
  ['a card that is being verified', 12, /verify your card/, 'Reservation not confirmed yet'],
  ['a ticketed booking', 11, /^$/, 'Reservation confirmed'],
])('the receipt shows the same status as the alert for %s', async (_, row, strip, header) => {
  await openTrip(row);
  const trip = tripsState().ConfirmationReducer?.confirmationTrip;
  expect(getTripAlertDataV2(trip, guidOf(row), getFlowType(trip)).alertText).toMatch(strip);
  expect(getBookingStatus(trip, guidOf(row), 'UPCOMING').header).toBe(header);
});
