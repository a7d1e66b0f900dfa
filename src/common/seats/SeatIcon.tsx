import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { type Colors, themed, useColors } from '../ui/colors';

/** "free" can be selected for the current passenger, "taken" cannot, and "chosen" is held by someone in the party. */
export type SeatLook = 'free' | 'taken' | 'chosen';
export type SeatSign = 'star' | 'stars' | 'accessible';

const STAR = 'M12 2l3 7 7.500.600-5.700 4.900 1.800 7.400L12 17.900l-6.600 4 1.800-7.400L1.500 9.600 9 9z';

export const Star = ({ size = 12, color }: { size?: number; color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Path d={STAR} fill={color} />
  </Svg>
);

export const TwoStars = ({ size = 10, color }: { size?: number; color: string }) => (
  <View style={{ width: size * 1.6, height: size * 1.4 }} aria-hidden>
    <Star size={size} color={color} />
    <View style={{ position: 'absolute', left: size * 0.6, top: size * 0.4 }}>
      <Star size={size} color={color} />
    </View>
  </View>
);

export const AccessibleSign = ({ size = 16, color }: { size?: number; color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Circle cx={10} cy={3.5} r={2.3} fill={color} />
    <Path
      d="M10 7v7h6l3 6M10 10h5M8 11.500a5 5 0 1 0 6.500 6.500"
      stroke={color}
      strokeWidth={2}
      strokeLinecap="round"
      fill="none"
    />
  </Svg>
);

type SeatIconProps = {
  look: SeatLook;
  /** Text on the seat, such as the number of its passenger. */
  text?: number | string;
  sign?: SeatSign;
};

export function SeatIcon({ look, text, sign }: SeatIconProps) {
  const colors = useColors();
  const styles = seatStyles(colors);
  const fill = styles[look];
  return (
    <View style={styles.seat}>
      <View style={[styles.arm, styles.left, fill]} />
      <View style={[styles.arm, styles.right, fill]} />
      <View style={[styles.body, fill]}>
        {text !== undefined && <Text style={styles.text}>{text}</Text>}
        {sign === 'star' && <Star color={colors.link} />}
        {sign === 'stars' && <TwoStars color={colors.link} />}
        {sign === 'accessible' && <AccessibleSign color={colors.link} />}
      </View>
      <View style={[styles.cushion, fill]} />
    </View>
  );
}

const look = (backgroundColor: string, borderColor: string) => ({ backgroundColor, borderColor });
const taken = (colors: Colors) => look(colors.skeleton, colors.skeleton);

const seatStyles = themed((colors) =>
  StyleSheet.create({
    seat: { width: 35, height: 34, alignItems: 'center' },
    body: {
      width: 25,
      height: 27,
      borderWidth: 1.5,
      borderRadius: 5,
      alignItems: 'center',
      justifyContent: 'center',
    },
    cushion: { width: 25, height: 10, marginTop: -3, borderWidth: 1.5, borderRadius: 4 },
    arm: { position: 'absolute', top: 8, width: 8, height: 22, borderWidth: 1.5, borderRadius: 4 },
    left: { left: 0 },
    right: { right: 0 },
    free: look(colors.card, colors.link),
    taken: taken(colors),
    chosen: look(colors.accent, colors.accent),
    text: { color: colors.onAccent, fontSize: 13, fontWeight: 'bold' },
  }),
);
