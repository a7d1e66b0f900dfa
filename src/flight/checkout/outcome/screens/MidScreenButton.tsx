import { Text } from 'react-native';
import { BusyMark } from '../../../../common/ui/BusyMark';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { midScreenStyles } from './midScreenStyles';

type MidScreenButtonProps = {
  label: string;
  onPress: () => void;
  isSecond?: boolean;
  /** Not to be pressed now: something is loading, or on its way. */
  isBusy?: boolean;
  testID?: string;
};

/** A full-width answer to a question over the wait. */
export function MidScreenButton({ label, onPress, isSecond, isBusy = false, testID }: MidScreenButtonProps) {
  const colors = useColors();
  const styles = midScreenStyles(colors);
  return (
    <PressArea
      // It stays what the focus finds first.
      onPress={isBusy ? undefined : onPress}
      aria-busy={isBusy}
      accessibilityLabel={label}
      style={isSecond ? styles.secondary : styles.action}
      testID={testID}
    >
      {isBusy ? (
        <BusyMark color={isSecond ? colors.link : colors.onAction} />
      ) : (
        <Text style={isSecond ? styles.secondaryText : styles.actionText}>{label}</Text>
      )}
    </PressArea>
  );
}
