import { StyleSheet, View } from 'react-native';
import { normalizeHeight } from '../../../../common/ui/normalize';
import { hasPassed } from '../../../domain/booking/hasPassed';
import type { MaybeTrip, Trip } from '../../../domain/records/confirmationTrip';
import type { TripListItem } from '../../../domain/records/tripListItem';
import { FlightTripType } from '../../../domain/vocabulary/bookingKinds';
import {
  getFlightTripTypeFromBooking,
  getTripTypeFromBooking,
} from '../../../services/openBooking/bookingFields';
import { FlightDetailsV2, type OnViewBaggage } from './FlightDetails';

type TripInfoV2Props = {
  trips?: readonly Trip[];
  tripDetails?: MaybeTrip;
  frontBookingTrip?: TripListItem;
  onViewBaggage?: OnViewBaggage;
};

/** Returns whether the outbound journey has not ended yet. */
function isOutboundAhead(trips: readonly Trip[]): boolean {
  const last = trips.find(({ bound }) => bound === 'OUTBOUND')?.flights?.at(-1);
  return Boolean(last?.arrivalDateTime) && !hasPassed(last?.arrivalDateTime, last?.destinationCity);
}

/** Lists the directions of a booking. For an upcoming trip, the current or next one is expanded. */
export function TripInfoV2({ trips, tripDetails, frontBookingTrip, onViewBaggage }: TripInfoV2Props) {
  if (!trips) return null;
  const tripType = getTripTypeFromBooking(frontBookingTrip);
  const isReturn = getFlightTripTypeFromBooking(frontBookingTrip) === FlightTripType.ROUND_TRIP;
  const next = isReturn && !isOutboundAhead(trips) ? 'INBOUND' : 'OUTBOUND';
  return (
    <View style={styles.column}>
      {trips.map((trip, index) => (
        <FlightDetailsV2
          // biome-ignore lint/suspicious/noArrayIndexKey: the directions of a booking keep their order
          key={index}
          trip={trip}
          tripDetails={tripDetails}
          onViewBaggage={onViewBaggage}
          tripType={tripType}
          initialUnCollapsed={tripType === 'UPCOMING' && trip.bound === next}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ column: { padding: 10, paddingBottom: 0, gap: normalizeHeight(7) } });
