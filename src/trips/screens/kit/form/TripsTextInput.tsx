import type { ReactNode, Ref } from 'react';
import {
  TextInput as PlatformInput,
  type TextInputProps as PlatformProps,
  StyleSheet,
  View,
} from 'react-native';

export type TextInputProps = Pick<
  PlatformProps,
  | 'style'
  | 'inputAccessoryViewID'
  | 'placeholder'
  | 'autoFocus'
  | 'autoComplete'
  | 'autoCorrect'
  | 'underlineColorAndroid'
  | 'showSoftInputOnFocus'
  | 'numberOfLines'
  | 'editable'
  | 'placeholderTextColor'
  | 'onSubmitEditing'
  | 'onFocus'
  | 'onBlur'
  | 'testID'
  | 'keyboardType'
  | 'maxLength'
  | 'secureTextEntry'
  | 'returnKeyType'
  | 'accessibilityLabel'
  | 'accessibilityHint'
> & {
  id?: string;
  value?: string | number | null;
  onChange?: (id: string | undefined, text: string) => void;
  /** Called when a finger touches the input. */
  onPress?: () => void;
  disable?: boolean;
  /** Rendered before the input. */
  image?: ReactNode;
  innerRef?: Ref<PlatformInput>;
};

export function TextInput({
  id,
  value,
  onChange,
  onPress,
  disable,
  editable,
  image,
  innerRef,
  style,
  placeholderTextColor = '#6E7A9A',
  keyboardType = 'email-address',
  autoCorrect = true,
  ...passedOn
}: TextInputProps) {
  return (
    <View style={styles.row}>
      {image}
      <PlatformInput
        {...passedOn}
        ref={innerRef}
        value={value === undefined || value === null ? '' : String(value)}
        onChangeText={(text) => onChange?.(id, text)}
        onPressIn={onPress}
        editable={!disable && editable !== false}
        placeholderTextColor={placeholderTextColor}
        keyboardType={keyboardType}
        autoCapitalize="none"
        autoCorrect={autoCorrect}
        allowFontScaling={false}
        style={[styles.input, style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  // No outline, because the box around the input shows the focus.
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingVertical: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
