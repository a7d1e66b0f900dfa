import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { isPlaceKnown, placeText } from '../../../domain/booking/terminalInfo';
import { type BoundSummary, convertDurationToDHM } from '../../../domain/booking/tripSummaries';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';
import { DurationLine } from './DurationLine';
import { useActiveTerminals } from './useActiveTerminals';

/** Keeps the line free while the terminals load. */
const PLACEHOLDER_TEXTS = ['\u00a0', ''] as const;

function useTerminalTexts() {
  const { loader, departure, arrival } = useActiveTerminals();
  if (loader) return PLACEHOLDER_TEXTS;
  const isKnown = [departure, arrival].some((place) => isPlaceKnown(place?.terminal));
  return isKnown ? ([placeText(departure), placeText(arrival)] as const) : undefined;
}

type AirInfoProps = { trip: BoundSummary; onViewDetail?: () => void };

/** The bound that is flown next. */
export const AirInfoV3 = memo(function AirInfoV3({ trip, onViewDetail }: AirInfoProps) {
  const styles = sheet(useKitColors());
  const terminals = useTerminalTexts();
  const isCrowded = useIsCrowded();
  const { sourceAirportDetails: from, destinationAirportDetails: to } = trip;
  const time = (value?: string) => getModifiedDateTime(value, TimeFormat.TRIP_CARD_V2_DATETIME_FORMAT);
  const row = (start: string | undefined, end: string | undefined, look: object) => (
    <View style={styles.row}>
      <ResponsiveText style={[look, styles.side]}>{start}</ResponsiveText>
      <ResponsiveText style={[look, styles.side, styles.right]}>{end}</ResponsiveText>
    </View>
  );
  const duration = <DurationLine minutes={trip.totalDuration} stops={trip.stops} />;
  // Screen readers read the departure first, then the arrival.
  const spoken = [
    ...[from?.name, time(trip.departureDateTime), terminals?.[0].trim()],
    ...[to?.name, time(trip.arrivalDateTime), terminals?.[1], convertDurationToDHM(trip.totalDuration)],
  ];
  return (
    <Touchable
      haptics
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      onPress={() => onViewDetail?.()}
      style={styles.block}
      testID="active-trip-card-touchable"
    >
      {row(from?.code, to?.code, styles.code)}
      <View style={[styles.row, styles.times]}>
        <ResponsiveText style={styles.time}>{time(trip.departureDateTime)}</ResponsiveText>
        {!isCrowded && duration}
        <ResponsiveText style={[styles.time, styles.right]}>{time(trip.arrivalDateTime)}</ResponsiveText>
      </View>
      {isCrowded && duration}
      {row(from?.name, to?.name, styles.name)}
      {terminals && row(terminals[0], terminals[1], styles.time)}
    </Touchable>
  );
});

const sheet = kitThemed(({ Text }) => {
  const small = { fontSize: 12, lineHeight: 16, fontWeight: '400' } as const;
  return StyleSheet.create({
    block: { gap: normalizeHeight(4), paddingVertical: normalizeHeight(4) },
    row: { flexDirection: 'row', justifyContent: 'space-between', gap: normalizeWidth(8) },
    times: { alignItems: 'flex-end' },
    side: { flex: 1 },
    right: { textAlign: 'right' },
    code: { fontSize: 24, lineHeight: 28, fontWeight: '700', color: Text.Highlight2 },
    time: { ...small, flexShrink: 1, color: Text.TertiaryHeading },
    name: { ...small, color: Text.Label },
  });
});
