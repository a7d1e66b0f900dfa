import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { type Choice, Choices, RadioMark } from '../ui/Choices';
import { themed, useColors } from '../ui/colors';
import { useFieldPlace } from './FieldFrame';
import { useFormKit } from './FormKit';
import type { InputProps } from './fieldTypes';
import type { BoundField } from './useField';

const testIDs: Readonly<Record<string, string>> = { 1: 'maleRadioInput', 2: 'femaleRadioInput' };

export function GenderInput({ name, label, labelPosition, meta, bound }: InputProps & { bound: BoundField }) {
  const styles = sheet(useColors());
  // The previous field must not skip this one when it moves the focus on. There is nothing to type here, so the
  // keyboard closes.
  const { view } = useFieldPlace(name, Keyboard.dismiss);
  const { reportField } = useFormKit();
  const isAbove = labelPosition === 'above';
  const choices: Choice<string>[] = (meta?.options ?? []).map(({ value, text }) => ({
    value,
    label: text,
    spokenLabel: text.toLowerCase(),
    testID: testIDs[value],
  }));
  return (
    <View ref={view} collapsable={false} style={!isAbove && styles.row}>
      <Text style={isAbove ? styles.title : styles.label} aria-hidden>
        {label}
      </Text>
      <Choices
        label={label}
        style={styles.choices}
        choices={choices}
        value={bound.field.value as string}
        onChange={(value) => {
          reportField(label, value);
          bound.change(value);
        }}
        draw={({ label }, isChosen) => (
          <>
            <RadioMark isChosen={isChosen} size={isAbove ? 18 : 16} />
            <Text style={styles.label}>{label}</Text>
          </>
        )}
      />
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 24 },
    choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 32 },
    title: { fontSize: 14, fontWeight: 'bold', color: colors.text },
    label: { fontSize: 14, color: colors.text },
  }),
);
