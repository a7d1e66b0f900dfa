import { StyleSheet, View } from 'react-native';
import { normalize } from '../../../common/ui/normalize';
import { lineDrawing } from '../../../kit/controls/controlDrawings';
import { Touchable } from '../../../kit/controls/Touchable';

const Bin = lineDrawing('M4 7H20M9 7V4H15V7M6 7L7 20H17L18 7M10 11V16M14 11V16', '#63767E', 1.75);

type DeleteIconProps = {
  height?: number;
  width?: number;
  color?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Names the item that the press removes. */
  accessibilityLabel: string;
  testID?: string;
};

export function DeleteIcon({
  height = 16,
  width = 16,
  color,
  testID = 'delete-icon',
  ...props
}: DeleteIconProps) {
  return (
    <Touchable
      haptics
      onPress={props.onPress}
      disabled={props.disabled}
      accessibilityLabel={props.accessibilityLabel}
      style={styles.area}
      testID={testID}
    >
      <View style={styles.picture}>
        <Bin height={normalize(height)} width={normalize(width)} color={color} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  picture: { padding: normalize(10) },
});
