import { getParsedData } from '../../common/storage/parsedData';
import { tripsHost } from '../../data/tripsAddresses';
import { isKQApp } from '../kitValues';
import { CDN_FOR_CITY } from './pictureAddresses';

/** Returns the portal's desktop site, even if `DOMAIN` is the mobile one. Undefined until the app has set `DOMAIN`. */
export const getDomain = (): string =>
  (globalThis.DOMAIN as string | undefined)
    ?.replace('://m.', '://www.')
    .replace('://mtest.', '://www.') as string;

export function getBaseUrls() {
  const site = getDomain();
  return {
    PROFILES_V1: `${site}/kestrova/api/v1`,
    KESTROVA_V1: `${site}/kestrova/api/v1`,
    KESTROVA_V4: `${site}/kestrova/api/v4`,
    KESTROVA_V2: `${site}/kestrova/api/v2`,
    CONFIRMATION: `${site}/confirmationapi/api/confirmation`,
    CONFIRMATION2: `${site}/confirmationapi/api/Confirmationbooking`,
    CONFIRMATION_PAGE: `${site}/confirmationemail`,
    CONFIRMATION_HOME: `${site}/confirmation/home`,
    // The service responds only if there are two slashes.
    TAVO: `${tripsHost('deals')}//api`,
    VQNAP: `${site}/vqnap`,
    SEAT: `${site}/seatapi/api`,
    ADDITIONAL_SERVICES: `${site}/additionalserviceapi`,
    BAGGAGE_POSTBOOKING: `${site}/baggageapi/postBooking`,
    BOARDING_PASS: `${site}/boardingpassapi/api`,
    NEED_HELP: `${tripsHost('needHelp')}/api`,
    MAPBOX_PLACES: `${tripsHost('geocoding')}/geocoding/v5/mapbox.places`,
    LOCATION_API: `${tripsHost('locations')}/api`,
    AIR_SETTING_API: `${site}/airsettingapi`,
  };
}

/** Pages that the Trips screens open. Undefined where the setting is missing. */
export function getUrls() {
  const site = getDomain();
  const links = globalThis.torvikSetting?.LinkSettings;
  return {
    AIRLINE_NUMBERS: links?.AirlineNumbersUrl,
    BAGGAGE_POLICY: `${site}/travel/baggage-fees`,
    BAGGAGE_FEES: `${site}/travel/baggage-fees/`,
    CHATBOT: `${site}/chatbot`,
    ZENTARO: site?.replace('//m.', '//www.'),
    ZENTARO_MWEB: site?.replace('//www.', '//m.'),
    CUSTOMER_SUPPORT: `${site}/customersupport/`,
    INSURANCE_COVERAGE: links?.InsuranceLearnMore,
    POST_TICKETING_FEES: `${site}/flights/post-ticketing-fees`,
    POST_TICKETING_FEES_INFO: links?.OndrevoInfoURL,
    REMOTE_SEARCH: `${site}/remotesearch`,
    SEAT_ASSIGNMENT: `${site}/travel/SeatAssignment/`,
    SHERPA: tripsHost('travelRequirements'),
    TAXES_FEES_VAC: links?.DpTaxAndFees,
    TAX_RECOVERY: `${site}/travel/travel_resources/taxrecovery.asp`,
    TERMS_AND_CONDITIONS: links?.GeneralTermsFareRules,
    /** Contains "{guid}" as a placeholder for the booking. */
    CCD_URL: globalThis.torvikSetting?.ServiceModeConfigurationSettings?.ccdUrl,
    KNOW_BEFORE_YOU_GO: `${site}/tarnveil/{{websiteUrlKeyword}}-travel-brief-what-to-know-before-you-go/`,
    IMAGE_URL: `${CDN_FOR_CITY}{{imageCityCode}}-r4x.jpg`,
  };
}

export const baggageRulesAddress = (airlineCode = '', isDomestic = false): string =>
  `${getUrls().BAGGAGE_POLICY}/?btype=${isDomestic ? 'domestic' : 'international'}&alcode=${encodeURIComponent(airlineCode)}`;

/**
 * Pages that the web views of Trips open in the system's browser, unless the app has its own screen for them. The keys
 * have no meaning.
 */
export const getUrlsToBeOpenedExternally = (): Record<string, string> =>
  getParsedData(globalThis.torvikSetting?.LinkSettings?.SelfServe_ExternalUrlsForWebView, {});

/** Returns the name by which partners identify the brand. */
export const getAffiliateId = (): string => (isKQApp() ? 'halvora' : 'zentaro');
