import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { hasPassed } from '../../domain/booking/hasPassed';
import { getTrips } from '../../domain/booking/tripFlights';
import type { SelectedSeat } from '../../domain/seats/selectedSeats';
import { getFirstSegmentWithPurchasableSeat } from '../../domain/seats/unseatedTravellers';
import { dispatchTrips } from '../../domain/state/tripsState';
import { AncillaryPurchaseSourceOnApp } from '../../domain/vocabulary/additionalServices';
import { FlightTripType, FlowType, TripType } from '../../domain/vocabulary/bookingKinds';
import { tripOptionIds as ids, type TripOptionId } from '../../domain/vocabulary/tripOptions';
import { setActiveSegment } from '../../services/seatMap/seatMapActions';
import { manageModalHistory } from '../../shell/modals/modalCalls';
import type { ModalPayload, TripDetailsPayload } from '../../shell/modals/modalRecords';
import { getNudge } from './options/nudges';
import type { TripCardProps } from './tripCardProps';

/** State of the card at the time of a press. */
export type CardInFront = TripCardProps & {
  recommended?: TripOptionId;
  selectedSeats?: SelectedSeat[];
};

type Tabs = Pick<TripDetailsPayload, 'showTabList' | 'tripDetailTabListType' | 'tripDetailActiveTabType'>;

const tab = (
  tripDetailTabListType: Tabs['tripDetailTabListType'],
  tripDetailActiveTabType: Tabs['tripDetailActiveTabType'],
  showTabList?: boolean,
): Tabs => ({
  ...(showTabList !== undefined && { showTabList }),
  tripDetailTabListType,
  tripDetailActiveTabType,
});

/** Tabs that "View details" opens. Kinds of bookings that are missing here have no such sheet. */
const detailsOf: Readonly<Record<number, Tabs | undefined>> = {
  [FlowType.AIR]: tab('TRIP_AND_PAYMENT', 'TRIP', true),
  [FlowType.HOTEL]: tab('HOTEL_AND_PAYMENT', 'HOTEL_DETAILS', true),
  [FlowType.CAR]: tab('CAR_AND_PAYMENT', 'CAR_DETAILS', true),
  [FlowType.AIRPORT_TRANSFER]: tab('TAXI', 'TAXI_DETAILS', false),
};

/**
 * Returns the bound that the traveller is on or takes next, for events. Empty unless the trip is upcoming and has
 * several bounds.
 */
export function getAirLoggingPayload({ trip, tripType, confirmationTrip }: TripCardProps) {
  const hasSeveralBounds =
    trip?.TripType === FlightTripType.ROUND_TRIP || trip?.TripType === FlightTripType.MULTI_CITY;
  if (tripType !== TripType.UPCOMING || !hasSeveralBounds) return {};
  const outbound = getTrips(confirmationTrip).find(({ bound }) => bound === 'OUTBOUND');
  const last = outbound?.flights?.at(-1);
  return {
    activeBound:
      last?.arrivalDateTime && !hasPassed(last.arrivalDateTime, last.destinationCity)
        ? 'OUTBOUND'
        : 'INBOUND',
  };
}

