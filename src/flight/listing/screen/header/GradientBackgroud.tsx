import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SECOND_BRAND_PORTAL } from '../../../../common/tables/portals';

type Stops = readonly [string, string, ...string[]];

type GradientProps = {
  children?: ReactNode;
  disableGradient?: boolean;
  colors?: readonly string[];
  style?: StyleProp<ViewStyle>;
  /** Where along the way each colour stands. */
  locations?: readonly number[];
  /** From the upper right to the lower left, or straight down. */
  direction?: 'diagonal' | 'down';
};

const BRAND_BLUE = ['#002C82', '#011D54', '#1A085D'];
const ENDS = {
  diagonal: { start: { x: 0.7324, y: 0 }, end: { x: 0, y: 1 } },
  down: { start: { x: 0, y: 0 }, end: { x: 0, y: 1 } },
};

/** The header's colours on the current portal; the main brand has the gradient of its own. */
export const headerColors = () => (globalThis.PORTAL_ID === SECOND_BRAND_PORTAL ? ['#181A25'] : undefined);

/** A box with a gradient behind what it holds. One colour fills it evenly. */
export function GradientBackgroud(props: GradientProps) {
  const { colors = BRAND_BLUE, locations = [0.1, 1, 1], direction = 'diagonal', style, children } = props;
  if (props.disableGradient) return <View style={style}>{children}</View>;
  const stops = colors.length === 1 ? [colors[0]!, colors[0]!] : colors;
  // The platform refuses more or fewer places than colours.
  const places = stops.map((_, index) => locations[index] ?? 1);
  return (
    <LinearGradient
      colors={stops as Stops}
      locations={places as unknown as readonly [number, number, ...number[]]}
      {...ENDS[direction]}
      style={style}
    >
      {children}
    </LinearGradient>
  );
}

export default GradientBackgroud;
