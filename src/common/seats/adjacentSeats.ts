/** What the seat services tell of a seat and of a column, as far as it matters here. */
type Seat = { ColumnName?: string; CssClass?: string };
type Column = { ColumnName?: string; ColumnType?: number };

const AISLE_COLUMN = 2;

export const isOpenSeat = (seat?: Seat): boolean => Boolean(seat?.CssClass?.includes('avail'));

const isAtAisle = (columns: readonly Column[], seat?: Seat): boolean =>
  columns.find(({ ColumnName }) => ColumnName === seat?.ColumnName)?.ColumnType === AISLE_COLUMN;

/**
 * Goes from a seat over the open seats to one side. Its block ends at the first aisle; the walk itself goes on across
 * it, to tell how far a party could spill over.
 */
function walk(columns: readonly Column[], row: readonly Seat[], position: number, step: 1 | -1) {
  // A seat at an aisle ends the block on the side where the next seat stands across that aisle.
  const inward = row[position - step] ?? row[position];
  let end = isAtAisle(columns, row[position]) && !isAtAisle(columns, inward) ? position : undefined;
  let farthest: number | undefined;
  for (let at = position + step; isOpenSeat(row[at]); at += step) {
    if (end === undefined && isAtAisle(columns, row[at])) end = at;
    farthest = at;
  }
  return { farthest, end: end ?? farthest ?? position };
}

export function findLeftAisle(columns: readonly Column[], row: readonly Seat[], position: number) {
  const { farthest, end } = walk(columns, row, position, -1);
  return { leftConsecutiveSeats: farthest, leftMostSeatInColumn: end, numPaxL: position - end };
}

/** The seat itself is counted on this side. */
export function findRightAisle(columns: readonly Column[], row: readonly Seat[], position: number) {
  const { farthest, end } = walk(columns, row, position, 1);
  return { rightConsecutiveSeats: farthest, rightMostSeatInColumn: end, numPaxR: end - position + 1 };
}

/**
 * Where in the row a party sits down together around a seat: within its block between the aisles if that holds
 * everybody, else across the aisle with more open seats beyond it.
 */
export function findStartingIndex(
  seatMap: { SeatColumns?: readonly Column[] },
  seat: Seat,
  row: readonly Seat[],
  partySize: number,
): { isAisle: boolean; startingIndex: number } {
  const columns = seatMap.SeatColumns ?? [];
  const position = row.findIndex(({ ColumnName }) => ColumnName === seat.ColumnName);
  const { leftConsecutiveSeats, leftMostSeatInColumn: left } = findLeftAisle(columns, row, position);
  const {
    rightConsecutiveSeats,
    rightMostSeatInColumn: right,
    numPaxR,
  } = findRightAisle(columns, row, position);

  const missing = partySize - (right - left + 1);
  let start: number;
  if (missing <= 0) {
    start = numPaxR >= partySize ? position : position - (partySize - numPaxR);
  } else {
    const beyondRight = (rightConsecutiveSeats ?? right) - right;
    const beyondLeft = left - (leftConsecutiveSeats ?? left);
    start = beyondRight > beyondLeft ? left : left - missing;
  }
  return { isAisle: missing > 0, startingIndex: Math.max(start, 0) };
}
