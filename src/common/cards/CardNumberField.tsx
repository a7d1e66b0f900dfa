import { type RefObject, useRef, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import { FieldBox } from '../form/FieldFrame';
import { FormField } from '../form/FormField';
import { formFieldStyles } from '../form/formFieldStyles';
import { normalizeCardNumber } from '../form/normalisers';
import { useColors } from '../ui/colors';
import { PressArea } from '../ui/PressArea';
import { useIsPicture } from '../ui/stillPage';
import { withColon } from '../withColon';

/** All but the last four digits as stars. */
export const maskCardNumber = (cardNumber: string): string =>
  cardNumber.replace(/\s/g, '').replace(/.(?=.{4})/g, '*');

/** 19 digits in groups of four. */
const LONGEST = 23;

type CardNumberFieldProps = {
  /** The path of the number among the form's values. */
  name: string;
  label: string;
  /** Answers what is wrong, and tells whether the number is good. */
  validate: (cardNumber: string, onValidity: (isValid: boolean) => void) => string | undefined;
  isCapture?: boolean;
};

/** Once a good number was left, only its end can be read; a press brings it back to be changed. */
export function CardNumberField({ name, label, validate, ...props }: CardNumberFieldProps) {
  const isCapture = useIsPicture(props.isCapture);
  const { getValues } = useFormContext();
  const fields = formFieldStyles(useColors());
  const input = useRef<TextInput>(null);
  const [isValid, setValid] = useState(false);
  const [isLeft, setLeft] = useState(false);
  const [isPrefilled, setPrefilled] = useState(() => Boolean(getValues(name)));
  const showEncryptCardFiled = isCapture || (isValid && isLeft) || isPrefilled;

  const enableCardNumber = () => {
    setLeft(false);
    setPrefilled(false);
    focusSoon(input);
  };
  const check = (value: string) => {
    const error = validate(value, setValid);
    // A number from before may not fit the fare of now.
    if (error) setPrefilled(false);
    return error;
  };

  const shown = maskCardNumber(getValues(name) ?? '');
  return (
    <>
      {showEncryptCardFiled && (
        <PressArea
          onPress={enableCardNumber}
          disabled={isCapture}
          accessibilityLabel={`${withColon(label)} ${shown.slice(-4)}`}
          testID="masked-card-number"
        >
          <FieldBox look="inside" status={isPrefilled || isCapture ? '' : 'correct'}>
            <View style={fields.selectText}>
              <Text style={fields.dropDownLabel}>{label}</Text>
              <Text style={fields.chosen}>{shown}</Text>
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
            onFocusOut: () => setLeft(true),
            onFocus: () => setLeft(false),
            customref: input,
          }}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });

/** The field can take the focus once it is drawn again. */
function focusSoon(input: RefObject<TextInput | null>): void {
  requestAnimationFrame(() => input.current?.focus());
}
