/*
 * Draws an underlined text link on a line of its own, as a clear button. The cards use it for
 * showing more, for details and for opening web pages.
 */
import { StyleSheet, type TextStyle, View } from 'react-native';
import { normalizeHeight } from '../../../../common/ui/normalize';
import { Button } from '../../../../kit/controls/Button';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';

type CardLinkProps = {
  children?: string;
  onPress?: () => void;
  size?: number;
  /** Added to the link's text for screen readers, to tell links with the same text apart. */
  label?: string;
  /**
   * Comes last in the style array, so it can override the computed font size, the color and the
   * underline.
   */
  style?: TextStyle;
  testID?: string;
};

/**
 * The font size follows the screen through `normalizeHeight` but has a floor of `size` or 12,
 * whichever is smaller. If 12 were scaled down to 10, the text would stay at 12.
 */
export function CardLink({ children, size = 12, label, style, ...props }: CardLinkProps) {
  const styles = cardLinkStyles(useKitColors());
  return (
    <View style={styles.line}>
      <Button
        type="CLEAR"
        haptics
        style={[styles.text, { fontSize: Math.max(normalizeHeight(size), Math.min(size, 12)) }, style]}
        accessibilityLabel={label && `${children}, ${label}`}
        {...props}
      >
        {children}
      </Button>
    </View>
  );
}

const cardLinkStyles = kitThemed((colors) =>
  StyleSheet.create({
    line: { flexDirection: 'row', paddingVertical: normalizeHeight(6) },
    text: { textAlign: 'left', textDecorationLine: 'underline', color: colors.Primary },
  }),
);
