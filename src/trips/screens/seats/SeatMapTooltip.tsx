import { StyleSheet, View } from 'react-native';
import { withColon } from '../../../common/text/withColon';
import { Mark } from '../../../common/ui/Mark';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { TooltipPlace } from './tooltipPlace';

type SeatMapTooltipProps = {
  seatNumber: string;
  price: string;
  tooltipPosition?: TooltipPlace;
  onOutsidePress: () => void;
};

/** Tooltip above the seat that was selected last, with its price. */
export function SeatMapTooltip({ seatNumber, price, tooltipPosition, onOutsidePress }: SeatMapTooltipProps) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const close = () => {
    logEvent(EventNames.SEATMAP_TOOLTIP_CLOSE_PRESS);
    onOutsidePress();
  };
  return (
    <>
      <View style={[styles.room, tooltipPosition]} testID="seat-tooltip">
        <View style={styles.box}>
          <ResponsiveText style={styles.text}>{seatNumber}</ResponsiveText>
          <ResponsiveText style={styles.text} aria-hidden>
            |
          </ResponsiveText>
          <ResponsiveText style={[styles.text, { color: colors.Primary }]}>{price}</ResponsiveText>
          <Touchable
            onPress={close}
            style={styles.close}
            hitSlop={10}
            // Contains the seat number, because the sheet has a "Close" button as well.
            accessibilityLabel={`${withColon(globalThis.iLn.SelfServeResources.Close)} ${seatNumber}`}
            testID="seat-tooltip-close"
          >
            <Mark name="cross" size={normalize(10)} color={colors.Text.Unfocused} weight={2.5} />
          </Touchable>
        </View>
      </View>
      <View style={styles.pointer} />
    </>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    // Wider than the seat, and centred above it unless `tooltipPosition` is set.
    room: { position: 'absolute', bottom: 40, minWidth: normalizeWidth(100), zIndex: 2 },
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 6,
      paddingLeft: 8,
      borderWidth: StyleSheet.hairlineWidth,
      borderRadius: 4,
      borderColor: colors.Primary,
      backgroundColor: colors.Light,
      boxShadow: '0 2px 6px #00000033',
    },
    text: { fontSize: 12, fontWeight: '600', color: colors.Text.Primary },
    close: {
      minWidth: 28,
      minHeight: 32,
      alignItems: 'center',
      justifyContent: 'center',
      paddingVertical: normalizeHeight(4),
    },
    pointer: {
      position: 'absolute',
      bottom: 36,
      left: 13.5,
      width: 8,
      height: 8,
      transform: [{ rotate: '45deg' }],
      borderRightWidth: StyleSheet.hairlineWidth,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: colors.Primary,
      backgroundColor: colors.Light,
      zIndex: 3,
    },
  }),
);
