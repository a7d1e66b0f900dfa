import { StyleSheet, View } from 'react-native';
import { normalizeHeight } from '../../../../common/normalize';
import { type BoundSummary, getTripInfoFromTripTypeV2 } from '../../../domain/booking/tripSummaries';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import { TripType } from '../../../domain/vocabulary/bookingKinds';
import { hasLeft } from '../../../services/frame/hasLeft';
import { AirInfoV3 } from './AirInfoV3';
import { InActiveAirTripCard } from './InActiveAirTripCard';

type AirTripListProps = {
  guid?: string;
  tripType?: keyof typeof TripType;
  flightType?: number;
  confirmationTrip?: MaybeTrip;
  onViewDetail?: () => void;
};

/** The ways that have been flown, and those to come. */
function splitWays(ways: readonly BoundSummary[], tripType?: string): [BoundSummary[], BoundSummary[]] {
  if (tripType === TripType.COMPLETED || tripType === TripType.CANCELLED) return [[...ways], []];
  if (tripType !== TripType.UPCOMING) return [[], []];
  const isOver = ({ departureDateTime }: BoundSummary) => hasLeft(departureDateTime);
  return [ways.filter(isOver), ways.filter((way) => !isOver(way))];
}

/** The ways of a booked flight: the next one in full, the others folded. */
export function AirTripListV2({
  guid,
  tripType,
  flightType = 0,
  confirmationTrip,
  onViewDetail,
}: AirTripListProps) {
  const ways = getTripInfoFromTripTypeV2(guid, flightType, confirmationTrip);
  // Of a booking that could not be loaded there is nothing to tell.
  const [flown, [next, ...later]] = splitWays(
    ways.filter(({ departureDateTime }) => departureDateTime),
    tripType,
  );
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
}

const styles = StyleSheet.create({ list: { gap: normalizeHeight(8) } });
