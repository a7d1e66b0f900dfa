import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { removeExtraSpace } from '../../../../kit/text/textUtils';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { FlightLandIcon } from './flightIcons';
import { getLayoverTime } from './layoverTime';

export function LayoverV2({
  departureAirport = '',
  layoverTime,
}: {
  departureAirport?: string;
  layoverTime?: string;
}) {
  const styles = sheet(useKitColors());
  const { LayoverLabel, LayoverPlace } = globalThis.iLn.SelfServeResources;
  return (
    <View style={styles.strip}>
      <FlightLandIcon />
      <ResponsiveText style={styles.text}>
        <ResponsiveText style={styles.time}>{removeExtraSpace(getLayoverTime(layoverTime))}</ResponsiveText>{' '}
        {LayoverLabel}
        {LayoverPlace.replace('{{airport}}', departureAirport)}
      </ResponsiveText>
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    strip: {
      width: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(10),
      paddingVertical: normalizeHeight(12),
      paddingHorizontal: normalizeWidth(24),
      backgroundColor: colors.HighlightBackground,
    },
    text: { flex: 1, fontSize: 12, lineHeight: 15, fontWeight: '400', color: colors.Text.Primary },
    time: { fontSize: 12, lineHeight: 15, fontWeight: '700' },
  }),
);
