import type { HttpResult } from '../../../common/apiRequest';
import { countDepartures } from '../../../common/person';

/** The services and the host do not agree on the letter case of a guid. */
export const isSameGuid = (one?: string | null, other?: string | null): boolean =>
  Boolean(one) && one?.toLowerCase() === other?.toLowerCase();

// An answer belongs to a booking. Whoever loads one notes it here; what was asked for an earlier one then changes
// nothing any more, however late it comes.
function createNote() {
  let guid = '';
  const present = () => `${guid.toLowerCase()} ${countDepartures()}`;
  const isStillNoted = () => {
    const before = present();
    return () => present() === before;
  };
  return {
    note(next?: string | null): void {
      guid = next ?? '';
    },
    noted: (): string => guid,
    /** To be asked later: whether it is still the booking noted now, and the same person looks at it. */
    isStillNoted,
    /** The callback as long as that is so. */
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
  note: noteBooking,
  noted: notedBooking,
  isStillNoted: isStillInFront,
  whileNoted: whileInFront,
} = createNote();

/** The same for the booking on the home screen. */
export const { note: noteBookingAtHome, noted: notedAtHome, whileNoted: whileAtHome } = createNote();
