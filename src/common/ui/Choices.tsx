import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { themed, useColors } from './colors';
import { arrowsBetween, tabStop } from './keys';
import { PressArea } from './PressArea';

export type Choice<Value> = {
  value: Value;
  label: string;
  /** Screen reader label. Defaults to `label`. */
  spokenLabel?: string;
  disabled?: boolean;
  testID?: string;
};

type ChoicesProps<Value, Row extends Choice<Value>> = {
  /** Screen reader name of the group. */
  label: string;
  choices: readonly Row[];
  value: Value | undefined;
  onChange: (value: Value) => void;
  /** Radio buttons, or tabs for the content below them. */
  kind?: 'radio' | 'tab';
  /** Renders a choice. Defaults to a radio button with its label. */
  draw?: (choice: Row, isChosen: boolean) => ReactNode;
  style?: StyleProp<ViewStyle>;
  choiceStyle?: (isChosen: boolean) => StyleProp<ViewStyle>;
  /** Puts the choices in a row that scrolls sideways and keeps the selected choice visible. */
  scrolls?: boolean;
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

/** Width of the previous choice that stays visible beside the selected one. */
const PEEK = 40;

/** Keeps the selected choice of a scrolling row visible, even if it was selected elsewhere. */
function useInSight(chosen: number) {
  const row = useRef<ScrollView>(null);
  const places = useRef<number[]>([]).current;
  useEffect(() => {
    const x = places[chosen];
    if (x !== undefined) row.current?.scrollTo({ x: Math.max(0, x - PEEK), animated: true });
  }, [chosen, places]);
  const place = (index: number, x: number) => {
    places[index] = x;
    if (index === chosen) row.current?.scrollTo({ x: Math.max(0, x - PEEK), animated: false });
  };
  return { row, place };
}

/** The group is a single Tab stop, and the arrow keys move inside it. */
export function Choices<Value extends string | number, Row extends Choice<Value> = Choice<Value>>(
  props: ChoicesProps<Value, Row>,
) {
  const { label, choices, value, onChange, kind = 'radio', draw } = props;
  const text = sheet(useColors());
  const chosen = choices.findIndex((choice) => choice.value === value);
  const { row, place } = useInSight(chosen);
  const group = (
    <View
      role={kind === 'tab' ? 'tablist' : 'radiogroup'}
      aria-label={label}
      style={[props.scrolls && styles.scrolled, props.style]}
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
              // The group may be inside another pressable area.
              event?.stopPropagation?.();
              onChange(choice.value);
            }}
            style={props.choiceStyle?.(isChosen) ?? styles.row}
            testID={choice.testID}
            onLayout={props.scrolls ? ({ nativeEvent }) => place(index, nativeEvent.layout.x) : undefined}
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
  if (!props.scrolls) return group;
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.wide}
    >
      {group}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  wide: { minWidth: '100%' },
  scrolled: { flexDirection: 'row', flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  ring: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
});

const sheet = themed((colors) =>
  StyleSheet.create({ label: { flexShrink: 1, fontSize: 14, color: colors.text } }),
);
