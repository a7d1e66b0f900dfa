import { named } from '../../common/records/named';

// Names of the Trips app's screens, sheets and links. The codes and names in the services' responses are in
// trips/domain/vocabulary/.

type Values<Table> = Table[keyof Table];

/**
 * Routes of the Trips stack. The last three are screens of the host, which the app opens through `stackMap` instead.
 */
export const screenMap = {
  TRIPS: 'Trips',
  BOOKING: 'Booking',
  SST_WEBVIEW: 'SSTWebView',
  CCD_WEBVIEW: 'CCDWebView',
  EXTERNAL_WEBVIEW: 'ExternalWebView',
  CAR_CHECKOUT_WEBVIEW: 'CarCheckoutWebView',
  HOTEL_CHECKOUT_WEBVIEW: 'HotelCheckoutWebView',
  CAR_LISTING_WEBVIEW: 'CarListingWebView',
  HOTEL_LISTING_WEBVIEW: 'HotelListingWebView',
  VISA_REQUIREMENT_WEBVIEW: 'VisaRequirementWebView',
  TAXI_LISTING_WEBVIEW: 'TaxiListingWebView',
  KNOW_BEFORE_YOU_GO: 'KnowBeforeYouGo',
  BOOK_NOW: 'Book Now',
  NOTIFICATION: 'Notification',
  KESTROVA_WALLET: 'Kestrova Wallet',
} as const;
export type ScreenName = Values<typeof screenMap>;

/** The host's tab stacks. */
export const stackMap = {
  BOOK_NOW_STACK: 'Book Now stack',
  NOTIFICATION_STACK: 'Notifications Stack',
  KESTROVA_WALLET_STACK: 'Kestrova Wallet Stack',
  SEARCH_STACK: 'Search stack',
  REWARDS_STACK: 'Rewards stack',
  DEALS_STACK: 'Deals stack',
  TRIPS_STACK: 'Trips stack',
  SIGN_IN_STACK: 'Signin stack',
  PROFILE_STACK: 'Profile stack',
} as const;

/** Types of links into the Trips app, as spelled in the links. */
export const DeepLinkType = {
  ADS: 'ads',
  ANCILLARIES: 'ancillaries',
  CONFIRMATION: 'confirmation',
  CONFIRMATION_AFTER_BOOKING: 'confirmation_after_booking',
  BOARDING_PASS: 'boarding_pass',
  INSURANCE: 'insurance',
  SEAT_SELECTION: 'seatmap',
  HOTEL_LISTING: 'hotel_list',
  CAR_LISTING: 'car_list',
  HOTEL_DETAIL: 'hotel_detail',
  CAR_DETAIL: 'car_payment',
  CHATBOT: 'chatbot',
  BAGGAGE: 'baggage',
  BOOK_HOTEL_CAR: 'book_hotel_car',
  AIRPORT_TAXI: 'airport_transfer',
  BOOKED_AIRPORT_TAXI: 'booked_airport_taxi',
  CCD: 'ccd',
  FRI_SAT_ARC: 'fri-sat',
} as const;
export type DeepLinkType = Values<typeof DeepLinkType>;

/** What the page of a booking does when a pending route has opened it. */
export const RouteAction = named(
  'OPEN_MODAL',
  'OPEN_SCREEN',
  'OPEN_CHATBOT',
  'CHANGE_TAB',
  'SCROLL_TO_VIEW',
  'NONE',
);
export type RouteAction = Values<typeof RouteAction>;

export const ViewType = named('BOOK_HOTEL_CAR', 'AIRPORT_TAXI');
export type ViewType = Values<typeof ViewType>;

export const InAppRedirections = named(
  'TRIP_CARD',
  'EXTRA_BAGGAGE',
  'SEAT_SELECTION',
  'TRIP_LISTING',
  'ACCOUNT_DETAILS',
  'ADDONS',
  'BOARDING_PASS',
  'INSURANCE',
  'CAR_LISTING',
  'HOTEL_LISTING',
  'VISA_REQUIREMENT',
  'CHATBOT',
);
export type InAppRedirection = Values<typeof InAppRedirections>;

export const ModalType = named(
  'TRIP_DETAILS',
  'BOARDING_PASS',
  'INSURANCE',
  'SPECIAL_REQUEST',
  'COUNTRY_PICKER',
  'NAME_CHANGE',
  'EMAIL_ITINERARY',
  'EMAIL_RECEIPT',
  'SPLASH_SCREEN',
  'PDF_VIEWER',
  'DISCLAIMER',
  'ADVICE_TO_TRAVELER',
  'TAXES_FEES_DISCLAIMER',
  'LOCATION_SEARCH',
  'AIRPORT_TAXI',
  'INSURANCE_V2',
  'TRAVEL_ASSIST_CLASSIC',
  'BLUE_RIBBON_BAG',
);
export type ModalType = Values<typeof ModalType>;

export const ModalState = named('OPEN', 'CLOSED', 'PENDING');
export type ModalState = Values<typeof ModalState>;

export const TripDetailModalTabType = named(
  'NONE',
  'TRIP',
  'TRAVELLER',
  'ADDONS',
  'RECEIPT',
  'SEATS',
  'BAGS',
  'INSURANCE',
  'BOARDING_PASS',
  'SEAT_MAP',
  'SPECIAL_REQUEST',
  'EMAIL_ITINERARY',
  'HOTEL_DETAILS',
  'GUEST_DETAILS',
  'CAR_DETAILS',
  'DRIVER_DETAILS',
  'LOUNGE_ACCESS',
  'TAXI_DETAILS',
  'INSURANCE_V2',
  'TRAVEL_ASSIST_CLASSIC',
  'BLUE_RIBBON_BAG',
);
export type TripDetailModalTabType = Values<typeof TripDetailModalTabType>;

/** Sets of tabs that the trip-details sheet shows together. */
export const TripDetailsModalTabListType = named(
  'NONE',
  'TRIP_AND_PAYMENT',
  'SEAT_AND_BAG',
  'SEATS',
  'BAGS',
  'INSURANCE',
  'BOARDING_PASS',
  'SEAT_MAP',
  'HOTEL_AND_PAYMENT',
  'CAR_AND_PAYMENT',
  'TAXI',
  'PAYMENT_CONFIRMATION',
  'LOUNGE_ACCESS',
  'INSURANCE_V2',
  'TRAVEL_ASSIST_CLASSIC',
  'BLUE_RIBBON_BAG',
);
export type TripDetailsModalTabListType = Values<typeof TripDetailsModalTabListType>;
