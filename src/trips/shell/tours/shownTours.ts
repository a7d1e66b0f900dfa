import { isBookingRemembered, rememberBooking } from '../../domain/state/rememberedBookings';
import { removeDataFromLocalStorage } from '../../domain/state/tripsStorage';
import type { CoachMarkPage } from './coachMarkRecords';

// A tour starts by itself once for each booking.

type BookingId = string | number;

const keyOf = (page: CoachMarkPage) => `coach_marks_shown_${page}`;

export const getIsCoachMarksShownForBooking = (page: CoachMarkPage, bookingId: BookingId): Promise<boolean> =>
  isBookingRemembered(keyOf(page), bookingId);

/** Whether it could be kept. */
export const setCoachMarksShownForBooking = (page: CoachMarkPage, bookingId: BookingId): Promise<boolean> =>
  rememberBooking(keyOf(page), bookingId);

export async function removeCoachMarksShownForBooking(page: CoachMarkPage): Promise<void> {
  await removeDataFromLocalStorage(keyOf(page));
}
