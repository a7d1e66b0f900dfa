import { ScrollView, StyleSheet } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import type { MaybeTrip, Passenger } from '../../domain/records/confirmationTrip';
import { getSegmentSeatDetails } from '../../domain/seats/boughtSeats';
import { SeatDetails } from './SeatDetails';
import { SeatMapFallback } from './SeatMapFallback';

type HeldSeatsOrNoticeProps = {
  /** All passengers already have a seat. */
  isEveryoneSeated: boolean;
  isLastSegment: boolean;
  hasDeparted: boolean;
  /** The flight, such as "JFK - LHR". */
  route?: string;
  paxDetails?: Passenger[] | null;
  activeSegmentId: number;
  tripDetails?: MaybeTrip;
};

/** Shown instead of a flight's seat map if the airline provides none or the flight has left. */
export function HeldSeatsOrNotice({
  isEveryoneSeated,
  isLastSegment,
  hasDeparted,
  route = '',
  ...props
}: HeldSeatsOrNoticeProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const text = isLastSegment
    ? texts.FallbackForSeatMapNotAvailableOnSegmentToConfirm
    : texts.FallbackForSeatMapNotAvailableOnSegment;
  return (
    <ScrollView style={styles.room} contentContainerStyle={styles.content}>
      {isEveryoneSeated ? (
        <SeatDetails
          seatDetails={getSegmentSeatDetails(props.paxDetails, props.activeSegmentId, props.tripDetails)}
        />
      ) : (
        <SeatMapFallback text={hasDeparted ? texts.FlightHasLeft : text.replace('{{OnD}}', () => route)} />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  content: { paddingHorizontal: normalizeWidth(16), paddingVertical: normalizeHeight(8) },
});
