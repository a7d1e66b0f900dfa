/** Removes a parameter wherever it stands. The "?" or "&" in front of it stays. */
export function removeParameterFromUrl(url: string, name: string): string {
  const parameter = new RegExp(`([?&])${name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}=[\\w-]+&?`, 'i');
  let rest = url;
  while (parameter.test(rest)) rest = rest.replace(parameter, '$1');
  return rest;
}

/**
 * Reads the pairs behind the first "?" of an address or of a location's search part. Keys come back in lower case,
 * since links spell them both ways; values stand as they are.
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
