import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { useKitColors } from '../../kit/theme/look';
import { isMajorChange } from '../../trips/domain/alerts/flightChanges';
import { getUpcomingTripAlertData } from '../../trips/domain/alerts/tripAlerts';
import { getBoardingPassUpcomingCardEnhancementExperimentSelector } from '../../trips/domain/state/tripsSelectors';
import { dispatchTrips } from '../../trips/domain/state/tripsState';
import { FlowType } from '../../trips/domain/vocabulary/bookingKinds';
import { Card } from '../../trips/screens/card/Card';
import { UpcomingTripAlert } from '../../trips/screens/list/UpcomingTripAlert';
import { resetBooking, resetFrontBookingDetails } from '../../trips/services/openBooking/openBookingCalls';
import { setBookingOpenedFromUpcomingTrip } from '../../trips/shell/global/globalActions';
import { useTripsSelector } from '../../trips/shell/store/hooks';
import { CancelOrChange } from './CancelOrChange';
import { reportDetailsPress, type Trouble } from './cardEvents';
import { type CardBodyProps, type HomeLeg, isOpenBooking } from './homeBooking';
import { UpcomingCarCard, UpcomingHotelCard } from './StayCards';
import { UpcomingAirCard } from './UpcomingAirCard';
import { useCardExperiments, useLoadBooking } from './useHomeTrip';

export type UpcomingTripCardProps = CardBodyProps & {
  flowType?: number;
  tripType?: number;
  isCCV?: boolean;
  scheduleChangeStatusType?: number;
  caStatus?: number;
  tripInfo?: HomeLeg[];
};

const borders: Readonly<Record<string, string>> = {
  ALERT: 'rgba(242, 81, 20, 0.33)',
  WARNING: 'rgba(178, 132, 1, 0.33)',
  SUCCESS: 'rgba(166, 212, 168, 1)',
};

/** Time that travellers need to notice that a button has moved, in ms. */
const MOVE_MS = 500;

/**
 * Tracks whether the buttons have just moved. A press right after that was meant for whatever was there before, and is
 * ignored.
 */
function useMovingButtons() {
  const height = useRef<number>(undefined);
  const [moves, setMoves] = useState(0);
  const [settled, setSettled] = useState(0);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(moves), MOVE_MS);
    return () => clearTimeout(timer);
  }, [moves]);
  return {
    isMoving: moves !== settled,
    onNudgeRoom: (newHeight: number) => {
      if (height.current !== undefined && height.current !== newHeight) setMoves((count) => count + 1);
      height.current = newHeight;
    },
  };
}

/** Card with the next booking, for the host's home screen. Uses the Trips store. */
export function UpcomingTripCard(props: UpcomingTripCardProps) {
  const { flowType, tripType, isCCD = false, isCCV = false, caStatus, bookingDetails } = props;
  const { scheduleChangeStatusType, tripInfo } = props;
  const { transactionGuid: guid, PNR } = bookingDetails;
  const isSchedChange = isMajorChange(scheduleChangeStatusType);
  const trouble: Trouble | undefined =
    (isCCD && 'ccd') || (isCCV && 'ccv') || (isSchedChange && 'schedChange') || undefined;
  const isOpen = flowType === FlowType.AIR && isOpenBooking(bookingDetails, { isCCD, isCCV, isSchedChange });

  // In braces, because React would call whatever the host returns when the card closes.
  useEffect(() => {
    globalThis.showRatingInUpcomingTrip?.();
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of `flowType` must run this
  useEffect(() => {
    dispatchTrips(
      setBookingOpenedFromUpcomingTrip(trouble ? `${trouble}_${flowType}` : `${flowType}_booking`),
    );
  }, [flowType]);
  useLoadBooking(bookingDetails, tripType, isOpen);
  useCardExperiments(flowType, isOpen);
  const recommendsPasses = useTripsSelector(getBoardingPassUpcomingCardEnhancementExperimentSelector);
  const { Light } = useKitColors();
  const { isMoving, onNudgeRoom } = useMovingButtons();

  const viewDetailsWithLogging = () => {
    resetFrontBookingDetails();
    resetBooking();
    props.onViewDetailsPress();
    const { scheduleChangeStatusType } = props;
    reportDetailsPress(trouble, {
      flowType,
      tripType,
      isCCD,
      isCCV,
      caStatus,
      scheduleChangeStatusType,
      guid,
    });
  };

  const alert = getUpcomingTripAlertData({
    flowType,
    scheduleChangeStatusType,
    ccdStatus: isCCD,
    ccvStatus: isCCV,
    caStatus,
    hotelPNR: PNR,
  });
  const { showAlert, alertText, action, alertType, showAlertAction } = alert;
  const body = { bookingDetails, onViewDetailsPress: viewDetailsWithLogging, isCCD };
  return (
    <View
      style={[
        styles.card,
        { backgroundColor: Light, borderColor: borders[alertType ?? ''] ?? Light },
        isMoving && styles.moving,
      ]}
      testID="upcoming-trip-card"
    >
      <Card.Head testID="trip-card-head">
        <UpcomingTripAlert {...{ showAlert, alertText, action, alertType, showAlertAction }} />
      </Card.Head>
      <Card.Content style={styles.content} testID="trip-card-content">
        {flowType === FlowType.AIR && (
          <UpcomingAirCard
            {...body}
            tripInfo={tripInfo}
            tripType={tripType}
            isCCV={isCCV}
            isSchedChange={isSchedChange}
            boardingPassUpcomingCardExperimentEnabled={Boolean(recommendsPasses)}
            onNudgeHeightChange={onNudgeRoom}
          />
        )}
        {flowType === FlowType.HOTEL && <UpcomingHotelCard {...body} />}
        {(flowType === FlowType.CAR || flowType === FlowType.AIRPORT_TRANSFER) && (
          <UpcomingCarCard {...body} flowType={flowType} />
        )}
      </Card.Content>
      {isOpen && <CancelOrChange guid={guid} />}
    </View>
  );
}

export default UpcomingTripCard;

const styles = StyleSheet.create({
  card: { width: '100%', borderWidth: 1, borderRadius: 16, overflow: 'hidden' },
  moving: { pointerEvents: 'none' },
  content: { paddingHorizontal: normalizeWidth(10), paddingTop: normalizeHeight(12) },
});
