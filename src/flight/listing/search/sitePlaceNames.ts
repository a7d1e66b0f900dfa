/*
 * Looks up place names for airport codes and typed text, and the airport nearest to the visitor.
 * The two text lookups pass their input through pathPart, resolve to an empty object without a
 * request if nothing is left, and report a failure as an object with an error text. getGeoLocation
 * has no such conversion, so a failed request rejects.
 */
import lowerFirst from 'lodash/lowerFirst';
import mapKeys from 'lodash/mapKeys';
import { memoizeRequest } from '../../../common/http/memoizeRequest';
import * as lookups from '../../../search/client/airportLookups';
import { autoSuggestApi } from '../../config/apiClients';
import type { FlightSearchDetails, Segment } from '../../store/types';
import {
  applicationSettings,
  callLocationService,
  fetchExternal,
  getAirLineName,
  LOCATION_TIMEOUT_MS,
  pathPart,
} from './locationService';

async function orError<Names>(find: () => Promise<Names>): Promise<Names | lookups.LookupFailure> {
  try {
    // The await keeps a rejection inside this try. If the promise were returned directly, the
    // catch would not see it.
    return await find();
  } catch (error) {
    return { error: error instanceof Error ? error.message : String(error) };
  }
}

/** Resolves to names and countries by airport code. Separate several codes by commas. */
export async function getFullAirportCityNames(codes?: string) {
  const part = pathPart(codes);
  if (!part) return {};
  return orError(async () => {
    const answer = await callLocationService<{ AirportFullNames?: lookups.DisplayName[] }>(
      'GetDisplayName',
      part,
    );
    // Resolves to undefined if the response has no name list, unlike the empty object for missing
    // codes.
    return answer?.AirportFullNames && lookups.namesByCode(answer.AirportFullNames);
  });
}

export const updateFullAirportNames = (search: Pick<FlightSearchDetails, 'segments'>): Promise<Segment[]> =>
  lookups.updateFullAirportNames(search, getFullAirportCityNames);

/** Resolves to the places that match a typed text, by code. */
export async function getCitySate(text?: string) {
  const part = pathPart(text);
  if (!part) return {};
  return orError(async () => {
    const { data } = await autoSuggestApi().get<{ Location?: { Code: string; Text: string }[] } | null>(
      `HotelSuggest/HOTEL/ALL/${part}`,
      { timeout: LOCATION_TIMEOUT_MS },
    );
    const found = data?.Location;
    // A match with the code LON and the text London becomes { LON: { name: 'London' } }. If a code
    // occurs twice, the later entry wins. No matches give undefined.
    return found?.length
      ? Object.fromEntries(found.map(({ Code, Text }) => [Code, { name: Text }]))
      : undefined;
  });
}

/**
 * The address is read when the request is made, not when the module loads.
 */
const fetchNearestAirport = memoizeRequest(() =>
  fetchExternal<{ Airport?: object }>(applicationSettings().GeoDealUrl ?? ''),
);

/** Resolves to the airport nearest to the visitor, or to null if there is none. The response is cached. */
export async function getGeoLocation(): Promise<{ location: string; code: string } | null | undefined> {
  const airport = (await fetchNearestAirport())?.Airport;
  if (!airport) return null;
  // The keys get a small first letter, as nearestPlace expects: AirportCode becomes airportCode.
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
