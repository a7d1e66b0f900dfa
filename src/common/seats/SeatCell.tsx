import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { themed, useColors } from '../ui/colors';
import { tabStop } from '../ui/keys';
import { PressArea } from '../ui/PressArea';
import { type CabinRow, type CabinSeat, type CabinSize, seatNumber } from './cabin';
import { SeatIcon, type SeatLook, type SeatSign } from './SeatIcon';

export type SeatPress<Seat, Row> = (seat: Seat, row: Row, anchor: View | null) => void;

/** How a seat is displayed. Each app derives this from its own data. */
export type SeatState = {
  look: SeatLook;
  /** Text on the seat, such as the number of its passenger. */
  text?: number | string;
  sign?: SeatSign;
  /** Screen reader label of the seat. */
  label: string;
  /** The seat's pop-up is open. */
  isOpen?: boolean;
  /** The seat cannot be pressed, whatever its look. */
  isLocked?: boolean;
};

export const canPress = ({ look, isLocked }: SeatState): boolean => look !== 'taken' && !isLocked;

type SeatCellProps<Seat, Row> = SeatState & {
  seat: Seat;
  row: Row;
  size: CabinSize;
  isTabStop: boolean;
  onPress: SeatPress<Seat, Row>;
};

export const seatTestId = (number: string) => `seat-${number}`;

function Cell<Seat extends CabinSeat, Row extends CabinRow>(props: SeatCellProps<Seat, Row>) {
  const { seat, row, size, look, text, sign, isOpen, isTabStop, label, onPress } = props;
  const anchor = useRef<View>(null);
  const styles = cellStyles(useColors());
  const place = [styles.cell, { width: size.seat, height: size.row }];
  const icon = <SeatIcon look={look} text={text} sign={sign} />;
  if (!canPress(props)) {
    return (
      <View style={place} aria-hidden importantForAccessibility="no-hide-descendants">
        {icon}
      </View>
    );
  }
  return (
    <PressArea
      ref={anchor}
      style={[place, isOpen && [styles.open, { borderRadius: size.seat / 2 }]]}
      onPress={() => onPress(seat, row, anchor.current)}
      meaning={look}
      accessibilityLabel={label}
      testID={seatTestId(seatNumber(row, seat))}
      {...tabStop(isTabStop)}
    >
      {icon}
    </PressArea>
  );
}

/** Memoised, because a cabin has hundreds of seats. */
export const SeatCell = memo(Cell) as typeof Cell;

const cellStyles = themed((colors) =>
  StyleSheet.create({
    cell: { alignItems: 'center', justifyContent: 'center' },
    open: { backgroundColor: colors.infoGround, borderWidth: 2, borderColor: colors.link },
  }),
);
