import type { ReactNode, Ref } from 'react';
import { type ColorValue, Platform, StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../ui/colors';
import { onKeys } from '../ui/keys';
import { ExitSign, Wings } from './CabinParts';
import {
  CABIN_SIZE,
  type Cabin,
  type CabinRow,
  type CabinSeat,
  type CabinSize,
  cabinColumns,
  isExitRow,
  seatInDirection,
  seatNumber,
  wingRows,
} from './cabin';
import { canPress, SeatCell, type SeatPress, type SeatState, seatTestId } from './SeatCell';

type SeatGridProps<Seat extends CabinSeat, Row extends CabinRow<Seat>> = {
  cabin: Cabin<Row>;
  size?: CabinSize;
  /** Called for each seat on every render. `columnType` is 1 for a window column and 2 for an aisle column. */
  getSeatState: (row: Row, seat: Seat, columnType: number) => SeatState;
  onPress: SeatPress<Seat, Row>;
  exitText: string;
  wingColor?: ColorValue;
  /** `RowIndex` of the row that `targetRef` is attached to, for scrolling to it. */
  targetRow?: number;
  targetRef?: Ref<View>;
  /** Wraps a seat, for example to add a note above it. */
  wrapSeat?: (cell: ReactNode, seatNumber: string) => ReactNode;
};

const ARROW_DIRECTIONS: Readonly<Record<string, readonly [right: number, back: number]>> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

/** Lets the arrow keys move between seats in a browser, so that the whole cabin is a single Tab stop. */
function cabinKeys<Seat extends CabinSeat, Row extends CabinRow<Seat>>({
  cabin,
  getSeatState,
}: Pick<SeatGridProps<Seat, Row>, 'cabin' | 'getSeatState'>) {
  if (Platform.OS !== 'web') return undefined;
  const byId = (id: string) => document.querySelector<HTMLElement>(`[data-testid="${id}"]`);
  const move = (step: readonly [number, number]) => {
    const focusedSeat = /^seat-(\d+)(\w+)$/.exec(document.activeElement?.getAttribute('data-testid') ?? '');
    if (!focusedSeat) return;
    const from = { row: Number(focusedSeat[1]), letter: focusedSeat[2]! };
    const next = seatInDirection<Seat, Row>(cabin, from, step, (row, seat) =>
      canPress(getSeatState(row, seat, 0)),
    );
    if (next) byId(seatTestId(`${next.row}${next.letter}`))?.focus();
  };
  return onKeys(
    Object.fromEntries(Object.entries(ARROW_DIRECTIONS).map(([key, step]) => [key, () => move(step)])),
  );
}

export function SeatGrid<Seat extends CabinSeat, Row extends CabinRow<Seat>>(
  props: SeatGridProps<Seat, Row>,
) {
  const { cabin, size = CABIN_SIZE, getSeatState, onPress, exitText, wingColor, wrapSeat } = props;
  const styles = gridStyles(useColors());
  const columns = cabinColumns(cabin);
  let hasTabStop = false;

  const drawSeat = (row: Row, seat: Seat, type: number) => {
    const state = getSeatState(row, seat, type);
    const isTabStop = canPress(state) && !hasTabStop;
    hasTabStop ||= isTabStop;
    const cell = <SeatCell {...state} {...{ seat, row, size, isTabStop, onPress }} />;
    return wrapSeat ? wrapSeat(cell, seatNumber(row, seat)) : cell;
  };

  return (
    <View
      style={[styles.cabin, { paddingHorizontal: size.edge }]}
      {...cabinKeys<Seat, Row>({ cabin, getSeatState })}
    >
      <Wings {...wingRows(cabin)} size={size} color={wingColor} />
      {cabin.SeatRows?.map((row) => {
        const isExit = isExitRow(row);
        return (
          <View
            key={row.RowIndex}
            ref={row.RowIndex === props.targetRow ? props.targetRef : undefined}
            style={[styles.row, { height: size.row }]}
            collapsable={false}
          >
            {isExit && <ExitSign isLeft text={exitText} size={size} />}
            {columns.map(({ letter, type, isBeforeAisle }) => {
              const seat = row.Seats?.find(({ ColumnName }) => ColumnName === letter);
              return (
                <View key={letter} style={styles.place}>
                  {seat ? drawSeat(row, seat, type) : <View style={{ width: size.seat }} />}
                  {isBeforeAisle && (
                    <Text
                      style={[styles.rowNumber, { width: size.aisle }]}
                      aria-hidden
                      importantForAccessibility="no"
                    >
                      {row.RowIndex}
                    </Text>
                  )}
                </View>
              );
            })}
            {isExit && <ExitSign isLeft={false} text={exitText} size={size} />}
          </View>
        );
      })}
    </View>
  );
}

const gridStyles = themed((colors) =>
  StyleSheet.create({
    cabin: { alignSelf: 'stretch' },
    row: { flexDirection: 'row', alignSelf: 'center' },
    place: { flexDirection: 'row', alignItems: 'center' },
    rowNumber: { textAlign: 'center', fontSize: 12, color: colors.textSoft },
  }),
);
