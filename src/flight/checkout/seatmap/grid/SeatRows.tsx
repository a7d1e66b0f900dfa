import type { Ref } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { isOpenSeat } from '../../../../common/adjacentSeats';
import { themed, useColors } from '../../../../common/ui/colors';
import { onKeys } from '../../../../common/ui/keys';
import type { Currency } from '../../../../platform/globals';
import { useAppSelector } from '../../../store/hooks';
import { selectTravelers } from '../../../store/payment/paymentSelectors';
import type { Traveler } from '../../../store/payment/records';
import type {
  Seat,
  SeatMap,
  SeatPassenger,
  SeatRow,
  SeatSelection,
} from '../../../store/payment/seatRecords';
import { writePrice } from '../../../ui/Currency';
import { type ModalInfo, nextInLine } from '../seatModal';
import { columnWord, isEligible, priceFor, seatNumber } from '../seats';
import { ExitSign, Wings } from './CabinParts';
import {
  AISLE_WIDTH,
  cabinColumns,
  EDGE,
  isExitRow,
  ROW_HEIGHT,
  SEAT_WIDTH,
  seatInDirection,
  wingRows,
} from './cabin';
import { SeatCell, type SeatPress, seatTestId } from './SeatCell';
import type { SeatLook, SeatSign } from './SeatIcon';
import { passengerName } from './SeatSelectModal';

const STAR_CODES = ['1', '2'];
const TWO_STARS = '3';

type SeatRowsProps = {
  seatmap: SeatMap;
  passengers: readonly SeatPassenger[] | null;
  selectedSeats: readonly SeatSelection[] | null;
  modalInfo: ModalInfo | null;
  currency: Currency;
  isAccessibleShown: boolean;
  /** The row to which the map scrolls. */
  targetRow?: number;
  targetRef: Ref<View>;
  onPress: SeatPress;
};

const columnTexts = () => {
  const { WindowSeat, MiddleSeat, AisleSeat } = globalThis.iLn.PaymentResources;
  return { Window: WindowSeat, Middle: MiddleSeat, Aisle: AisleSeat };
};

/** Everything that the cells show, worked out once for a draw. */
function cabinState(
  { passengers, selectedSeats, currency, isAccessibleShown }: SeatRowsProps,
  travelers: Traveler[] | null,
) {
  const next = nextInLine(passengers, selectedSeats);
  const byPassenger = [...(selectedSeats ?? [])].sort((one, other) => one.PaxId - other.PaxId);
  const holders = new Map(byPassenger.map(({ SeatNumber }, index) => [SeatNumber, index + 1]));
  const nameOf = (number: string) => {
    const holder = selectedSeats?.find(({ SeatNumber }) => SeatNumber === number);
    const passenger = passengers?.find(({ PaxId }) => PaxId === holder?.PaxId);
    return passenger && `${SeatOf} ${passengerName(passenger, travelers)}`;
  };
  const words = columnTexts();
  const { SeatOf, Accessible } = globalThis.iLn.PaymentResources;

  const lookOf = (seat: Seat, number: string): SeatLook => {
    if (holders.has(number)) return 'chosen';
    return isOpenSeat(seat) && isEligible(seat, next) ? 'free' : 'taken';
  };
  const signOf = (seat: Seat, look: SeatLook): SeatSign | undefined => {
    if (look === 'chosen') return undefined;
    if (seat.IsHandicapped && isAccessibleShown) return 'accessible';
    if (look === 'taken') return undefined;
    const code = String(seat.SeatCode);
    if (code === TWO_STARS) return 'stars';
    return STAR_CODES.includes(code) ? 'star' : undefined;
  };
  return (row: SeatRow, seat: Seat, type: number) => {
    const name = seatNumber(row, seat);
    const look = lookOf(seat, name);
    const number = holders.get(name);
    const price = priceFor(seat, next)?.SeatPriceDetail.TotalPrice;
    const label = [
      name,
      words[columnWord(type)],
      price !== undefined && writePrice(price, currency),
      seat.IsHandicapped && Accessible,
      number && nameOf(name),
    ];
    return { name, look, number, sign: signOf(seat, look), label: label.filter(Boolean).join(', ') };
  };
}

