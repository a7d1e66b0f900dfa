/*
 * Shows a child's age in a box that opens a list of ages when pressed. The parent owns the age:
 * this component remembers only whether the list is open, passes a choice up through onChange and
 * shows it once it returns as a prop.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Option } from '../../common/tables/option';
import { withColon } from '../../common/text/withColon';
import { useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { Picker } from './Picker';
import type { Age } from './rooms';

type ChildAgeProps = {
  label: string;
  placeholder: string;
  age: Age;
  ages: readonly Option<Age>[];
  onChange(age: Age): void;
};

export function ChildAge({ label, placeholder, age, ages, onChange }: ChildAgeProps) {
  const { text: color } = useColors();
  const [isOpen, setOpen] = useState(false);
  // Compared as text, so 7 and "7" match. Without a match, the box shows the placeholder and the
  // list opens with no row checked.
  const chosen = ages.find(({ value }) => String(value) === String(age));
  return (
    <View style={styles.third}>
      <PressArea
        onPress={() => setOpen(true)}
        accessibilityLabel={chosen ? `${withColon(label)} ${chosen.text}` : label}
        style={styles.ageBox}
      >
        <Text style={[styles.age, { color }]}>{chosen?.text ?? placeholder}</Text>
        <Text style={{ color }}>▼</Text>
      </PressArea>
      {isOpen && (
        <Picker
          label={label}
          options={ages}
          selectedValue={chosen?.value}
          onSelect={(value) => {
            // The Picker does not close itself after a choice; it disappears because this unmounts
            // it.
            setOpen(false);
            onChange(value);
          }}
          closeHandler={() => setOpen(false)}
        />
      )}
    </View>
  );
}

/**
 * Three boxes take 99.99% of the width, so they fit side by side.
 */
const styles = StyleSheet.create({
  third: { width: '33.33%', padding: 4 },
  ageBox: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    borderWidth: 2,
    borderRadius: 5,
    borderColor: '#cacaca',
  },
  age: { flex: 1, fontSize: 14, paddingVertical: 4 },
});
