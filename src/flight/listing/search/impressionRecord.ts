import { createHttpClient } from '../../../common/http/createHttpClient';
import { logFailure } from '../../../common/safeLog';
import type { Contract, Criteria, SelectedFlightFilter } from '../../store/types';
import { readCookie } from '../../webcommon/personId';
import { connectionType } from './searchAnalytics';

declare global {
  var sessionToken: string | null | undefined;
}

type Row = Record<string, unknown>;
type Search = { criteria: Criteria; contracts: Contract[]; filter?: SelectedFlightFilter | null };
type Timing = { searchResponseTime?: number; searchError?: string; listingApiTime?: number };

const PAGE = 'air_search_impression';
const CABINS: Record<number, string> = { 1: 'ECONOMY', 2: 'Business', 3: 'First' };
const ONE_WAY = 1;
const OPEN_JAW = 3;

const settings = () => (globalThis.appSettings ?? {}) as Row;
const searchGuid = ({ contracts }: Search) => contracts[0]?.ContractLocatorKey ?? '';

// The names below are those of the tracking service, misspellings included.

const traffic = (page: Document): Row => {
  const visit = settings();
  return {
    utm_source: visit.Source,
    utm_campaign: visit.utmCampaign,
    utm_medium: visit.Medium,
    utm_term: visit.Keyword,
    utm_term_id: visit.KeywordId,
    campaign_id: visit.campaignID,
    adgroup_id: visit.adgroupId,
    affiliate: visit.affiliateId,
    subaffiliate: visit.vqSubAffiliate,
    vq_price: visit.VqPrice,
    click_id: visit.gclid || visit.referneceGuid,
    country_code: visit.AkamaiCountryCode,
    region_code: visit.AkamaiRegionCode,
    akamai_city: visit.AkamaiCity,
    referer: page.URL,
  };
};

function searchParams(search: Search): Row {
  const { tripType, seatClass, flights, DirectFlight, numTravelers: people } = search.criteria;
  const first = flights[0]!;
  const last = flights.at(-1)!;
  const returnFlight = tripType === ONE_WAY ? undefined : last;
  return {
    searchGuid: searchGuid(search),
    origin_airport_cd: first.originAirportCode,
    destination_airport_cd: (tripType === OPEN_JAW ? last : first).destinationAirportCode,
    trip_type: tripType,
    booking_class: CABINS[seatClass] ?? 'Premium Economy',
    from_date: first.flightDate,
    to_date: last.flightDate,
    directFlight: DirectFlight,
    pax_count: people.Total,
    adult: people.adults,
    senior: people.seniors,
    child: people.children,
    seat_inf: people.seatInfants,
    lap_inf: people.lapInfants,
    search_filter_nonstop: Boolean(DirectFlight),
    search_filter_airline: 'all',
    multi_city_data: tripType >= OPEN_JAW ? flights : '',
    departure_fromcity: first.originCity,
    departure_fromcountry: first.originCountoryCode,
    departure_toCity: first.destinationCity,
    departure_tocountry: first.destinationCountoryCode,
    return_fromcity: returnFlight?.originCity ?? '',
    return_fromcountry: returnFlight?.originCountoryCode ?? '',
    return_tocity: returnFlight?.destinationCity ?? '',
    return_tocountry: returnFlight?.destinationCountoryCode ?? '',
  };
}

async function userAttributes(uid: string | null): Promise<Row> {
  const [traveller, audience, load, score, weekScore] = await Promise.all(
    ['ZUVedoravad', 'audid', 'imp_ld', 'imp_ld_imp_onp', 'imp_ld_imp_onp7d'].map(readCookie),
  );
  const { pixelCulture, displayCurrency } = settings();
  const [br_culture, br_lang] = globalThis.navigator.languages;
  return {
    uid,
    is_loggedin: Boolean(globalThis.sessionToken),
    pguid: traveller?.split('ProfileUserId=').slice(1).join('ProfileUserId=').replaceAll('"', '') ?? '',
    culture: pixelCulture,
    currency: displayCurrency,
    audience_id: audience,
    br_lang,
    br_culture,
    useragent: globalThis.navigator.userAgent,
    is_bot: '',
    imp_ld: Number.parseFloat(JSON.parse(load!).imp_onp),
    imp_ld_imp_onp: Number.parseFloat(score!),
    imp_ld_imp_onp7d: Number.parseFloat(weekScore!),
    cmplcats: '',
  };
}

