import { StyleSheet, View } from 'react-native';
import { writeDuration } from '../../common/time/moments';
import { AirlineLogo } from '../../common/ui/AirlineLogo';
import { normalize, normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { lineDrawing } from '../../kit/controls/controlDrawings';
import { ResponsiveText } from '../../kit/text/ResponsiveText';
import { kitThemed } from '../../kit/theme/look';
import { getTheme } from '../../kit/theme/theme';
import { BoundType } from '../../trips/domain/vocabulary/bookingKinds';
import { FlightTakeOffIcon } from '../../trips/screens/card/cardIcons';
import { Ends } from '../../trips/screens/card/info/InfoBlock';
import { cardDates } from './cardDates';
import { getDayShiftText, getStopsText } from './cardTexts';
import type { HomeLeg } from './homeBooking';

const Land = lineDrawing(
  'M3 20.5H21M3.6 6.5L5.4 7L6.6 9.4L10 10.4L9.4 3.6L11.6 4.2L15.4 11.9L18.6 12.8A1.7 1.7 0 0 1 17.7 16.1L4.2 12.3Z',
  '#313541',
  1.5,
);
export const FlightLandIcon = ({ height = 12, width = 12 }: { height?: number; width?: number }) => (
  <Land height={normalize(height)} width={normalize(width)} />
);

/**
 * Returns the text for screen readers, with the whole departure before the arrival, although both are displayed side by
 * side.
 */
const spoken = (leg: HomeLeg, ...more: string[]) =>
  [
    ...more,
    leg.AirlineName,
    ...[
      leg.FromCityName || leg.FromCityCode,
      cardDates.flightDay(leg.FromDateTime),
      cardDates.time(leg.FromDateTime),
    ],
    ...[
      leg.ToCityName || leg.ToCityCode,
      cardDates.flightDay(leg.ToDateTime),
      cardDates.time(leg.ToDateTime),
    ],
    ...[writeDuration(leg.FlightDuration), getStopsText(leg.Stops)],
  ]
    .filter(Boolean)
    .join(', ');

type RouteLineProps = { leg: HomeLeg; isFlown?: boolean; color: string };

/** Returns a dot for each stop, grey once the flight is over. */
const getStopsCount = (count = 0, isFlown = false) =>
  Array.from({ length: Math.max(0, count) }, (_, index) => (
    <View
      // biome-ignore lint/suspicious/noArrayIndexKey: all dots are identical
      key={index}
      style={[styles.dot, { backgroundColor: isFlown ? '#6E7A9A' : '#1565FF' }]}
      testID="stop-marker"
    />
  ));

function RouteLine({ leg: { FlightDuration, Stops }, isFlown, color }: RouteLineProps) {
  return (
    <View style={styles.route}>
      <ResponsiveText style={[styles.small, { color }]}>
        {writeDuration(FlightDuration).trim()}
      </ResponsiveText>
      <View style={styles.track}>
        <View style={styles.line} />
        {getStopsCount(Stops, isFlown)}
      </View>
      <ResponsiveText style={[styles.small, { color }]}>{getStopsText(Stops)}</ResponsiveText>
    </View>
  );
}

/** Renders the next flight in full. */
export function getPrimaryComponent(leg: HomeLeg) {
  const colors = getTheme().Colors;
  const looks = sheet(colors);
  return (
    <View accessible role="img" aria-label={spoken(leg)} style={styles.full}>
      <View style={styles.airline}>
        <AirlineLogo code={leg.AirlineCode ?? 'gen'} style={styles.logo} />
        <ResponsiveText style={looks.airline}>{leg.AirlineName}</ResponsiveText>
      </View>
      <Ends start={leg.FromCityCode} end={leg.ToCityCode} textStyle={looks.code} />
      <View style={styles.row}>
        <ResponsiveText style={[looks.city, styles.city]}>{leg.FromCityName}</ResponsiveText>
        <RouteLine leg={leg} color={colors.Text.Secondary} />
        <ResponsiveText style={[looks.city, styles.city, styles.end]}>{leg.ToCityName}</ResponsiveText>
      </View>
      <Ends
        start={cardDates.time(leg.FromDateTime)}
        end={cardDates.time(leg.ToDateTime)}
        textStyle={looks.time}
      />
      <Ends
        start={cardDates.flightDay(leg.FromDateTime)}
        end={cardDates.flightDay(leg.ToDateTime)}
        textStyle={looks.city}
      />
    </View>
  );
}

/** Renders a later or completed flight in compact form. */
export function getSecondaryComponent(leg: HomeLeg, isFlown = false) {
  const texts = globalThis.iLn.SelfServeResources;
  const isReturn = leg.BoundTypeId === BoundType.INBOUND;
  const title = isReturn ? texts.UpcomingAirSecondaryCardReturn : texts.UpcomingAirSecondaryCardDepart;
  const Icon = isReturn ? FlightLandIcon : FlightTakeOffIcon;
  const { border, left, right, color } = isFlown ? flown : ahead;
  const shift = getDayShiftText(leg);
  const text = { color };
  return (
    <View
      accessible
      role="img"
      aria-label={spoken(leg, title, isFlown ? texts.UpcomingAirSecondaryCardCompleted : '')}
      style={[styles.compact, { borderColor: border }]}
      testID={isFlown ? 'flown-leg' : 'later-leg'}
    >
      <View style={[styles.left, { backgroundColor: left }]}>
        <Icon height={28} width={28} />
        <ResponsiveText style={[styles.small, styles.middle, text]}>{title}</ResponsiveText>
        <ResponsiveText style={[styles.small, styles.strong, styles.middle, text]}>
          {cardDates.shortDay(leg.FromDateTime)}
        </ResponsiveText>
      </View>
      <View style={[styles.right, { backgroundColor: right }]}>
        <View style={styles.airline}>
          <AirlineLogo code={leg.AirlineCode ?? 'gen'} style={styles.smallLogo} />
          <ResponsiveText style={[styles.small, styles.name, text]}>{leg.AirlineName}</ResponsiveText>
          {isFlown && (
            <ResponsiveText style={[styles.small, styles.badge]}>
              {texts.UpcomingAirSecondaryCardCompleted}
            </ResponsiveText>
          )}
        </View>
        <Ends start={leg.FromCityCode} end={leg.ToCityCode} textStyle={[styles.code, text]} />
        <View style={styles.row}>
          <ResponsiveText style={[styles.small, styles.shrinking, text]}>
            {cardDates.time(leg.FromDateTime)}
          </ResponsiveText>
          <RouteLine leg={leg} isFlown={isFlown} color={color} />
          <ResponsiveText style={[styles.small, styles.shrinking, styles.end, text]}>
            {cardDates.time(leg.ToDateTime)}
          </ResponsiveText>
        </View>
        {Boolean(shift) && <ResponsiveText style={[styles.small, styles.shift]}>{shift}</ResponsiveText>}
      </View>
    </View>
  );
}

const ahead = { border: '#E6F1FC', left: '#E1F2FF', right: '#F3FAFF', color: '#303F5B' };
// The text is a shade darker than the dots, so that it stays readable on this background.
const flown = { border: '#EDEDED', left: '#EFEFEF', right: '#F8F8F8', color: '#5C6784' };

const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    airline: { flex: 1, fontSize: 14, lineHeight: 18, color: Text.Secondary },
    code: { fontSize: 24, lineHeight: 28, fontWeight: '700', color: Text.Primary },
    city: { fontSize: 12, lineHeight: 16, color: Text.Secondary },
    time: { fontSize: 14, lineHeight: 18, fontWeight: '700', color: Text.Primary },
  }),
);

