/**
 * The services' codes of what can be bought beside a booking. They name a service by its number or by its member's
 * name. There is no 96.
 */
export const AdditionalServiceType = {
  None: 0,
  Insurance_Basic: 10,
  Insurance_Upgrade: 15,
  Travel_Assist_Basic: 20,
  Travel_Assist_Upgrade: 25,
  Travel_Assist_SeatMap: 30,
  Enhanced_Travel_Assist_Seatmap: 35,
  Flight_Ancillary: 40,
  Baggage_Ancillary: 41,
  Flight_Ancillary_Lounge: 42,
  Flight_Ancillary_Meal: 43,
  Travel_Assist_Classic: 45,
  SMS_Assist: 50,
  Extended_Purchase_Guarantee: 60,
  Flight_Meal: 65,
  Automated_CheckIn: 70,
  Flight_Lounge: 75,
  Price_Drop: 80,
  SkyCouch_Ancillary: 81,
  AirHelp_Plus: 82,
  UMNR_Ancillary: 83,
  UMNR: 84,
  Car_Personal_Accident_Plan: 85,
  Car_Personal_Effective_Plan: 86,
  Worry_Free: 87,
  Premium_Customer_Support: 88,
  Cancel_Anytime: 89,
  Booking_On_Hold: 90,
  Price_Freeze: 91,
  Price_Drop_Assurance: 92,
  Bundle_Ancillary: 93,
  Carbon_OffSet: 94,
  Baggage_Assistance: 95,
  Pellmora: 97,
  Trip_Add: 98,
  Package_Insurance_Basic: 100,
  Package_Insurance_Superior: 110,
  Package_Insurance_Premium: 120,
  Flight_Ondrevo: 130,
  Baggage: 140,
  Cancellation_Insurance: 150,
  Airline_Failure_Protection: 160,
  ServiceBundle: 170,
  TAG_AND_TRACK: 180,
  Insurance_Advanced: 190,
  Gold_All_Inclusive_Insurance: 200,
  Support_Package_Premium: 205,
  Gold_Cancellation_Insurance: 210,
  Support_Package_Platinum: 215,
  Blue_Ribbon_Bag: 220,
  Insurance_Basic_Test: 225,
  Cancellation_Insurance_Test: 226,
  Flexible_Ticket: 230,
  Flight_Ondrevo_Upgrade: 235,
} as const;

/** What lies in the cart. */
export const CartItemType = {
  ANCILLARY_ADD_ONS: 'ANCILLARY_ADD_ONS',
  EXTRA_BAGGAGE: 'EXTRA_BAGGAGE',
  LOUNGE: 'LOUNGE',
  DEFAULT: 'DEFAULT',
  SEAT_SELECTION: 'SEAT_SELECTION',
  TRIP_ADD_EXTRAS: 'TRIP_ADD_EXTRAS',
} as const;

/** Where in the app the traveller began to buy. */
export const AncillaryPurchaseSourceOnApp = {
  ADDONS_TAB: 'addons_tab',
  RECOMMENDED_ADDONS: 'recommended_addons',
  INSURANCE_ICON: 'insurance_icon',
  SHOW_MORE_TAB: 'show_more_tab',
  UPCOMING_BOOKING_CARD: 'upcoming_booking_card',
  TRIPS_TAB: 'trips_tab',
  TRAVELERS_TAB: 'travelers_tab',
  SEAT_ICON: 'seat_icon',
  BAGGAGE_ICON: 'baggage_icon',
  DEEPLINK: 'deeplink',
} as const;

/** How the ranking of offers names them. */
export const AncillaryServiceNames = {
  SEAT: 'Seat',
  BAGGAGE: 'Baggage',
  BLUE_RIBBON_BAG: 'BlueRibbonBag',
  INSURANCE: 'Insurance',
  INSURANCE_UPGRADE: 'InsuranceUpgrade',
  TRAVEL_ASSIST_CLASSIC: 'TravelAssistClassic',
  BOARDING_PASS: 'AutomatedCheckIn',
} as const;

export const TripAddProductCategory = {
  ESIM: 'ESIM',
  SMART_DELAY: 'SmartDelay',
  FLIGHT_DELAY_PROTECTION: 'FLIGHT_DELAY_PROTECTION',
} as const;

/** The word in event names. A category that is not here stands for itself. */
export const TripAddProductCategoryEventMap: Readonly<Record<string, string>> = {
  [TripAddProductCategory.ESIM]: 'esim',
  [TripAddProductCategory.SMART_DELAY]: 'smart_delay',
  [TripAddProductCategory.FLIGHT_DELAY_PROTECTION]: 'smart_delay',
};
