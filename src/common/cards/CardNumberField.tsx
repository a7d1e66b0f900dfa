import { type RefObject, useRef, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import { FieldBox } from '../form/FieldFrame';
import { FormField } from '../form/FormField';
import { formFieldStyles } from '../form/formFieldStyles';
import { normalizeCardNumber } from '../form/normalisers';
import { withColon } from '../text/withColon';
import { useColors } from '../ui/colors';
import { PressArea } from '../ui/PressArea';
import { useIsPicture } from '../ui/snapshotPage';

/** Replaces all but the last four digits with stars. */
export const maskCardNumber = (cardNumber: string): string =>
  cardNumber.replace(/\s/g, '').replace(/.(?=.{4})/g, '*');

/** Maximum length: 19 digits in groups of four. */
const LONGEST = 23;

type CardNumberFieldProps = {
  /** Path of the card number in the form's values. */
  name: string;
  label: string;
  /** Returns an error message, if any, and reports through `onValidity` whether the number is valid. */
  validate: (cardNumber: string, onValidity: (isValid: boolean) => void) => string | undefined;
  isCapture?: boolean;
};

/** Once the field is left, a valid number is masked except for its last digits. Pressing it allows changes again. */
export function CardNumberField({ name, label, validate, ...props }: CardNumberFieldProps) {
  const isCapture = useIsPicture(props.isCapture);
  const { getValues } = useFormContext();
  const fields = formFieldStyles(useColors());
  const input = useRef<TextInput>(null);
  const [isValid, setValid] = useState(false);
  const [isBlurred, setBlurred] = useState(false);
  const [isPrefilled, setPrefilled] = useState(() => Boolean(getValues(name)));
  const showEncryptCardFiled = isCapture || (isValid && isBlurred) || isPrefilled;

  const enableCardNumber = () => {
    setBlurred(false);
    setPrefilled(false);
    focusSoon(input);
  };
  const check = (value: string) => {
    const error = validate(value, setValid);
    // A number entered earlier may not be accepted for the current fare.
    if (error) setPrefilled(false);
    return error;
  };

  const maskedNumber = maskCardNumber(getValues(name) ?? '');
  return (
    <>
      {showEncryptCardFiled && (
        <PressArea
          onPress={enableCardNumber}
          disabled={isCapture}
          accessibilityLabel={`${withColon(label)} ${maskedNumber.slice(-4)}`}
          testID="masked-card-number"
        >
          <FieldBox labelPosition="inside" status={isPrefilled || isCapture ? '' : 'correct'}>
            <View style={fields.selectText}>
              <Text style={fields.dropDownLabel}>{label}</Text>
              <Text style={fields.chosen}>{maskedNumber}</Text>
            </View>
          </FieldBox>
        </PressArea>
      )}
      <View style={showEncryptCardFiled && styles.hidden}>
        <FormField
          name={name}
          fieldType="input"
          label={label}
          validate={check}
          meta={{
            keyboardType: 'numeric',
            returnKeyType: 'done',
            autoComplete: 'cc-number',
            maxLength: LONGEST,
            normalize: normalizeCardNumber,
            onFocusOut: () => setBlurred(true),
            onFocus: () => setBlurred(false),
            customref: input,
          }}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });

/** Focuses the field after the next render, since it is hidden until then. */
function focusSoon(input: RefObject<TextInput | null>): void {
  requestAnimationFrame(() => input.current?.focus());
}
