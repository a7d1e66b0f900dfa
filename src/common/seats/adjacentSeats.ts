type Seat = { ColumnName?: string; CssClass?: string };
type Column = { ColumnName?: string; ColumnType?: number };

const AISLE_COLUMN = 2;

export const isOpenSeat = (seat?: Seat): boolean => Boolean(seat?.CssClass?.includes('avail'));

const isAtAisle = (columns: readonly Column[], seat?: Seat): boolean =>
  columns.find(({ ColumnName }) => ColumnName === seat?.ColumnName)?.ColumnType === AISLE_COLUMN;

/**
 * Walks over the open seats on one side of a seat. `end` is the last seat of its block, which stops at the first aisle.
 * `farthest` ignores aisles and shows how far a party could spill over.
 */
function walk(columns: readonly Column[], row: readonly Seat[], position: number, step: 1 | -1) {
  // The starting seat already ends its block if the aisle is ahead. If the seat behind is an aisle seat too, the aisle
  // lies between the two.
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

/** `numPaxR` counts the seat at `position` itself, `numPaxL` does not. */
export function findRightAisle(columns: readonly Column[], row: readonly Seat[], position: number) {
  const { farthest, end } = walk(columns, row, position, 1);
  return { rightConsecutiveSeats: farthest, rightMostSeatInColumn: end, numPaxR: end - position + 1 };
}

/**
 * Returns the index in the row from which a party can sit together around a seat. A party that does not fit into the
 * block between the aisles spills over the aisle with more open seats beyond.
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
