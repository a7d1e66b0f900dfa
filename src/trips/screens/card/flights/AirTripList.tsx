import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefresh } from '../../../../common/mountedRoots';
import { normalizeHeight } from '../../../../common/normalize';
import { hasPassed } from '../../../domain/booking/hasPassed';
import { type BoundSummary, getBookedBounds } from '../../../domain/booking/tripSummaries';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import type { TripListItem } from '../../../domain/records/tripListItem';
import { TripType } from '../../../domain/vocabulary/bookingKinds';
import { InActiveAirTripCard } from './InActiveAirTripCard';
import { AirInfoV3 } from './NextFlight';

type AirTripListProps = {
  guid?: string;
  trip?: TripListItem;
  tripType?: keyof typeof TripType;
  flightType?: number;
  confirmationTrip?: MaybeTrip;
  onViewDetail?: () => void;
};

/** Splits the bounds into those that have been flown and those still to come. */
function splitWays(ways: readonly BoundSummary[], tripType?: string): [BoundSummary[], BoundSummary[]] {
  if (tripType === TripType.COMPLETED || tripType === TripType.CANCELLED) return [[...ways], []];
  if (tripType !== TripType.UPCOMING) return [[], []];
  const isOver = ({ departureDateTime, sourceCity, sourceAirportDetails }: BoundSummary) =>
    hasPassed(departureDateTime, sourceCity ?? sourceAirportDetails?.code);
  return [ways.filter(isOver), ways.filter((way) => !isOver(way))];
}

/** Bounds of a booked flight, such as the outbound and the return trip: the next one in full, the others collapsed. */
export const AirTripListV2 = memo(function AirTripListV2({
  guid,
  trip,
  tripType,
  flightType = 0,
  confirmationTrip,
  onViewDetail,
}: AirTripListProps) {
  useRefresh();
  const ways = getBookedBounds(guid, flightType, confirmationTrip, trip);
  const [flown, [next, ...later]] = splitWays(ways, tripType);
  return (
    <View style={styles.list}>
      {flown.map((way, index) => (
        <InActiveAirTripCard
          key={way.orderID}
          trip={way}
          isCompleted
          defaultExpanded={!next && index === flown.length - 1}
        />
      ))}
      {next && <AirInfoV3 key={next.orderID} trip={next} onViewDetail={onViewDetail} />}
      {later.map((way) => (
        <InActiveAirTripCard key={way.orderID} trip={way} />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({ list: { gap: normalizeHeight(8) } });
