import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { type Choice, Choices, RadioMark } from '../../../common/ui/Choices';
import { themed, useColors } from '../../../common/ui/colors';
import { logEvent } from '../../analytics/logEvent';
import uiUtils from '../../ui/uiUtils';
import { useFieldPlace } from './FieldFrame';
import type { InputProps } from './fieldTypes';
import type { BoundField } from './useField';

export function GenderInput({ name, look, bound }: InputProps & { bound: BoundField }) {
  const styles = sheet(useColors());
  // Who comes from the field before has nothing to type here, and must not be led past it.
  const { view } = useFieldPlace(name, Keyboard.dismiss);
  const { Gender, Male, Female } = globalThis.iLn.TravelerResources;
  const isAbove = look === 'above';
  const choices: Choice<string>[] = [
    { value: '1', label: Male, spokenLabel: Male.toLowerCase(), testID: 'maleRadioInput' },
    { value: '2', label: Female, spokenLabel: Female.toLowerCase(), testID: 'femaleRadioInput' },
  ];
  return (
    <View ref={view} collapsable={false} style={!isAbove && styles.row}>
      <Text style={isAbove ? styles.title : styles.label} aria-hidden>
        {Gender}
      </Text>
      <Choices
        label={Gender}
        style={styles.choices}
        choices={choices}
        value={bound.field.value as string}
        onChange={(Value) => {
          logEvent({ Action: `${uiUtils.getValidLogName(Gender)}-change`, Value });
          bound.change(Value);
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
