import { StyleSheet, View } from 'react-native';
import { daysBetween, readDate } from '../../../../common/time/dates';
import { AirlineLogo } from '../../../../common/ui/AirlineLogo';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { PassWithFlight } from '../../../domain/boardingPass/passes';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';
import { DashedLine } from '../../details/trip/flightIcons';
import { FlightIcon } from '../../kit/productIcons';

export const logoCode = ({ airlineCode, carrierId }: PassWithFlight): string =>
  airlineCode || carrierId || 'gen';

/** Formats the time of day of a full date or of a text such as "18:30". */
export const passTime = (text?: string): string => getModifiedDateTime(text, TimeFormat.TRIP_CARD_TIME_V3);

/** Returns how many calendar days after its departure the flight lands. */
function dayDifference(departure?: string, arrival?: string): number {
  const days = departure && arrival ? daysBetween(readDate(departure), readDate(arrival)) : 0;
  return Math.max(days, 0);
}

/** Route and dates of a boarding pass. The first version also shows the times, the newer one the airline. */
export function FlightInfo({ leg, isNewer }: { leg: PassWithFlight; isNewer: boolean }) {
  const styles = flightInfoStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const departure = leg.departureDateTime || leg.departureDate;
  const arrival = leg.arrivalDateTime || leg.arrivalDate;
  const hasCities = Boolean(leg.sourceCityName || leg.destinationCityName);
  const days = dayDifference(departure, arrival);
  const dayText =
    days === 1 ? texts.BoardingPassDayDifferenceSingular : texts.BoardingPassDayDifferencePlural;
  const dateOf = (text?: string) => getModifiedDateTime(text, TimeFormat.TRIP_CARD_DATE);
  const landing = isNewer ? days > 0 && dayText?.replace('{{days}}', String(days)) : dateOf(arrival);
  const ends = [
    {
      city: leg.sourceCityName,
      day: dateOf(departure),
      time: leg.departureDateTime || leg.departureTime,
    },
    { city: leg.destinationCityName, day: landing, time: leg.arrivalDateTime || leg.arrivalTime },
  ];

  const airports = (
    <View style={styles.row}>
      <ResponsiveText style={styles.airport}>{leg.departureAirport}</ResponsiveText>
      <View style={styles.way}>
        <View style={styles.connector}>
          <DashedLine />
        </View>
        <FlightIcon />
        <View style={styles.connector}>
          <DashedLine />
        </View>
      </View>
      <ResponsiveText style={styles.airport}>{leg.arrivalAirport}</ResponsiveText>
    </View>
  );
  return (
    <View style={styles.block} testID="flight-info">
      {isNewer && (
        <View style={styles.row}>
          <View style={styles.airline}>
            <AirlineLogo code={logoCode(leg)} style={styles.logo} />
            <ResponsiveText style={styles.carrier}>{leg.carrierName}</ResponsiveText>
          </View>
          <ResponsiveText style={styles.number}>
            {texts.BoardingPassFlightNumberLabel} {leg.flightNumber}
          </ResponsiveText>
        </View>
      )}
      {!isNewer && airports}
      <View style={styles.columns}>
        {ends.map(({ city, day, time }, end) => (
          <View key={end === 0 ? 'from' : 'to'} style={styles.column}>
            {hasCities && (
              <ResponsiveText style={[styles.text, end > 0 && styles.right]}>{city ?? ''}</ResponsiveText>
            )}
            {Boolean(day) && (
              <ResponsiveText style={[styles.text, end > 0 && styles.right]}>{day}</ResponsiveText>
            )}
            {!isNewer && (
              <ResponsiveText style={[styles.bold, end > 0 && styles.right]}>{passTime(time)}</ResponsiveText>
            )}
          </View>
        ))}
      </View>
      {isNewer && airports}
    </View>
  );
}

const flightInfoStyles = kitThemed(({ Text }) =>
  StyleSheet.create({
    block: { gap: normalizeHeight(8) },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: normalizeWidth(8),
    },
    airline: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(4) },
    logo: { width: normalizeWidth(47), height: normalizeHeight(43) },
    carrier: { flex: 1, fontSize: 12, fontWeight: 'bold', color: Text.Primary },
    number: { fontSize: 11, fontWeight: '600', color: Text.Primary },
    columns: { flexDirection: 'row', gap: normalizeWidth(6) },
    column: { flex: 1, gap: normalizeHeight(2) },
    right: { textAlign: 'right' },
    text: { fontSize: 12, color: Text.Secondary },
    bold: { fontSize: 12, fontWeight: 'bold', color: Text.Primary },
    airport: { fontSize: 24, fontWeight: 'bold', color: Text.Primary },
    way: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(10) },
    connector: { flex: 1 },
  }),
);
