import type { SeatLook, SeatSign } from '../../../common/seats/SeatIcon';
import { removeExtraSpace } from '../../../kit/text/textUtils';
import type { Seat } from '../../domain/records/seatMapResponse';
import { SeatCode } from './seatMapCodes';

type DrawnSeat = Pick<Seat, 'IsHandicapped'> & { SeatCode?: string | number };
type SeatState = { isChosen?: boolean; notAvailable?: boolean; showHandicapSeats?: boolean };

/**
 * Returns how the map draws a seat. Preferred seats and those with extra room have a sign only while they are
 * available.
 */
export function seatDrawing(
  seat: DrawnSeat,
  { isChosen, notAvailable, showHandicapSeats }: SeatState,
): { look: SeatLook; sign?: SeatSign } {
  if (isChosen) return { look: 'chosen' };
  const code = Number(seat.SeatCode);
  const isPreferred = code === SeatCode.PREFERRED_SEAT || code === SeatCode.PREFERRED_SEAT_2;
  if (!notAvailable && code === SeatCode.MAIN_CABIN_EXTRA) return { look: 'free', sign: 'stars' };
  if (!notAvailable && isPreferred) return { look: 'free', sign: 'star' };
  return {
    look: notAvailable ? 'taken' : 'free',
    sign: seat.IsHandicapped && showHandicapSeats ? 'accessible' : undefined,
  };
}

export const getInitials = (name = ''): string =>
  removeExtraSpace(name)
    .trim()
    .split(' ')
    .slice(0, 2)
    .map((word) => word.charAt(0))
    .join('');
