/*
 * Draws the text part of the older trip card: booking number and dates on top, then a flight's
 * route, or a name with its two ends. tripFacts decides what a booking has to say, and the body
 * draws whichever of route, name and ends came back, so it needs no switch on the kind of booking.
 * TripListBodyV2 fetches the themed styles and hands them down to Route and End, which call no
 * hooks themselves.
 */
import { StyleSheet, View } from 'react-native';
import { isEnglish } from '../../../../common/text/language';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { TripListItem } from '../../../domain/records/tripListItem';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';
import { getTransactionIdFromTrip } from '../../../services/openBooking/bookingFields';
import { TripIcon } from '../../card/TripIcon';
import type { ListType } from './cardState';
import { type TripEnd, type TripFacts, tripFacts } from './tripFacts';

type Styles = ReturnType<typeof sheet>;

/**
 * Both city texts have flex: 1 and share the width left by the icon equally, which keeps the icon
 * in the middle even when one name is much longer.
 */
function Route({ from, to, tripType, styles }: NonNullable<TripFacts['route']> & { styles: Styles }) {
  return (
    <View style={styles.row}>
      <ResponsiveText style={[styles.city, styles.start]}>{from}</ResponsiveText>
      <TripIcon flightTripType={tripType} listing height={14.01} width={14.75} />
      <ResponsiveText style={[styles.city, styles.end]}>{to}</ResponsiveText>
    </View>
  );
}

/**
 * An empty place or time takes up no line. A hotel's ends have no place, and a taxi's drop-off has
 * no time, so that end shows just its label and city. Boolean() keeps an empty string from
 * becoming a bare child of the View.
 */
function End({ label, place, when, styles, side }: TripEnd & { styles: Styles; side: 'start' | 'end' }) {
  const time = getModifiedDateTime(when, TimeFormat.TRIP_CARD_TIME);
  return (
    <View style={styles.half}>
      <ResponsiveText style={[styles.label, styles[side]]}>{label}</ResponsiveText>
      {Boolean(place) && <ResponsiveText style={[styles.value, styles[side]]}>{place}</ResponsiveText>}
      {Boolean(time) && <ResponsiveText style={[styles.value, styles[side]]}>{time}</ResponsiveText>}
    </View>
  );
}

export function TripListBodyV2({ trip = {}, type }: { trip?: TripListItem; type?: ListType }) {
  const styles = sheet(useKitColors());
  const isCrowded = useIsCrowded();
  // The list type matters only for a rental, where tripFacts passes it on to find the two places.
  const facts = tripFacts(trip, type);
  // Stands after the hooks, which must run in the same order on every render. The default trip {}
  // has no FlowType and ends here too.
  if (!facts) return null;
  const { dates, route, name, ends } = facts;
  return (
    <View style={styles.body}>
      <View style={[styles.row, isCrowded && styles.wrapped]}>
        <ResponsiveText style={styles.number}>
          {globalThis.iLn.SelfServeResources.CommonBookingNumberLabel}
          {getTransactionIdFromTrip(trip)}
        </ResponsiveText>
        <View style={styles.chip}>
          <ResponsiveText style={styles.dates}>{dates}</ResponsiveText>
        </View>
      </View>
      {route && <Route {...route} styles={styles} />}
      {Boolean(name) && (
        <ResponsiveText style={[styles.name, isEnglish() && styles.eachWord]}>{name}</ResponsiveText>
      )}
      {ends && (
        <View style={[styles.row, styles.top]}>
          <End {...ends[0]} styles={styles} side="start" />
          <End {...ends[1]} styles={styles} side="end" />
        </View>
      )}
    </View>
  );
}

/**
 * The keys start and end double as the values of End's side prop, so renaming one of them breaks
 * styles[side].
 */
const sheet = kitThemed((colors) => {
  const small = { fontSize: 11, lineHeight: 15 } as const;
  return StyleSheet.create({
    body: { flex: 1, gap: normalizeHeight(6) },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: normalizeWidth(6),
    },
    top: { alignItems: 'flex-start' },
    wrapped: { flexWrap: 'wrap' },
    number: { ...small, flexShrink: 1, color: colors.Text.TertiaryHeading },
    chip: {
      paddingHorizontal: normalizeWidth(6),
      paddingVertical: normalizeHeight(2),
      borderRadius: 4,
      backgroundColor: colors.Nudge.Warning,
    },
    dates: { ...small, color: colors.Text.SecondaryHeading },
    city: { ...small, flex: 1, fontWeight: 'bold', color: colors.Text.Highlight2 },
    name: {
      fontSize: 14,
      lineHeight: 18,
      fontWeight: '600',
      color: colors.Text.SecondaryHeading,
    },
    eachWord: { textTransform: 'capitalize' },
    half: { flex: 1 },
    label: { ...small, fontWeight: 'bold', color: colors.Text.SecondaryHeading },
    value: { ...small, fontWeight: '400', color: colors.Text.TertiaryHeading },
    start: { textAlign: 'left' },
    end: { textAlign: 'right' },
  });
});
