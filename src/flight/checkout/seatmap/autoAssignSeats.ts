import { logFailure } from '../../../common/safeLog';
import { isOpenSeat } from '../../../common/seats/adjacentSeats';
import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import type { SeatMap, SeatMapSegment, SeatPassenger, SeatSelection } from '../../store/payment/seatRecords';
import { seatKeys } from '../price/choiceKeys';
import { assignedSeat, canAutoAssign } from './seatForPassenger';
import { withReferences } from './seatSession';

const ADULTS = ['ADULT', 'SENIOR'];
/** Maximum number of children with one adult, and in one row, if two adults travel. */
const CHILDREN_PER_ADULT = 4;
const LARGEST_FOR_ONE_ROW = 6;

const isAdult = ({ PaxType }: SeatPassenger) => ADULTS.includes(PaxType);
const isChild = ({ PaxType }: SeatPassenger) => PaxType === 'CHILD';

/** Returns the children and as many adults as they need, in seating order. */
export function rearrangePassengers(passengers: readonly SeatPassenger[]): SeatPassenger[] {
  const [first, second] = passengers.filter(isAdult);
  const children = passengers.filter(isChild);
  if (!first) return [];
  if (!second || children.length <= CHILDREN_PER_ADULT) return [first, ...children];
  return [first, ...children.slice(0, CHILDREN_PER_ADULT), second, ...children.slice(CHILDREN_PER_ADULT)];
}

/**
 * Returns the rows in which all free seats are included in the fare, those with the most free seats first. For a party
 * of up to 6, returns only rows with a free seat for everyone.
 */
function candidateRows({ SeatRows }: SeatMap, partySize: number) {
  const least = partySize <= LARGEST_FOR_ONE_ROW ? Math.max(partySize, 1) : 1;
  return SeatRows.map((row) => ({ row, open: row.Seats.filter(isOpenSeat) }))
    .filter(({ open }) => open.length >= least && open.every(({ IsIncludeSeat }) => IsIncludeSeat))
    .sort((one, other) => other.open.length - one.open.length);
}

function assignSegment(segment: SeatMapSegment): SeatSelection[] {
  if (!segment.SeatMap) return [];
  const waiting = rearrangePassengers(segment.Passengers);
  const children = waiting.filter(isChild).length;
  const most = waiting.filter(isAdult).length === 2 ? CHILDREN_PER_ADULT : children;
  const assigned: SeatSelection[] = [];
  for (const { row, open } of candidateRows(segment.SeatMap, waiting.length)) {
    let childrenInRow = 0;
    for (const seat of open) {
      // Once a row has its maximum of children, no adult is added either.
      if (childrenInRow >= most) break;
      const at = waiting.findIndex(({ PaxId }) => canAutoAssign(seat, PaxId));
      const [passenger] = at < 0 ? [] : waiting.splice(at, 1);
      if (!passenger) continue;
      if (isChild(passenger)) childrenInRow++;
      assigned.push(assignedSeat({ segment, row, seat, paxId: passenger.PaxId }));
    }
  }
  return assigned;
}

/**
 * Finds seats, included in the fare, for children who must sit with an adult: in one row if the party is small enough.
 * They are booked if the traveller chooses no seats.
 */
export const autoAssignSeats =
  (segments: readonly SeatMapSegment[]): FlightThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const { assigned } = seatKeys(getState());
    try {
      const lists = segments.map((segment, at) => (segment.SegmentId === at ? assignSegment(segment) : []));
      await saveInSessionStorage(assigned, withReferences(lists, segments));
    } catch (error) {
      logFailure('Failed to assign seats automatically', error);
    }
  };
