import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { hostTheme } from './hostTheme';

const drawings = {
  home: 'M3 11.5 12 4l9 7.5M5.5 10v9.5h4.5v-6h4v6h4.5V10',
  trips: 'M4 8h16v11.5H4zM9 8V5.5h6V8M4 13h16',
  account: 'M12 12a4 4 0 1 0 0-8 4 4 0 0 0 0 8zM4.5 20c1.2-3.6 4-5 7.5-5s6.3 1.4 7.5 5',
  back: 'M15 5l-7 7 7 7',
  close: 'M6 6l12 12M18 6 6 18',
};

export function Icon({
  name,
  color,
  size = 24,
}: {
  name: keyof typeof drawings;
  color: string;
  size?: number;
}) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
      <Path
        d={drawings[name]}
        stroke={color}
        strokeWidth={1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

type PressProps = { label: string; onPress: () => void; isPrimary?: boolean; selected?: boolean };

export function Button({ label, onPress, isPrimary, selected }: PressProps) {
  const colors = hostTheme();
  const isFilled = isPrimary || selected;
  return (
    <Pressable
      {...(selected === undefined ? { role: 'button' } : { role: 'radio', 'aria-checked': selected })}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        {
          borderColor: isFilled ? colors.strong : colors.line,
          backgroundColor: isFilled ? colors.strong : colors.card,
        },
        isPrimary && styles.wide,
        pressed && styles.pressed,
      ]}
    >
      <Text style={[styles.buttonText, { color: isFilled ? '#fff' : colors.text }]}>{label}</Text>
    </Pressable>
  );
}

export function Card({ title, children }: { title?: string; children: ReactNode }) {
  const colors = hostTheme();
  return (
    <View style={[styles.card, { backgroundColor: colors.card, borderColor: colors.line }]}>
      {title && <Text style={[styles.cardTitle, { color: colors.text }]}>{title}</Text>}
      {children}
    </View>
  );
}

export const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    borderRadius: 22,
    borderWidth: 1,
    paddingHorizontal: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
  wide: { alignSelf: 'stretch', borderRadius: 12 },
  pressed: { opacity: 0.7 },
  buttonText: { fontSize: 15, fontWeight: '600', textAlign: 'center' },
  card: { borderRadius: 16, borderWidth: 1, padding: 16, gap: 12 },
  cardTitle: { fontSize: 17, fontWeight: '700' },
});
