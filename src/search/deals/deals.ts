/*
 * Requests the deals for the explore map and converts them to GeoJSON point features.
 * `findMapDeals` builds the request body from the filters, removes empty rows from the answer, has
 * `toMapDeals` normalize the rest, and logs the outcome with the numbers from `countDeals`. When
 * nothing is found it rejects with null instead of returning an empty list, so callers have to
 * handle the rejection.
 */
import { formatDate } from '../../common/time/dates';
import { post, type WidgetAnswer } from '../client/widgetClient';
import { logToHost } from '../utils/hostLog';
import { type DealRow, type NormalizedDeal, normalizeDeal } from './normalizeDeal';

export { type DealRow, type NormalizedDeal, normalizeDeal } from './normalizeDeal';

type DealsData = {
  rows?: DealRow[];
  searchedOnUtc: string;
  uniqueResponseID: string;
  parameter?: string;
  id?: string;
};
export type DealsResponse = WidgetAnswer<DealsData> | undefined;

type MapFeature = {
  type: 'Feature';
  properties: NormalizedDeal;
  /**
   * Longitude comes first, as GeoJSON requires.
   */
  geometry: { type: 'Point'; coordinates: [number, number] };
};
export type MapDeals = { deals: MapFeature[]; dateTime: string; refID: string };
export type DealList = {
  deals: { properties: NormalizedDeal }[];
  expiry: string;
  uniqueResponseID: string;
};
export type RSFallbackDealType = 'staticDeals' | 'exploreDeals';

// Values of the explore filters that exclude nothing.
const ANY_FARE = 2000;
const ANY_HOURS = 12;

/**
 * Expects rows without empty entries, because it reads `superDeal` of each. Rows with Red, Green
 * and no super deal give a total of 3, with 1 null, 1 red, 0 yellow and 1 green.
 */
export function countDeals(rows: DealRow[]) {
  const inBucket = (bucket?: string) => rows.filter(({ superDeal }) => superDeal?.bucket === bucket).length;
  return {
    DealsCount: rows.length,
    nullSuperDealsCount: rows.filter(({ superDeal }) => !superDeal).length,
    redDealsCount: inBucket('Red'),
    yellowDealsCount: inBucket('Yellow'),
    greenDealsCount: inBucket('Green'),
  };
}

export function toMapDeals(
  { searchedOnUtc, uniqueResponseID }: DealsData,
  rows: DealRow[],
  plain = false,
): MapDeals {
  // The index becomes the deal's `dealIndex`, so it is the position in the rows passed in, not in
  // the service's answer.
  const deals = rows.map((row, index): MapFeature => {
    const properties = normalizeDeal(row, index, plain);
    return {
      type: 'Feature',
      properties,
      geometry: { type: 'Point', coordinates: properties.destCoordinates },
    };
  });
  return { deals, dateTime: searchedOnUtc, refID: uniqueResponseID };
}

/** Bounds of the map and values of the explore filters. A missing filter excludes nothing. */
type MapDealFilters = {
  originCode: string;
  /**
   * Sent together with the area type as one value, such as "Airport:JFK".
   */
  destinationCode?: string;
  /** Type of place that the destination code stands for, such as "Airport". */
  areaType?: string;
  rightLat: number;
  rightLong: number;
  leftLat: number;
  leftLong: number;
  fromDate: Date;
  toDate: Date;
  tripDuration: number | string;
  totalFare?: number;
  noOfStops?: number | string;
  totalFlightDuration?: number;
  totalLayoverDuration?: number;
  themeTag?: number | string;
  depFlightDayTag?: string;
  arrFlightDayTag?: string;
};

/** Requests the deals within the map's bounds that pass the explore filters. Rejects with null when there are none. */
export async function findMapDeals(filters: MapDealFilters): Promise<MapDeals> {
  const { originCode, destinationCode, areaType, fromDate, toDate, tripDuration, themeTag } = filters;
  const { rightLat, rightLong, leftLat, leftLong, noOfStops, depFlightDayTag, arrFlightDayTag } = filters;
  // A missing filter gets the value that excludes nothing, and the body leaves that value out. No
  // fare and a fare of 2000 thus send the same request, while 1999 is sent as "1999".
  const { totalFare = ANY_FARE, totalFlightDuration = ANY_HOURS, totalLayoverDuration = ANY_HOURS } = filters;
  // Spreading false, undefined or an empty text adds no key. `noOfStops` and `themeTag` are
  // compared with undefined instead, so that 0 is still sent.
  const body = {
    dealId: globalThis.torvikSetting?.LinkSettings?.ExploreMapDealID,
    sourceCode: originCode,
    rightLat,
    rightLong,
    leftLat,
    leftLong,
    fromDate: formatDate(fromDate, 'mm-dd-yyyy'),
    toDate: formatDate(toDate, 'mm-dd-yyyy'),
    tripDuration: String(tripDuration),
    ...(destinationCode && { destinationCode: `${areaType}:${destinationCode}` }),
    ...(totalFare !== ANY_FARE && { totalFare: String(totalFare) }),
    ...(noOfStops !== undefined && { noOfStops }),
    ...(totalFlightDuration !== ANY_HOURS && { totalFlightDuration: String(totalFlightDuration) }),
    ...(totalLayoverDuration !== ANY_HOURS && { totalLayoverDuration: String(totalLayoverDuration) }),
    ...(themeTag !== undefined && { themeTag: String(themeTag) }),
    ...(depFlightDayTag && { depFlightDayTag }),
    ...(arrFlightDayTag && { arrFlightDayTag }),
  };
  const startTime = new Date();
  const answer: DealsResponse = await post('exploreMapDeals', body);
  // Empty entries have to go first, since `normalizeDeal` and `countDeals` read fields of every
  // row and would throw on null.
  const rows = answer?.data?.rows?.filter(Boolean);
  // A failed request, a body without rows and an empty list all end here. The log gets the body
  // that was sent.
  if (!answer || !rows?.length) {
    logToHost('explore', 'api_no_deals', body);
    return Promise.reject(null);
  }
  // `true` leaves out the super deal data of the features, but `countDeals` below still counts it
  // from the original rows.
  const found = toMapDeals(answer.data, rows, true);
  // Taken after the conversion, so `timeDiff` covers the request and the normalizing, in seconds:
  // 1500 ms gives 1.5.
  const endTime = new Date();
  logToHost('explore', 'api_success', {
    ...countDeals(rows),
    payload: body,
    Res: answer.data,
    startTime,
    endTime,
    timeDiff: (endTime.getTime() - startTime.getTime()) / 1000,
  });
  return found;
}
