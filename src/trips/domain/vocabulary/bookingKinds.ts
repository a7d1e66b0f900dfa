import { FlowType } from '../../../common/tables/flowTypes';
import { CANADIAN_PORTAL, MAIN_PORTAL, SECOND_BRAND_PORTAL } from '../../../common/tables/portals';

export { FlowTypeTextFromFlowType } from '../../../common/tables/flowTypes';
export { FlowType };

/** The kind of each part of a package, in its `transaction`. */
export const BookingType = { AIR: 'AIR', HOTEL: 'HOTEL', CAR: 'CAR', NONE: 'NONE' } as const;

/** The lists of trips. */
export const TripType = {
  UPCOMING: 'UPCOMING',
  CANCELLED: 'CANCELLED',
  COMPLETED: 'COMPLETED',
  NONE: 'NONE',
} as const;

/** The cards of the booking screen. */
export const ServiceType = { HOTEL: 'HOTEL', TAXI: 'TAXI', CAR: 'CAR', ANCILLARY: 'ANCILLARY' } as const;

export const PortalID = { ZTR: MAIN_PORTAL, ZTR_CA: CANADIAN_PORTAL, KQ: SECOND_BRAND_PORTAL } as const;

export const BoundType = { OUTBOUND: 2, INBOUND: 1, NONE: 0 } as const;

/** The bound as records also write it. Only numbers have a text. */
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

/** The bookings that go along with a flight. */
export const DpFlowTypes: readonly number[] = [FlowType.HOTEL, FlowType.CAR, FlowType.AIRPORT_TRANSFER];
