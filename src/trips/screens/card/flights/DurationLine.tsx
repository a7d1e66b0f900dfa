import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { convertDurationToDHM } from '../../../domain/booking/tripSummaries';

type DurationLineProps = { minutes?: number; stops?: number; lineColor?: string; dotColor?: string };

const NO_BREAK = '\u00a0';

/** Duration of a bound, above a line with one dot per stop. */
export function DurationLine({ minutes, stops = 0, lineColor = '#DBDBDC', dotColor }: DurationLineProps) {
  const { Primary, Text } = useKitColors();
  const dot = [styles.dot, { backgroundColor: dotColor ?? Primary }];
  return (
    <View style={styles.way}>
      <ResponsiveText style={[styles.duration, { color: Text.SecondaryHeading }]}>
        {convertDurationToDHM(minutes).trim().replaceAll(' ', NO_BREAK)}
      </ResponsiveText>
      <View style={styles.track}>
        <View style={[styles.line, { backgroundColor: lineColor }]} />
        {Array.from({ length: stops }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: all dots are alike
          <View key={index} style={dot} testID="stop-dot" />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // At least as wide as its text.
  way: { flexGrow: 1, minWidth: normalizeWidth(44), alignItems: 'center' },
  duration: { fontSize: 12, lineHeight: 15 },
  track: {
    width: '100%',
    height: normalizeHeight(8),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidth(4),
  },
  line: { position: 'absolute', width: '100%', height: 1 },
  dot: { width: normalize(6), height: normalize(6), borderRadius: normalize(3) },
});
