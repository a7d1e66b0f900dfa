import { oncePerRecord } from '../../../common/records/oncePerRecord';
import { CABIN_SIZE, type CabinColumn, type CabinSize } from '../../../common/seats/cabin';
import { SEAT_TYPE } from '../../../common/tables/seatCodes';
import { normalize, normalizeWidth } from '../../../common/ui/normalize';
import type { SeatMap } from '../../domain/records/seatMapResponse';
import { AirlineSeatRowType, ColumnType } from './seatMapCodes';

const GAP = 12;
/** Returns sizes that fit the window, but are never too small for a finger. */
const measure = (): CabinSize => ({
  seat: Math.max(CABIN_SIZE.seat, normalize(32) + normalizeWidth(GAP)),
  row: Math.max(CABIN_SIZE.row, normalize(32) + normalize(GAP)),
  aisle: Math.max(CABIN_SIZE.aisle, normalizeWidth(40)),
  edge: CABIN_SIZE.edge,
});
let size: CabinSize | undefined;
export function cabinSize(): CabinSize {
  size ??= measure();
  return size;
}

const absentRows: readonly number[] = [AirlineSeatRowType.NotExist, AirlineSeatRowType.RowDoesNotExist];

/**
 * Removes rows and seats that the aircraft does not have. A missing seat keeps its space, so that the others stay in
 * their columns.
 */
export const withoutAbsentSeats = oncePerRecord(({ SeatColumns, SeatRows = [] }: SeatMap) => ({
  SeatColumns,
  SeatRows: SeatRows.filter(
    ({ RowCharacteristics }) => !RowCharacteristics?.some((code) => absentRows.includes(code)),
  ).map((row) => ({
    ...row,
    Seats: row.Seats?.filter(({ Characteristics }) => !Characteristics?.includes(SEAT_TYPE.NoSeat)),
  })),
}));

/**
 * Returns how far the drawings in front of and behind the rows are indented, so that they align with the seats of a
 * narrow cabin.
 */
export function amenityOffsets(columns: readonly CabinColumn[]): { left: number; right: number } {
  const isAisle = ({ type }: CabinColumn) => type === ColumnType.AISLE;
  const first = columns.findIndex(isAisle) + 1;
  const last = first && columns.length - columns.findLastIndex(isAisle);
  const aisles = columns.filter(({ isBeforeAisle }) => isBeforeAisle).length;
  const offset = (seats: number) => {
    const missing = columns.length < 6 ? 3 - seats : 0;
    const half = columns.length <= 6 && aisles < 2 ? seats / 2 : 0;
    return (missing + half) * normalizeWidth(32) + normalizeWidth(6);
  };
  return { left: offset(first), right: offset(last) };
}
