import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { themed, useColors } from '../../../../common/ui/colors';
import { skinStyles } from '../../../ui/skins/airSkin';
import { AISLE_WIDTH, type CabinColumn, EDGE, ROW_HEIGHT, SEAT_WIDTH } from './cabin';

const CUP = 'M4 8h13v6a5 5 0 0 1-5 5H9a5 5 0 0 1-5-5zM17 9h2a2.500 2.500 0 0 1 0 5h-2M8 2v3M12 2v3';
const LAVATORY = 'M6 3v0M6 7v7M4 14h4M6 14v7M3 10l3-3 3 3M12 2v20M18 3v0M18 7v5l-3 3h6l-3-3M17 15v6M19 15v6';

/** What stands before the first row and behind the last. */
export function AmenityBoxes() {
  const colors = useColors();
  return (
    <View style={styles.amenities} aria-hidden importantForAccessibility="no-hide-descendants">
      {[LAVATORY, CUP].map((drawing) => (
        <View key={drawing} style={[styles.amenity, skinStyles.seatmapBg]}>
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

export function ColumnTitles({ columns }: { columns: readonly CabinColumn[] }) {
  const look = partStyles(useColors());
  return (
    <View style={look.titles} aria-hidden importantForAccessibility="no-hide-descendants">
      {columns.map(({ letter, isBeforeAisle }) => (
        <Text key={letter} style={[look.title, isBeforeAisle && styles.titleBeforeAisle]}>
          {letter}
        </Text>
      ))}
    </View>
  );
}

/** Bands beside the rows over the wings, which taper at both ends. */
export function Wings({ first, count }: { first: number; count: number }) {
  if (!count) return null;
  const height = count * ROW_HEIGHT;
  const { backgroundColor } = skinStyles.seatWing;
  const band = `M0 18L${EDGE} 0V${height}L0 ${height - 18}Z`;
  return (
    <>
      {(['left', 'right'] as const).map((side) => (
        <Svg
          key={side}
          width={EDGE}
          height={height}
          viewBox={`0 0 ${EDGE} ${height}`}
          aria-hidden
          style={[
            styles.wing,
            { top: first * ROW_HEIGHT, [side]: 0 },
            side === 'right' && { transform: [{ scaleX: -1 }] },
          ]}
        >
          <Path d={band} fill={backgroundColor} />
        </Svg>
      ))}
    </>
  );
}

/** At both ends of a row from which the aircraft can be left. */
export function ExitSign({ isLeft }: { isLeft: boolean }) {
  const look = partStyles(useColors());
  return (
    <View style={[styles.exit, isLeft ? styles.left : styles.right]} aria-hidden>
      <Text
        // A part of the drawing, as long as its row is high.
        allowFontScaling={false}
        style={[look.exitText, { transform: [{ rotate: isLeft ? '-90deg' : '90deg' }] }]}
      >
        {globalThis.iLn.PaymentResources.EXIT}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  amenities: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 8,
    paddingHorizontal: EDGE,
    gap: 42,
  },
  amenity: { flex: 1, height: 50, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
  titleBeforeAisle: { marginRight: AISLE_WIDTH },
  wing: { position: 'absolute' },
  exit: {
    position: 'absolute',
    top: 0,
    width: EDGE,
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  left: { left: -EDGE },
  right: { right: -EDGE },
});

const partStyles = themed((colors) =>
  StyleSheet.create({
    titles: {
      flexDirection: 'row',
      alignSelf: 'center',
      alignItems: 'center',
      height: 40,
    },
    title: { width: SEAT_WIDTH, textAlign: 'center', fontSize: 14, fontWeight: 'bold', color: colors.text },
    exitText: {
      width: ROW_HEIGHT,
      textAlign: 'center',
      fontSize: 10,
      fontWeight: 'bold',
      color: colors.error,
    },
  }),
);
