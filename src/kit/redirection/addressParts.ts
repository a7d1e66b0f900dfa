import type { QueryParams } from './redirectionParams';

/**
 * Returns the query parameters of an address without decoding them. If a key occurs several times, the last value is
 * used.
 */
export function getQueryParamsFromUrl(address = ''): QueryParams {
  const query = address.split('?')[1];
  if (!query) return {};
  return Object.fromEntries(
    query.split('&').map((piece) => {
      const [key = '', value] = piece.split('=');
      return [key, value];
    }),
  );
}

export const getGuidFromUrl = (address = ''): string | undefined =>
  address.match(/[\da-f]{8}-[\da-f]{4}-[\da-f]{4}-[\da-f]{4}-[\da-f]{12}/i)?.[0];

function decoded(value: string): string {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}

export const parseCookies = (cookies = ''): Record<string, string> =>
  Object.fromEntries(
    cookies
      .split(';')
      .map((piece) => piece.trim().split('='))
      .filter(([name]) => name)
      .map(([name, value = '']) => [name, decoded(value)]),
  );

/**
 * Returns the host of an address in lower case, or an empty string if there is none. Text before an "@" is not part of
 * the host.
 */
export function hostOf(address = ''): string {
  const authority = address.match(/^[a-z][a-z\d+.-]*:\/\/([^/\\?#]*)/i)?.[1] ?? '';
  return authority.replace(/^.*@/, '').replace(/:\d*$/, '').toLowerCase();
}
