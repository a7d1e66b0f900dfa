import { useRef } from 'react';
import { Platform, TextInput, View } from 'react-native';
import { writeMask } from '../time/moments';
import { useColors } from '../ui/colors';
import { useIsPicture } from '../ui/snapshotPage';
import { errorProps, FieldBox, LabelAbove, useFieldPlace, useInputFocus } from './FieldFrame';
import { useFormKit } from './FormKit';
import type { InputProps } from './fieldTypes';
import { formFieldStyles } from './formFieldStyles';
import { MASKED, maskText } from './masks';
import type { BoundField } from './useField';

type TextFieldProps = InputProps & { bound: BoundField };

// A keyboard without suggestions.
const PLAIN_KEYBOARD = Platform.OS === 'android' ? 'visible-password' : 'default';

/** A text input, also for dates that are typed. */
export function Input(props: TextFieldProps) {
  const { name, label, labelPosition, meta = {}, disabled, maskType, maskData, fieldType, bound } = props;
  const isCapture = useIsPicture(props.isCapture);
  const { options: _, onChange, forceUpdate, normalize, onFocusOut, customref, ...settings } = meta;
  const { field, change, error, errorClass } = bound;
  const colors = useColors();
  const styles = formFieldStyles(colors);
  const input = useRef<TextInput>(null);
  const { reportField } = useFormKit();
  const { view, goOn } = useFieldPlace(name, disabled ? undefined : () => input.current?.focus());
  const { hasFocus, events } = useInputFocus(settings);
  const status = props.isNarrow ? '' : errorClass;
  const isDate = fieldType === 'dob' || fieldType === 'exp';
  const value = String(field.value ?? '');
  const keyboardType = settings.keyboardType ?? (isDate ? undefined : PLAIN_KEYBOARD);

  const type = (text: string) => {
    // Dates are not normalised while deleting. Otherwise the slashes that are added automatically could not be deleted.
    const isDeletion = isDate && value.length > text.length;
    change(normalize && !isDeletion ? normalize(text) : text);
    if (forceUpdate && !isDate) onChange?.(text);
  };
  const end = (text: string) => {
    reportField(label);
    if (isDate) return;
    onFocusOut?.(text);
    onChange?.(text);
  };
  const expiryMask = fieldType === 'exp' ? writeMask('MM/YY') : undefined;

  return (
    <View ref={view} collapsable={false}>
      <LabelAbove labelPosition={labelPosition} label={label} />
      <FieldBox
        labelPosition={labelPosition}
        status={status}
        isInvalid={errorClass === 'error'}
        hasFocus={hasFocus}
        disabled={disabled}
        leading={props.leading}
        trailing={props.trailing}
      >
        <TextInput
          autoCorrect={false}
          autoCapitalize="none"
          spellCheck={false}
          autoComplete="off"
          returnKeyType={keyboardType === 'numeric' ? 'done' : 'next'}
          onSubmitEditing={goOn}
          placeholder={labelPosition === 'above' ? expiryMask : label}
          placeholderTextColor={colors.textFaint}
          accessibilityLabel={label}
          value={isCapture ? (isDate ? MASKED : maskText(maskData, maskType)) : value}
          {...settings}
          keyboardType={keyboardType}
          {...errorProps(name, error)}
          editable={!disabled && !isCapture}
          ref={(element) => {
            input.current = element;
            field.ref(element);
            if (customref) customref.current = element;
          }}
          onChangeText={type}
          onFocus={events.onFocus}
          onBlur={(event) => {
            events.onBlur?.(event);
            field.onBlur();
            end(value);
          }}
          style={[styles.text, status && styles.besideSign]}
        />
      </FieldBox>
    </View>
  );
}
