import { StyleSheet, View } from 'react-native';
import { FlowType } from '../../trips/domain/vocabulary/bookingKinds';
import { PersonIcon } from '../../trips/screens/kit/rideIcons';
import { AncillaryRecommendationNudge, AncillaryRecommendationNudgeV2 } from './AncillaryRecommendationNudge';
import { BookingLine, BookingText } from './BookingLine';
import { getNumberOfItemsText } from './cardTexts';
import { DetailsButton } from './DetailsButton';
import { renderFlightLegs } from './flightLegs';
import type { CardBodyProps, HomeLeg } from './homeBooking';

type UpcomingAirCardProps = CardBodyProps & {
  tripInfo?: HomeLeg[];
  tripType?: number;
  isCCV?: boolean;
  isSchedChange?: boolean;
  boardingPassUpcomingCardExperimentEnabled?: boolean;
  /** Called with the height of the recommendation. */
  onNudgeHeightChange?: (height: number) => void;
};

export function UpcomingAirCard(props: UpcomingAirCardProps) {
  const { bookingDetails, tripType, tripInfo, onViewDetailsPress, isCCD, isCCV, isSchedChange } = props;
  const { transactionId, transactionGuid, travelers } = bookingDetails;
  const Nudge = props.boardingPassUpcomingCardExperimentEnabled
    ? AncillaryRecommendationNudgeV2
    : AncillaryRecommendationNudge;
  const nudge = (
    <Nudge
      key={transactionGuid}
      tid={transactionId}
      guid={transactionGuid}
      flowType={FlowType.AIR}
      tripType={tripType}
      isCCD={isCCD}
      isCCV={isCCV}
      isSchedChange={isSchedChange}
      bookingDetails={bookingDetails}
      onHeightChange={props.onNudgeHeightChange}
    />
  );
  return (
    <View testID="upcoming-air-card-root" style={styles.root}>
      <BookingLine number={transactionId}>
        {Boolean(travelers) && <PersonIcon height={10} width={10} />}
        <BookingText>{getNumberOfItemsText(travelers, 'Traveler')}</BookingText>
      </BookingLine>
      {renderFlightLegs({ tripType, bookingDetails, tripInfo }, nudge)}
      <DetailsButton
        isCCD={isCCD}
        text={globalThis.iLn.SelfServeResources.UpcomingAirViewDetails}
        onViewDetailsPress={onViewDetailsPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({ root: { borderRadius: 8 } });
