import { Text } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { midScreenStyles } from './midScreenStyles';

type MidScreenButtonProps = { label: string; onPress: () => void; isSecond?: boolean; testID?: string };

/** A full-width answer to a question over the wait. */
export function MidScreenButton({ label, onPress, isSecond, testID }: MidScreenButtonProps) {
  const styles = midScreenStyles(useColors());
  return (
    <PressArea onPress={onPress} style={isSecond ? styles.secondary : styles.action} testID={testID}>
      <Text style={isSecond ? styles.secondaryText : styles.actionText}>{label}</Text>
    </PressArea>
  );
}
