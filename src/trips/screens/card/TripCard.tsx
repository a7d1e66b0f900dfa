import isEmpty from 'lodash/isEmpty';
import { memo, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useRefresh } from '../../../common/ui/mountedRoots';
import { normalizeHeight } from '../../../common/ui/normalize';
import { FallbackCard } from '../../../kit/pictures/FallbackCard';
import { getBooking } from '../../domain/booking/getBooking';
import { FLIGHT_FLOWS } from '../../domain/booking/travellers';
import {
  getBoardingPassEnhancementExperimentSelector,
  getTripOptionEnhancementExperimentSelector,
} from '../../domain/state/tripsSelectors';
import { FlowType, TripType } from '../../domain/vocabulary/bookingKinds';
import { getPropensityReferenceSelector } from '../../services/ancillaries/ancillarySelectors';
import { getSelectedSeatsSelector } from '../../services/seatMap/seatMapSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import { TAB_SIZE } from '../../shell/tours/bookingDetailsTour';
import { ProfilerMonitor } from '../booking/ProfilerMonitor';
import { Card } from './Card';
import { type CardHandlers, type CardInFront, cardHandlers } from './cardHandlers';
import { markProps } from './cardMarks';
import { cardSwitches } from './cardSwitches';
import { AirTripButtonActions } from './flights/AirTripButtonActions';
import { AirTripListV2 } from './flights/AirTripList';
import { TaxiDetails, TaxiDetailsV2 } from './info/TaxiDetails';
import { TripInfo } from './info/TripInfo';
import { getRecommendedOption, usePurchasesEnabled } from './options/nudges';
import { TripOptionRow } from './options/TripOptionRow';
import { getTripOptions, hasTripOptions, withNudgedOption } from './options/tripOptions';
import { useOptionEvents } from './options/useOptionEvents';
import { RefundDetails } from './RefundSteps';
import { TripCardDivider } from './TripCardDivider';
import { TripCardHead } from './TripCardHead';
import { TripCardSkeleton } from './TripCardSkeleton';
import type { TripCardProps } from './tripCardProps';
import { tripCardStyles } from './tripCardStyles';
import { ViewDetailsButton } from './ViewDetailsButton';

/**
 * The booked flight, hotel, car or transfer. For flights, there may also be buttons that open frequently used details.
 */
function BookedItem({ card, handlers }: { card: TripCardProps; handlers: CardHandlers }) {
  const { guid, trip, tripType, flowType, confirmationTrip } = card;
  const booking = { guid, trip, tripType, confirmationTrip };
  const flightType = trip?.TripType;
  const hasButtons =
    cardSwitches().EnableBookingCardCTAs &&
    FLIGHT_FLOWS.includes(flowType) &&
    !card.showNewWhatCanWeHelpSection;
  return (
    <>
      <ProfilerMonitor id="TripInfo" name="Trip Info Component">
        {flowType === FlowType.AIR ? (
          <AirTripListV2 {...booking} flightType={flightType} onViewDetail={handlers.onViewDetail} />
        ) : (
          <TripInfo {...booking} flowType={flowType} onPress={handlers.onViewDetail} />
        )}
      </ProfilerMonitor>
      {hasButtons && (
        <AirTripButtonActions
          guid={guid}
          flightType={flightType}
          tripType={tripType}
          onOpenBaggageInfo={handlers.onBaggageInfo}
          onOpenTravelerDetails={handlers.onTravelerDetails}
          onOpenTripDetails={handlers.onTripDetails}
        />
      )}
    </>
  );
}

function useCardOptions(card: TripCardProps) {
  const propensities = useTripsSelector(getPropensityReferenceSelector);
  const recommendsPasses = useTripsSelector(getBoardingPassEnhancementExperimentSelector);
  const prefersNewerRow = useTripsSelector(getTripOptionEnhancementExperimentSelector);
  const enabled = usePurchasesEnabled();
  const selectedSeats = useTripsSelector(getSelectedSeatsSelector);
  const recommended = getRecommendedOption(propensities, card, enabled, Boolean(recommendsPasses))?.tabId;

  const latest = useRef<CardInFront>(card);
  latest.current = { ...card, recommended, selectedSeats };
  const [handlers] = useState(() => cardHandlers(() => latest.current));

  const options = getTripOptions(card, handlers);
  const mayNudge = enabled.addOns && card.purchasesAndRecommendationsAllowed;
  return {
    handlers,
    recommended,
    isNewer: Boolean(prefersNewerRow) && options.length > 3,
    options: mayNudge ? withNudgedOption(options, recommended, card, handlers) : options,
  };
}