const FOCUS: Readonly<Record<string, readonly [right: number, back: number]>> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

/** In a browser the arrow keys walk through the cabin, so that the Tab key stops at it once. */
function cabinKeys(seatmap: SeatMap, canPress: (row: SeatRow, seat: Seat) => boolean) {
  if (Platform.OS !== 'web') return undefined;
  const byId = (id: string) => document.querySelector<HTMLElement>(`[data-testid="${id}"]`);
  const move = (way: readonly [number, number]) => {
    const here = /^seat-(\d+)(\w+)$/.exec(document.activeElement?.getAttribute('data-testid') ?? '');
    if (!here) return;
    const from = { row: Number(here[1]), letter: here[2]! };
    const next = seatInDirection(seatmap, from, way, canPress);
    if (next) byId(seatTestId(next.row, next.letter))?.focus();
  };
  return onKeys(Object.fromEntries(Object.entries(FOCUS).map(([key, way]) => [key, () => move(way)])));
}

/** All rows of the cabin, each with its number in every aisle. */
export function SeatRows(props: SeatRowsProps) {
  const { seatmap, modalInfo, targetRow, targetRef, onPress } = props;
  const styles = rowStyles(useColors());
  const columns = cabinColumns(seatmap.SeatColumns);
  const stateOf = cabinState(props, useAppSelector(selectTravelers));
  const openSeat = modalInfo?.type === 'paidSeat' ? modalInfo.seatNumber : undefined;
  const canPress = (row: SeatRow, seat: Seat) => stateOf(row, seat, 0).look !== 'taken';
  let hasTabStop = false;

  const drawSeat = (row: SeatRow, seat: Seat, type: number) => {
    const { name, look, number, sign, label } = stateOf(row, seat, type);
    const isTabStop = look !== 'taken' && !hasTabStop;
    hasTabStop ||= isTabStop;
    return (
      <SeatCell
        {...{ seat, row, look, number, sign, label, isTabStop, onPress }}
        isOpen={name === openSeat}
      />
    );
  };

  return (
    <View style={styles.cabin} {...cabinKeys(seatmap, canPress)}>
      <Wings {...wingRows(seatmap)} />
      {seatmap.SeatRows.map((row) => {
        const isExit = isExitRow(row);
        return (
          <View
            key={row.RowIndex}
            ref={row.RowIndex === targetRow ? targetRef : undefined}
            style={styles.row}
            collapsable={false}
          >
            {isExit && <ExitSign isLeft />}
            {columns.map(({ letter, type, isBeforeAisle }) => {
              const seat = row.Seats.find(({ ColumnName }) => ColumnName === letter);
              return (
                <View key={letter} style={styles.place}>
                  {seat ? drawSeat(row, seat, type) : <View style={styles.gap} />}
                  {isBeforeAisle && (
                    <Text style={styles.rowNumber} aria-hidden importantForAccessibility="no">
                      {row.RowIndex}
                    </Text>
                  )}
                </View>
              );
            })}
            {isExit && <ExitSign isLeft={false} />}
          </View>
        );
      })}
    </View>
  );
}

const rowStyles = themed((colors) =>
  StyleSheet.create({
    cabin: { alignSelf: 'stretch', paddingHorizontal: EDGE },
    row: { flexDirection: 'row', alignSelf: 'center', height: ROW_HEIGHT },
    place: { flexDirection: 'row', alignItems: 'center' },
    gap: { width: SEAT_WIDTH },
    rowNumber: { width: AISLE_WIDTH, textAlign: 'center', fontSize: 12, color: colors.textSoft },
  }),
);
