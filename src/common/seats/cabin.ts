import { oncePerRecord } from '../records/oncePerRecord';
import { ROW_TYPE, SEAT_TYPE } from '../tables/seatCodes';
import { isOpenSeat } from './adjacentSeats';

export type CabinSeat = { ColumnName?: string; CssClass?: string; Characteristics?: readonly number[] };
export type CabinRow<Seat extends CabinSeat = CabinSeat> = {
  RowIndex?: number;
  RowCharacteristics?: readonly number[];
  Seats?: readonly Seat[];
};
type ColumnRecord = { ColumnName?: string; ColumnType?: number };
export type Cabin<Row> = {
  /** `ColumnType` is 1 for a window column, 2 for an aisle column, and anything else for a middle one. */
  SeatColumns?: readonly ColumnRecord[];
  SeatRows?: readonly Row[];
  WingRowFrom?: number;
  WingRowTo?: number;
};

/** A seat's touch area is `seat` wide and `row` high. */
export type CabinSize = {
  seat: number;
  row: number;
  aisle: number;
  /** Width of the strips beside the rows, for the wings and exit labels. */
  edge: number;
};

export const CABIN_SIZE: CabinSize = { seat: 40, row: 44, aisle: 35, edge: 22 };

const WINDOW = 1;
const AISLE = 2;
const MOST_IN_NARROW_CABIN = 6;
const NO_COLUMNS: readonly ColumnRecord[] = [];

export const seatNumber = ({ RowIndex }: CabinRow, { ColumnName }: CabinSeat): string =>
  `${RowIndex}${ColumnName}`;

export const columnWord = (type: number): 'Window' | 'Aisle' | 'Middle' =>
  type === WINDOW ? 'Window' : type === AISLE ? 'Aisle' : 'Middle';

export type CabinColumn = { letter: string; type: number; isBeforeAisle: boolean };

const readColumns = oncePerRecord((columns: readonly ColumnRecord[]): CabinColumn[] => {
  let aisleColumnCount = 0;
  return columns.map(({ ColumnName: letter = '', ColumnType: type = 0 }) => {
    if (type === AISLE) aisleColumnCount++;
    return { letter, type, isBeforeAisle: type === AISLE && aisleColumnCount % 2 === 1 };
  });
});

/** Returns the columns from left to right. Aisle columns come in pairs, one on each side of an aisle. */
export const cabinColumns = ({ SeatColumns }: Pick<Cabin<unknown>, 'SeatColumns'>): CabinColumn[] =>
  readColumns(SeatColumns ?? NO_COLUMNS);

/** Tablets show every cabin in full, so none is too wide for them. */
export const isWideCabin = (cabin: Cabin<unknown>): boolean =>
  !globalThis.isIPAD && cabinColumns(cabin).length > MOST_IN_NARROW_CABIN;

export const isExitRow = ({ RowCharacteristics, Seats }: CabinRow): boolean =>
  Boolean(RowCharacteristics?.includes(ROW_TYPE.ExitRow)) ||
  Boolean(Seats?.some(({ Characteristics }) => Characteristics?.includes(SEAT_TYPE.ExitRowSeat)));

export function wingRows({ SeatRows = [], WingRowFrom = 0, WingRowTo = 0 }: Cabin<CabinRow>) {
  const isOverWing = ({ RowIndex = 0 }: CabinRow) => RowIndex >= WingRowFrom && RowIndex <= WingRowTo;
  return { first: Math.max(SeatRows.findIndex(isOverWing), 0), count: SeatRows.filter(isOverWing).length };
}

export const firstOpenRow = ({ SeatRows = [] }: Cabin<CabinRow>): number =>
  SeatRows.findIndex(({ Seats }) => Seats?.some(isOpenSeat));

type Place = { row: number; letter: string };

/** Returns the nearest seat in the given direction that can be pressed, if any. */
export function seatInDirection<Seat extends CabinSeat, Row extends CabinRow<Seat>>(
  { SeatRows = [], SeatColumns = [] }: Cabin<Row>,
  from: Place,
  [columnStep, rowStep]: readonly [number, number],
  canPress: (row: Row, seat: Seat) => boolean,
): Place | undefined {
  let row = SeatRows.findIndex(({ RowIndex }) => RowIndex === from.row);
  let column = SeatColumns.findIndex(({ ColumnName }) => ColumnName === from.letter);
  for (;;) {
    row += rowStep;
    column += columnStep;
    const letter = SeatColumns[column]?.ColumnName;
    const found = SeatRows[row];
    if (!letter || !found) return undefined;
    const seat = found.Seats?.find(({ ColumnName }) => ColumnName === letter);
    if (seat && canPress(found, seat)) return { row: found.RowIndex ?? 0, letter };
  }
}
