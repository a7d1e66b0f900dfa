export type ExactQuery = Record<string, string | true | Array<string | true>>;

/**
 * Parses the query of a path. Names are returned in lower case and without an index such as "[0]". Values are not
 * decoded and end at a second "=". A name without "=" has the value true, and a repeated name has a list of values.
 */
export function getExactKeyValQueryString(path?: string | null): ExactQuery {
  const query = path?.split('?')[1];
  const found: ExactQuery = {};
  for (const piece of query ? query.split('&') : []) {
    const [rawName = '', value = true] = piece.split('=');
    const name = rawName.replace(/\[\d*\]/, '').toLowerCase();
    const earlier = Object.hasOwn(found, name) ? found[name] : undefined;
    if (Array.isArray(earlier)) earlier.push(value);
    else found[name] = earlier ? [earlier, value] : value;
  }
  return found;
}
