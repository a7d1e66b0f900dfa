import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { themed, useColors } from '../../../../common/ui/colors';
import { tabStop } from '../../../../common/ui/keys';
import { PressArea } from '../../../../common/ui/PressArea';
import type { Seat, SeatRow } from '../../../store/payment/seatRecords';
import { ROW_HEIGHT, SEAT_WIDTH } from './cabin';
import { SeatIcon, type SeatLook, type SeatSign } from './SeatIcon';

export type SeatPress = (seat: Seat, row: SeatRow, anchor: View | null) => void;

export type SeatCellProps = {
  seat: Seat;
  row: SeatRow;
  look: SeatLook;
  number?: number;
  sign?: SeatSign;
  /** Its pop-up is open. */
  isOpen: boolean;
  isTabStop: boolean;
  /** What a screen reader says of it. */
  label: string;
  onPress: SeatPress;
};

export const seatTestId = (row: number, letter: string) => `seat-${row}${letter}`;

/** Drawn again only when something about this very seat changes: a cabin has hundreds of them. */
export const SeatCell = memo(function SeatCell(props: SeatCellProps) {
  const { seat, row, look, number, sign, isOpen, isTabStop, label, onPress } = props;
  const anchor = useRef<View>(null);
  const styles = cellStyles(useColors());
  // Who moves from seat to seat by ear hears only those that can be had.
  if (look === 'taken') {
    return (
      <View style={styles.cell} aria-hidden importantForAccessibility="no-hide-descendants">
        <SeatIcon look={look} />
      </View>
    );
  }
  return (
    <PressArea
      ref={anchor}
      style={[styles.cell, isOpen && styles.open]}
      onPress={() => onPress(seat, row, anchor.current)}
      accessibilityLabel={label}
      testID={seatTestId(row.RowIndex, seat.ColumnName)}
      {...tabStop(isTabStop)}
    >
      <SeatIcon look={look} number={number} sign={sign} />
    </PressArea>
  );
});

const cellStyles = themed((colors) =>
  StyleSheet.create({
    cell: { width: SEAT_WIDTH, height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
    open: {
      backgroundColor: colors.infoGround,
      borderWidth: 2,
      borderColor: colors.link,
      borderRadius: SEAT_WIDTH / 2,
    },
  }),
);
