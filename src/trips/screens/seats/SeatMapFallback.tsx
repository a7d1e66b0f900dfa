import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { normalizeHeight } from '../../../common/ui/normalize';
import { Fallback } from '../../../kit/pictures/Fallback';
import { kitThemed, useKitColors } from '../../../kit/theme/look';

type SeatMapFallbackProps = {
  header?: string;
  text?: string;
  buttonText?: string;
  onPress?: () => void;
  /** The card was declined. */
  isCCD?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function SeatMapFallback({ isCCD = false, buttonText, style, ...notice }: SeatMapFallbackProps) {
  const styles = seatMapFallbackStyles(useKitColors());
  return (
    <Fallback
      {...notice}
      isAlert={isCCD}
      showButton={Boolean(buttonText)}
      buttonText={buttonText}
      style={[styles.box, style]}
      headerStyle={isCCD ? styles.header : styles.text}
      textStyle={styles.text}
      testID="seat-map-fallback"
    />
  );
}

const seatMapFallbackStyles = kitThemed((colors) =>
  StyleSheet.create({
    box: {
      minHeight: normalizeHeight(24),
      borderWidth: 1,
      borderColor: colors.WarningBorder,
      backgroundColor: colors.WarningBackground2,
    },
    text: { fontSize: 14, lineHeight: 20, color: colors.Text.SecondaryHeading },
    header: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: colors.Text.SecondaryHeading },
  }),
);
