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

/** Flow types as written in event names. */
export const FlowTypeTextFromFlowType: Readonly<Record<number, string>> = {
  [FlowType.NONE]: 'NONE',
  [FlowType.AIR]: 'AIR',
  [FlowType.CAR]: 'CAR',
  [FlowType.HOTEL]: 'HOTEL',
  [FlowType.DYNAMIC_PACKAGE]: 'DYNAMICPACKAGE',
  [FlowType.AIRPORT_TRANSFER]: 'AIRPORTTRANSFER',
};
