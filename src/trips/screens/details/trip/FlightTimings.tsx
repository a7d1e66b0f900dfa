import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import {
  getTerminalInfoForFlightAndBound,
  isPlaceKnown,
  placeText,
} from '../../../domain/booking/terminalInfo';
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

/** Returns the terminals of a flight. They are loaded separately and may arrive while the card is open. */
function useTerminals({ sourceCity, destinationCity }: TripFlight, bound?: Trip['bound']) {
  useTripsSelector(getOutboundFlightTerminalDetailsSelector);
  useTripsSelector(getInboundFlightTerminalDetailsSelector);
  const isLoading = useTripsSelector(getTerminalLoaderSelector);
  if (isLoading) return undefined;
  const info = getTerminalInfoForFlightAndBound(String(bound), sourceCity, destinationCity);
  const { departureTerminalInfo: from, arrivalTerminalInfo: to } = info;
  return isPlaceKnown(from.terminal) || isPlaceKnown(to.terminal)
    ? [placeText(from), placeText(to)]
    : undefined;
}

/** Shows the departure, duration and arrival of a flight, in the order in which screen readers should read them. */
export function FlightTimingsV2({ flight, bound }: { flight: TripFlight; bound?: Trip['bound'] }) {
  const styles = sheet(useKitColors());
  const isCrowded = useIsCrowded();
  const [fromTerminal, toTerminal] = useTerminals(flight, bound) ?? [];
  const end = (
    code?: string,
    time?: string,
    place?: string,
    terminal?: string,
    side?: StyleProp<TextStyle>,
  ) => (
    <View style={isCrowded ? styles.above : [styles.above, styles.end]}>
      <ResponsiveText style={[styles.time, side]}>{getModifiedDateTime(time, 'hh:mm a')}</ResponsiveText>
      <ResponsiveText style={[styles.code, side]}>{code}</ResponsiveText>
      <ResponsiveText style={[styles.date, side]}>{getModifiedDateTime(time, 'ddd, DD MMM')}</ResponsiveText>
      <ResponsiveText style={[styles.place, side]}>{place}</ResponsiveText>
      {Boolean(terminal) && <ResponsiveText style={[styles.place, side]}>{terminal}</ResponsiveText>}
    </View>
  );
  const { sourceAirportDetails: from, destinationAirportDetails: to } = flight;
  return (
    <View style={[styles.timings, !isCrowded && styles.beside]}>
      {end(flight.sourceCity, flight.departureDateTime, from?.name, fromTerminal)}
      <View style={[styles.way, !isCrowded && styles.between]}>
        <View style={styles.line} />
        <ClockIcon />
        <ResponsiveText style={styles.duration}>
          {convertDurationToDHM(flight.flightDuration).trim()}
        </ResponsiveText>
        <View style={styles.line} />
      </View>
      {end(flight.destinationCity, flight.arrivalDateTime, to?.name, toTerminal, !isCrowded && styles.right)}
    </View>
  );
}

const GAP = normalizeHeight(4);
const TIME_HEIGHT = 22;

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    timings: {
      gap: GAP,
      marginHorizontal: normalizeWidth(12),
      paddingBottom: GAP,
    },
    beside: { flexDirection: 'row', gap: normalizeWidth(16) },
    above: { gap: GAP },
    end: { flex: 1 },
    right: { textAlign: 'right' },
    time: { fontSize: 20, lineHeight: TIME_HEIGHT, fontWeight: '700', color: colors.Text.Highlight2 },
    code: { fontSize: 12, lineHeight: 15, fontWeight: '700', color: colors.Text.TertiaryHeading },
    // Between the two airport codes, below the times.
    between: {
      position: 'absolute',
      top: normalizeHeight(TIME_HEIGHT) + GAP,
      left: '18%',
      right: '18%',
      height: Math.max(15, normalizeHeight(15)),
    },
    way: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(5),
    },
    line: { flex: 1, height: 1, backgroundColor: '#DBDBDC' },
    duration: { fontSize: 12, lineHeight: 15, color: colors.Text.SecondaryHeading },
    date: { fontSize: 12, lineHeight: 14, fontWeight: '700', color: colors.Gray },
    place: { fontSize: 12, lineHeight: 15, color: colors.Text.Secondary },
  }),
);
