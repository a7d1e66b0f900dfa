import { isOpenSeat } from '../../../../common/adjacentSeats';
import { oncePerRecord } from '../../../../common/oncePerRecord';
import { ROW_TYPE, SEAT_TYPE } from '../../../../common/tables/seatCodes';
import type { Seat, SeatMap, SeatRow } from '../../../store/payment/seatRecords';

/** Measures of the drawn cabin. */
export const ROW_HEIGHT = 44;
export const SEAT_WIDTH = 40;
export const AISLE_WIDTH = 35;
/** Beside the cabin, for the wings and the signs of the exits. */
export const EDGE = 22;

const AISLE = 2;
const MOST_IN_NARROW_CABIN = 6;

export type CabinColumn = { letter: string; type: number; isBeforeAisle: boolean };

/** The columns from left to right. Two columns at an aisle stand on its two sides. */
export const cabinColumns = oncePerRecord((columns: SeatMap['SeatColumns']): CabinColumn[] => {
  let atAisle = 0;
  return columns.map(({ ColumnName: letter, ColumnType: type }) => {
    if (type === AISLE) atAisle++;
    return { letter, type, isBeforeAisle: type === AISLE && atAisle % 2 === 1 };
  });
});

/** A cabin that a phone cannot show at once. */
export const isWideCabin = ({ SeatColumns }: SeatMap): boolean =>
  !globalThis.isIPAD && SeatColumns.length > MOST_IN_NARROW_CABIN;

export const isExitRow = ({ RowCharacteristics, Seats }: SeatRow): boolean =>
  Boolean(RowCharacteristics?.includes(ROW_TYPE.ExitRow)) ||
  Seats.some(({ Characteristics }) => Characteristics?.includes(SEAT_TYPE.ExitRowSeat));

/** Where the wings begin among the rows, and over how many rows they reach. */
export function wingRows({ SeatRows, WingRowFrom = 0, WingRowTo = 0 }: SeatMap) {
  const isOverWing = ({ RowIndex }: SeatRow) => RowIndex >= WingRowFrom && RowIndex <= WingRowTo;
  return { first: Math.max(SeatRows.findIndex(isOverWing), 0), count: SeatRows.filter(isOverWing).length };
}

export const firstOpenRow = ({ SeatRows }: SeatMap): number =>
  SeatRows.findIndex(({ Seats }) => Seats.some(isOpenSeat));

type Place = { row: number; letter: string };

/** The next seat that can be pressed: beside a seat in its row, or before and behind it in its column. */
export function seatInDirection(
  { SeatRows, SeatColumns }: SeatMap,
  from: Place,
  [right, back]: readonly [number, number],
  canPress: (row: SeatRow, seat: Seat) => boolean,
): Place | undefined {
  let row = SeatRows.findIndex(({ RowIndex }) => RowIndex === from.row);
  let column = SeatColumns.findIndex(({ ColumnName }) => ColumnName === from.letter);
  for (;;) {
    row += back;
    column += right;
    const letter = SeatColumns[column]?.ColumnName;
    const found = SeatRows[row];
    if (!letter || !found) return undefined;
    const seat = found.Seats.find(({ ColumnName }) => ColumnName === letter);
    if (seat && canPress(found, seat)) return { row: found.RowIndex, letter };
  }
}
