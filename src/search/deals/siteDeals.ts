import { describeFailure } from '../../common/safeLog';
import { addToDate, formatDate } from '../../common/time/dates';
import { widgetAddress } from '../../data/widgetAddresses';
import { GEO_SUPER_DEALS } from '../client/apiSettings';
import { get } from '../client/widgetClient';
import { logToHost } from '../utils/hostLog';
import { convertUTCToEST } from '../utils/siteDateTexts';
import {
  countDeals,
  type DealList,
  type DealsResponse,
  findMapDeals,
  type MapDeals,
  type RSFallbackDealType,
  toMapDeals,
} from './deals';
import { normalizeDeal } from './normalizeDeal';

const FEWEST_ON_MAP = 3;
const FEWEST_IN_LIST = 2;

/** Encodes one part of a service's path. Commas stay as they are, because they separate the parameters of a deal. */
const pathPart = (text: string) => encodeURIComponent(text).replaceAll('%2C', ',');

/** Like `findMapDeals`, for callers that pass the values one by one. */
export const getMapDealsOnInteractivity = (
  originCode: string,
  destinationCode: string | undefined,
  rightLat: number,
  rightLong: number,
  leftLat: number,
  leftLong: number,
  fromDate: Date,
  toDate: Date,
  tripDuration: number | string,
  totalFare: number,
  noOfStops?: number | string,
  totalFlightDuration?: number,
  totalLayoverDuration?: number,
  themeTag?: number | string,
  depFlightDayTag?: string,
  arrFlightDayTag?: string,
  areaType?: string,
): Promise<MapDeals> =>
  findMapDeals({
    originCode,
    destinationCode,
    areaType,
    rightLat,
    rightLong,
    leftLat,
    leftLong,
    fromDate,
    toDate,
    tripDuration,
    totalFare,
    noOfStops,
    totalFlightDuration,
    totalLayoverDuration,
    themeTag,
    depFlightDayTag,
    arrFlightDayTag,
  });

/** Requests the deals from an airport for a map. Rejects with null when there are too few. */
export async function getMapDeals(airportCode: string, durationParameter: string): Promise<MapDeals> {
  const url = `${pathPart(airportCode)}/${pathPart(durationParameter)}`;
  const answer: DealsResponse = await get({ name: 'mapDeals', url });
  try {
    const rows = answer?.data?.rows?.filter(Boolean) ?? [];
    if (answer && rows.length >= FEWEST_ON_MAP) {
      logToHost('mapsuperdeals', 'apisuccess', { ...countDeals(rows), Res: answer.data });
      return toMapDeals(answer.data, rows);
    }
  } catch (error) {
    logToHost('mapsuperdeals', 'apifailure', { error: describeFailure(error) });
    throw error;
  }
  logToHost('mapsuperdeals', 'noresponse', { Res: answer?.data });
  return Promise.reject(null);
}

export const getStaticDeals = getMapDeals;

/** Requests up to three hotel deals for a stay that begins in three weeks. Rejects with null when there are none. */
export async function getExploreHotelDeals(code: string): Promise<{ deals: unknown[] }> {
  try {
    const inDays = (days: number) => formatDate(addToDate(new Date(), days, 'day'), 'mm-dd-yyyy');
    const [startDate, endDate] = [inDays(21), inDays(24)];
    const url = `/${pathPart(code)},${startDate},${endDate},Zentaro,USD`;
    const answer = await get<string | { rows?: unknown[] }>({ name: 'exploreHotelDeals', url });
    const data: { rows?: unknown[] } | undefined =
      typeof answer?.data === 'string' ? JSON.parse(answer.data) : answer?.data;
    if (data?.rows?.length) {
      logToHost('explore', 'hoteldeals_api_success', { Res: data });
      return { deals: data.rows.slice(0, 3) };
    }
    logToHost('explore', 'hoteldeals_api_no_deals', { code, startDate, endDate });
  } catch {
    // An unreadable response counts as no deals.
  }
  return Promise.reject(null);
}

/**
 * Returns the deals of a response. Throws undefined when there are too few, and an error if the service did not
 * respond.
 */
function toDealList(answer: DealsResponse, category: string, DealType: string, plain: boolean): DealList {
  if (!answer?.data) throw new Error('The deals service returned no data');
  const { rows = [], parameter, id, searchedOnUtc, uniqueResponseID } = answer.data;
  const deal = { DealType, DealParameter: parameter, DealId: id };
  if (rows.length < FEWEST_IN_LIST) {
    logToHost(category, 'no_deal', { ...deal, Deals: answer.data });
    throw undefined;
  }
  logToHost(category, 'impressions', { ...deal, Status: 'success', Deals: rows });
  return {
    deals: rows.map((row, index) => ({ properties: normalizeDeal(row, index, plain) })),
    expiry: convertUTCToEST(searchedOnUtc),
    uniqueResponseID,
  };
}

export const getGeoSuperDeals = async (): Promise<DealList> =>
  toDealList(await get('geoSuperDeals'), 'geosuperdeals', 'geo', false);

/** Requests deals to show instead of recent searches: either the same for every visitor, or those from an airport. */
export async function getRSFallbackDeals(
  dealType: RSFallbackDealType = 'staticDeals',
  airportCode = 'AirportCode',
): Promise<DealList & { dealType: RSFallbackDealType }> {
  const isExplore = dealType === 'exploreDeals';
  const parameters = globalThis.torvikSetting?.ApplicationSettings?.exploreDealsParams ?? '';
  const exploreDeals = `${widgetAddress('mainSite')}/fapiv2/dmsqservice/v1/Air/GetGeoDealResultWithParamAsync/${GEO_SUPER_DEALS}/${pathPart(airportCode)}/${pathPart(parameters)}`;
  const answer: DealsResponse = await get(isExplore ? exploreDeals : 'recentSearchFallbackDeals');
  return { ...toDealList(answer, 'recentSearchFallbackDeals', 'static', !isExplore), dealType };
}
