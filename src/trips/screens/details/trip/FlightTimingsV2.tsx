import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getTerminalInfoForFlightAndBound } from '../../../domain/booking/terminalInfo';
import { convertDurationToDHM } from '../../../domain/booking/tripSummaries';
import type { Trip, TripFlight } from '../../../domain/records/confirmationTrip';
import {
  getInboundFlightTerminalDetailsSelector,
  getOutboundFlightTerminalDetailsSelector,
  getTerminalLoaderSelector,
} from '../../../domain/state/terminalSelectors';
import { getModifiedDateTime } from '../../../services/frame/tripDates';
import { useTripsSelector } from '../../../shell/store/hooks';
import { ClockIcon } from './flightIcons';

const UNKNOWN = 'TBD';
const isKnown = (value: string) => Boolean(value) && value !== UNKNOWN;

/** "Terminal: 4,  Gate: B2", as far as it is known. */
function placeText({ terminal, gate }: { terminal: string; gate: string }): string {
  const texts = globalThis.iLn.SelfServeResources;
  return [isKnown(terminal) && `${texts.Terminal}: ${terminal}`, isKnown(gate) && `${texts.Gate}: ${gate}`]
    .filter(Boolean)
    .join(',  ');
}

/** The terminals of a flight. They come on their own, also while the card is open. */
function useTerminals({ sourceCity, destinationCity }: TripFlight, bound?: Trip['bound']) {
  useTripsSelector(getOutboundFlightTerminalDetailsSelector);
  useTripsSelector(getInboundFlightTerminalDetailsSelector);
  const isLoading = useTripsSelector(getTerminalLoaderSelector);
  if (isLoading) return undefined;
  const info = getTerminalInfoForFlightAndBound(String(bound), sourceCity, destinationCity);
  const { departureTerminalInfo: from, arrivalTerminalInfo: to } = info;
  return isKnown(from.terminal) || isKnown(to.terminal) ? [placeText(from), placeText(to)] : undefined;
}

/** When and where a flight leaves and arrives, side by side. */
export function FlightTimingsV2({ flight, bound }: { flight: TripFlight; bound?: Trip['bound'] }) {
  const styles = sheet(useKitColors());
  const terminals = useTerminals(flight, bound);
  const { departureDateTime, arrivalDateTime } = flight;
  const row = (from: string | undefined, to: string | undefined, style: StyleProp<TextStyle>) => (
    <View style={styles.row}>
      <ResponsiveText style={[style, styles.side]}>{from}</ResponsiveText>
      <ResponsiveText style={[style, styles.side, styles.right]}>{to}</ResponsiveText>
    </View>
  );
  const both = (format: string, style: StyleProp<TextStyle>) =>
    row(getModifiedDateTime(departureDateTime, format), getModifiedDateTime(arrivalDateTime, format), style);
  return (
    <View style={styles.timings}>
      {both('hh:mm a', styles.time)}
      <View style={styles.row}>
        <ResponsiveText style={styles.code}>{flight.sourceCity}</ResponsiveText>
        <View style={styles.way}>
          <View style={styles.line} />
          <ClockIcon />
          <ResponsiveText style={styles.duration}>
            {convertDurationToDHM(flight.flightDuration).trim()}
          </ResponsiveText>
          <View style={styles.line} />
        </View>
        <ResponsiveText style={styles.code}>{flight.destinationCity}</ResponsiveText>
      </View>
      {both('ddd, DD MMM', styles.date)}
      {row(flight.sourceAirportDetails?.name, flight.destinationAirportDetails?.name, styles.place)}
      {terminals && row(terminals[0], terminals[1], styles.place)}
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    timings: {
      gap: normalizeHeight(4),
      paddingHorizontal: normalizeWidth(12),
      paddingBottom: normalizeHeight(4),
    },
    row: {
      flexDirection: 'row',
      alignItems: 'flex-start',
      justifyContent: 'space-between',
      gap: normalizeWidth(24),
    },
    side: { flex: 1 },
    right: { textAlign: 'right' },
    time: { fontSize: 20, lineHeight: 22, fontWeight: '700', color: colors.Text.Highlight2 },
    code: { fontSize: 12, lineHeight: 15, fontWeight: '700', color: colors.Text.TertiaryHeading },
    way: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(5) },
    line: { flex: 1, height: 1, backgroundColor: '#DBDBDC' },
    duration: { fontSize: 12, lineHeight: 15, color: colors.Text.SecondaryHeading },
    date: { fontSize: 12, lineHeight: 14, fontWeight: '700', color: colors.Gray },
    place: { fontSize: 12, lineHeight: 15, color: colors.Text.Secondary },
  }),
);
