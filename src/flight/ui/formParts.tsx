import type { Ref } from 'react';
import { StyleSheet, Text, type TextInput, type TextInputProps } from 'react-native';
import { PlainInput } from '../../common/form/PlainInput';
import { ButtonSpinner } from '../../common/ui/ButtonSpinner';
import { useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { useSkin } from './skins/airSkin';
import { commonStyles } from './styles/commonStyles';

type TextFieldProps = TextInputProps & { placeholder: string; ref?: Ref<TextInput> };

/** Text field without auto-correction and auto-capitalisation. The placeholder is also the accessibility label. */
export function TextField(props: TextFieldProps) {
  return (
    <PlainInput
      {...props}
      accessibilityLabel={props.placeholder}
      placeholderTextColor={useColors().textNote}
      autoCorrect={false}
      autoCapitalize="none"
      style={[styles.field, useSkin().inputStyle]}
    />
  );
}

type CtaButtonProps = { label: string; onPress: () => void; isBusy?: boolean; testID?: string };

/** Full-width button for the main action of a form or pop-up. */
export function CtaButton({ label, onPress, isBusy = false, testID }: CtaButtonProps) {
  return (
    <PressArea
      style={[styles.button, commonStyles.buttonColor]}
      onPress={onPress}
      aria-busy={isBusy}
      testID={testID}
    >
      <Text style={commonStyles.button}>{label}</Text>
      {isBusy && <ButtonSpinner color="white" style={styles.busy} />}
    </PressArea>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 48,
    borderWidth: 1,
    borderRadius: 4,
    paddingHorizontal: 12,
    marginTop: 16,
    fontSize: 16,
  },
  button: { borderRadius: 4, marginTop: 16, paddingHorizontal: 12 },
  busy: { position: 'absolute', top: 0, bottom: 0, right: 16 },
});
