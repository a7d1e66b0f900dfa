import { StyleSheet, View } from 'react-native';
import { AirlineLogo } from '../../../../common/ui/AirlineLogo';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { TripFlight } from '../../../domain/records/confirmationTrip';

const plain = (text = '') => text.trim().toLowerCase();

export function AirlineDetailsV2({ flight }: { flight: TripFlight }) {
  const styles = sheet(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const { airlineCode = '', airlinePNR, operatedByText, equipmentDetail } = flight;
  const isOperatedByOther = Boolean(operatedByText) && plain(operatedByText) !== plain(airlineCode);
  return (
    <View style={styles.details}>
      {Boolean(airlinePNR) && (
        <ResponsiveText style={styles.confirmation}>
          {texts.AirlineConfirmation} - {airlinePNR}
        </ResponsiveText>
      )}
      <View style={styles.row}>
        <AirlineLogo code={airlineCode} style={styles.logo} />
        <View style={styles.names}>
          <ResponsiveText style={styles.airline}>{flight.airlineName}</ResponsiveText>
          {isOperatedByOther && (
            <ResponsiveText style={styles.small}>
              {texts.OperatedBy} {operatedByText}
            </ResponsiveText>
          )}
          {Boolean(equipmentDetail) && (
            <ResponsiveText style={styles.small}>
              {texts.Aircraft} - {equipmentDetail}
            </ResponsiveText>
          )}
        </View>
        <View style={styles.badge}>
          <ResponsiveText style={styles.number}>
            {texts.Flight} {flight.flightNumber}
          </ResponsiveText>
        </View>
      </View>
    </View>
  );
}

const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    details: { gap: normalizeHeight(16), paddingHorizontal: normalizeWidth(12) },
    confirmation: { fontSize: 11, lineHeight: 13, fontWeight: '700', color: Text.SecondaryHeading },
    row: { flexDirection: 'row', alignItems: 'center', marginBottom: 3 },
    logo: { width: normalizeWidth(40), height: normalizeHeight(35) },
    names: { flex: 1, justifyContent: 'center', paddingHorizontal: normalizeWidth(13) },
    airline: { fontSize: 12, lineHeight: 16, fontWeight: '700', color: '#414C68' },
    small: { fontSize: 10, lineHeight: 16, color: Text.TertiaryHeading },
    badge: {
      borderWidth: 1,
      borderRadius: 4,
      borderColor: Text.TertiaryHeading,
      paddingVertical: normalizeHeight(3),
      paddingHorizontal: normalizeWidth(9),
    },
    number: { fontSize: 10, lineHeight: 13, color: Text.TertiaryHeading },
  }),
);
