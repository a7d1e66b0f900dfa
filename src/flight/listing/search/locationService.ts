import { createHttpClient } from '../../../common/http/createHttpClient';

export const LOCATION_TIMEOUT_MS = 5000;
export const applicationSettings = () => globalThis.torvikSetting.ApplicationSettings;

/**
 * Encodes codes, separated by commas, as one segment of a path. The codes may come from an external link, so a value
 * that would lead to another path, such as "..", returns an empty text.
 */
export function pathPart(codes: string | null | undefined): string {
  const text = codes?.trim() ?? '';
  return /^\.*$/.test(text) ? '' : text.split(',').map(encodeURIComponent).join(',');
}

/** Requests data from a service outside the portal's site, without a loader and regardless of who is signed in. */
export async function fetchExternal<Answer>(url: string, timeout?: number): Promise<Answer | null> {
  const { data } = await createHttpClient({ timeout, responseType: 'json' }).get<Answer | null>(url);
  return data;
}

export const callLocationService = <Answer>(call: string, codes: string) =>
  fetchExternal<Answer>(
    `${applicationSettings().LocationServiceUrl}/api/Quorvel/2.0/${call}/${codes}`,
    LOCATION_TIMEOUT_MS,
  );

export type AirlineRecord = { CodeID: string; CodeName: string };

/** Resolves to the first airline for the given codes, with its name. */
export async function getAirLineName(codes: string): Promise<AirlineRecord | null> {
  const part = pathPart(codes);
  if (!part) return null;
  const answer = await callLocationService<{ Airlines?: AirlineRecord[] | null }>('GetAirLineName', part);
  return answer?.Airlines?.[0] ?? null;
}
