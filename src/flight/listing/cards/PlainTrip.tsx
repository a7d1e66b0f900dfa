import { StyleSheet, Text, View } from 'react-native';
import { writeDuration } from '../../../common/time/moments';
import { themed, useColors } from '../../../common/ui/colors';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import { isOneDay, type Moment, writeDay, writeTime } from './cardMoments';
import { DisplayStops } from './DisplayStops';
import { tripFacts } from './flightFacts';
import { listingStyles } from './listingStyles';
import { ONLY_DAYS, ONLY_TIME_WINDOWS, writeWindow } from './opaqueFares';
import type { TripProps } from './tripProps';

export function departureText(moment: Moment, level: number): string {
  if (level === ONLY_TIME_WINDOWS) return writeWindow(moment);
  return level === ONLY_DAYS ? writeDay(moment) : writeTime(moment);
}

export function arrivalText(departure: Moment, arrival: Moment, level: number): string {
  if (level === ONLY_DAYS) return writeDay(arrival);
  if (level !== ONLY_TIME_WINDOWS) return writeTime(arrival);
  const { SameDayUpper, NextDayUpper } = globalThis.iLn.ListingResources;
  if (!departure || !arrival) return '';
  return isOneDay(departure, arrival) ? SameDayUpper : NextDayUpper;
}

/**
 * Returns the day of arrival if the time alone could be mistaken for one on the searched day or the day of departure.
 */
export function arrivalDay(
  departure: Moment,
  arrival: Moment,
  level: number,
  isOnOtherDates: boolean,
): string {
  const showsTime = level !== ONLY_DAYS && level !== ONLY_TIME_WINDOWS;
  const isLater = showsTime && departure && arrival && !isOneDay(departure, arrival);
  return isOnOtherDates || isLater ? writeDay(arrival) : '';
}

type EndProps = {
  time: string;
  airport: string;
  isNearby?: boolean;
  isBorderCity?: boolean;
  /** Set for a fare on other dates, and for an arrival after the day of departure. */
  day?: string;
  isOtherDay?: boolean;
};

/** Where and when a trip begins or ends. */
function End({ time, airport, isNearby, isBorderCity, day, isOtherDay }: EndProps) {
  const styles = sheet(useColors());
  const scaling = { allowFontScaling: Boolean(globalThis.allowAppFontScaling) };
  return (
    <>
      <Text style={styles.time} {...scaling}>
        {time}
      </Text>
      <Text style={[styles.place, isNearby && listingStyles.contractGreenMark]} {...scaling}>
        {airport}
      </Text>
      {Boolean(day) && (
        <Text style={[styles.day, isOtherDay && listingStyles.contractGreenMarkAlternate]} {...scaling}>
          {day}
        </Text>
      )}
      {isNearby && isBorderCity && (
        <Text style={[styles.day, listingStyles.connectingText]} {...scaling}>
          {globalThis.iLn.ListingResources.BorderCityDeals}
        </Text>
      )}
    </>
  );
}

/** Trip of a fare that shows its airline. With large text, its columns become rows. */
export function PlainTrip({ trip, contractOpaqueType, isAlternateDateContract, isBorderCity }: TripProps) {
  const { first, last, departure, arrival, travelTime } = tripFacts(trip);
  const isOnOtherDates = Boolean(isAlternateDateContract);
  const isCrowded = useIsCrowded();
  const styles = sheet(useColors());
  const duration = contractOpaqueType !== ONLY_TIME_WINDOWS && (
    <Text style={[!isCrowded && listingStyles.contractTravelTime, styles.duration]}>
      {writeDuration(travelTime)}
    </Text>
  );
  return (
    <View style={isCrowded ? styles.rows : listingStyles.contractOND}>
      <View style={isCrowded ? styles.row : listingStyles.contractCol1}>
        <End
          time={departureText(departure, contractOpaqueType)}
          airport={first.DepartureAirport}
          isNearby={trip.isNearByOrigin}
          isBorderCity={isBorderCity}
          day={isOnOtherDates ? writeDay(departure) : ''}
          isOtherDay={trip.IsAlternateDate}
        />
      </View>
      <View style={isCrowded ? [styles.row, styles.between] : listingStyles.contractCol2}>
        {isCrowded ? duration : <View style={listingStyles.contractNonStopLine}>{duration}</View>}
        <DisplayStops isOpaque={false} contractOpaqueType={contractOpaqueType} stopsCount={trip.stops} />
      </View>
      <View style={isCrowded ? styles.row : listingStyles.contractCol3}>
        <End
          time={arrivalText(departure, arrival, contractOpaqueType)}
          airport={last.ArrivalAirport}
          isNearby={trip.isNearByDestination}
          isBorderCity={isBorderCity}
          day={arrivalDay(departure, arrival, contractOpaqueType, isOnOtherDates)}
        />
      </View>
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    time: { fontSize: 16, fontWeight: 'bold', color: colors.text },
    place: { fontSize: 14, marginTop: 2, color: colors.textNote },
    day: { fontSize: 12, marginTop: 2, color: colors.text },
    duration: { fontSize: 12, color: colors.textSoft },
    rows: { marginTop: 8, gap: 4 },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 12 },
    between: { marginLeft: 4, paddingLeft: 12, borderLeftWidth: 1, borderColor: '#9da1ae' },
  }),
);
