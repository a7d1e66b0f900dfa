import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type Point = { x: number; y: number };

export type GradientBoxProps = {
  /** One colour fills the box evenly. */
  colors: readonly string[];
  /** Where along the way each colour stands, from 0 to 1. */
  locations?: readonly number[];
  /** The two ends of the way, as shares of the box. */
  start?: Point;
  end?: Point;
  /** In place of the ends: clockwise from straight up, as on a web page. */
  angle?: number;
  /** Draws the plain box. */
  disableGradient?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

function endsOf(angle: number): { start: Point; end: Point } {
  const radians = (angle * Math.PI) / 180;
  const [x, y] = [Math.sin(radians) / 2, -Math.cos(radians) / 2];
  return { start: { x: 0.5 - x, y: 0.5 - y }, end: { x: 0.5 + x, y: 0.5 + y } };
}

/** A box with a gradient behind what it holds. */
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
  // The platform refuses more or fewer places than colours.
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
