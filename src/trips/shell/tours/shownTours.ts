import { isBookingRemembered, rememberBooking } from '../../domain/state/rememberedBookings';
import { removeDataFromLocalStorage } from '../../domain/state/tripsStorage';
import type { CoachMarkPage } from './coachMarkRecords';

// Remembers for which bookings a tour was shown, because a tour starts automatically only once per booking.

type BookingId = string | number;

const keyOf = (page: CoachMarkPage) => `coach_marks_shown_${page}`;

export const getIsCoachMarksShownForBooking = (page: CoachMarkPage, bookingId: BookingId): Promise<boolean> =>
  isBookingRemembered(keyOf(page), bookingId);

/** Resolves to whether the value could be stored. */
export const setCoachMarksShownForBooking = (page: CoachMarkPage, bookingId: BookingId): Promise<boolean> =>
  rememberBooking(keyOf(page), bookingId);

export async function removeCoachMarksShownForBooking(page: CoachMarkPage): Promise<void> {
  await removeDataFromLocalStorage(keyOf(page));
}
