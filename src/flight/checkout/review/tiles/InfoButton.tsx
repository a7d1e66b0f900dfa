import { StyleSheet } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { Alert } from '../../../ui/uiUtils';

const REACH = 30;

/** A sign beside a text that explains it in an alert. */
export function InfoButton({ title, message }: { title: string; message: string }) {
  const { link } = useColors();
  return (
    <PressArea
      onPress={() => Alert.alert(title, message)}
      accessibilityLabel={`info: ${title}`}
      hitSlop={REACH}
      style={styles.area}
    >
      <Mark name="info" size={16} color={link} />
    </PressArea>
  );
}

const styles = StyleSheet.create({
  area: { minWidth: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center' },
});
