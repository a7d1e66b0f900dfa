import { logFailure } from '../../../common/safeLog';
import { getDataFromLocalStorage, saveInLocalStorage } from './tripsStorage';

type BookingId = string | number;

const read = async (key: string): Promise<BookingId[]> =>
  JSON.parse((await getDataFromLocalStorage<string>(key)) ?? '[]');

/** Remembers on the device that something was done for a booking. Whether it could be kept. */
export async function rememberBooking(key: string, booking: BookingId): Promise<boolean> {
  try {
    // A JSON text inside the device's own JSON
    await saveInLocalStorage(key, JSON.stringify([...(await read(key)), booking]));
    return true;
  } catch (error) {
    logFailure(`"${key}" was not kept for a booking`, error);
    return false;
  }
}

/** A list that cannot be read counts as a yes, so that nobody is asked or led around again and again. */
export async function isBookingRemembered(key: string, booking: BookingId): Promise<boolean> {
  try {
    return (await read(key)).includes(booking);
  } catch (error) {
    logFailure(`"${key}" could not be read`, error);
    return true;
  }
}
