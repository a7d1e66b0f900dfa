import type { AxiosInstance } from 'axios';
import { createHttpClient } from '../../common/http/createHttpClient';
import { logFailure } from '../../common/safeLog';
import { readCookie, readCookieNow } from '../../common/storage/deviceCookies';
import { withServiceOrigin } from '../../common/tables/addresses';
import { readVisitorGuid } from '../../common/visitorGuid';
import { ApplicationSettings } from '../../data/settings/ApplicationSettings';
import axiosInterceptor from './interceptors';

type Header = string | number | null | undefined;
type ClientOptions = {
  timeout?: number;
  version?: number;
  /** Omits the headers that name the portal and device. */
  anonymous?: boolean;
  headers?: Record<string, Header>;
};

const JSON_TYPE = 'application/json;charset=UTF-8';
const CLIENT_VERSION = 5;
const REACT_NATIVE_CALLER = { 'x-client-id': 'digital_air', referer: 'react-native' };

const applicationSettings = () => globalThis.torvikSetting.ApplicationSettings;
const profileSettings = () => globalThis.torvikSetting.ProfileSettings;
const searchFamily = () => (globalThis.enabledFlightSearch ? '/flightsearchapi' : '/airsearchapi');

/** Creates a client for one request, from the current values on the global object. */
function clientAt(baseURL = '', { timeout, version, anonymous, headers }: ClientOptions = {}) {
  const headerValues: Record<string, Header> = {
    'User-Agent': globalThis.navigator.userAgent,
    appclientversion: version,
    ...(anonymous ? undefined : { portal: globalThis.PORTAL_ID, platform: globalThis.device }),
    'Content-Type': JSON_TYPE,
    ...headers,
  };
  const sent = Object.entries(headerValues).flatMap(([name, value]) =>
    value == null ? [] : [[name, String(value)]],
  );
  return createHttpClient({
    baseURL,
    headers: Object.fromEntries(sent),
    timeout,
    responseType: 'json',
    hooks: axiosInterceptor,
  });
}

const siteClient = (path: string, options?: ClientOptions): AxiosInstance =>
  clientAt(globalThis.URL_PREFIX + path, options);

async function travellerClient(path: string, timeout?: number): Promise<AxiosInstance> {
  // Created before the cookie is read: meanwhile, the host may switch the app to another site, which does not know the
  // contract.
  const client = siteClient(path, { timeout, version: CLIENT_VERSION });
  const traveller = await readCookie('ZUVedoravad').catch((error) => {
    // A header that only traces the visit must not prevent a payment.
    logFailure('The traveller cookie was not read', error);
    return null;
  });
  if (traveller !== null) Object.assign(client.defaults.headers, { 'x-vqtraveller': traveller });
  return client;
}

const plainClient = (baseURL?: string) =>
  createHttpClient({
    baseURL,
    headers: { 'Content-Type': JSON_TYPE },
    responseType: 'json',
  });

let bookingsByMail: AxiosInstance | undefined;

const settingsClient = () => siteClient('/airsettingapi/', { headers: REACT_NATIVE_CALLER });

/**
 * HTTP clients of the services. Most members are functions: call them right before each request, because they create
 * the client from the current settings.
 */
