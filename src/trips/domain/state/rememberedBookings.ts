import { logFailure } from '../../../common/safeLog';
import { getDataFromLocalStorage, saveInLocalStorage } from './tripsStorage';

type BookingId = string | number;

const read = async (key: string): Promise<BookingId[]> =>
  JSON.parse((await getDataFromLocalStorage<string>(key)) ?? '[]');

/**
 * Remembers on the device that something was done for a booking. Resolves to false if the list of earlier bookings
 * cannot be read. A failed write is ignored.
 */
export async function rememberBooking(key: string, booking: BookingId): Promise<boolean> {
  try {
    // Stored as JSON text inside the JSON that `saveInLocalStorage` writes.
    await saveInLocalStorage(key, JSON.stringify([...(await read(key)), booking]));
    return true;
  } catch (error) {
    logFailure(`"${key}" could not be saved for a booking`, error);
    return false;
  }
}

/**
 * Also resolves to true if the list cannot be read, so that the traveller does not see a question or tour every time.
 */
export async function isBookingRemembered(key: string, booking: BookingId): Promise<boolean> {
  try {
    return (await read(key)).includes(booking);
  } catch (error) {
    logFailure(`"${key}" could not be read`, error);
    return true;
  }
}
