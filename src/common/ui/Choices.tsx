import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { themed, useColors } from './colors';
import { arrowsBetween, tabStop } from './keys';
import { PressArea } from './PressArea';

export type Choice<Value> = {
  value: Value;
  label: string;
  /** What a screen reader says in place of the label. */
  spokenLabel?: string;
  disabled?: boolean;
  testID?: string;
};

type ChoicesProps<Value> = {
  /** What is being chosen. */
  label: string;
  choices: readonly Choice<Value>[];
  value: Value | undefined;
  onChange: (value: Value) => void;
  /** Radio buttons, or the tabs of what is shown below them. */
  kind?: 'radio' | 'tab';
  /** Draws a choice; by default a radio button with its label. */
  draw?: (choice: Choice<Value>, isChosen: boolean) => ReactNode;
  style?: StyleProp<ViewStyle>;
  choiceStyle?: (isChosen: boolean) => StyleProp<ViewStyle>;
  testID?: string;
};

type RadioMarkProps = { isChosen: boolean; size?: number; dotSize?: number; color?: string };

/** The round mark alone, for rows that are pressed as a whole. */
export function RadioMark({ isChosen, size = 18, dotSize = 10, color }: RadioMarkProps) {
  const colors = useColors();
  const ink = color ?? colors.link;
  const round = (width: number) => ({ width, height: width, borderRadius: width / 2 });
  return (
    <View style={[styles.ring, round(size), { borderColor: isChosen ? ink : colors.controlBorder }]}>
      {isChosen && <View style={[round(dotSize), { backgroundColor: ink }]} />}
    </View>
  );
}

/** One of several, by finger, by ear, and by keyboard: Tab stops once at the group, the arrows move inside it. */
export function Choices<Value extends string | number>(props: ChoicesProps<Value>) {
  const { label, choices, value, onChange, kind = 'radio', draw } = props;
  const text = sheet(useColors());
  const chosen = choices.findIndex((choice) => choice.value === value);
  return (
    <View
      role={kind === 'tab' ? 'tablist' : 'radiogroup'}
      aria-label={label}
      style={props.style}
      testID={props.testID}
      {...arrowsBetween([kind])}
    >
      {choices.map((choice, index) => {
        const isChosen = index === chosen;
        return (
          <PressArea
            key={choice.value}
            role={kind}
            {...(kind === 'tab' ? { 'aria-selected': isChosen } : { 'aria-checked': isChosen })}
            accessibilityLabel={choice.spokenLabel ?? choice.label}
            disabled={choice.disabled}
            aria-disabled={choice.disabled}
            onPress={(event) => {
              // The group may stand on an area that can be pressed as well.
              event?.stopPropagation?.();
              onChange(choice.value);
            }}
            style={props.choiceStyle?.(isChosen) ?? styles.row}
            testID={choice.testID}
            {...tabStop(index === Math.max(chosen, 0))}
          >
            {draw?.(choice, isChosen) ?? (
              <>
                <RadioMark isChosen={isChosen} />
                <Text style={text.label}>{choice.label}</Text>
              </>
            )}
          </PressArea>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  ring: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
});

const sheet = themed((colors) =>
  StyleSheet.create({ label: { flexShrink: 1, fontSize: 14, color: colors.text } }),
);
