import type { ReactNode } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { writeDate } from '../../../../common/time/moments';
import type { Criteria } from '../../../store/types';
import { flightDay } from '../header/listedSearch';
import { Drawing, type DrawingName } from '../headerDrawings';
import { type Turn, useTurns } from './animations';
import { Card, type StepHandler } from './Card';

type SearchCoachmarkProps = { nextClicked: StepHandler; skipClicked: StepHandler; criteria: Criteria | null };

const PARTIES: Turn[] = [
  { held: 1200, fade: 200 },
  { held: 1200, fade: 200 },
];
const PLACES: Turn[] = [
  { held: 1000, fade: 200 },
  { held: 1000, fade: 200 },
];

/**
 * Renders a name such as "JFK - New York, NY - Kennedy" without the airport and with its code in bold, or nothing if the
 * name has no code.
 */
function Place({ name = '' }: { name?: string }) {
  const [, code, city] = /^(.*?)-(.*?)( - .*)?$/.exec(name) ?? [];
  if (city === undefined) return null;
  return (
    <Text numberOfLines={1} style={styles.value}>
      <Text style={styles.bold}>{code?.trim()}</Text>
      {` - ${city.trim()}`}
    </Text>
  );
}

const Row = ({ icon, label, children }: { icon: DrawingName; label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Drawing name={icon} size={18} color="#006EE3" />
    <View style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.place}>{children}</View>
    </View>
  </View>
);

const Turning = ({ opacity, children }: { opacity?: Animated.Value; children: ReactNode }) => (
  <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>{children}</Animated.View>
);

export function SearchCoachmark({ nextClicked, skipClicked, criteria }: SearchCoachmarkProps) {
  const parties = useTurns(PARTIES);
  const places = useTurns(PLACES);
  const texts = globalThis.iLn.ListingResources;
  const flight = criteria?.flights[0];
  const date = flightDay(flight?.flightDate);
  const hasDestination = Boolean(flight?.destinationAirportName?.includes('-'));
  return (
    <Card
      title={texts.TourSearchTitle}
      text={texts.TourSearchText}
      style={styles.card}
      controls={[
        { text: texts.TourSkip, testID: 'skipClick0', onPress: () => skipClicked(0), isSecondary: true },
        { text: texts.TourNext, testID: 'nextClick0', onPress: () => nextClicked(0) },
      ]}
    >
      <View style={styles.form}>
        <Row icon="depart" label={texts.TourFrom}>
          <Place name={flight?.originAirportName} />
        </Row>
        <Row icon="arrive" label={texts.TourTo}>
          {hasDestination && (
            <>
              <Turning opacity={places[0]}>
                <Place name={flight?.destinationAirportName} />
              </Turning>
              <Turning opacity={places[1]}>
                <Text style={[styles.value, styles.bold]}>{texts.TourAnywhere}</Text>
              </Turning>
            </>
          )}
        </Row>
        <Row icon="calendar" label={texts.TourDepartureDate}>
          <Text style={styles.value}>{writeDate(date, 'MMM DD, YYYY')}</Text>
        </Row>
        <Row icon="traveller" label={texts.TourParty}>
          {[texts.TourOneCoach, texts.TourTwoBusiness].map((party, index) => (
            <Turning key={party} opacity={parties[index]}>
              <Text style={[styles.value, styles.bold]}>{party}</Text>
            </Turning>
          ))}
        </Row>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { width: '80%' },
  form: { backgroundColor: 'white', borderRadius: 8, paddingHorizontal: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 7 },
  field: { flex: 1 },
  label: { fontSize: 11, color: '#73767f' },
  place: { height: 20 },
  value: { fontSize: 14, color: '#313541' },
  bold: { fontWeight: 'bold' },
});
