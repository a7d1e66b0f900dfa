import { logFailure } from '../../../common/safeLog';
import {
  getDataFromLocalStorage,
  removeDataFromLocalStorage,
  saveInLocalStorage,
} from '../../domain/state/tripsStorage';
import type { CoachMarkPage } from './coachMarkRecords';

// A tour starts by itself once for each booking. The device keeps the bookings as a JSON text inside its own JSON.

type BookingId = string | number;

const keyOf = (page: CoachMarkPage) => `coach_marks_shown_${page}`;

const readShown = async (page: CoachMarkPage): Promise<BookingId[]> =>
  JSON.parse((await getDataFromLocalStorage<string>(keyOf(page))) ?? '[]');

/** A list that cannot be read starts no tour. */
export async function getIsCoachMarksShownForBooking(
  page: CoachMarkPage,
  bookingId: BookingId,
): Promise<boolean> {
  try {
    return (await readShown(page)).includes(bookingId);
  } catch (error) {
    logFailure('The tours that were shown could not be read', error);
    return true;
  }
}

/** Whether it could be kept. */
export async function setCoachMarksShownForBooking(
  page: CoachMarkPage,
  bookingId: BookingId,
): Promise<boolean> {
  try {
    const shown = await readShown(page);
    await saveInLocalStorage(keyOf(page), JSON.stringify([...shown, bookingId]));
    return true;
  } catch (error) {
    logFailure('The tour that was shown could not be kept', error);
    return false;
  }
}

export async function removeCoachMarksShownForBooking(page: CoachMarkPage): Promise<void> {
  await removeDataFromLocalStorage(keyOf(page));
}
