import { FlowType, TripType } from '../vocabulary/bookingKinds';
import { RecommendationType } from '../vocabulary/recommendationKinds';

/** Each gate gives back the value that passes it, else false. */
const pass = <Value>(allowed: readonly unknown[] | undefined, value: Value): Value | false =>
  allowed?.includes(value) ? value : false;

const listedFlows = [FlowType.AIR, FlowType.BREVASSA, FlowType.HOTEL, FlowType.CAR];

/** Whether the lists show such a trip. */
export const allowedFlowType = (flowType?: number | null, withAirportTaxi = false) =>
  pass(withAirportTaxi ? [...listedFlows, FlowType.AIRPORT_TRANSFER] : listedFlows, flowType);

export const allowedActionForFlowType = (flowType?: number | null) => pass([FlowType.AIR], flowType);

export const allowedActionForTripType = (tripType?: string | null) =>
  pass([TripType.UPCOMING, TripType.CANCELLED], tripType);

const recommendedFlows: Readonly<Record<string, readonly number[]>> = {
  [RecommendationType.ADDONS]: [FlowType.AIR, FlowType.HOTEL, FlowType.CAR],
  [RecommendationType.HOTEL]: [FlowType.AIR],
  [RecommendationType.CAR]: [FlowType.AIR, FlowType.HOTEL],
};

const recommendedTrips: Readonly<Record<string, readonly string[]>> = {
  [RecommendationType.ADDONS]: [TripType.UPCOMING],
  [RecommendationType.HOTEL]: [TripType.UPCOMING, TripType.COMPLETED],
  [RecommendationType.CAR]: [TripType.UPCOMING, TripType.COMPLETED],
};

export const allowedRecommendationForFlowType = (type?: string | null, flowType?: number | null) =>
  pass(recommendedFlows[type ?? ''], flowType);

export const allowedRecommendationForTripType = (type?: string | null, tripType?: string | null) =>
  pass(recommendedTrips[type ?? ''], tripType);

/** Bookings in a local currency take add-ons only. */
export const allowedRecommendationForDLocal = (type?: string | null): boolean =>
  type === RecommendationType.ADDONS;