export const apiClients = {
  additionalServicesApi: () =>
    siteClient('/additionalserviceapi/api/AdditionalServices/', { version: CLIENT_VERSION }),
  affiliateTrackingApi: () =>
    siteClient('/affiliatetrackingapi/api/', {
      headers: { ...REACT_NATIVE_CALLER, CountryCode: globalThis.appSettings.AkamaiCountryCode },
    }),
  affirmApi: () =>
    createHttpClient({ baseURL: applicationSettings().AffirmPromoApiUrl, hooks: axiosInterceptor }),
  appsettingApi: settingsClient,
  autoSuggestApi: () => siteClient('/airautosuggestapi/', { headers: REACT_NATIVE_CALLER }),
  axiosInterceptor,
  bookingNextApi: () =>
    siteClient(
      applicationSettings().CallNewBookingNextApi
        ? '/bookingnextapi/api/BookingNext/'
        : '/airpaymentapi/api/bookingnext/',
    ),
  cardInfoApi: () => siteClient('/airpaymentapi/api/cardupdate/'),
  cardinalBookApi: () => siteClient('/airpaymentapi/api/cardinal/'),
  confirmationApi: () => siteClient('/confirmationapi/api/ConfirmationBooking/'),
  decisionApi: () => siteClient('/digitalapi/api/'),
  dunvellMembershipApi: () => siteClient('/airpaymentapi/api/DunvellMembership/', { timeout: 120_000 }),
  flightBaggageApi: () => siteClient('/baggageapi/'),
  flightBookApi: () => travellerClient('/airpaymentapi/api/book/'),
  flightHotelApi: () =>
    clientAt(`${applicationSettings().HotelInpathUrl}api/`, { timeout: 150_000, anonymous: true }),
  flightSearchApi: (throughSearchService?: boolean) =>
    siteClient(`${throughSearchService ? searchFamily() : '/api'}/flightsearch/`, {
      version: CLIENT_VERSION,
    }),
  flightSeatApi: () =>
    siteClient('/seatapi/api/', {
      version: 1,
      headers: { DefaultUiCulture: globalThis.appSettings.selectedLanguage },
    }),
  fraudApi: () => siteClient('/airpaymentapi/api/fraud/'),
  hotelAddOnApi: () =>
    clientAt(`${applicationSettings().HotelApiBaseUrl}api//hotel/`, { timeout: 150_000, anonymous: true }),
  listingApi: () => siteClient(`${searchFamily()}/listing/`, { version: CLIENT_VERSION }),
  loyaltySigninApi: () => siteClient('', { headers: { 'x-domainid': profileSettings().DomainId } }),
  get mytrips(): AxiosInstance {
    bookingsByMail ??= plainClient(
      applicationSettings().GetBookingsByMailUrl ||
        withServiceOrigin(ApplicationSettings.GetBookingsByMailUrl),
    );
    return bookingsByMail;
  },
  paxApi: () => siteClient('/airpaymentapi/api/pax/'),
  paymentApi: () => travellerClient('/airpaymentapi/api/payment/', 120_000),
  paymentDccApi: () => siteClient('/airpaymentapi/api', { timeout: 120_000 }),
  postBookingApi: () => siteClient('/api/postbooking/', { anonymous: true }),
  postBookingSeatApi: () => siteClient('/seatapi/api/PostBook/'),
  publicProfileApi: () => siteClient('/profileapi/', { anonymous: true }),
  recommendedApi: () => siteClient(`${searchFamily()}/verification/`),
  settingApi: settingsClient,
  socialNudgeAPI: plainClient(),
  tripApi: () =>
    clientAt(`${globalThis.origin || globalThis.URL_PREFIX}/api/trip/attach`, {
      timeout: 150_000,
      anonymous: true,
      headers: { portalid: globalThis.PORTAL_ID, applicationid: 1 },
    }),
  wishlistApi: () => {
    const domain = profileSettings().DomainId ?? '';
    return clientAt(`https://${domain}/profiles/PublicApi/v1/PersonNote/`, {
      anonymous: true,
      headers: {
        'X-DomainId': domain.replace('www', ''),
        'X-AID': readCookieNow('uid'),
        'X-Debug': 'false',
        'X-PersonGuid': readVisitorGuid(),
      },
    });
  },
};

export const {
  additionalServicesApi,
  affiliateTrackingApi,
  affirmApi,
  appsettingApi,
  autoSuggestApi,
  bookingNextApi,
  cardInfoApi,
  cardinalBookApi,
  confirmationApi,
  decisionApi,
  dunvellMembershipApi,
  flightBaggageApi,
  flightBookApi,
  flightHotelApi,
  flightSearchApi,
  flightSeatApi,
  fraudApi,
  hotelAddOnApi,
  listingApi,
  loyaltySigninApi,
  paxApi,
  paymentApi,
  paymentDccApi,
  postBookingApi,
  postBookingSeatApi,
  publicProfileApi,
  recommendedApi,
  settingApi,
  socialNudgeAPI,
  tripApi,
  wishlistApi,
} = apiClients;
export { axiosInterceptor };
