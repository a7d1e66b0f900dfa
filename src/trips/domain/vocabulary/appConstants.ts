import { appConfigs } from '../../../common/tables/addresses';
import { portalOfCode } from '../../../common/tables/portals';

// Constants that only the agency's web site and other apps use. Some spell a value differently from the constants in
// bookingKinds.ts.

export const APP_STATE = {
  PUBLIC: 'PUBLIC_LOGIN',
  PRIVATE: 'MAIN_APP',
  AUTH: 'CHECKING_LOGIN',
  UNKNOWN: 'UNKNOWN',
} as const;

export const STATUS = {
  SUCCESS: 'SUCCESS',
  NOT_STARTED: 'NOT_STARTED',
  FETCHING: 'FETCHING',
  FAILED: 'FAILED',
} as const;

/** Kinds of booking that a `transaction` may carry. The lower-case letter in "FlIGHT" is the services' own spelling. */
export const FLOW_TYPE = { FLIGHT: 'FlIGHT', HOTEL: 'HOTEL', CAR: 'CAR', BREVASSA: 'BREVASSA' } as const;

export const AIR_TRIP_TYPE = {
  ONE_WAY: 'ONE_WAY',
  ROUND_TRIP: 'ROUND_TRIP',
  MULTI_CITY: 'MULTI_CITY',
} as const;

/**
 * Trip types as numbered in the host's records of flight searches. The searches themselves and booked flights use the
 * numbers of `FlightTripType`.
 */
export const FLIGHT_TRIP_TYPE = { ROUND_TRIP: 0, ONE_WAY: 1, MULTI_CITY: 2 } as const;

export const FLIGHT_CLASS_TYPE = {
  ECONOMY: 'ECONOMY',
  PREMIUM_ECONOMY: 'PREMIUM_ECONOMY',
  FIRST: 'FIRST',
  BUSINESS: 'BUSINESS',
} as const;

export const FLIGHT_TRAVEL_CLASS = { ECONOMY: 1, PREMIUM_ECONOMY: 5, BUSINESS: 2, FIRST_CLASS: 3 } as const;

export const SUPPORTED_LANGUAGE = { EN: 'en', ES: 'es' } as const;

export const SUPPORTED_CURRENCY = {
  POUND: 'GBP',
  MXN: 'MXN',
  CAD: 'CAD',
  USD: 'USD',
  EURO: 'EUR',
  AUD: 'AUD',
} as const;

/** Currency symbols for labels. Amounts use `getCurrencySymbol`. */
export const CURRENCY_SYMBOL = { AUD: 'A$', CAD: 'C$', EUR: '€', GBP: '£', MXN: 'MXN$', USD: '$' } as const;

export const SUPPORTED_COUNTRY = { US: 'US', CA: 'CA', UK: 'UK', AU: 'AU', MX: 'MX' } as const;

const siteHost = (code: string) =>
  appConfigs[portalOfCode(code) ?? 0]?.production?.DOMAIN.replace('https://', '') ?? '';

/** Host name of the main brand's web site in each market. */
export const PORTAL_URL = {
  US: siteHost('US'),
  CA: siteHost('CA'),
  UK: siteHost('UK'),
  AU: siteHost('AU'),
  MX: siteHost('MX'),
} as const;

export const SERVICE_METHOD_TYPE = { GET: 'GET', POST: 'POST', PUT: 'PUT' } as const;

const partnerSetting = (name: 'WendrelApiKey' | 'WendrelClientId') =>
  globalThis.torvikSetting?.ServiceModeConfigurationSettings?.[name] ?? '';

/** Request headers for the boarding-pass partner. The keys come from the settings and must never be logged. */
export const ADDITIONAL_HEADERS = {
  get WENDREL_API_KEY() {
    return partnerSetting('WendrelApiKey');
  },
  AUTH_TYPE: 1,
  WENDREL_APPLICATION_TYPE: 4,
  get CLIENT_ID() {
    return partnerSetting('WendrelClientId');
  },
} as const;

export const TIME_FORMAT = { HH_A: 'hh a', HH: 'hh', HH_MM_A: 'hh:mm a' } as const;

export const TIER_NAME = { GOLD: 'Gold', SILVER: 'Silver', PLATINUM: 'Platinum', BRONZE: 'Bronze' } as const;

export const CARD_TYPE = { APPLE_PAY: 'APPLE PAY', VENMO: 'VM' } as const;

export const UPCOMING_TRIP_ANCILLARY = {
  BOARDING_PASS: 'boardingPass',
  TRAVEL_ASSIST_CLASSIC: 'travelAssistClassic',
  FLIGHT_STATUS: 'flightStatus',
  ADD_BAGGAGE: 'addBaggage',
  PRICE_DROP_ASSURANCE: 'priceDropAssurance',
  TRAVEL_PROTECTION: 'travelProtection',
  SEAT_SELECTION: 'seatSelection',
  UPGRADE_TRAVEL_PROTECTION: 'upgradeTravelProtection',
} as const;

export const AIRLINE_ENGINE_TYPE = { TRAVEL_FUSION: 19, PRAVIATION: 14, SPIRIT: 118, OTHER: 104 } as const;

export const AIRLINE_CODE = {
  AMERICAN_AIRLINE: 'AA',
  UNITED_AIRLINES: 'UA',
  FRONTIER_AIRLINES: 'F9',
  SPIRIT_AIRLINES: 'NK',
} as const;

export const BOUND_TYPE = { OUTBOUND: 2, INBOUND: 1 } as const;
export const BOUND_NAME = { OUTBOUND: 'outbound', INBOUND: 'inbound' } as const;

export const STOPS_TYPE = {
  NONSTOP: 'Nonstop',
  ONE_STOP: '1 Stop',
  TWO_STOP: '2 Stops',
  TWO_PLUS_STOP: '2+ Stops',
} as const;
