import { Fragment, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { normalize, normalizeHeight } from '../../common/ui/normalize';
import { hasPassed } from '../../trips/domain/booking/hasPassed';
import { BoundType, FlightTripType } from '../../trips/domain/vocabulary/bookingKinds';
import { writeDottedDuration } from './cardTexts';
import { type HomeBooking, type HomeLeg, outboundOf, returnOf } from './homeBooking';
import { getPrimaryComponent, getSecondaryComponent } from './legComponents';

/** Drawn as SVG, because dashed borders look different on each platform. */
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

/** Shows the outbound flight in full until it has landed, then the return flight. */
function getBoundDetailsForRoundTrip(booking: HomeBooking, nudge: ReactNode) {
  const [outbound, inbound] = [outboundOf(booking), returnOf(booking)];
  if (hasPassed(outbound.ToDateTime, outbound.ToCityCode))
    return (
      <>
        {getSecondaryComponent(outbound, true)}
        <DashedDivider />
        {getPrimaryComponent(inbound)}
        {nudge}
      </>
    );
  return (
    <>
      {getPrimaryComponent(outbound)}
      {nudge}
      <DashedDivider />
      {getSecondaryComponent(inbound)}
    </>
  );
}

function getBoundDetailsForMultiCity(bookedLegs: (HomeLeg | null)[] = []) {
  const legs = bookedLegs.filter((leg) => leg !== null);
  const of = (bound: number) => legs.filter(({ BoundTypeId }) => BoundTypeId === bound);
  const [first, ...others] = [...of(BoundType.OUTBOUND), ...of(BoundType.INBOUND)].map((leg) => ({
    ...leg,
    FlightDuration: writeDottedDuration(leg.FlightDuration),
  }));
  if (!first) return null;
  return (
    <>
      {getPrimaryComponent(first)}
      {others.length > 0 && <DashedDivider />}
      {others.map((leg, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same route may be flown twice
        <Fragment key={index}>{getSecondaryComponent(leg)}</Fragment>
      ))}
    </>
  );
}

type BookedFlights = { tripType?: number; bookingDetails: HomeBooking; tripInfo?: HomeLeg[] };

/**
 * Renders the flights of a booking. The next one is shown in full, with the recommendation below. Multi-city trips
 * always show their first flight in full, and have no recommendation.
 */
export function renderFlightLegs({ tripType, bookingDetails, tripInfo }: BookedFlights, nudge: ReactNode) {
  if (tripType === FlightTripType.ONE_WAY) return getBoundDetailsForOneWay(bookingDetails, nudge);
  if (tripType === FlightTripType.ROUND_TRIP) return getBoundDetailsForRoundTrip(bookingDetails, nudge);
  return getBoundDetailsForMultiCity(tripInfo);
}

const styles = StyleSheet.create({ divider: { marginBottom: normalizeHeight(16) } });
