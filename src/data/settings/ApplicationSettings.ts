import { supportNumbers } from './ContactSettings';
import { checkoutSettings } from './checkoutSettings';
import { homeSearchSettings } from './homeSearchSettings';
import { lenderSettings } from './lenderSettings';
import { listingSettings } from './listingSettings';
import { passengerSettings } from './passengerSettings';
import { priceSettings } from './priceSettings';
import { tripAttachSettings } from './tripAttachSettings';

export const ApplicationSettings = {
  ...listingSettings,
  ...priceSettings,
  ...passengerSettings,
  ...checkoutSettings,
  ...lenderSettings,
  ...tripAttachSettings,
  ...homeSearchSettings,
  ...supportNumbers,
  ServiceBaseUrl: '/api/',
  /** Prefix of the paths that page views are reported with. */
  ServiceUrlSuffix: '',
  EnableSearchWidgetUMNR: true,
  AffirmPromoApiUrl: 'https://lending.zentaro.example/api/promos',
  AirLinesRoutes: '{"DL":"JFK-LAX,LAX-JFK","B6":"JFK-BOS,BOS-JFK"}',
  CallNewBookingNextApi: true,
  DisabledResetFlightMoreOptions: false,
  EnableRouteHappy: true,
  ExcludeBillingCountry: 'CU,IR,KP,SY',
  GA4ID: 'G-4T7XQ2ZN8M',
  GetBookingsByMailUrl: 'https://trips.zentaro.example/confirmation/confirmationservice/getbookingsbyemail',
  HotelApiBaseUrl: 'https://hotels.zentaro.example/',
  HotelInpathUrl: 'https://hotels.zentaro.example/inpath/',
  ShowHideFeatureKey: '{}',
  XAppId: 'zentaro-phone',
  /** Set by each deployment. */
  XAppSecret: '',
  defaultCurrency: 'USD',
  defaultCurrencySymbol: '$',
  enableBeaconScript: true,
  enabledSettingAPI: true,
  /** Shows the notice that the agency's own credit card will no longer be accepted. */
  ShowSynchronyCardMsg: false,
  loyaltyPopupPropensity: '[]',
  opaqueMap: '{}',
  CultureName: 'en-US',
  /** Sends flight searches to the partner's site. */
  isSearchAffiliate: false,
  PortalId: '92',
  AppSortName: 'Zentaro',
  /** Date format, with the month or the day first. */
  longDate: 'mmm dd, yyyy',
  /** Omits the weekday from the dates of deals. */
  dealsDateFormat: false,
  /** Addresses of the location suggestions. The default ones are used if empty. */
  QuorvelBaseUrl: '',
  QuorvelBaseUrlV2: '',
  QuorvelBaseUrlV3: '',
  PopularDestinationURL: 'https://www.zentaro.example/populardestination',
  ParseDeepLinkUrl: 'https://m.zentaro.example/airsearchapi/deeplink/parsedeeplink',
  GeoDealsApiUrl: '',
  StaticDealsURL: 'https://deals.zentaro.example/static/flights.json',
  HotelDealsDMSLink: 'https://deals.zentaro.example/static/hotels.json',
  CarDealsDMSLink: 'https://deals.zentaro.example/static/cars.json',
  VacationDealsDMSLink: 'https://deals.zentaro.example/static/vacations.json',
  PersonalizedDealsAPI: 'https://deals.zentaro.example/api/personalized',
  /** Key for the personalised deals. Set by each deployment. */
  PLDKey: '',
  exploreDealsParams: 'Economy,Zentaro,Roundtrip,USD,1,30',
  rsFallbackDealID: '2c8e5a1f-9b4d-4e7a-a3c6-7f1d9e4b8a52',
  BaggageSeatAvailability: 'https://m.zentaro.example/baggageapi/availability',
  GetCurrenciesAPI: 'https://m.zentaro.example/airsettingapi/currencies',
  travelJsCdnPath: 'https://content.zentaro.example/vd/ztr/travel/js/travel.js',
  FooterDynamicLinks: 'https://content.zentaro.example/footer-links.json',
  /** Addresses of the package search: on the main portal, and on all others. */
  VacationRemoteSearch: 'https://www.zentaro.example/vacationpackages/remotesearch?',
  VacationFlightHotelRemoteSearch: 'https://www.zentaro.example/vacationpackages/flighthotel?',
  /** Lets visitors from California opt out of the sale of their data. */
  ShowDoNotSell: true,
  /** Ad slots on the web pages, by how likely the visitor is to book. */
  highPropensityAdKey: { id: 'div-gpt-ad-high', portalSlot: '_high' },
  lowPropensityAdKey: { id: 'div-gpt-ad-low', portalSlot: '_low' },
  noPropensityAdKey: { id: 'div-gpt-ad-home', portalSlot: '_home' },
  adSlotPortal: '/21800000000/zentaro_leaderboard',
  verticalAdSlotId: '/21800000000/zentaro_skyscraper',
};
