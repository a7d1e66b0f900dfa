import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight } from '../../common/normalize';
import { BoundType, FlightTripType, FlowType } from '../../trips/domain/vocabulary/bookingKinds';
import { PersonIcon } from '../../trips/screens/kit/rideIcons';
import { hasLeft } from '../../trips/services/frame/hasLeft';
import { AncillaryRecommendationNudge, AncillaryRecommendationNudgeV2 } from './AncillaryRecommendationNudge';
import { BookingLine, BookingText, DetailsButton } from './BookingLine';
import { getNumberOfItemsText, writePointedDuration } from './cardTexts';
import { CompactLeg, FullLeg } from './FlightLeg';
import { type CardBodyProps, type HomeLeg, outboundOf, returnOf } from './homeBooking';

type UpcomingAirCardProps = CardBodyProps & {
  tripInfo?: HomeLeg[];
  tripType?: number;
  isCCV?: boolean;
  isSchedChange?: boolean;
  boardingPassUpcomingCardExperimentEnabled?: boolean;
};

/** A dashed line of its own height: borders are dashed in other ways on each phone. */
const DashedDivider = () => (
  <View style={styles.dashes} aria-hidden>
    {Array.from({ length: 90 }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: all dashes are alike
      <View key={index} style={styles.dash} />
    ))}
  </View>
);

function RoundTrip({
  bookingDetails,
  nudge,
}: {
  bookingDetails: CardBodyProps['bookingDetails'];
  nudge: React.ReactNode;
}) {
  const [out, back] = [outboundOf(bookingDetails), returnOf(bookingDetails)];
  if (hasLeft(out.ToDateTime))
    return (
      <>
        <CompactLeg leg={out} isFlown />
        <DashedDivider />
        <FullLeg leg={back} />
        {nudge}
      </>
    );
  return (
    <>
      <FullLeg leg={out} />
      {nudge}
      <DashedDivider />
      <CompactLeg leg={back} />
    </>
  );
}

function MultiCity({ legs = [] }: { legs?: HomeLeg[] }) {
  const of = (bound: number) => legs.filter(({ BoundTypeId }) => BoundTypeId === bound);
  const [first, ...others] = [...of(BoundType.OUTBOUND), ...of(BoundType.INBOUND)].map((leg) => ({
    ...leg,
    FlightDuration: writePointedDuration(leg.FlightDuration),
  }));
  if (!first) return null;
  return (
    <>
      <FullLeg leg={first} />
      {others.length > 0 && <DashedDivider />}
      {others.map((leg, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same way may be flown twice
        <CompactLeg key={index} leg={leg} />
      ))}
    </>
  );
}

/** The flights of the next booking. What is recommended stands under the way that comes next. */
export function UpcomingAirCard(props: UpcomingAirCardProps) {
  const { bookingDetails, tripType, tripInfo, onViewDetailsPress, isCCD, isCCV, isSchedChange } = props;
  const { UpcomingCompletePayment, UpcomingAirViewDetails } = globalThis.iLn.SelfServeResources;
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
    />
  );
  return (
    <View testID="upcoming-air-card-root" style={styles.root}>
      <BookingLine number={transactionId}>
        {Boolean(travelers) && <PersonIcon height={10} width={10} />}
        <BookingText>{getNumberOfItemsText(travelers, 'Traveler')}</BookingText>
      </BookingLine>
      {tripType === FlightTripType.ONE_WAY && (
        <Fragment>
          <FullLeg leg={outboundOf(bookingDetails)} />
          {nudge}
        </Fragment>
      )}
      {tripType === FlightTripType.ROUND_TRIP && <RoundTrip bookingDetails={bookingDetails} nudge={nudge} />}
      {tripType !== FlightTripType.ONE_WAY && tripType !== FlightTripType.ROUND_TRIP && (
        <MultiCity legs={tripInfo} />
      )}
      <DetailsButton onPress={onViewDetailsPress}>
        {isCCD ? UpcomingCompletePayment : UpcomingAirViewDetails}
      </DetailsButton>
    </View>
  );
}

const styles = StyleSheet.create({
  root: { borderRadius: 8 },
  dashes: {
    flexDirection: 'row',
    height: 1,
    gap: normalize(3),
    marginBottom: normalizeHeight(16),
    overflow: 'hidden',
  },
  dash: { width: normalize(2), height: 1, borderRadius: 5, backgroundColor: '#B1B3BE' },
});
