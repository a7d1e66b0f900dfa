import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefresh } from '../../../../common/ui/mountedRoots';
import { normalizeHeight } from '../../../../common/ui/normalize';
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

/**
 * Splits the bounds into those that have departed and those still to come. All bounds of a completed or cancelled trip
 * count as departed.
 */
function splitBounds(bounds: readonly BoundSummary[], tripType?: string): [BoundSummary[], BoundSummary[]] {
  if (tripType === TripType.COMPLETED || tripType === TripType.CANCELLED) return [[...bounds], []];
  if (tripType !== TripType.UPCOMING) return [[], []];
  const isOver = ({ departureDateTime, sourceCity, sourceAirportDetails }: BoundSummary) =>
    hasPassed(departureDateTime, sourceCity ?? sourceAirportDetails?.code);
  return [bounds.filter(isOver), bounds.filter((bound) => !isOver(bound))];
}

/**
 * Bounds of a booked flight, such as the outbound and the return trip: the next one in full, the others collapsed. If
 * none is still to come, the last one is expanded.
 */
export const AirTripListV2 = memo(function AirTripListV2({
  guid,
  trip,
  tripType,
  flightType = 0,
  confirmationTrip,
  onViewDetail,
}: AirTripListProps) {
  useRefresh();
  const bounds = getBookedBounds(guid, flightType, confirmationTrip, trip);
  const [flown, [next, ...later]] = splitBounds(bounds, tripType);
  return (
    <View style={styles.list}>
      {flown.map((bound, index) => (
        <InActiveAirTripCard
          key={bound.orderID}
          trip={bound}
          isCompleted
          defaultExpanded={!next && index === flown.length - 1}
        />
      ))}
      {next && <AirInfoV3 key={next.orderID} trip={next} onViewDetail={onViewDetail} />}
      {later.map((bound) => (
        <InActiveAirTripCard key={bound.orderID} trip={bound} />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({ list: { gap: normalizeHeight(8) } });
