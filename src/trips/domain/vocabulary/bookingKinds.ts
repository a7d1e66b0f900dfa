import { CANADIAN_PORTAL, MAIN_PORTAL, SECOND_BRAND_PORTAL } from '../../../common/tables/portals';

/** What was booked: the `flowType` of a booking and the `FlowType` of a trip in the lists. */
export const FlowType = {
  NONE: 0,
  AIR: 1,
  CAR: 2,
  HOTEL: 3,
  CRUISE: 4,
  TOUR_PACKAGE: 5,
  TRAIN: 6,
  PACKAGE_AND_ACTIVITIES: 7,
  VACATION_PACKAGE: 8,
  PARKING: 9,
  DYNAMIC_PACKAGE: 10,
  LOYALTY_PRODUCTS: 11,
  INSURANCE: 12,
  TRAVEL_ASSIST: 13,
  AIRPORT_TRANSFER: 14,
  WEB_LOYALTY: 15,
  INSURANCE_UPGRADE: 16,
  GIFT_CARD_PURCHASE: 17,
  VISA: 18,
  BREVASSA: 30,
  SUBSCRIPTION: 31,
  BLUE_RIBBON_BAG: 220,
} as const;

/** As event names write it. */
export const FlowTypeTextFromFlowType: Readonly<Record<number, string>> = {
  [FlowType.NONE]: 'NONE',
  [FlowType.AIR]: 'AIR',
  [FlowType.CAR]: 'CAR',
  [FlowType.HOTEL]: 'HOTEL',
  [FlowType.DYNAMIC_PACKAGE]: 'DYNAMICPACKAGE',
  [FlowType.AIRPORT_TRANSFER]: 'AIRPORTTRANSFER',
};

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

// Paging of the lists
export const DEFAULT_TRIPS_PAGE_SIZE = 5;
export const DEFAULT_INITIAL_PAGE_NUMBER = 1;
export const DEFAULT_PORTAL_LIST: readonly number[] = [PortalID.ZTR, PortalID.ZTR_CA];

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
