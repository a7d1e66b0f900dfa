import lowerFirst from 'lodash/lowerFirst';
import mapKeys from 'lodash/mapKeys';
import { memoizeRequest } from '../../../common/memoizeRequest';
import * as lookups from '../../../search/client/airportLookups';
import { autoSuggestApi } from '../../config/apiClients';
import type { FlightSearchDetails, Segment } from '../../store/types';
import { ask, askLocations, getAirLineName, PATIENCE_MS, pathPart, settings } from './airlineName';

async function orError<Names>(find: () => Promise<Names>): Promise<Names | lookups.LookupFailure> {
  try {
    return await find();
  } catch (error) {
    return { error: error instanceof Error ? error.message : String(error) };
  }
}

/** Names and countries by airport code, for codes joined by commas. */
export async function getFullAirportCityNames(codes?: string) {
  const part = pathPart(codes);
  if (!part) return {};
  return orError(async () => {
    const answer = await askLocations<{ AirportFullNames?: lookups.DisplayName[] }>('GetDisplayName', part);
    return answer?.AirportFullNames && lookups.namesByCode(answer.AirportFullNames);
  });
}

export const updateFullAirportNames = (search: Pick<FlightSearchDetails, 'segments'>): Promise<Segment[]> =>
  lookups.updateFullAirportNames(search, getFullAirportCityNames);

/** The places that a typed text may mean, by code. */
export async function getCitySate(text?: string) {
  const part = pathPart(text);
  if (!part) return {};
  return orError(async () => {
    const { data } = await autoSuggestApi().get<{ Location?: { Code: string; Text: string }[] } | null>(
      `HotelSuggest/HOTEL/ALL/${part}`,
      { timeout: PATIENCE_MS },
    );
    const found = data?.Location;
    return found?.length
      ? Object.fromEntries(found.map(({ Code, Text }) => [Code, { name: Text }]))
      : undefined;
  });
}

const askNearest = memoizeRequest(() => ask<{ Airport?: object }>(settings().GeoDealUrl ?? ''));

/** The airport nearest to the visitor, asked for once; null when there is none. */
export async function getGeoLocation(): Promise<{ location: string; code: string } | null | undefined> {
  const airport = (await askNearest())?.Airport;
  if (!airport) return null;
  const place = lookups.nearestPlace(
    mapKeys(airport, (_, name) => lowerFirst(name)) as lookups.NearestAirport,
  );
  return place && { location: place.location, code: place.code };
}

export default {
  getFullAirportCityNames,
  updateFullAirportNames,
  getCitySate,
  getAirLineName,
  getGeoLocation,
};
