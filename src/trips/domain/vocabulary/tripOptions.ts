/** Ids of the entries on a trip card that open a tab of the booking. */
export const tripOptionIds = {
  SEATS_TRIP_OPTION: 'seats-trip-option',
  BAGS_TRIP_OPTION: 'bags-trip-option',
  BAGGAGE_POLICY_TRIP_OPTION: 'baggage-policy-trip-option',
  BOARDING_PASS_TRIP_OPTION: 'boarding-pass-trip-option',
  INSURANCE_TRIP_OPTION: 'insurance-trip-option',
  ADDONS_TRIP_OPTION: 'addons-trip-option',
  BLUE_RIBBON_BAG_TRIP_OPTION: 'blue-ribbon-bag-trip-option',
  TRAVEL_ASSIST_CLASSIC_TRIP_OPTION: 'travel-assist-classic-trip-option',
} as const;

export type TripOptionId = (typeof tripOptionIds)[keyof typeof tripOptionIds];

/** UNKNOWN until the booking's services are loaded. */
export const InsuranceState = {
  UNKNOWN: 'UNKNOWN',
  BASIC: 'BASIC',
  UPGRADED: 'UPGRADED',
  NOT_PURCHASED: 'NOT_PURCHASED',
  UNAVAILABLE: 'UNAVAILABLE',
} as const;
export type InsuranceState = keyof typeof InsuranceState;

/** PURCHASED: check-in has been bought, but the pass is not available yet. AVAILABLE: the pass can be shown. */
export const BoardingPassStateType = {
  NONE: 'NONE',
  NOT_APPLICABLE: 'NOT_APPLICABLE',
  APPLICABLE: 'APPLICABLE',
  PURCHASED: 'PURCHASED',
  AVAILABLE: 'AVAILABLE',
} as const;
export type BoardingPassStateType = keyof typeof BoardingPassStateType;
