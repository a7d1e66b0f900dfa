import { Text } from 'react-native';
import { ButtonSpinner } from '../../../../common/ui/ButtonSpinner';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { midScreenStyles } from './midScreenStyles';

type MidScreenButtonProps = {
  label: string;
  onPress: () => void;
  isSecondary?: boolean;
  /** Shows a busy mark and ignores presses. */
  isBusy?: boolean;
  testID?: string;
};

export function MidScreenButton({
  label,
  onPress,
  isSecondary,
  isBusy = false,
  testID,
}: MidScreenButtonProps) {
  const colors = useColors();
  const styles = midScreenStyles(colors);
  return (
    <PressArea
      // Not `disabled`, because a disabled button would not get the focus when its sheet opens.
      onPress={isBusy ? undefined : onPress}
      aria-busy={isBusy}
      accessibilityLabel={label}
      style={isSecondary ? styles.secondary : styles.action}
      testID={testID}
    >
      {isBusy ? (
        <ButtonSpinner color={isSecondary ? colors.link : colors.onAction} />
      ) : (
        <Text style={isSecondary ? styles.secondaryText : styles.actionText}>{label}</Text>
      )}
    </PressArea>
  );
}
