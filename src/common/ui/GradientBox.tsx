import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type Point = { x: number; y: number };

export type GradientBoxProps = {
  /** One colour fills the box evenly. */
  colors: readonly string[];
  /** Position of each colour along the gradient, from 0 to 1. */
  locations?: readonly number[];
  /** Start and end of the gradient, as fractions of the box's size. */
  start?: Point;
  end?: Point;
  /** Replaces `start` and `end`: degrees clockwise from straight up, as in CSS. */
  angle?: number;
  disableGradient?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

function endsOf(angle: number): { start: Point; end: Point } {
  const radians = (angle * Math.PI) / 180;
  const [x, y] = [Math.sin(radians) / 2, -Math.cos(radians) / 2];
  return { start: { x: 0.5 - x, y: 0.5 - y }, end: { x: 0.5 + x, y: 0.5 + y } };
}

export function GradientBox({
  colors,
  locations,
  angle,
  disableGradient,
  style,
  children,
  ...ends
}: GradientBoxProps) {
  if (disableGradient) return <View style={style}>{children}</View>;
  const stops = colors.length === 1 ? [colors[0]!, colors[0]!] : colors;
  // The platform requires exactly one location per colour.
  const places = locations && stops.map((_, index) => locations[index] ?? 1);
  return (
    <LinearGradient
      colors={stops as unknown as readonly [string, string]}
      locations={places as unknown as readonly [number, number] | undefined}
      {...(angle === undefined ? ends : endsOf(angle))}
      style={style}
    >
      {children}
    </LinearGradient>
  );
}
