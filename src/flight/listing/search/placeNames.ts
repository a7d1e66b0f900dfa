import lowerFirst from 'lodash/lowerFirst';
import mapKeys from 'lodash/mapKeys';
import { createHttpClient } from '../../../common/createHttpClient';
import { memoizeRequest } from '../../../common/memoizeRequest';
import * as lookups from '../../../search/client/airportLookups';
import { autoSuggestApi } from '../../config/apiClients';
import type { FlightSearchDetails, Segment } from '../../store/types';

const PATIENCE_MS = 5000;
const settings = () => globalThis.torvikSetting.ApplicationSettings;

/**
 * Codes as one part of a path, with the commas between them. They may come from a link outside the app: what would lead
 * to another path gives the empty text.
 */
export function pathPart(codes: string | null | undefined): string {
  const text = codes?.trim() ?? '';
  return /^\.*$/.test(text) ? '' : text.split(',').map(encodeURIComponent).join(',');
}

/** Asks a service outside the portal's site: without its loader, and whoever is signed in. */
async function ask<Answer>(url: string, timeout?: number): Promise<Answer | null> {
  const { data } = await createHttpClient({ timeout, responseType: 'json' }).get<Answer | null>(url);
  return data;
}

const askLocations = <Answer>(call: string, codes: string) =>
  ask<Answer>(`${settings().LocationServiceUrl}/api/Quorvel/2.0/${call}/${codes}`, PATIENCE_MS);

async function orError<Names>(find: () => Promise<Names>): Promise<Names | lookups.LookupFailure> {
  try {
    return await find();
  } catch (error) {
    return { error: error instanceof Error ? error.message : String(error) };
  }
}

export type AirlineRecord = { CodeID: string; CodeName: string };

/** The first airline of those codes, by name. */
export async function getAirLineName(codes: string): Promise<AirlineRecord | null> {
  const part = pathPart(codes);
  if (!part) return null;
  const answer = await askLocations<{ Airlines?: AirlineRecord[] | null }>('GetAirLineName', part);
  return answer?.Airlines?.[0] ?? null;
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
