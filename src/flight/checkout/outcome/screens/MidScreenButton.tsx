import { Text } from 'react-native';
import { ButtonSpinner } from '../../../../common/ui/ButtonSpinner';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { midScreenStyles } from './midScreenStyles';

type MidScreenButtonProps = {
  label: string;
  onPress: () => void;
  isSecond?: boolean;
  /** Shows a busy mark and ignores presses. */
  isBusy?: boolean;
  testID?: string;
};

export function MidScreenButton({ label, onPress, isSecond, isBusy = false, testID }: MidScreenButtonProps) {
  const colors = useColors();
  const styles = midScreenStyles(colors);
  return (
    <PressArea
      // Not `disabled`, so that a busy button still receives the focus first.
      onPress={isBusy ? undefined : onPress}
      aria-busy={isBusy}
      accessibilityLabel={label}
      style={isSecond ? styles.secondary : styles.action}
      testID={testID}
    >
      {isBusy ? (
        <ButtonSpinner color={isSecond ? colors.link : colors.onAction} />
      ) : (
        <Text style={isSecond ? styles.secondaryText : styles.actionText}>{label}</Text>
      )}
    </PressArea>
  );
}
