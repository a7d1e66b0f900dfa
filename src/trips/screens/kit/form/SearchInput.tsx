import type { Ref } from 'react';
import { type TextInput as PlatformInput, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { InputSearchIcon } from './fieldIcons';
import { TextInput } from './TripsTextInput';

type SearchInputProps = {
  text?: string;
  placeholder: string;
  onChange: (id: string | undefined, text: string) => void;
  inputRef?: Ref<PlatformInput>;
  testID?: string;
};

export function SearchInput({ text, placeholder, onChange, inputRef, testID }: SearchInputProps) {
  const styles = sheet(useKitColors());
  return (
    <View style={styles.row}>
      <InputSearchIcon />
      <TextInput
        value={text}
        placeholder={placeholder}
        accessibilityLabel={placeholder}
        onChange={onChange}
        innerRef={inputRef}
        keyboardType="default"
        autoComplete="off"
        returnKeyType="search"
        style={styles.input}
        testID={testID}
      />
    </View>
  );
}

const sheet = kitThemed(({ Input }) =>
  StyleSheet.create({
    row: {
      height: Math.max(44, normalizeHeight(54)),
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(8),
      paddingHorizontal: normalizeWidth(12),
      borderRadius: 8,
      backgroundColor: Input.SearchBackground,
    },
    input: { fontSize: Math.max(14, normalizeHeight(14)), color: Input.Value },
  }),
);
