import { createHttpClient } from '../../../common/createHttpClient';

export const PATIENCE_MS = 5000;
export const settings = () => globalThis.torvikSetting.ApplicationSettings;

/**
 * Codes as one part of a path, with the commas between them. They may come from a link outside the app: what would lead
 * to another path gives the empty text.
 */
export function pathPart(codes: string | null | undefined): string {
  const text = codes?.trim() ?? '';
  return /^\.*$/.test(text) ? '' : text.split(',').map(encodeURIComponent).join(',');
}

/** Asks a service outside the portal's site: without its loader, and whoever is signed in. */
export async function ask<Answer>(url: string, timeout?: number): Promise<Answer | null> {
  const { data } = await createHttpClient({ timeout, responseType: 'json' }).get<Answer | null>(url);
  return data;
}

export const askLocations = <Answer>(call: string, codes: string) =>
  ask<Answer>(`${settings().LocationServiceUrl}/api/Quorvel/2.0/${call}/${codes}`, PATIENCE_MS);

export type AirlineRecord = { CodeID: string; CodeName: string };

/** The first airline of those codes, by name. */
export async function getAirLineName(codes: string): Promise<AirlineRecord | null> {
  const part = pathPart(codes);
  if (!part) return null;
  const answer = await askLocations<{ Airlines?: AirlineRecord[] | null }>('GetAirLineName', part);
  return answer?.Airlines?.[0] ?? null;
}
