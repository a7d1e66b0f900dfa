import { FlowType } from '../../../common/tables/flowTypes';
import { CANADIAN_PORTAL, MAIN_PORTAL, SECOND_BRAND_PORTAL } from '../../../common/tables/portals';

export { FlowTypeTextFromFlowType } from '../../../common/tables/flowTypes';
export { FlowType };

/** Kind of each part of a package, as given in its `transaction`. */
export const BookingType = { AIR: 'AIR', HOTEL: 'HOTEL', CAR: 'CAR', NONE: 'NONE' } as const;

export const TripType = {
  UPCOMING: 'UPCOMING',
  CANCELLED: 'CANCELLED',
  COMPLETED: 'COMPLETED',
  NONE: 'NONE',
} as const;

/** Kinds of offers on the booking page. */
export const ServiceType = { HOTEL: 'HOTEL', TAXI: 'TAXI', CAR: 'CAR', ANCILLARY: 'ANCILLARY' } as const;

export const PortalID = { ZTR: MAIN_PORTAL, ZTR_CA: CANADIAN_PORTAL, KQ: SECOND_BRAND_PORTAL } as const;

export const BoundType = { OUTBOUND: 2, INBOUND: 1, NONE: 0 } as const;

/** Returns the name of a numeric bound, as some records write it. */
export function BoundTypeValue(bound: unknown): 'INBOUND' | 'OUTBOUND' | '' {
  if (bound === BoundType.INBOUND) return 'INBOUND';
  return bound === BoundType.OUTBOUND ? 'OUTBOUND' : '';
}

export const FlightTripType = {
  NONE: 0,
  ONE_WAY: 1,
  ROUND_TRIP: 2,
  OPEN_JAW: 3,
  MULTI_CITY: 4,
  ALL: 5,
  ONE_WAY_AND_ROUND_TRIP: 6,
} as const;

/** Kinds of booking that can accompany a flight. */
export const DpFlowTypes: readonly number[] = [FlowType.HOTEL, FlowType.CAR, FlowType.AIRPORT_TRANSFER];
