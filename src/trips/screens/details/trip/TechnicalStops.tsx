import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { AirportDetails } from '../../../domain/records/confirmationTrip';
import { ClockIcon } from './flightIcons';

/** Lists the stops of a flight at which the passengers stay on board. */
export function TechnicalStops({ stops = [] }: { stops?: readonly AirportDetails[] }) {
  const styles = sheet(useKitColors());
  const { TechnicalStop, DeboardingNotAllowed } = globalThis.iLn.SelfServeResources;
  return (
    <View style={styles.stops}>
      {stops.map(({ code, name, countryName }) => (
        <View key={`${code}${name}`} style={styles.stop}>
          <ClockIcon size={14} />
          <ResponsiveText style={styles.text}>
            <ResponsiveText style={styles.heading}>{TechnicalStop}</ResponsiveText>
            {'  '}
            {[code, name, countryName].filter(Boolean).join(' - ')} {'\n'}
            {DeboardingNotAllowed}
          </ResponsiveText>
        </View>
      ))}
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    stops: {
      gap: normalizeHeight(8),
      paddingTop: normalizeHeight(10),
      paddingHorizontal: normalizeWidth(12),
      paddingBottom: normalizeHeight(8),
    },
    stop: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(10),
      paddingVertical: normalizeHeight(8),
      paddingHorizontal: normalizeWidth(10),
      borderRadius: 6,
      backgroundColor: colors.HighlightBackground,
    },
    text: { flex: 1, fontSize: 12, lineHeight: 16, color: colors.Text.Primary },
    heading: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: colors.Text.Warning },
  }),
);