const searchResults = ({ contracts }: Search): Row[] =>
  contracts.map((contract, index) => ({
    airline_name: contract.airlineCode,
    display_price: contract.PriceDetails.DisplayPrice,
    is_sponsored: Boolean(contract.Sponsored && contract.SponsoredMessage),
    is_nearby: contract.IsNearByAirport,
    is_bordercity: contract.IsBorderCity,
    engine: contract.engine,
    is_sri: contract.IsSRI,
    is_alternate: contract.IsAlternateDate,
    is_cug: contract.IsCUG,
    number_stops: Math.max(0, ...contract.trips.map(({ ListOfFlight }) => ListOfFlight.length - 1)),
    rank: index + 1,
    contract_id: contract.XmlId,
  }));

const selectedFilters = ({ filter }: Search): Row => ({
  airline_name: filter?.Airlines,
  stop_count: filter?.NewStops,
  selected_tab: filter?.selectedTab,
  selected_page: filter?.Page,
  flight_time_min: filter?.MinDepartTime,
  flight_time_max: filter?.MaxDepartTime,
  return_flight_time_min: filter?.MinReturnTime,
  return_flight_time_max: filter?.MaxReturnTime,
  duration: filter?.MaxDepartLayoverTime,
  return_duration: filter?.MaxReturnLayoverTime,
});

function device(page: Document): Row {
  const { userAgent } = globalThis.navigator;
  const [, browser, browser_version] = /(Firefox|Edg|Chrome|Version)\/([\d.]+)/.exec(userAgent) ?? [];
  const [, os, os_version] = /(Android|OS|Windows NT|Mac OS X) ([\d._]+)/.exec(userAgent) ?? [];
  const kind = /iPhone|iPad/.test(userAgent) ? 'ios' : /Mobi|Android/.test(userAgent) ? 'mobile' : 'desktop';
  const { height, width } = page.defaultView!.screen;
  return { browser, browser_version, screen_size: `${height}x${width}`, os, os_version, device: kind };
}

/** Resolves to everything that is reported about one view of the results. Rejects on a host without a `document`. */
export async function impressionRecord(eventName: string, search: Search, timing: Timing): Promise<Row> {
  const page = globalThis.document;
  const traffic_details = traffic(page);
  const uid = await readCookie('uid');
  const loadTime = globalThis.searchResultsLoadTime || 0;
  return {
    identifiers: {
      uid,
      date_time_utc: '#UTC_TIME#',
      event_name: eventName,
      url: page.location.href,
      searchGuid: searchGuid(search),
      portal: settings().portalId,
      platform: globalThis.platform,
    },
    user_device: device(page),
    traffic_details,
    search_params: searchParams(search),
    user_atrributes: await userAttributes(uid),
    search_results: searchResults(search),
    selected_filters: selectedFilters(search),
    search_client_perf: {
      search_results_load_time: loadTime,
      search_started_time: globalThis.appLoadTime || 0,
      search_api_response_time: timing.listingApiTime || 0,
      network_categorization: connectionType(),
      search_net_completion_time: loadTime,
    },
    search_completed: {
      digital_api_response_time: 0,
      search_api_response_time: timing.searchResponseTime || 0,
      flight_search_failure_error: timing.searchError || '',
    },
  };
}

/** Sends a record to the tracking service, without waiting for the response. */
export function uploadInstrumentationData(url: string, uid: unknown, ins_data: Row): boolean {
  const report = {
    uid,
    portal: settings().portalId,
    platform: globalThis.platform,
    pageCategory: PAGE,
    data: JSON.stringify({ ins_data }),
  };
  createHttpClient({})
    .post(url, report)
    .catch((error) => logFailure('Failed to send the search results to the tracking service', error));
  return true;
}

/** Reports a view of the results, if the settings enable that. */
export function uploadTackingingData(
  criteria: Criteria | null | undefined,
  contracts: Contract[] | null | undefined,
  filter: SelectedFlightFilter | null | undefined,
  eventName: string,
  timing: Timing = {},
): void {
  const { enanbledInstrumentationData, TrackingApiUrl } = globalThis.torvikSetting.ApplicationSettings;
  if (!enanbledInstrumentationData || !criteria) return;
  impressionRecord(eventName, { criteria, contracts: contracts ?? [], filter }, timing)
    .then((record) =>
      uploadInstrumentationData(
        `${TrackingApiUrl}/api/uploaddatafile`,
        (record.identifiers as Row).uid,
        record,
      ),
    )
    .catch(() => {
      // Nothing is reported on a host that lacks one of the data sources.
    });
}
