import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../../kit/animateLayout';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { BoundSummary } from '../../../domain/booking/tripSummaries';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';
import { DownIcon, UpIcon } from '../../kit/arrows';
import { FlightTakeOffIcon } from '../cardIcons';
import { DurationLine } from './DurationLine';

const events = {
  OUTBOUND: [
    EventNames.BOOKING_CARD_DEPART_ITINERARY_EXPAND,
    EventNames.BOOKING_CARD_DEPART_ITINERARY_COLLAPSE,
  ],
  INBOUND: [
    EventNames.BOOKING_CARD_RETURN_ITINERARY_EXPAND,
    EventNames.BOOKING_CARD_RETURN_ITINERARY_COLLAPSE,
  ],
} as const;

type InActiveAirTripCardProps = { trip: BoundSummary; isCompleted?: boolean; defaultExpanded?: boolean };
type Looks = ReturnType<typeof sheet>['flown'];

function Airport({
  code,
  time,
  looks,
  isEnd,
}: {
  code?: string;
  time?: string;
  looks: Looks;
  isEnd?: boolean;
}) {
  const end = isEnd && styles.right;
  return (
    <View style={styles.airport}>
      <ResponsiveText style={[looks.code, end]}>{code}</ResponsiveText>
      <ResponsiveText style={[looks.time, end]}>
        {getModifiedDateTime(time, TimeFormat.TRIP_CARD_TIME)}
      </ResponsiveText>
      <ResponsiveText style={[looks.date, end]}>
        {getModifiedDateTime(time, TimeFormat.TRIP_CARD_DATE_V2)}
      </ResponsiveText>
    </View>
  );
}

/** Collapsible card of a bound that has departed, was cancelled, or comes after the next one. */
export function InActiveAirTripCard({
  trip,
  isCompleted = false,
  defaultExpanded = false,
}: InActiveAirTripCardProps) {
  const [isOpen, setOpen] = useState(defaultExpanded);
  const isCrowded = useIsCrowded();
  const looks = sheet(useKitColors())[isCompleted ? 'flown' : 'pending'];
  const texts = globalThis.iLn.SelfServeResources;
  const isOut = trip.bound === 'OUTBOUND';
  const label = isOut ? texts.Depart : texts.Return;
  const date = getModifiedDateTime(trip.departureDateTime, TimeFormat.TRIP_CARD_DATE_MONTH);
  const { sourceAirportDetails: from, destinationAirportDetails: to } = trip;
  const toggle = () => {
    const [opened, folded] = events[isOut ? 'OUTBOUND' : 'INBOUND'];
    logEvent(isOpen ? folded : opened);
    animateLayout();
    setOpen(!isOpen);
  };
  const press = { haptics: true, onPress: toggle, 'aria-expanded': isOpen };

  if (!isOpen)
    return (
      <Touchable
        {...press}
        style={[looks.card, styles.folded]}
        testID="minimized-inactive-trip-card-touchable"
      >
        <FlightTakeOffIcon height={18} width={18} color={looks.label.color} />
        <ResponsiveText style={looks.route}>{`${from?.code ?? ''} - ${to?.code ?? ''}`}</ResponsiveText>
        <View style={looks.badge}>
          <ResponsiveText style={looks.badgeText}>{`${label} ${date}`}</ResponsiveText>
        </View>
        <DownIcon height={10} width={12} color={looks.label.color} />
      </Touchable>
    );
  return (
    <Touchable
      {...press}
      style={[looks.card, styles.open, isCrowded && styles.stacked]}
      testID="inactive-trip-card-touchable"
    >
      <View style={[looks.head, isCrowded && styles.band]}>
        <FlightTakeOffIcon height={24} width={24} color={looks.label.color} />
        <ResponsiveText style={looks.label}>{label}</ResponsiveText>
        <ResponsiveText style={looks.label}>{date}</ResponsiveText>
      </View>
      <View style={styles.body}>
        <View style={styles.up}>
          <UpIcon height={10} width={12} color={looks.label.color} />
        </View>
        <View style={styles.way}>
          <Airport code={from?.code} time={trip.departureDateTime} looks={looks} />
          <DurationLine
            minutes={trip.totalDuration}
            stops={trip.stops}
            lineColor={isCompleted ? '#979797' : undefined}
            dotColor={isCompleted ? '#848A93' : undefined}
          />
          <Airport code={to?.code} time={trip.arrivalDateTime} looks={looks} isEnd />
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  folded: {
    minHeight: 44,
    alignItems: 'center',
    gap: normalizeWidth(8),
    paddingHorizontal: normalizeWidth(10),
    paddingVertical: normalizeHeight(6),
  },
  open: { alignItems: 'stretch' },
  stacked: { flexDirection: 'column' },
  band: { width: '100%', flexDirection: 'row', gap: normalizeWidth(6) },
  airport: { flexShrink: 1 },
  body: { flexGrow: 1, flexShrink: 1, padding: normalizeWidth(10) },
  up: { alignItems: 'flex-end' },
  way: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
  right: { textAlign: 'right' },
});

const sheet = kitThemed((colors) => {
  const { Text } = colors;
  const small = { fontSize: 12, lineHeight: 16 } as const;
  const looks = (tint: {
    card: string;
    head: string;
    label: string;
    text: string;
    route: string;
    badge: string;
  }) =>
    StyleSheet.create({
      card: {
        flexDirection: 'row',
        overflow: 'hidden',
        borderRadius: 4,
        borderWidth: 1,
        borderColor: '#E6F1FC',
        backgroundColor: tint.card,
      },
      head: {
        width: normalizeWidth(64),
        alignItems: 'center',
        justifyContent: 'center',
        gap: normalizeHeight(2),
        padding: normalizeWidth(6),
        backgroundColor: tint.head,
      },
      label: { ...small, textAlign: 'center', color: tint.label },
      route: { ...small, flex: 1, fontWeight: '700', color: tint.route },
      badge: {
        paddingHorizontal: normalizeWidth(6),
        paddingVertical: normalizeHeight(2),
        borderRadius: 4,
        backgroundColor: tint.badge,
      },
      badgeText: { ...small, color: colors.Light },
      code: { fontSize: 16, lineHeight: 20, fontWeight: '700', color: tint.text },
      time: { ...small, fontWeight: '700', color: tint.text },
      date: { ...small, color: tint.text },
    });
  return {
    pending: looks({
      ...{ card: '#F5FCFF', head: '#E1F2FF', label: Text.SecondaryHeading, text: Text.Highlight2 },
      ...{ route: Text.SecondaryHeading, badge: colors.Primary },
    }),
    flown: looks({
      ...{ card: '#FBFBFB', head: '#D9E2EA', label: Text.Disabled3, text: Text.Disabled2 },
      ...{ route: Text.Disabled2, badge: Text.Disabled2 },
    }),
  };
});
