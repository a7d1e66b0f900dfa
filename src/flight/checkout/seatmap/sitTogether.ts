import { findStartingIndex, isOpenSeat } from '../../../common/seats/adjacentSeats';
import type {
  SeatMap,
  SeatMapSegment,
  SeatPassenger,
  SeatRow,
  SeatSelection,
} from '../../store/payment/seatRecords';
import { blockSeat, isEligible, seatedPassengers } from './seatForPassenger';

/**
 * Finds adjacent seats for the whole party around the given seat. `sitTogether` is empty for a single traveller, for a
 * party with an infant on a lap, and if the party does not fit.
 */
export function findBlock(
  seatMap: Pick<SeatMap, 'SeatColumns'>,
  { Seats }: SeatRow,
  column: string,
  passengers: readonly SeatPassenger[],
): { sitTogether: string[]; startingIndex: number } {
  const seated = seatedPassengers(passengers);
  const seat = Seats.find(({ ColumnName }) => ColumnName === column);
  if (seated.length < 2 || !seat) return { sitTogether: [], startingIndex: 0 };
  const { startingIndex } = findStartingIndex(seatMap, seat, Seats, seated.length);
  const block = Seats.slice(startingIndex, startingIndex + seated.length);
  const fits =
    block.length === passengers.length &&
    block.every((one, at) => isOpenSeat(one) && isEligible(one, seated[at]!.PaxId));
  return { sitTogether: fits ? block.map(({ ColumnName }) => ColumnName) : [], startingIndex };
}

/** Returns the seats of the block, one for each passenger who needs a seat. */
export const seatsInBlock = (
  segment: SeatMapSegment,
  row: SeatRow,
  startingIndex: number,
  passengers: readonly SeatPassenger[],
): SeatSelection[] =>
  seatedPassengers(passengers).flatMap(({ PaxId: paxId }, at) => {
    const seat = row.Seats[startingIndex + at];
    return seat ? [blockSeat({ segment, row, seat, paxId })] : [];
  });
