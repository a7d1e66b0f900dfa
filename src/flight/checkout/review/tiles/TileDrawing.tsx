import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { SECOND_BRAND_PORTAL } from '../../../../common/tables/portals';
import { useColors } from '../../../../common/ui/colors';

/** SVG paths for a view box of 24 by 24. */
const lines = {
  protection: 'M12 3L19 6V11C19 16 16 19.500 12 21C8 19.500 5 16 5 11V6ZM9 12L11.200 14.200L15 10',
  bag: 'M6 8H18V20H6ZM9 8V4H15V8M9.500 11V17M14.500 11V17',
  carryOn: 'M8 7H16V18H8ZM10 7V3H14V7M9.500 18V20.500M14.500 18V20.500',
  assistance: 'M5 13V11A7 7 0 0 1 19 11V13M4 13H8V18H4ZM16 13H20V18H16ZM18 18V20H13',
  flexible: 'M4 6H20V20H4ZM4 10H20M8 3.500V7M16 3.500V7M8.500 15H15.500M13 12.500L15.500 15L13 17.500',
  support: 'M4 5H20V16H12L8 20V16H4ZM8 9H16M8 12H13',
  refund: 'M5 13A7.200 7.200 0 1 0 7 7M7 3V7.500H11.500M9 12.500L11.200 14.700L15 10.700',
  connection:
    'M5 15A2 2 0 1 0 5.010 15M19 15A2 2 0 1 0 19.010 15M6 12.500C8 6 16 6 18 12.500M14.500 11L18 12.500L19.500 9',
} as const;

export type TileDrawingName = keyof typeof lines;

type LinesProps = { name: TileDrawingName; color: string; size?: number };

export const TileLines = ({ name, color, size = 24 }: LinesProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Path
      d={lines[name]}
      stroke={color}
      strokeWidth={1.6}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </Svg>
);

export function TileDrawing({ name, size = 44 }: { name: TileDrawingName; size?: number }) {
  const { link, infoGround, onAccent, accent } = useColors();
  const isFilled = globalThis.PORTAL_ID === SECOND_BRAND_PORTAL;
  const ground = {
    width: size,
    height: size,
    borderRadius: size / 2,
    backgroundColor: isFilled ? accent : infoGround,
  };
  return (
    <View style={[styles.ground, ground]}>
      <TileLines name={name} color={isFilled ? onAccent : link} size={size * 0.64} />
    </View>
  );
}

const styles = StyleSheet.create({ ground: { alignItems: 'center', justifyContent: 'center' } });
