import { getKeyValQueryString } from '../../common/links/queryString';
import { MOST_FLIGHTS } from '../../common/tables/searchLimits';

const flightNumbers = Array.from({ length: MOST_FLIGHTS }, (_, index) => index + 1);
const flightKeys = (at: number) => [`d${at}`, `r${at}`, `dt${at}`];

/**
 * Returns a "7" for each child under 10. The ages of infants and older children are not part of the search key. Merged
 * queries contain capitals, as in "C0-7".
 */
function ageBands(ages = ''): string {
  const pieces = ages.split(/c/i).filter(Boolean);
  if (!pieces.every((piece) => piece.includes('-'))) return '';
  return pieces
    .filter((piece) => piece.slice(piece.indexOf('-') + 1).length === 1)
    .map(() => '7')
    .join('-');
}

/**
 * Returns a key that is equal for queries of the same search. Empty if the query has a `sid`, as that search is already
 * running.
 */
export function getSearchKey(query: string | null | undefined): string {
  const values = getKeyValQueryString(query);
  if (values.sid) return '';
  const flights = flightNumbers.map((at) => flightKeys(at).map((key) => values[key] ?? ''));
  const end = flights.findIndex((parts) => !parts.every(Boolean));
  const otherKeys = ['ad', 'se', 'ch', 'infs', 'infl', 'cl', 'triptype', 'airpref', 'isns'];
  return [
    ...flights.slice(0, end < 0 ? MOST_FLIGHTS : end).flat(),
    ...otherKeys.map((key) => values[key] ?? ''),
    ageBands(values.childage),
  ]
    .join('')
    .toLowerCase();
}

/** Returns the current query with its search replaced by the redirect's. `override`, if given, is returned instead. */
export function updateSearchDeeplink(redirect: string, current: string, override?: string): string {
  if (override) return override;
  const redirectValues = getKeyValQueryString(redirect);
  const merged = getKeyValQueryString(current);
  // Also removes parameters that only the current search has.
  for (const key of [...flightNumbers.flatMap(flightKeys), 'childage', 'airpref', 'isns']) {
    merged[key] = redirectValues[key];
  }
  for (const [key, value] of Object.entries(redirectValues)) if (value) merged[key] = value.toUpperCase();
  delete merged.sid;
  return Object.entries(merged)
    .map(([key, value]) => (key && value ? `&${key}=${value}` : ''))
    .join('');
}
