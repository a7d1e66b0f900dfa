import { memo } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { joinPrice } from '../../../common/money/prices';
import { screenWidth } from '../../../common/platformValues';
import { normalize, normalizeWidth } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { Button } from '../../../kit/controls/Button';
import { shapeDrawing } from '../../../kit/controls/controlDrawings';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { isPriceKnown } from '../../domain/cart/cartSubTotal';
import { getDollarAndCents } from '../../domain/prices/priceDisplay';
import type { SeatMapPassenger } from '../../domain/records/seatMapResponse';
import type { SeatOfSegment } from '../../domain/seats/readSeatMap';
import { getTotalCostForBookedSeat, getTotalCostForPaxSeat } from '../../domain/seats/seatPrices';
import type { SelectedSeat } from '../../domain/seats/selectedSeats';
import { writeName } from '../kit/nameParts';

const PersonDrawing = shapeDrawing(
  'M12 3a4.500 4.500 0 1 1 0 9a4.500 4.500 0 0 1 0-9M3.500 21a8.500 7 0 0 1 17 0Z',
  '#B9B9B9',
);

type SeatPaxProps = {
  passenger: SeatMapPassenger;
  isActive: boolean;
  /** Seat that is selected for the passenger on the current flight. `bookedSeat` is already bought. */
  selectedSeat?: SelectedSeat;
  bookedSeat?: SeatOfSegment;
  guid: string;
  onSeatPaxPress: (paxId: number, more: { changedFrom: string }) => void;
  removeSelectedSeat: (seat: SelectedSeat) => void;
  singlePax: boolean;
  isLastPax: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  testID: string;
};

const writePrice = (amount?: number) => joinPrice(getDollarAndCents(amount));

export const SeatPax = memo(function SeatPax({
  passenger,
  selectedSeat,
  bookedSeat,
  ...props
}: SeatPaxProps) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const texts = globalThis.iLn.SelfServeResources;
  const { guid, testID } = props;
  const paxId = passenger.PaxId ?? 0;
  const isSelected = Boolean(selectedSeat);
  const isPurchased = Boolean(bookedSeat);
  const hasSeat = isSelected || isPurchased;

  const line = isSelected
    ? texts.PaxSeatSelected
    : isPurchased
      ? texts.PaxSeatPurchased
      : texts.PaxSeatNotSelected;
  const number = selectedSeat?.SeatNumber ?? bookedSeat?.SeatNumber ?? '';
  const price = selectedSeat
    ? getTotalCostForPaxSeat(selectedSeat, paxId)
    : getTotalCostForBookedSeat(bookedSeat);
  // A bought seat that is only known from the booking's record has no price.
  const isPriced = isSelected || isPriceKnown(bookedSeat?.TotalAmount);
  const name = writeName(passenger.FirstName, passenger.LastName);

  const log = (event: string, values: Record<string, unknown>) => logEvent(event, values, values);
  const seatPaxPressHandler = () => {
    log(EventNames.SEATMAP_SEAT_PAX_PRESS, { guid, paxId, isSelected, isPurchased });
    props.onSeatPaxPress(paxId, { changedFrom: 'paxCard' });
  };
  const onButton = () => {
    log(isSelected ? EventNames.SEATMAP_SEAT_PAX_CLEAR_PRESS : EventNames.SEATMAP_SEAT_PAX_SELECT_PRESS, {
      guid,
      paxId,
      isSelected,
    });
    if (selectedSeat) props.removeSelectedSeat(selectedSeat);
    else props.onSeatPaxPress(paxId, { changedFrom: 'paxCardSelectPress' });
  };

  const width = screenWidth - normalizeWidth(props.singlePax ? 24 : 80);
  const state = hasSeat ? colors.Success : props.isActive ? colors.ActiveSeat : colors.SeatPaxBorder;
  const button = isSelected ? styles.clear : styles.select;
  return (
    <View style={styles.item} onLayout={props.onLayout} testID={testID}>
      <View style={[styles.chip, { minWidth: width, borderColor: state }]}>
        <Touchable
          onPress={seatPaxPressHandler}
          style={styles.passenger}
          accessibilityState={{ selected: props.isActive }}
          aria-pressed={props.isActive}
          testID={`${testID}-touchable`}
        >
          <PersonDrawing
            width={normalize(16)}
            height={normalize(16)}
            color={hasSeat ? colors.Success : colors.UnSelected}
          />
          <View style={styles.body}>
            <ResponsiveText style={styles.name} numberOfLines={1}>
              {name}
            </ResponsiveText>
            <View style={styles.line}>
              <ResponsiveText style={styles.seat}>{line.replace('#seatNumber', () => number)}</ResponsiveText>
              {isPriced && <ResponsiveText style={styles.price}>{writePrice(price)}</ResponsiveText>}
            </View>
          </View>
        </Touchable>
        {!isPurchased && (
          <Button
            haptics
            onPress={onButton}
            containerStyle={[styles.button, button]}
            style={[styles.label, { color: isSelected ? colors.Danger : colors.Primary }]}
            accessibilityLabel={`${isSelected ? texts.PaxClearSeat : texts.SelectPax}, ${name}`}
            testID={`${testID}-button`}
          >
            {isSelected ? texts.PaxClearSeat : texts.SelectPax}
          </Button>
        )}
      </View>
      {props.isLastPax && <View style={styles.end} />}
    </View>
  );
});

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    item: { flexDirection: 'row' },
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 52,
      borderWidth: 1,
      borderLeftWidth: 5,
      borderRadius: 4,
      paddingRight: 8,
      backgroundColor: colors.SeatPaxBackground,
    },
    passenger: {
      flex: 1,
      alignSelf: 'stretch',
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(8),
      paddingHorizontal: normalizeWidth(8),
    },
    body: { flex: 1 },
    name: { fontSize: 14, lineHeight: 18, fontWeight: '600', color: colors.Text.SecondaryHeading },
    line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: normalizeWidth(8) },
    seat: { fontSize: 12, lineHeight: 16, color: colors.Text.TertiaryHeading },
    price: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: colors.Text.SecondaryHeading },
    button: {
      minWidth: normalizeWidth(72),
      height: 44,
      minHeight: 44,
      borderRadius: 4,
      paddingHorizontal: 8,
    },
    clear: { backgroundColor: colors.Alert },
    select: { backgroundColor: colors.ActiveBackground },
    label: { fontSize: 13, lineHeight: 44, fontWeight: '600' },
    end: { width: normalizeWidth(24) },
  }),
);
