import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useColors } from '../ui/colors';
import { useInputFocus } from './FieldFrame';
import { formFieldStyles } from './formFieldStyles';

/** A line of text that is a box by itself. Where somebody types, it looks as the fields of a form do. */
export function PlainInput({ style, ...props }: TextInputProps & { ref?: Ref<TextInput> }) {
  const { focused } = formFieldStyles(useColors());
  const { hasFocus, events } = useInputFocus(props);
  return <TextInput {...props} {...events} style={[style, hasFocus && focused]} />;
}
