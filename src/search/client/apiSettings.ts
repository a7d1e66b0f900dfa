import { CANADIAN_PORTAL, MAIN_PORTAL, portalOf, SECOND_BRAND_PORTAL } from '../../common/tables/portals';
import { widgetAddress } from '../../data/widgetAddresses';
import { logToHost } from '../utils/hostLog';

type HeaderValue = string | number | undefined;

export type Endpoint = {
  /** A path without a host is on the portal's own site. Undefined if the settings lack the address. */
  baseURL?: string;
  /** Per attempt, in ms. */
  timeout?: number;
  headers?: Record<string, HeaderValue>;
  /** Number of retries after a failure, and the delay before each of them in ms. */
  handlers?: { retryCount: number; retryDelay: number };
};

/** Id that the deals service uses for the super deals near an airport. */
export const GEO_SUPER_DEALS = '6e2c8a4f-1b7d-4f3e-9a5c-4d8b2e6f1c39';
const RETRY_ONCE = { retryCount: 1, retryDelay: 500 };
const RETRY_TWICE = { retryCount: 2, retryDelay: 500 };
const RETRY_TWICE_SLOWLY = { retryCount: 2, retryDelay: 1000 };
const JSON_TYPE = 'application/json';
const JSON_UTF8 = 'application/json;charset=UTF-8';

const joined = (...parts: (string | undefined)[]) => (parts.every(Boolean) ? parts.join('') : undefined);

