import { StyleSheet, View } from 'react-native';
import { normalize } from '../../../common/normalize';
import { RadioMark } from '../../../common/ui/Choices';
import { Mark } from '../../../common/ui/Mark';
import { Touchable } from '../../../kit/controls/Touchable';
import { useKitColors } from '../../../kit/theme/look';

type RadioProps = {
  selected?: boolean;
  /** Only looks so: whether a press still counts is for the caller to say. */
  disabled?: boolean;
  /** Without it the radio only shows what is chosen. */
  onSelect?: () => void;
  /** What is chosen by it, where no text beside it is pressed as well. */
  accessibilityLabel?: string;
  testID?: string;
};

/** One radio button in the brand's colour. For a whole group take `Choices`, which knows the arrow keys. */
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

/** A tick in the brand's colour, beside what is chosen or done. */
export function TickMark({ size = 18, color }: { size?: number; color?: string }) {
  const { Primary } = useKitColors();
  return <Mark name="tick" size={normalize(size)} weight={2.5} color={color ?? Primary} />;
}

const styles = StyleSheet.create({ radio: { borderRadius: 12 }, disabled: { opacity: 0.5 } });
