import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useColors } from '../ui/colors';
import { useFocus } from './FieldFrame';
import { formFieldStyles } from './formFieldStyles';

/** A line of text that is a box by itself. Where somebody types, it looks as the fields of a form do. */
export function PlainInput({ style, onFocus, onBlur, ...props }: TextInputProps & { ref?: Ref<TextInput> }) {
  const { focused } = formFieldStyles(useColors());
  const focus = useFocus();
  return (
    <TextInput
      {...props}
      style={[style, focus.hasFocus && focused]}
      onFocus={(event) => {
        focus.onFocus();
        onFocus?.(event);
      }}
      onBlur={(event) => {
        focus.endFocus();
        onBlur?.(event);
      }}
    />
  );
}