function endpointTable() {
  const {
    ApplicationSettings: application = {},
    LinkSettings: links = {},
    ProfileSettings: profile = {},
  } = globalThis.torvikSetting;
  const site = globalThis.URL_PREFIX ?? '';
  const portalId = globalThis.appSettings?.portalId;
  const isPortal = (id: number) => application.PortalId === String(id) || portalId === id;

  const reviewPortal = [MAIN_PORTAL, CANADIAN_PORTAL].find(isPortal) ?? SECOND_BRAND_PORTAL;

  const mainSite = widgetAddress('mainSite');
  const content = widgetAddress('content');
  const dealsApi = `${mainSite}/fapiv2/dmsqservice/v1/Air`;
  const deals = (path: string, ...ids: (string | undefined)[]) => joined(links.DealsAPIURL, path, ...ids);

  const packageSaving = (address: string): Endpoint => ({
    baseURL: `${address}/api/package/GetAveragePackageSaving`,
    timeout: 5000,
    headers: { 'Content-Type': JSON_TYPE, PortalID: application.PortalId || portalId, BookingSource: 0 },
  });

  return {
    mapDeals: {
      baseURL: deals('/GetGeoDealResultWithParamAsync/', links.MapDealID),
      timeout: 5000,
      handlers: RETRY_ONCE,
    },
    exploreMapDeals: {
      baseURL: `${dealsApi}/GetExploreMapResultAsync`,
      timeout: 10_000,
      handlers: RETRY_ONCE,
    },
    exploreHotelDeals: {
      baseURL: `${mainSite}/fapiv2/hoteldmsservice/v1/Hotel/GetDealResultWithParamAsync/4c8e2b6d-9a1f-4d7c-8b3e-5a7f9d1c3e28`,
      timeout: 5000,
      handlers: RETRY_ONCE,
    },
    exploreActivitiesJson: {
      baseURL: `${content}/gcms/portals/2/rweb/includes/city_json_vq.json`,
      timeout: 5000,
      handlers: RETRY_ONCE,
    },
    geoDeals: {
      baseURL:
        application.GeoDealsApiUrl ||
        `${dealsApi}//GetGeoDealResultWithParamAsync/9b1f5d3c-7e4a-4c8b-b2d6-8f3a1c5e9d47/AirportCode/Economy,Zentaro,Roundtrip,USD,1,30`,
      timeout: 5000,
      handlers: RETRY_ONCE,
    },
    staticDeals: { baseURL: application.StaticDealsURL, timeout: 5000, handlers: RETRY_ONCE },
    hotelDeals: { baseURL: application.HotelDealsDMSLink, timeout: 5000 },
    carDeals: { baseURL: application.CarDealsDMSLink, timeout: 5000 },
    vacationDeals: { baseURL: application.VacationDealsDMSLink, timeout: 5000, handlers: RETRY_ONCE },
    modeGeoDeals: {
      baseURL: deals(
        '/GetGeoDealResultWithParamAsync/',
        links.GeoDealID,
        '/AirportCode/',
        links.GeoDealParam,
      ),
      timeout: 5000,
      handlers: RETRY_ONCE,
    },
    modeBeachDeals: {
      baseURL: deals(
        '/GetGeoDealResultWithParamAsync/',
        links.BeachDealID,
        '/AirportCode/',
        links.BeachDealParam,
      ),
      timeout: 5000,
      handlers: RETRY_ONCE,
    },
    modeWeekendDeals: {
      baseURL: deals('/GetSemiStaticDealResultsAsync/', links.WeekendDealID),
      timeout: 5000,
      handlers: RETRY_ONCE,
    },
    modeDynamicDeals: {
      baseURL: deals('/GetDealResultWithParamAsync/', links.DynamicDealID, '/', links.DynamicDealParam),
      timeout: 5000,
      handlers: RETRY_ONCE,
    },
    personalizedDeals: {
      baseURL: application.PersonalizedDealsAPI,
      timeout: 5000,
      headers: {
        'Content-Type': JSON_TYPE,
        'x-api-key': application.PLDKey,
        'x-domainid': profile.DomainId,
        'x-platform': 'Desktop',
      },
      handlers: RETRY_ONCE,
    },
    geoAirportDetail: { baseURL: links.GeoAirportDetail, timeout: 5000, handlers: RETRY_TWICE },
    averagePackageSaving: packageSaving(widgetAddress('packageSavings')),
    averagePackageSavingStaging: packageSaving(widgetAddress('packageSavingsStaging')),
    getBookingsByMailUrl: { baseURL: '/confirmationapi/api/Email/GetBookingsByEmail', timeout: 60_000 },
    sendConfirmationEmail: {
      baseURL: '/confirmationapi/api/Confirmation/SendConfirmationEmail',
      timeout: 60_000,
      headers: { 'x-client-id': 'mytrips' },
    },
    baggageSeatAvailability: {
      baseURL: application.BaggageSeatAvailability,
      timeout: 10_000,
      headers: {
        'Content-Type': JSON_TYPE,
        'x-client-id': 'homepage',
        portal: Number(application.PortalId) || portalId,
      },
    },
    popularDestination: { baseURL: application.PopularDestinationURL, timeout: 5000 },
    contentapiv1FlightService: {
      baseURL: `${mainSite.replace(/^https?:/, '')}/fapi/contentapi/v1/FlightService`,
      timeout: 5000,
    },
    getCurrencies: { baseURL: application.GetCurrenciesAPI, timeout: 5000 },
    setCulture: { baseURL: '/api/webhostapi/setculture', timeout: 5000 },
    gethtml: { baseURL: `${site}/appsetting/GetHtml`, timeout: 5000 },
    quorvel: {
      baseURL: application.QuorvelBaseUrl || '/airautosuggestapi/',
      timeout: 5000,
      handlers: RETRY_ONCE,
    },
    quorvelV2: {
      baseURL: application.QuorvelBaseUrlV2 || `${widgetAddress('locations')}/api/Quorvel/2`,
      timeout: 5000,
      handlers: RETRY_ONCE,
    },
    quorvelV3: {
      baseURL: application.QuorvelBaseUrlV3 || '/airautosuggestapi/autosuggest/en-US/',
      timeout: 5000,
      headers: { 'Content-Type': JSON_UTF8, 'x-client-id': 'landingpage' },
      handlers: RETRY_ONCE,
    },
    quorvelV4: { baseURL: `${mainSite}/airautosuggestapi/DMSLocation/`, timeout: 5000, handlers: RETRY_ONCE },
    airlineAutogussest: {
      baseURL: '/airautosuggestapi/autosuggest/getairline/',
      headers: { 'Content-Type': JSON_UTF8, 'x-client-id': 'landingpage' },
    },
    mapBoxQuorvel: { baseURL: `${widgetAddress('geocoding')}/geocoding/v5/mapbox.places` },
    parseDeepLink: { baseURL: application.ParseDeepLinkUrl, timeout: 5000 },
    resourceManager: { baseURL: `${widgetAddress('resources')}/api/GetResource`, timeout: 5000 },
    pageResources: { baseURL: `${site}/air/pageresources`, timeout: 5000 },
    getDefaultSettings: {
      baseURL: `${site}/airsettingapi/defaultsetting/get`,
      timeout: 5000,
      headers: { 'Content-Type': JSON_UTF8, 'x-client-id': 'landing' },
    },
    travelJsCdn: { baseURL: application.travelJsCdnPath, timeout: 5000 },
    getCountryOpenTravelJSON: {
      baseURL: `${content}/vd/ztr/travel/js/opentravelcountry-${isPortal(CANADIAN_PORTAL) ? 'CA' : 'ZTR'}-en.json`,
      timeout: 5000,
    },
    promoCode: { baseURL: '/promocodeapi/promocode', timeout: 5000, handlers: RETRY_TWICE_SLOWLY },
    geoSuperDeals: {
      baseURL: `${dealsApi}/GetGeoDealResultWithParamAsync/${GEO_SUPER_DEALS}/AirportCode/Economy,Zentaroca,Roundtrip,CAD,Green,2,30`,
      timeout: 5000,
      handlers: RETRY_ONCE,
    },
    registerUserType: {
      baseURL: links.RegisterUserType,
      timeout: 5000,
      headers: { 'Content-Type': JSON_TYPE, 'x-domainid': profile.DomainId },
      handlers: RETRY_TWICE,
    },
    groupTravel: { baseURL: '/GroupTravel/SendEmailGroupTravel', timeout: 60_000, handlers: RETRY_TWICE },
    getFooterDynamicLinksJSON: { baseURL: application.FooterDynamicLinks, timeout: 5000 },
    getAffiliateTrack: { baseURL: '/affiliatetrackingapi/track', timeout: 60_000, handlers: RETRY_TWICE },
    recentSearchFallbackDeals: {
      baseURL: deals('/GetStaticDealResultsAsync/', application.rsFallbackDealID),
      timeout: 50_000,
      handlers: RETRY_ONCE,
    },
    requestCallback: { baseURL: `${mainSite}/profiles/PublicApi/V2/PersonNote/CallBack`, timeout: 5000 },
    airlinesPromotionDeals: {
      baseURL:
        globalThis.FEATURES?.airlineCarouselLink ||
        `${dealsApi}/GetStaticDealResultsAsync/d7a3f9b5-4c2e-4a1d-9f8b-3e6c2a8d4f51`,
      timeout: 10_000,
      handlers: RETRY_TWICE_SLOWLY,
    },
    getReviewData: {
      baseURL: `${mainSite}/fapiv2/neroltservice/v1/Nerolt/GetUserReview/3?PortalId=${portalOf(reviewPortal)?.contentNumber}`,
      timeout: 5000,
      handlers: RETRY_TWICE,
    },
  } satisfies Record<string, Endpoint>;
}

export type EndpointKey = keyof ReturnType<typeof endpointTable>;
export type EndpointTable = Partial<Record<EndpointKey, Endpoint>>;

/** Returns the endpoints of the search widgets, by name. */
export function apiSettings(): EndpointTable {
  if (!globalThis.torvikSetting) {
    logToHost('apisettings', 'failed');
    return {};
  }
  const table = endpointTable();
  const withoutKeys = (name: string, value: unknown) => (/^x-api-key$/i.test(name) ? undefined : value);
  logToHost('apisettings', 'success', { apiSettings: JSON.stringify(table, withoutKeys) });
  return table;
}
