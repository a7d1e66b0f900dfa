import { View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Skeleton } from '../../../../common/ui/Skeleton';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { isPlaceKnown } from '../../../domain/booking/terminalInfo';
import type { TripFlight } from '../../../domain/records/confirmationTrip';
import { FlightTripType, TripType } from '../../../domain/vocabulary/bookingKinds';
import { getModifiedDateTime, TimeFormat } from '../../../services/frame/tripDates';
import { type TerminalPlaces, useActiveTerminals } from '../flights/useActiveTerminals';
import { TripIcon } from '../TripIcon';
import { tripInfoStyles } from '../tripInfoStyles';

export const TerminalSkeleton = () => <Skeleton width={normalizeWidth(14)} height={normalizeHeight(10)} />;

type AirInfoProps = {
  trip?: TripFlight;
  tripType?: keyof typeof TripType;
  FlightType?: number;
};

function Terminals({ loader, departure, arrival, isUpcoming }: TerminalPlaces & { isUpcoming: boolean }) {
  const styles = tripInfoStyles();
  const texts = globalThis.iLn.SelfServeResources;
  const areKnown = [departure, arrival].every((place) => isPlaceKnown(place?.terminal));
  if (!loader && !areKnown) return null;
  const side = (terminal: string | null | undefined, look: object) => (
    <ResponsiveText style={[styles.terminalLabel, look]}>
      {texts.Terminal} :{' '}
      {loader ? (
        <TerminalSkeleton />
      ) : (
        <ResponsiveText style={styles.terminal}>
          {terminal || (isUpcoming ? texts.ToBeDetermined : texts.NotApplicableAbbrevation)}
        </ResponsiveText>
      )}
    </ResponsiveText>
  );
  return (
    <View style={styles.row}>
      {side(departure?.terminal, styles.start)}
      {side(arrival?.terminal, styles.end)}
    </View>
  );
}

/** Summary of a one-way or round-trip flight, in two columns. */
export function AirInfoV2({ trip = {}, tripType, FlightType }: AirInfoProps) {
  const styles = tripInfoStyles();
  const texts = globalThis.iLn.SelfServeResources;
  const terminals = useActiveTerminals();
  const { sourceAirportDetails: from, destinationAirportDetails: to } = trip;
  const row = (start: string | undefined, end: string | undefined, look: object) => (
    <View style={styles.row}>
      <ResponsiveText style={[look, styles.start]}>{start}</ResponsiveText>
      <ResponsiveText style={[look, styles.end]}>{end}</ResponsiveText>
    </View>
  );
  const times = (format: string, look: object) =>
    row(
      getModifiedDateTime(trip.departureDateTime, format),
      getModifiedDateTime(trip.arrivalDateTime, format),
      look,
    );
  return (
    <View style={styles.root}>
      <View style={styles.container}>
        {row(
          texts.Depart,
          FlightType === FlightTripType.ROUND_TRIP ? texts.Return : texts.Arrive,
          styles.intent,
        )}
        {row(from?.code, to?.code, styles.airport)}
        <View>
          {row(from?.name, to?.name, styles.location)}
          <View style={styles.demonstration}>
            <TripIcon flightTripType={FlightType} />
          </View>
        </View>
        {times(TimeFormat.TRIP_CARD_TIME, styles.time)}
        {times(TimeFormat.DAY_DATE_FORMAT, styles.date)}
        <Terminals {...terminals} isUpcoming={tripType === TripType.UPCOMING} />
      </View>
    </View>
  );
}