/** The functions stay the same as long as the card is mounted. */
export function cardHandlers(card: () => CardInFront) {
  const open = (payload: ModalPayload) => card().setTripDetailsModal?.(true, payload);

  /** Logs a press on the option that the bubble recommended. */
  const logRecommended = (id: TripOptionId | '', facts: Record<string, unknown> = { guid: card().guid }) => {
    const { recommended } = card();
    const nudge = recommended === id ? getNudge(recommended, card()) : undefined;
    if (nudge) logEvent(nudge.clicked, facts, facts);
  };

  return {
    onViewDetail: () => {
      const { guid, flowType } = card();
      const tabs = detailsOf[flowType ?? FlowType.NONE];
      if (!tabs) return;
      const payload = { guid, flowType, ...tabs };
      const facts = { ...payload, ...(flowType === FlowType.AIR && getAirLoggingPayload(card())) };
      logEvent(EventNames.VIEW_DETAILS_PRESS, facts, facts);
      open(payload);
    },
    onTripDetails: () => open({ guid: card().guid, ...tab('TRIP_AND_PAYMENT', 'TRIP') }),
    onTravelerDetails: () => open({ guid: card().guid, ...tab('TRIP_AND_PAYMENT', 'TRAVELLER') }),

    onSeatInfo: () => {
      const { guid, seatMapResponse, seatPurchased, selectedSeats = [] } = card();
      const payload = { guid, ...tab('SEATS', 'SEATS'), source: AncillaryPurchaseSourceOnApp.SEAT_ICON };
      const facts = { isSeatMapAvailable: seatMapResponse?.IsSeatMapAvailable, seatPurchased };
      dispatchTrips(setActiveSegment(getFirstSegmentWithPurchasableSeat(seatMapResponse, selectedSeats)));
      logEvent(EventNames.SEATS_TRIP_OPTION_PRESS, payload, facts);
      logEvent(
        seatPurchased ? EventNames.SEAT_DETAILS_TRIP_OPTION_PRESS : EventNames.ADD_SEATS_TRIP_OPTION_PRESS,
        payload,
        facts,
      );
      logRecommended(ids.SEATS_TRIP_OPTION);
      open(payload);
      manageModalHistory('TRIP_DETAILS', 'PUSH', payload);
    },
    onBaggageInfo: () => {
      const { guid, isExtraBaggageAvailable, baggagePurchased } = card();
      const source = AncillaryPurchaseSourceOnApp.BAGGAGE_ICON;
      const payload = { guid, ...tab('BAGS', 'BAGS', false), source };
      logEvent(EventNames.BAGS_TRIP_OPTION_PRESS, payload, {
        guid,
        isExtraBaggageAvailable,
        baggagePurchased,
      });
      if (isExtraBaggageAvailable && !baggagePurchased)
        logEvent(EventNames.PURCHASE_BAGS_TRIP_OPTION_PRESS, payload, { guid });
      logRecommended(ids.BAGS_TRIP_OPTION);
      open(payload);
    },
    onInsuranceInfo: () => {
      const { guid, insurancePurchased, insuranceUpgradePurchased } = card();
      const payload = { guid, ...tab('INSURANCE', 'INSURANCE', false) };
      const facts = { guid, insurancePurchased, insuranceUpgradePurchased };
      logEvent(EventNames.INSURANCE_TRIP_OPTION_PRESS, payload, facts);
      logRecommended(ids.INSURANCE_TRIP_OPTION);
      open(payload);
    },
    onBoardingPassInfo: () => {
      const { guid, automatedCheckInPurchased } = card();
      const facts = { guid, automatedCheckInPurchased };
      const payload = { ...facts, ...tab('BOARDING_PASS', 'BOARDING_PASS') };
      logEvent(EventNames.BOARDING_PASS_TRIP_OPTION_PRESS, payload, facts);
      logRecommended(ids.BOARDING_PASS_TRIP_OPTION, facts);
      open(payload);
    },
    /** If `serviceTypeCode` is given, the sheet scrolls to that add-on. */
    onViewAddons: (tabId: TripOptionId | '' = '', serviceTypeCode = 0) => {
      const { guid } = card();
      const payload = { guid, ...tab('TRIP_AND_PAYMENT', 'ADDONS', true), serviceTypeCode };
      logEvent(EventNames.ADDONS_TRIP_OPTION_PRESS, payload, { guid });
      logRecommended(tabId);
      open(payload);
    },
    onBaggagePolicy: () => card().onBaggagePolicyTripOptionInfo?.(false),
    onLounges: () => card().onLoungeAccess?.(false),
  };
}

export type CardHandlers = ReturnType<typeof cardHandlers>;
