/*
 * Draws a pressable tile for an offer, with a title and an optional price line. It keeps no state
 * of its own: `isChosen` comes in from the caller, and a press merely calls `onPress`, so the look
 * changes once the caller passes a new value. It is exposed as a checkbox because a second press
 * can deselect the offer.
 */
import { type LayoutChangeEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';

type ChoiceTileProps = {
  title?: string;
  /**
   * Left out when undefined. An empty string still renders its line and takes up the gap.
   */
  price?: string;
  isChosen: boolean;
  /** Selects the offer, or deselects it if it is selected. */
  onPress: () => void;
  /** Names the offer and the traveller, because the tile itself may only show a quantity. */
  accessibilityLabel: string;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/**
 * `style` is taken out of the rest so that it can be merged last, where it overrides the chosen
 * look.
 */
export function ChoiceTile({ title, price, isChosen, style, ...pressed }: ChoiceTileProps) {
  const styles = sheet(useKitColors());
  return (
    <Touchable
      haptics
      accessibilityRole="checkbox"
      aria-checked={isChosen}
      {...pressed}
      unstable_pressDelay={50}
      style={[styles.tile, isChosen && styles.chosen, style]}
    >
      <ResponsiveText style={[styles.title, isChosen && styles.chosenText]}>{title}</ResponsiveText>
      {price !== undefined && (
        <ResponsiveText style={[styles.price, isChosen && styles.chosenText]}>{price}</ResponsiveText>
      )}
    </Touchable>
  );
}

/**
 * The border is 1 wide in both states, so choosing a tile changes its colours but not its frame.
 */
const sheet = kitThemed(({ ActiveBackground, ActiveBorder, Border2, Light, Text }) =>
  StyleSheet.create({
    tile: {
      minHeight: Math.max(48, normalizeHeight(52)),
      alignItems: 'center',
      justifyContent: 'center',
      gap: normalizeHeight(2),
      paddingHorizontal: normalizeWidth(8),
      paddingVertical: normalizeHeight(6),
      borderWidth: 1,
      borderRadius: 8,
      borderColor: Border2,
      backgroundColor: Light,
      overflow: 'hidden',
    },
    chosen: { borderColor: ActiveBorder, backgroundColor: ActiveBackground },
    title: { fontSize: 13, fontWeight: '700', color: Text.SecondaryHeading, textAlign: 'center' },
    price: { fontSize: 13, fontWeight: '400', color: Text.TertiaryHeading },
    chosenText: { fontWeight: '700', color: Text.Focused },
  }),
);
