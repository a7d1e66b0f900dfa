import type { HttpResult } from '../../../common/http/apiRequest';
import { countSignOuts } from '../../../common/person';

/** Ignores case, because the services and the host spell guids differently. */
export const isSameGuid = (one?: string | null, other?: string | null): boolean =>
  Boolean(one) && one?.toLowerCase() === other?.toLowerCase();

// Keeps the guid of the booking that was opened last, so that late responses for an earlier booking can be ignored.
function createBookingTracker() {
  let guid = '';
  const currentKey = () => `${guid.toLowerCase()} ${countSignOuts()}`;
  const isStillNoted = () => {
    const before = currentKey();
    return () => currentKey() === before;
  };
  return {
    note(next?: string | null): void {
      guid = next ?? '';
    },
    noted: (): string => guid,
    /** Returns a function that checks later whether the booking and the traveller are still the same. */
    isStillNoted,
    /** Wraps a callback so that it is ignored once the booking or the traveller has changed. */
    whileNoted<Answer>(
      callback?: (result: HttpResult<Answer>) => void,
    ): (result: HttpResult<Answer>) => void {
      const isStill = isStillNoted();
      return (result) => {
        if (isStill()) callback?.(result);
      };
    },
  };
}

export const {
  note: setOpenedBooking,
  noted: openedBookingGuid,
  isStillNoted: rememberOpenedBooking,
  whileNoted: whileInFront,
} = createBookingTracker();

/** The same functions for the booking on the home screen. */
export const {
  note: setBookingAtHome,
  noted: bookingGuidAtHome,
  whileNoted: whileAtHome,
} = createBookingTracker();
