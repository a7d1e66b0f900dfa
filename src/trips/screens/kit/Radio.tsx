import { StyleSheet, View } from 'react-native';
import { RadioMark } from '../../../common/ui/Choices';
import { Mark } from '../../../common/ui/Mark';
import { normalize } from '../../../common/ui/normalize';
import { Touchable } from '../../../kit/controls/Touchable';
import { useKitColors } from '../../../kit/theme/look';

type RadioProps = {
  selected?: boolean;
  /** Changes only the look. The caller decides whether a press still counts. */
  disabled?: boolean;
  /** If omitted, the radio only shows whether it is selected. */
  onSelect?: () => void;
  /** Names the option. Only needed if no text beside the radio can be pressed as well. */
  accessibilityLabel?: string;
  testID?: string;
};

/** Single radio button in the brand's colour. For a group, use `Choices`, which supports the arrow keys. */
export function Radio({
  selected = false,
  disabled,
  onSelect,
  accessibilityLabel,
  testID = 'ui-radio',
}: RadioProps) {
  const colors = useKitColors();
  const look = disabled && styles.disabled;
  const mark = (
    <RadioMark
      isChosen={selected}
      size={normalize(20)}
      dotSize={normalize(10)}
      color={disabled ? colors.Text.Disabled : colors.Primary}
    />
  );
  if (!onSelect)
    return (
      <View style={look} testID={testID}>
        {mark}
      </View>
    );
  return (
    <Touchable
      haptics
      onPress={onSelect}
      hitSlop={12}
      accessibilityRole="radio"
      aria-checked={selected}
      aria-disabled={disabled}
      accessibilityLabel={accessibilityLabel}
      style={[styles.radio, look]}
      testID={testID}
    >
      {mark}
    </Touchable>
  );
}

export function TickMark({ size = 18, color }: { size?: number; color?: string }) {
  const { Primary } = useKitColors();
  return <Mark name="tick" size={normalize(size)} weight={2.5} color={color ?? Primary} />;
}

const styles = StyleSheet.create({ radio: { borderRadius: 12 }, disabled: { opacity: 0.5 } });
