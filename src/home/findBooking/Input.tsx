import type { Ref } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { ErrorLine, errorProps, useInputFocus } from '../../common/form/FieldFrame';
import { themed, useColors } from '../../common/ui/colors';
import { Mark } from '../../common/ui/Mark';

type InputProps = TextInputProps & {
  title?: string;
  errorText?: string;
  ref?: Ref<TextInput>;
};

/** Text field with a tick, or with an error message if the value is invalid. */
export function Input({ title = '', value = '', errorText = '', ...settings }: InputProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const { hasFocus, events } = useInputFocus(settings);
  const name = settings.id ?? 'find-booking-input';
  return (
    <View>
      {title.trim() !== '' && <Text style={styles.title}>{title}</Text>}
      <View style={[styles.box, hasFocus && { borderColor: colors.link }, errorText !== '' && styles.wrong]}>
        <TextInput
          {...settings}
          {...events}
          {...errorProps(name, errorText)}
          value={value}
          placeholderTextColor={colors.textFaint}
          accessibilityLabel={settings.accessibilityLabel ?? settings.placeholder}
          style={styles.text}
        />
        {errorText !== '' && <Mark name="warning" size={20} color={colors.error} />}
        {errorText === '' && value !== '' && <Mark name="tick" size={20} color={colors.success} />}
      </View>
      <ErrorLine name={name} error={errorText} />
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    title: { marginBottom: 4, fontSize: 13, color: colors.textSoft },
    box: {
      minHeight: 50,
      flexDirection: 'row',
      alignItems: 'center',
      paddingRight: 12,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.controlBorder,
      backgroundColor: colors.card,
    },
    wrong: { borderColor: colors.error },
    text: {
      flex: 1,
      alignSelf: 'stretch',
      paddingHorizontal: 12,
      fontSize: 16,
      color: colors.text,
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
  }),
);
