import type { ReactNode } from 'react';
import { type Insets, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { themed, useColors } from './colors';
import { Mark } from './Mark';
import { PressArea } from './PressArea';

type CheckBoxProps = {
  isChecked: boolean;
  onChange: (isChecked: boolean) => void;
  /** Screen reader label. Also shown beside the box, unless `children` replace it. */
  label: string;
  children?: ReactNode;
  disabled?: boolean;
  /** Marks the box as an error because it has not been ticked. */
  isInvalid?: boolean;
  style?: StyleProp<ViewStyle>;
  hitSlop?: Insets | number;
  testID?: string;
};

/** The box alone, for rows that are pressed as a whole. */
export function CheckMark({ isChecked, isInvalid }: Pick<CheckBoxProps, 'isChecked' | 'isInvalid'>) {
  const colors = useColors();
  const styles = sheet(colors);
  return (
    <View style={[styles.box, isChecked && styles.checked, isInvalid && styles.wrong]}>
      {isChecked && <Mark name="tick" color={colors.onAccent} size={14} weight={3} />}
    </View>
  );
}

export function CheckBox({
  isChecked,
  onChange,
  label,
  children,
  disabled,
  isInvalid,
  ...props
}: CheckBoxProps) {
  const styles = sheet(useColors());
  return (
    <PressArea
      role="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={label}
      accessibilityState={{ checked: isChecked, disabled }}
      disabled={disabled}
      onPress={() => onChange(!isChecked)}
      hitSlop={props.hitSlop}
      style={[styles.row, disabled && styles.disabled, props.style]}
      testID={props.testID}
    >
      <CheckMark isChecked={isChecked} isInvalid={isInvalid} />
      {children ?? <Text style={styles.label}>{label}</Text>}
    </PressArea>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
    box: {
      width: 18,
      height: 18,
      borderWidth: 2,
      borderRadius: 3,
      borderColor: colors.controlBorder,
      backgroundColor: colors.card,
      alignItems: 'center',
      justifyContent: 'center',
    },
    checked: { borderColor: colors.accent, backgroundColor: colors.accent },
    wrong: { borderColor: colors.error },
    disabled: { opacity: 0.5 },
    label: { flex: 1, fontSize: 14, color: colors.text },
  }),
);
