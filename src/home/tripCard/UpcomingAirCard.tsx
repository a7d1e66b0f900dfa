import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { normalize, normalizeHeight } from '../../common/normalize';
import { hasPassed } from '../../trips/domain/booking/hasPassed';
import { BoundType, FlightTripType, FlowType } from '../../trips/domain/vocabulary/bookingKinds';
import { PersonIcon } from '../../trips/screens/kit/rideIcons';
import { AncillaryRecommendationNudge, AncillaryRecommendationNudgeV2 } from './AncillaryRecommendationNudge';
import { BookingLine, BookingText, DetailsButton } from './BookingLine';
import { getNumberOfItemsText, writePointedDuration } from './cardTexts';
import { getPrimaryComponent, getSecondaryComponent } from './flightLegs';
import { type CardBodyProps, type HomeBooking, type HomeLeg, outboundOf, returnOf } from './homeBooking';

type UpcomingAirCardProps = CardBodyProps & {
  tripInfo?: HomeLeg[];
  tripType?: number;
  isCCV?: boolean;
  isSchedChange?: boolean;
  boardingPassUpcomingCardExperimentEnabled?: boolean;
  /** Hears how high the recommendation is. */
  onNudgeRoom?: (height: number) => void;
};

/** Borders are dashed in other ways on each phone. */
const DashedDivider = () => (
  <Svg width="100%" height={2} style={styles.divider} aria-hidden>
    <Line
      x1={1}
      x2="100%"
      y1={1}
      y2={1}
      stroke="#B1B3BE"
      strokeLinecap="round"
      strokeDasharray={[normalize(2), normalize(3)]}
    />
  </Svg>
);

const getBoundDetailsForOneWay = (booking: HomeBooking, nudge: ReactNode) => (
  <>
    {getPrimaryComponent(outboundOf(booking))}
    {nudge}
  </>
);

function getBoundDetailsForRoundTrip(booking: HomeBooking, nudge: ReactNode) {
  const [out, back] = [outboundOf(booking), returnOf(booking)];
  if (hasPassed(out.ToDateTime, out.ToCityCode))
    return (
      <>
        {getSecondaryComponent(out, true)}
        <DashedDivider />
        {getPrimaryComponent(back)}
        {nudge}
      </>
    );
  return (
    <>
      {getPrimaryComponent(out)}
      {nudge}
      <DashedDivider />
      {getSecondaryComponent(back)}
    </>
  );
}

function getBoundDetailsForMultiCity(legs: HomeLeg[] = []) {
  const of = (bound: number) => legs.filter(({ BoundTypeId }) => BoundTypeId === bound);
  const [first, ...others] = [...of(BoundType.OUTBOUND), ...of(BoundType.INBOUND)].map((leg) => ({
    ...leg,
    FlightDuration: writePointedDuration(leg.FlightDuration),
  }));
  if (!first) return null;
  return (
    <>
      {getPrimaryComponent(first)}
      {others.length > 0 && <DashedDivider />}
      {others.map((leg, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same way may be flown twice
        <Fragment key={index}>{getSecondaryComponent(leg)}</Fragment>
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
      onRoom={props.onNudgeRoom}
    />
  );
  const isRoundTrip = tripType === FlightTripType.ROUND_TRIP;
  let legs = isRoundTrip
    ? getBoundDetailsForRoundTrip(bookingDetails, nudge)
    : getBoundDetailsForMultiCity(tripInfo);
  if (tripType === FlightTripType.ONE_WAY) legs = getBoundDetailsForOneWay(bookingDetails, nudge);
  return (
    <View testID="upcoming-air-card-root" style={styles.root}>
      <BookingLine number={transactionId}>
        {Boolean(travelers) && <PersonIcon height={10} width={10} />}
        <BookingText>{getNumberOfItemsText(travelers, 'Traveler')}</BookingText>
      </BookingLine>
      {legs}
      <DetailsButton onPress={onViewDetailsPress}>
        {isCCD ? UpcomingCompletePayment : UpcomingAirViewDetails}
      </DetailsButton>
    </View>
  );
}

const styles = StyleSheet.create({
  root: { borderRadius: 8 },
  divider: { marginBottom: normalizeHeight(16) },
});
