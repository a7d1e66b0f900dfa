import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { themed, useColors } from '../ui/colors';
import type { CabinColumn, CabinSize } from './cabin';

const CUP = 'M4 8h13v6a5 5 0 0 1-5 5H9a5 5 0 0 1-5-5zM17 9h2a2.500 2.500 0 0 1 0 5h-2M8 2v3M12 2v3';
const LAVATORY = 'M6 3v0M6 7v7M4 14h4M6 14v7M3 10l3-3 3 3M12 2v20M18 3v0M18 7v5l-3 3h6l-3-3M17 15v6M19 15v6';

/** Lavatory and galley symbols before the first row and after the last. */
export function AmenityBoxes({ size, backgroundColor }: { size: CabinSize; backgroundColor?: ColorValue }) {
  const colors = useColors();
  return (
    <View
      style={[styles.amenities, { paddingHorizontal: size.edge }]}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
    >
      {[LAVATORY, CUP].map((drawing) => (
        <View key={drawing} style={[styles.amenity, { backgroundColor }]}>
          <Svg width={26} height={26} viewBox="0 0 24 24">
            <Path
              d={drawing}
              stroke={colors.textFaint}
              strokeWidth={1.6}
              strokeLinecap="round"
              strokeLinejoin="round"
              fill="none"
            />
          </Svg>
        </View>
      ))}
    </View>
  );
}

export function ColumnTitles({ columns, size }: { columns: readonly CabinColumn[]; size: CabinSize }) {
  const look = partStyles(useColors());
  return (
    <View style={look.titles} aria-hidden importantForAccessibility="no-hide-descendants">
      {columns.map(({ letter, isBeforeAisle }) => (
        <Text
          key={letter}
          style={[look.title, { width: size.seat }, isBeforeAisle && { marginRight: size.aisle }]}
        >
          {letter}
        </Text>
      ))}
    </View>
  );
}

type WingsProps = { first: number; count: number; size: CabinSize; color?: ColorValue };

/** Bands on both sides of the rows over the wings. */
export function Wings({ first, count, size: { edge, row }, color }: WingsProps) {
  if (!count) return null;
  const height = count * row;
  const band = `M0 18L${edge} 0V${height}L0 ${height - 18}Z`;
  return (
    <>
      {(['left', 'right'] as const).map((side) => (
        <Svg
          key={side}
          width={edge}
          height={height}
          viewBox={`0 0 ${edge} ${height}`}
          aria-hidden
          style={[
            styles.wing,
            { top: first * row, [side]: 0 },
            side === 'right' && { transform: [{ scaleX: -1 }] },
          ]}
        >
          <Path d={band} fill={color} />
        </Svg>
      ))}
    </>
  );
}

type ExitSignProps = { isLeft: boolean; text: string; size: CabinSize };

export function ExitSign({ isLeft, text, size }: ExitSignProps) {
  const look = partStyles(useColors());
  const place = { width: size.edge, height: size.row, [isLeft ? 'left' : 'right']: -size.edge };
  return (
    <View style={[styles.exit, place]} aria-hidden>
      <Text
        // The text is part of the drawing and must fit the height of its row.
        allowFontScaling={false}
        style={[look.exitText, { width: size.row, transform: [{ rotate: isLeft ? '-90deg' : '90deg' }] }]}
      >
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  amenities: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 8,
    gap: 42,
  },
  amenity: { flex: 1, height: 50, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
  wing: { position: 'absolute' },
  exit: { position: 'absolute', top: 0, alignItems: 'center', justifyContent: 'center' },
});

const partStyles = themed((colors) =>
  StyleSheet.create({
    titles: {
      flexDirection: 'row',
      alignSelf: 'center',
      alignItems: 'center',
      height: 40,
    },
    title: { textAlign: 'center', fontSize: 14, fontWeight: 'bold', color: colors.text },
    exitText: {
      textAlign: 'center',
      fontSize: 10,
      fontWeight: 'bold',
      color: colors.error,
    },
  }),
);
