import { createHttpClient } from '../http/createHttpClient';
import { withServiceOrigin } from '../tables/addresses';
import { normalizeAddress, normalizeSpacedName } from './normalisers';

export type Suggestion = { place_id: string; description: string };
export type AddressComponent = { types: string[]; long_name: string; short_name: string };

/** Minimum number of letters before addresses are suggested. */
export const LEAST_LETTERS = 3;

const nativeSettings = () => globalThis.torvikSetting?.NativeSettings;

async function ask<Answer>(path: string, params: Record<string, string>, signal: AbortSignal) {
  const client = createHttpClient({ baseURL: withServiceOrigin(nativeSettings()?.PlacesUrl ?? '') });
  const key = nativeSettings()?.GoogleApiKey ?? '';
  return (await client.get<Answer>(path, { params: { key, ...params }, signal })).data;
}

export async function suggestAddresses(
  input: string,
  country: string,
  signal: AbortSignal,
): Promise<Suggestion[]> {
  const query = { input, language: 'en', types: 'geocode', components: `country:${country}` };
  const answer = await ask<{ predictions?: Suggestion[] }>('/autocomplete/json', query, signal);
  return answer.predictions ?? [];
}

export async function fetchAddress(placeId: string, signal: AbortSignal): Promise<AddressComponent[]> {
  const query = { placeid: placeId, language: 'en', fields: 'address_component' };
  type Answer = { result?: { address_components?: AddressComponent[] } };
  return (await ask<Answer>('/details/json', query, signal)).result?.address_components ?? [];
}

/**
 * Converts a selected address to the fields of a billing form. The first type of each component decides where it goes.
 */
export function readAddress(components: readonly AddressComponent[]) {
  const address = { state: '', city: '', postalCode: '', address1: '' };
  for (const { types, long_name, short_name } of components) {
    switch (types[0]) {
      case 'administrative_area_level_1':
        address.state = short_name;
        break;
      case 'locality':
        address.city = long_name;
        break;
      case 'administrative_area_level_2':
        address.city ||= long_name;
        break;
      case 'postal_code_prefix':
      case 'postal_code':
        address.postalCode = short_name;
        break;
      case 'street_number':
      case 'route':
      case 'neighborhood':
        address.address1 += `${long_name} `;
        break;
    }
  }
  return {
    ...address,
    city: normalizeSpacedName(address.city),
    address1: normalizeAddress(address.address1),
  };
}
