/*
 * Renders a themed copy button that leaves the copying itself, and any feedback about it, to the
 * caller's `onPress`.
 */
import { StyleSheet } from 'react-native';
import { normalize } from '../../../common/ui/normalize';
import { lineDrawing } from '../../../kit/controls/controlDrawings';
import { Touchable } from '../../../kit/controls/Touchable';
import { useKitColors } from '../../../kit/theme/look';

const Copy = lineDrawing('M9 9H20V21H9ZM5 15H4V3H15V5', '#006EE3', 1.8);

/**
 * `height` and `width` are sizes before `normalize`, and they scale the drawing but not the
 * padding around it.
 */
type CopyIconProps = { onPress: () => void; height?: number; width?: number; testID?: string };

export function CopyIcon({ onPress, height = 18, width = 18, testID = 'copy-icon' }: CopyIconProps) {
  const { Primary } = useKitColors();
  return (
    <Touchable
      haptics
      onPress={onPress}
      style={styles.icon}
      hitSlop={10}
      accessibilityLabel={globalThis.iLn.SelfServeResources.CopyNumber}
      testID={testID}
    >
      <Copy height={normalize(height)} width={normalize(width)} color={Primary} />
    </Touchable>
  );
}

/**
 * Where `normalize` leaves 18 unchanged, the touch area is 18 + 2 × 13 = 44, of which 28 counts in
 * the layout.
 */
const styles = StyleSheet.create({
  // Large enough for a finger. The negative margin reduces the space that the touch area takes in the layout.
  icon: { padding: 13, margin: -8, borderRadius: 8, overflow: 'hidden' },
});