const styles = StyleSheet.create({
  full: { gap: normalizeHeight(6), marginBottom: normalizeHeight(16) },
  airline: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
  logo: { width: 32, height: 32 },
  smallLogo: { width: 20, height: 20 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  end: { textAlign: 'right' },
  middle: { textAlign: 'center' },
  city: { width: normalizeWidth(80) },
  // At least as wide as its texts.
  route: { flexGrow: 1, alignItems: 'center', marginHorizontal: 5 },
  shrinking: { flexShrink: 1 },
  track: {
    width: '100%',
    height: normalizeHeight(14),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidth(9),
  },
  line: { position: 'absolute', width: '100%', height: 1, backgroundColor: '#b9babf' },
  dot: { width: normalize(11), height: normalize(11), borderRadius: normalize(6) },
  small: { fontSize: 12, lineHeight: 16 },
  strong: { fontWeight: '700' },
  name: { flex: 1 },
  code: { fontSize: 16, lineHeight: 20, fontWeight: '700' },
  compact: {
    flexDirection: 'row',
    marginBottom: normalizeHeight(16),
    borderWidth: 1,
    borderRadius: 8,
    overflow: 'hidden',
  },
  left: {
    minWidth: '20%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeHeight(4),
    paddingHorizontal: 4,
  },
  right: { flex: 1, padding: normalize(10), gap: normalizeHeight(4) },
  badge: {
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    color: '#303F5B',
    backgroundColor: '#DCDFE6',
  },
  shift: { textAlign: 'right', color: '#7A611B' },
});
