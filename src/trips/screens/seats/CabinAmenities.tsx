import { StyleSheet, View } from 'react-native';
import type { CabinColumn } from '../../../common/seats/cabin';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { lineDrawing } from '../../../kit/controls/controlDrawings';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { amenityOffsets } from './cabinLayout';

const drawings = {
  lavatory: lineDrawing(
    'M6 3V3.010M6 7V14M4 14H8M6 14V21M3 10L6 7L9 10M12 2V22M18 3V3.010M18 7V12L15 15H21L18 12M17 15V21',
    '#73767F',
    1.6,
  ),
  side: lineDrawing('M4 4H20V20H4ZM4 12H20M9 8H15M9 16H15', '#73767F', 1.6),
  cafeteria: lineDrawing(
    'M4 8H17V14A5 5 0 0 1 12 19H9A5 5 0 0 1 4 14ZM17 9H19A2.5 2.5 0 0 1 19 14H17M8 2V5M12 2V5',
    '#73767F',
    1.6,
  ),
};

type AmenityRowProps = { columns: readonly CabinColumn[]; isFront?: boolean };

/** Facilities of the aircraft in front of the first row or behind the last one. */
export function CabinAmenities({ columns, isFront }: AmenityRowProps) {
  const styles = sheet(useKitColors());
  const { left, right } = amenityOffsets(columns);
  const renderDrawing = (name: keyof typeof drawings, moved?: object) => {
    const Drawing = drawings[name];
    return (
      <View style={[styles.box, moved]}>
        <Drawing width={20} height={20} />
      </View>
    );
  };
  return (
    <View style={styles.group} aria-hidden importantForAccessibility="no-hide-descendants">
      <View style={styles.row}>
        {renderDrawing(isFront ? 'lavatory' : 'side', { marginLeft: left })}
        {renderDrawing('side', { marginRight: right })}
      </View>
      {!isFront && renderDrawing('cafeteria', styles.centred)}
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    group: { gap: normalizeHeight(8), paddingVertical: normalizeHeight(6) },
    row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: normalizeWidth(12) },
    box: {
      width: normalizeWidth(44),
      height: 32,
      borderRadius: 4,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.Gray2,
    },
    centred: { alignSelf: 'center' },
  }),
);
