/*
 * Draws the frame shared by the steps of the tour: a pointer, a title, a text, a sample picture
 * and a row of buttons. Each step passes its own content and button handlers, and the card only
 * lays them out and fades itself in.
 */
import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { useFadeIn } from './animations';

/**
 * The index is the number of the step whose button was pressed, counted from 0.
 */
export type StepHandler = (index: number) => void;
/**
 * The testID is also the React key, so it has to be unique within a card.
 */
type Control = { text: string; testID: string; onPress: () => void; isSecondary?: boolean };

type CardProps = {
  title: string;
  text: string;
  controls: Control[];
  style?: StyleProp<ViewStyle>;
  pointerStyle?: StyleProp<ViewStyle>;
  /**
   * Wrapped in a view that is hidden from screen readers, so anything they need must be in the
   * title, the text or the controls.
   */
  children: ReactNode;
};

/**
 * Shared by the card and its pointer, so that the two look like one shape.
 */
const BACKGROUND = '#e6e6e6';

/**
 * A square of 30 turned by 45 degrees, of which only the upper corner shows. Its centre lies 3
 * below the card's edge and half its diagonal is about 21, so the tip stands out by roughly 18.
 */
export const Pointer = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.pointer, style]} />
);

/** Card for one step of the tour, with a pointer to the element that the step explains. */
export function Card({ title, text, controls, style, pointerStyle, children }: CardProps) {
  // Applied after the caller's style, so an opacity given there has no effect.
  const opacity = useFadeIn();
  const { link } = useColors();
  return (
    <Animated.View style={[styles.card, style, { opacity }]}>
      <Pointer style={pointerStyle} />
      <Text style={styles.title} accessibilityRole="header">
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
      <View aria-hidden>{children}</View>
      <View style={[styles.controls, controls.length === 1 && styles.alone]}>
        {controls.map(({ text: label, testID, onPress, isSecondary }) => (
          <PressArea key={testID} testID={testID} onPress={onPress} hitSlop={10} style={styles.control}>
            <Text style={[styles.label, { color: isSecondary ? '#51555E' : link }]}>{label}</Text>
          </PressArea>
        ))}
      </View>
    </Animated.View>
  );
}

/**
 * Two buttons are pushed to the opposite ends of the row, and a single one is moved to the right,
 * where the button for the next step otherwise is.
 */
const styles = StyleSheet.create({
  card: {
    width: '75%',
    alignSelf: 'center',
    marginTop: 16,
    padding: 16,
    borderRadius: 12,
    backgroundColor: BACKGROUND,
  },
  pointer: {
    position: 'absolute',
    top: -12,
    alignSelf: 'center',
    width: 30,
    height: 30,
    borderTopLeftRadius: 4,
    backgroundColor: BACKGROUND,
    transform: [{ rotate: '45deg' }],
  },
  title: { fontSize: 15, fontWeight: 'bold', color: '#313541' },
  text: { fontSize: 13, lineHeight: 18, color: '#313541', marginTop: 6, marginBottom: 12 },
  controls: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
  alone: { justifyContent: 'flex-end' },
  control: { minHeight: 34, justifyContent: 'center' },
  label: { fontSize: 15, fontWeight: 'bold' },
});
