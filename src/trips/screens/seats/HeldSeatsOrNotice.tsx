import { ScrollView, StyleSheet } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/normalize';
import type { MaybeTrip, Passenger } from '../../domain/records/confirmationTrip';
import { getSegmentSeatDetails } from '../../domain/seats/boughtSeats';
import { SeatDetails } from './SeatDetails';
import { SeatMapFallback } from './SeatMapFallback';

type HeldSeatsOrNoticeProps = {
  /** All passengers already have a seat. */
  isHeld: boolean;
  isLastSegment: boolean;
  hasLeft: boolean;
  /** The flight, such as "JFK - LHR". */
  way?: string;
  paxDetails?: Passenger[] | null;
  activeSegmentId: number;
  tripDetails?: MaybeTrip;
};

/** Shown instead of a flight's seat map if the airline provides none. */
export function HeldSeatsOrNotice({
  isHeld,
  isLastSegment,
  hasLeft,
  way = '',
  ...props
}: HeldSeatsOrNoticeProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const text = isLastSegment
    ? texts.FallbackForSeatMapNotAvailableOnSegmentToConfirm
    : texts.FallbackForSeatMapNotAvailableOnSegment;
  return (
    <ScrollView style={styles.room} contentContainerStyle={styles.content}>
      {isHeld ? (
        <SeatDetails
          seatDetails={getSegmentSeatDetails(props.paxDetails, props.activeSegmentId, props.tripDetails)}
        />
      ) : (
        <SeatMapFallback text={hasLeft ? texts.FlightHasLeft : text.replace('{{OnD}}', () => way)} />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  content: { paddingHorizontal: normalizeWidth(16), paddingVertical: normalizeHeight(8) },
});
