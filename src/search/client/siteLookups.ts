import {
  FAILED,
  getFullAirportCityNames,
  getGeoLocation,
  getLocationIdFromAirportCode,
  type LookupFailure,
  lookUpCodes,
  updateFullAirportNames,
} from './airportLookups';

export async function getCitySate(
  code?: string,
): Promise<Record<string, { name: string }> | LookupFailure | undefined> {
  if (!code) return {};
  const answer = await lookUpCodes<{ Location?: { Code: string; Text: string }[] }>(
    '/json/autosuggest/hotel/all/',
    code,
  );
  if (!answer) return { error: FAILED };
  const found = answer.data?.Location;
  return found?.length
    ? Object.fromEntries(found.map(({ Code, Text }) => [Code, { name: Text }]))
    : undefined;
}

export async function getAirLineName(code: string): Promise<unknown> {
  const answer = await lookUpCodes<{ Airlines?: unknown[] }>('/GetAirLineName/', code);
  if (!answer) throw new Error(FAILED);
  return answer.data?.Airlines?.[0] ?? null;
}

export const locationLookups = {
  getLocationIdFromAirportCode,
  getFullAirportCityNames,
  getCitySate,
  updateFullAirportNames,
  getAirLineName,
  getGeoLocation,
};
