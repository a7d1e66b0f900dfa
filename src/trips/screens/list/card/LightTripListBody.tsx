/*
 * Draws the text part of a trip's card from the facts that `tripFacts` derives from the trip and
 * the list type. The booking number comes first, followed by whichever of route, title and ends
 * the facts contain, so one layout serves the different kinds of trip. `Route` and `End` receive
 * the finished style sheet from the body, which means the theme is read once per card.
 */
import { StyleSheet, View } from 'react-native';
import { isEnglish } from '../../../../common/text/language';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { lineDrawing } from '../../../../kit/controls/controlDrawings';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { TripListItem } from '../../../domain/records/tripListItem';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';
import { getTransactionIdFromTrip } from '../../../services/openBooking/bookingFields';
import type { ListType } from './cardState';
import { dayOf, type TripEnd, type TripFacts, tripFacts } from './tripFacts';

/**
 * The path uses a 24-unit grid: a line from x 3 to 21 at height 12, with an arrowhead reaching 5
 * units above and below it.
 */
const RouteDrawing = lineDrawing('M3 12H21M16 7L21 12L16 17', '#647787', 1.75);

/** Icon between two cities, the same for every kind of trip. */
export const TripIconV2 = ({ height = 1, width = 12.75 }) => (
  <RouteDrawing height={normalizeHeight(height)} width={normalizeWidth(width)} />
);

type Styles = ReturnType<typeof sheet>;

/**
 * Expects both cities, because the body renders it only when the facts have a route. Each city has
 * a limited width, and the row may wrap, so long names do not push the card wider.
 */
function Route({ from, to, styles }: NonNullable<TripFacts['route']> & { styles: Styles }) {
  return (
    <View style={styles.route}>
      <ResponsiveText style={[styles.title, styles.city]}>{from}</ResponsiveText>
      <TripIconV2 height={14.01} width={14.75} />
      <ResponsiveText style={[styles.title, styles.city]}>{to}</ResponsiveText>
    </View>
  );
}

/**
 * Formats the same moment twice: `dayOf` gives the bold day and `getModifiedDateTime` the line
 * below it.
 */
function End({ label, when, styles, format }: TripEnd & { styles: Styles; format: string }) {
  return (
    <View style={styles.end}>
      <ResponsiveText style={styles.label}>{label}</ResponsiveText>
      <ResponsiveText style={styles.day}>{dayOf(when)}</ResponsiveText>
      <ResponsiveText style={styles.small}>{getModifiedDateTime(when, format)}</ResponsiveText>
    </View>
  );
}

/**
 * Joins the places of both ends, for example `Oslo` and `Bergen` to `Oslo - Bergen`. A missing
 * place counts as empty text.
 */
const placesOf = (ends: TripFacts['ends']) => ends?.map(({ place = '' }) => place).join(' - ');

/** Lighter version of `TripListBodyV2`, without the chip and with a separate date for each end. */
export function TripListBodyV3({ trip = {}, type }: { trip?: TripListItem; type?: ListType }) {
  // Called before the early return below, because hooks must run in the same order on every
  // render.
  const styles = sheet(useKitColors());
  const facts = tripFacts(trip, type);
  // Without facts there is nothing to lay out, not even the booking number.
  if (!facts) return null;
  // `dates` is shown only together with a route, since `ends` carry their own days. `isRide`
  // reduces the ends to the first one and drops the line between them. A title taken from `name`
  // gets capital initials in English only; joined places are left as they are.
  const { dates, route, name, ends, isRide } = facts;
  // Hotels are listed by name, rental cars and rides by their places.
  const title = ends?.some(({ place }) => place !== undefined) ? placesOf(ends) : name;
  // Shared by both ends, so their times look alike.
  const format = TimeFormat.TRIP_CARD_TIME;
  return (
    <View style={styles.body}>
      <ResponsiveText style={styles.small}>
        {globalThis.iLn.SelfServeResources.CommonBookingNumberLabel}
        {getTransactionIdFromTrip(trip)}
      </ResponsiveText>
      {route && <Route {...route} styles={styles} />}
      {route && <ResponsiveText style={styles.small}>{dates}</ResponsiveText>}
      {Boolean(title) && (
        <ResponsiveText style={[styles.title, title === name && isEnglish() && styles.eachWord]}>
          {title}
        </ResponsiveText>
      )}
      {ends && (
        <View style={styles.row}>
          <End {...ends[0]} styles={styles} format={format} />
          {!isRide && <View style={styles.separator} />}
          {!isRide && <End {...ends[1]} styles={styles} format={format} />}
        </View>
      )}
    </View>
  );
}

/**
 * In the row of ends, each end has flex 2 and the line between them flex 1. With 200 units left
 * after the gaps, that makes 80, 40 and 80; a ride's single end takes the full width.
 */
const sheet = kitThemed((colors) => {
  // Common size of the booking number, labels and days, which differ only in colour and weight.
  const small = { fontSize: 12, lineHeight: 16 } as const;
  return StyleSheet.create({
    body: { flex: 1, gap: normalizeHeight(4) },
    small: { ...small, color: colors.Text.QuadTertiaryHeading },
    route: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: normalizeWidth(6) },
    title: { fontSize: 14, lineHeight: 18, fontWeight: '400', color: colors.Text.SecondaryHeading },
    city: { maxWidth: normalizeWidth(90) },
    eachWord: { textTransform: 'capitalize' },
    row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
    end: { flex: 2 },
    label: { ...small, color: colors.Gray7 },
    day: { ...small, fontWeight: '600', color: colors.Text.SecondaryHeading },
    separator: { flex: 1, height: 1, backgroundColor: colors.Border },
  });
});
