import { getKeyValQueryString } from '../../common/queryString';
import { MOST_FLIGHTS } from '../../common/tables/searchLimits';

const flightNumbers = Array.from({ length: MOST_FLIGHTS }, (_, index) => index + 1);
const flightKeys = (at: number) => [`d${at}`, `r${at}`, `dt${at}`];

/** Ages of one digit make a difference to the fares found; others and infants do not. A merged query has them in capitals. */
function ageBands(ages = ''): string {
  const pieces = ages.split(/c/i).filter(Boolean);
  if (!pieces.every((piece) => piece.includes('-'))) return '';
  return pieces
    .filter((piece) => piece.slice(piece.indexOf('-') + 1).length === 1)
    .map(() => '7')
    .join('-');
}

/** Tells two searches apart by their queries. The query of a search that runs already has no key. */
export function getSearchKey(query: string | null | undefined): string {
  const values = getKeyValQueryString(query);
  if (values.sid) return '';
  const flights = flightNumbers.map((at) => flightKeys(at).map((key) => values[key] ?? ''));
  const end = flights.findIndex((parts) => !parts.every(Boolean));
  const others = ['ad', 'se', 'ch', 'infs', 'infl', 'cl', 'triptype', 'airpref', 'isns'];
  return [
    ...flights.slice(0, end < 0 ? MOST_FLIGHTS : end).flat(),
    ...others.map((key) => values[key] ?? ''),
    ageBands(values.childage),
  ]
    .join('')
    .toLowerCase();
}

/** The current query with the search of a redirect in the place of its own. `override` takes the place of both. */
export function updateSearchDeeplink(redirect: string, current: string, override?: string): string {
  if (override) return override;
  const wanted = getKeyValQueryString(redirect);
  const merged = getKeyValQueryString(current);
  // What only the earlier search had goes too.
  for (const key of [...flightNumbers.flatMap(flightKeys), 'childage', 'airpref', 'isns']) {
    merged[key] = wanted[key];
  }
  for (const [key, value] of Object.entries(wanted)) if (value) merged[key] = value.toUpperCase();
  delete merged.sid;
  return Object.entries(merged)
    .map(([key, value]) => (key && value ? `&${key}=${value}` : ''))
    .join('');
}