function DetailsButton({ card, onPress }: { card: TripCardProps; onPress: () => void }) {
  const { onLayout, ...mark } = markProps(card, 'VIEW_DETAILS');
  const onButtonLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // The tour highlights only the tab at the bottom of the button.
    if (card.coachMarkDefaultValues)
      card.coachMarkDefaultValues.VIEW_DETAILS = {
        addLeft: (layout.width - TAB_SIZE.width) / 2,
        addTop: layout.height - TAB_SIZE.height,
      };
    onLayout();
  };
  return (
    <View {...mark} onLayout={onButtonLayout} style={styles.foot}>
      <ViewDetailsButton onPress={onPress} />
    </View>
  );
}

function Content(card: TripCardProps) {
  const { guid, trip, tripType, flowType, confirmationTrip } = card;
  const { handlers, recommended, isNewer, options } = useCardOptions(card);
  useOptionEvents(card, recommended);
  const hasOptions = hasTripOptions(card) && options.length > 0;
  const isCancelled = tripType === TripType.CANCELLED;
  const isRide = flowType === FlowType.AIRPORT_TRANSFER;
  const Ride = cardSwitches().EnabledAirportTaxiBookingCardEnhancement ? TaxiDetailsV2 : TaxiDetails;
  return (
    <Card.Content style={tripCardStyles().body} testID="trip-card-content">
      <BookedItem card={card} handlers={handlers} />
      {(hasOptions || isCancelled || isRide) && (
        <View style={styles.divider}>
          <TripCardDivider />
        </View>
      )}
      {hasOptions && (
        <TripOptionRow card={card} options={options} recommended={recommended} isNewer={isNewer} />
      )}
      {isCancelled && <RefundDetails trip={trip} isCancelled />}
      {isRide && !isCancelled && <Ride guid={guid} confirmationTrip={confirmationTrip} />}
      <DetailsButton card={card} onPress={handlers.onViewDetail} />
    </Card.Content>
  );
}

/** Summary of the booking, at the top of its page. */
export const TripCard = memo(function TripCard(card: TripCardProps) {
  useRefresh();
  const { trip, loader = false } = card;
  const { FallbackForTripsFailure } = globalThis.iLn.SelfServeResources;
  // Without the booking's details, the card would show no travellers, no nights, and all seats as bought. For a flight,
  // the details of any booking of the trip are enough: what they lack comes from the flight's entry in the trip lists.
  const { guid, confirmationTrip } = card;
  const hasDetails =
    Boolean(confirmationTrip?.bookings?.some(({ data }) => data)) &&
    (FLIGHT_FLOWS.includes(card.flowType) || !isEmpty(getBooking(confirmationTrip, guid)));
  if (!loader && (isEmpty(trip) || !card.tid || !card.guid || (!trip?.errors && !hasDetails)))
    return (
      <FallbackCard
        description={FallbackForTripsFailure}
        onPress={card.onReloadTrip}
        testID="trip-card-fallback-root"
      />
    );
  if (trip?.errors)
    return (
      <FallbackCard description={FallbackForTripsFailure} showButton={false} testID="trip-card-fallback" />
    );
  if (loader || card.upcomingBookingCardEnhancementLoader) return <TripCardSkeleton />;
  return (
    <Card style={tripCardStyles().root} testID="trip-card-root">
      <TripCardHead {...card} />
      <Content {...card} />
    </Card>
  );
});

const styles = StyleSheet.create({
  divider: { marginVertical: normalizeHeight(8) },
  foot: { alignSelf: 'center', marginTop: normalizeHeight(8) },
});
