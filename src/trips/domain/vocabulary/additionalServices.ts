export { AdditionalServiceType } from '../../../common/tables/additionalServices';

/**
 * These values select items in the cart: `getTripAddItemsFromCartList` passes `TRIP_ADD_EXTRAS` to
 * `getCartItems`. Some callers of `addItemToCart` write the plain string instead, so a changed
 * value would no longer match the items they add.
 */
export const CartItemType = {
  ANCILLARY_ADD_ONS: 'ANCILLARY_ADD_ONS',
  EXTRA_BAGGAGE: 'EXTRA_BAGGAGE',
  LOUNGE: 'LOUNGE',
  DEFAULT: 'DEFAULT',
  SEAT_SELECTION: 'SEAT_SELECTION',
  TRIP_ADD_EXTRAS: 'TRIP_ADD_EXTRAS',
} as const;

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

/** Names of services in the ranking of offers. */
export const AncillaryServiceNames = {
  SEAT: 'Seat',
  BAGGAGE: 'Baggage',
  BLUE_RIBBON_BAG: 'BlueRibbonBag',
  INSURANCE: 'Insurance',
  INSURANCE_UPGRADE: 'InsuranceUpgrade',
  TRAVEL_ASSIST_CLASSIC: 'TravelAssistClassic',
  BOARDING_PASS: 'AutomatedCheckIn',
} as const;

/**
 * The values must equal `ProductCategory` in the offer, letter case included, because
 * `getTripAddCategoryDetails` compares with `===`. The spellings are mixed, as in "SmartDelay".
 * Two of these categories share the event name "smart_delay" below, so an event name does not
 * always lead back to one category.
 */
export const TripAddProductCategory = {
  ESIM: 'ESIM',
  SMART_DELAY: 'SmartDelay',
  FLIGHT_DELAY_PROTECTION: 'FLIGHT_DELAY_PROTECTION',
} as const;

/** Name of each category of extras in event names. A category that is missing here keeps its own name. */
export const TripAddProductCategoryEventMap: Readonly<Record<string, string>> = {
  [TripAddProductCategory.ESIM]: 'esim',
  [TripAddProductCategory.SMART_DELAY]: 'smart_delay',
  [TripAddProductCategory.FLIGHT_DELAY_PROTECTION]: 'smart_delay',
};
