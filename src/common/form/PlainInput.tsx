import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useColors } from '../ui/colors';
import { useInputFocus } from './FieldFrame';
import { formFieldStyles } from './formFieldStyles';

/** A text input without a surrounding `FieldBox`. With the focus it looks like the fields of a form. */
export function PlainInput({ style, ...props }: TextInputProps & { ref?: Ref<TextInput> }) {
  const { focused } = formFieldStyles(useColors());
  const { hasFocus, events } = useInputFocus(props);
  return <TextInput {...props} {...events} style={[style, hasFocus && focused]} />;
}
