import { StyleSheet, Text, View } from 'react-native';
import { inPhrase } from '../../../common/text/language';
import { writeDuration } from '../../../common/time/moments';
import { themed, useColors } from '../../../common/ui/colors';
import { writeDay } from './cardMoments';
import { tripFacts } from './flightFacts';
import { listingStyles } from './listingStyles';
import { ONLY_DAYS, ONLY_TIME_WINDOWS } from './opaqueFares';
import { arrivalDay, arrivalText, departureText } from './PlainTrip';
import { ROUND_TRIP, type TripProps } from './tripProps';

function directionWord(props: TripProps): string {
  const { Departs, Returns } = globalThis.iLn.ListingResources;
  const { isSelectedTrip, IsDepartTripSelected, selectedTrip, index, tripType } = props;
  if (isSelectedTrip) return IsDepartTripSelected ? Departs : Returns;
  if (selectedTrip) return selectedTrip.IsDepartTripSelected ? Returns : Departs;
  return tripType === ROUND_TRIP && index === 1 ? Returns : Departs;
}

function stopRange(stops?: number): string {
  if (stops === undefined) return '';
  const { Stop, Stops } = globalThis.iLn.ListingResources;
  return `(0-${stops || 1} ${inPhrase(stops <= 1 ? Stop : Stops)})`;
}

const afterCode = (name?: string) => (name ? ` ${name}` : '');

const Code = ({ code, isNearby }: { code: string; isNearby?: boolean }) => (
  <Text style={[sheet(useColors()).bold, isNearby && listingStyles.contractGreenMark]}>
    {isNearby ? ` ${code} ` : code}
  </Text>
);

/** Describes the trip of a super-saver fare in words: the approximate times, the day of arrival and the route. */
export function OpaqueTrip(props: TripProps) {
  const { trip, contractOpaqueType: level, isAlternateDateContract } = props;
  const { first, last, departure, arrival, travelTime } = tripFacts(trip);
  const texts = globalThis.iLn.ListingResources;
  const scaling = { allowFontScaling: Boolean(globalThis.allowAppFontScaling) };
  const isOnOtherDates = Boolean(isAlternateDateContract);
  const styles = sheet(useColors());
  const landing = arrivalDay(departure, arrival, level, isOnOtherDates);
  const when = departureText(departure, level).replace(' - ', texts.BetweenAnd);
  return (
    <View style={styles.lines}>
      <Text style={styles.when} {...scaling}>
        {[directionWord(props), level !== ONLY_DAYS && texts.Between, when].filter(Boolean).join(' ')}
        {isOnOtherDates && (
          <Text style={listingStyles.contractGreenMarkAlternate}>{` ${writeDay(departure)} `}</Text>
        )}
      </Text>
      <Text style={styles.when} {...scaling}>
        {`${texts.Arrives} ${arrivalText(departure, arrival, level)}`}
        {Boolean(landing) && <Text style={styles.note}>{` ${landing} `}</Text>}
      </Text>
      <Text style={[styles.route, styles.note]}>
        <Code code={first.DepartureAirport} isNearby={trip.isNearByOrigin} />
        {`${afterCode(first.DepartureAirportName)} ${texts.RouteTo} `}
        <Code code={last.ArrivalAirport} isNearby={trip.isNearByDestination} />
        {`${afterCode(last.ArrivalAirportName)}${level === 1 ? '' : ' | '}`}
        {level === ONLY_TIME_WINDOWS &&
          ` ${texts.Approximately} ${writeDuration(travelTime)} ${stopRange(trip.stops)}`}
      </Text>
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    lines: { marginTop: 6, gap: 2 },
    when: { fontSize: 14, fontWeight: 'bold', color: colors.text },
    route: { fontSize: 14, lineHeight: 20 },
    note: { color: colors.textNote },
    bold: { fontWeight: 'bold' },
  }),
);
