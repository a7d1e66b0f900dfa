/**
 * Removes a query parameter wherever its value consists of letters, digits, "_" and "-". Keeps the "?" or "&" in front
 * of it.
 */
export function removeParameterFromUrl(url: string, name: string): string {
  const parameter = new RegExp(`([?&])${name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}=[\\w-]+&?`, 'i');
  let rest = url;
  while (parameter.test(rest)) rest = rest.replace(parameter, '$1');
  return rest;
}

/**
 * Parses the query of a URL or of a location's `search`. Keys are returned in lower case, since links vary in their
 * case. Values are not decoded.
 */
export function getKeyValQueryString(text: string | null | undefined): Record<string, string | undefined> {
  const source = text ?? '';
  return Object.fromEntries(
    source
      .slice(source.indexOf('?') + 1)
      .split('&')
      .filter(Boolean)
      .map((pair) => {
        const end = pair.indexOf('=');
        return end < 0 ? [pair.toLowerCase(), ''] : [pair.slice(0, end).toLowerCase(), pair.slice(end + 1)];
      }),
  );
}
