/*
 * Builds suggestion rows for the place search from two sources: popular destinations requested
 * from a service, and the visitor's recent flight searches. `getRecentSearch` starts a request and
 * leaves its promise in a global record by product; once that resolves,
 * `getRecentSearchDestinations` turns the searches into rows. A request that fails ends in an
 * empty list, so callers need no error handling of their own. The first row of a finished list
 * also carries the heading in `HeaderText`.
 */
import { describeFailure } from '../../common/safeLog';
import { getFlightSeachDetailsLS } from '../../flight/webcommon/flightSearch';
import {
  getDataFromNoteAPI,
  getRecentSearches,
  type RecentSearch,
} from '../../flight/webcommon/recentSearches';
import { LAST_FLIGHT_SEARCH } from '../links/storedSearches';
import type { SuggestionRow } from '../places/placeTypes';
import { logToHost } from '../utils/hostLog';
import { post } from './widgetClient';

declare global {
  /** Requests for recent searches, by product. Each is sent once while the app runs. */
  var recentSearchPromise: Record<string, Promise<RecentSearch[]>> | undefined;
}

type PopularPlace = {
  FromCityCode: string;
  ToCityCode: string;
  ToCityName: string;
  ToCityCountryCode: string;
  ToCityLat: number;
  ToCityLong: number;
  CheapestPrice: number;
};

const ECONOMY = 1;

/** Resolves to the popular destinations from a place. Never rejects. */
export async function popDestination(
  originCode: string,
  tripType: string,
  most: number,
): Promise<SuggestionRow[]> {
  const settings = globalThis.torvikSetting?.ApplicationSettings;
  const answer = await post<PopularPlace[] | null>('popularDestination', {
    api_key: settings?.PopularDestinationKey,
    max_records: most,
    from: originCode,
    portal_id: settings?.PortalId,
    flight_class: ECONOMY,
    trip_type: tripType === 'ROUNDTRIP' ? 'roundtrip' : 'onewaytrip',
  });
  // `post` has already logged this failure, so nothing is logged again here.
  if (!answer) return [];
  const { status, data } = answer;
  if (!data || status !== 200) {
    logToHost('autosuggest', 'populardestination_api_error', { Status: status, Deals: data });
    return [];
  }
  // A 200 response may still hold something other than a list. Without this check `map` would
  // throw, and the promise would reject.
  if (!Array.isArray(data)) return [];
  return data.map((place, index) => ({
    Code: place.ToCityCode,
    origin: place.FromCityCode,
    Type: 'City',
    DisplayText: place.ToCityName,
    Text: place.ToCityName,
    isAllAirports: false,
    CountoryCode: place.ToCityCountryCode,
    Timezone: '',
    Latitude: place.ToCityLat,
    Longitude: place.ToCityLong,
    Price: place.CheapestPrice,
    isPopularDestination: true,
    ...(index === 0 && { HeaderText: globalThis.iLn?.Widget?.PopularDestination }),
  }));
}

async function requestRecentSearches(product: string, domainId?: string): Promise<RecentSearch[]> {
  try {
    const { status, data } = await getDataFromNoteAPI(product, domainId);
    // Another status or a missing first note counts as having no recent searches. Only a thrown
    // error is logged.
    const notes = status === 200 ? data?.[0]?.NoteArgs : undefined;
    return notes?.length ? getRecentSearches(notes, product) : [];
  } catch (error) {
    logToHost('recentsearch', 'apicallfailed', { product, error: describeFailure(error) });
    return [];
  }
}

/** Requests a product's recent searches. Callers wait for them in `recentSearchPromise`. */
export function getRecentSearch(product: string, domainId?: string): void {
  globalThis.recentSearchPromise ??= {};
  // The stored promise can wait without a handler, because `requestRecentSearches` catches request
  // errors itself.
  globalThis.recentSearchPromise[product] = requestRecentSearches(product, domainId);
}

/** Returns the city of a place, such as "Winston-Salem" for "GSO - Winston-Salem, NC". */
function cityName(placeText: string): string {
  // Only the first hyphen separates code and name, so later ones survive: in "GSO - Winston-Salem,
  // NC" it is at index 4, the rest is " Winston-Salem, NC", and cutting at the comma and trimming
  // leaves "Winston-Salem".
  const hyphen = placeText.indexOf('-');
  if (hyphen < 0) throw new Error('The place has no name after its code');
  return placeText
    .slice(hyphen + 1)
    .replace(/,.*/s, '')
    .trim();
}

/**
 * Returns the destinations of recent searches without duplicates. The destination of the last flight search is left
 * out.
 */
export function getRecentSearchDestinations(searches: RecentSearch[]): SuggestionRow[] {
  const lastDestination = getFlightSeachDetailsLS(LAST_FLIGHT_SEARCH)?.segments[0]?.destination ?? '';
  const rows: SuggestionRow[] = [];
  try {
    for (const { searchDetails } of searches) {
      // A record without details, a first segment or a readable name throws, which ends the loop.
      // Rows gathered before it are still returned.
      const { destination, destinationText } = searchDetails!.segments[0] as Record<string, string>;
      if (destination === lastDestination) continue;
      const name = cityName(destinationText!);
      rows.push({
        Code: destination,
        Type: 'City',
        DisplayText: name,
        Text: name,
        isRecentSearchAutoSuggest: true,
      });
    }
  } catch (error) {
    logToHost('recentsearch', 'errorinparsing', { error: describeFailure(error) });
    return rows;
  }
  // Of duplicate codes, the first position and the last record are kept.
  const [first, ...others] = new Map(rows.map((row) => [row.Code, row])).values();
  if (!first) return [];
  const texts = globalThis.iLn?.WidgetResources;
  // The heading depends on the rows left after merging: codes A, B, A leave two rows and get the
  // plural text, while A, A leaves one and gets the singular.
  return [{ ...first, HeaderText: others.length ? texts?.RecentSearches : texts?.RecentSearch }, ...others];
}
