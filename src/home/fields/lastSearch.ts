import { pause } from '../../common/async/pause';
import { withoutNulls } from '../../common/http/withoutNulls';
import { logFailure } from '../../common/safeLog';
import { wholeNumber } from '../../common/text/wholeNumber';
import { addDays, todayStamp } from '../../common/time/dates';
import { saveInLocalStorage } from '../../search/client/widgetStorage';
import { blankLeg, type WidgetSegment } from '../../search/form/legs';
import { withLocalDays } from '../../search/form/localDays';
import { carSearch, flightHotelSearch, hotelSearch } from '../../search/links/productSearches';
import {
  getKey,
  LAST_FLIGHT_SEARCH,
  LAST_TAB,
  readSearches,
  type StoredSearch,
  type StoredSegment,
} from '../../search/links/storedSearches';
import type { HotelRoom } from './rooms';
import type { FormState } from './useSearchForm';

/**
 * Earlier search, completed so that a form can use it: with both legs, and with rooms only if their data is complete.
 */
export type EarlierSearch = Omit<StoredSearch, 'segments' | 'rooms'> & {
  segments?: WidgetSegment[];
  rooms?: HotelRoom[];
  /** Displayed name of the place. Only searches from the traveller's profile have it. */
  location?: string;
};

function readRooms(rooms: StoredSearch['rooms']): HotelRoom[] | undefined {
  const read = (rooms ?? []).map(({ adults, senior, child, childAge, ...room }) => ({
    ...room,
    adults: wholeNumber(adults),
    ...(senior !== undefined && { senior: wholeNumber(senior) }),
    child: wholeNumber(child),
    childAge: (childAge ?? []).filter((age) => age !== null),
  }));
  const isComplete = read.length > 0 && read.every(({ child, childAge }) => child === childAge.length);
  return isComplete ? read : undefined;
}

/** Clears a place without a name. Otherwise the form would look empty but search for that place. */
function completeLeg(leg: StoredSegment | undefined, location?: string): WidgetSegment {
  const read = { ...blankLeg(), ...withoutNulls(leg) } as WidgetSegment;
  const name: unknown = read.originText || location;
  return name && typeof name === 'string' ? read : { ...read, origin: '', originText: '', item: {} };
}

/** Completes a stored search, which another version of the app may have written. */
function toEarlierSearch(search: StoredSearch & { location?: string }): EarlierSearch {
  const { segments, rooms, location } = search;
  const legs = segments && [completeLeg(segments[0], location), completeLeg(segments[1])];
  return { ...search, segments: legs, rooms: readRooms(rooms) };
}

export type HomeTab = 'FLIGHTS' | 'VACATIONS' | 'HOTELS' | 'CARS';

export const asStored = (state: FormState) => ({ ...state }) as StoredSearch & { segments: StoredSegment[] };

/** Returns the newest search of a list, or undefined if there is none or the list cannot be read. */
export async function newestSearch(key: string): Promise<EarlierSearch | undefined> {
  try {
    const [newest] = await readSearches(key);
    return newest && toEarlierSearch(newest);
  } catch (error) {
    logFailure('The last search was not read', error);
    return undefined;
  }
}

/** Returns the dates of the last stay. If its check-in date has passed, returns one night from tomorrow instead. */
export function getStayDates([checkIn, checkOut]: WidgetSegment[]): [
  WidgetSegment['date'],
  WidgetSegment['date'],
] {
  const today = todayStamp();
  const isPast = Boolean(checkIn?.date) && Number(checkIn!.date) < today;
  return isPast ? [addDays(today, 1), addDays(today, 2)] : [checkIn?.date ?? null, checkOut?.date ?? null];
}

/**
 * Saves a search at the front of its list. Removes an older copy of the search, and all searches whose date has passed.
 */
export async function saveLastSearch(key: string, tab: HomeTab, search: StoredSearch): Promise<void> {
  const entry: StoredSearch = { ...search, searchDate: new Date().toISOString() };
  try {
    const today = todayStamp();
    const stored = await readSearches(key);
    const upcomingSearches = stored.filter(({ selectedDates }) => (selectedDates?.[0] ?? 0) >= today);
    const same = upcomingSearches.findIndex((earlier) => getKey(earlier) === getKey(entry));
    if (same >= 0) upcomingSearches.splice(same, 1);
    await saveInLocalStorage(key, [entry, ...upcomingSearches]);
    await saveInLocalStorage(LAST_TAB, tab);
  } catch (error) {
    logFailure('Err: ', error);
  }
}

const lists: Readonly<Record<HomeTab, string>> = {
  FLIGHTS: LAST_FLIGHT_SEARCH,
  VACATIONS: flightHotelSearch.key,
  HOTELS: hotelSearch.key,
  CARS: carSearch.key,
};

/**
 * Deletes the stored searches of a form that failed to render, so that the form starts empty instead of failing again.
 */
export const clearSearches = (tab: HomeTab): Promise<void> => saveInLocalStorage(lists[tab], null);

/** Time within which the request for the profile's recent searches has to start, in ms. */
const REQUEST_WAIT_MS = 2000;

/**
 * Returns the last search for a product from the traveller's profile. Undefined if nothing has requested the recent
 * searches.
 */
export async function recentSearchOf(product: 'CARS' | 'HOTELS'): Promise<EarlierSearch | undefined> {
  const wait = globalThis.recentSearchPromise?.[product] ? 1 : REQUEST_WAIT_MS;
  await pause(wait);
  try {
    const searches = await globalThis.recentSearchPromise?.[product];
    const last = (searches?.[0] as { searchDetails?: StoredSearch } | undefined)?.searchDetails;
    return last && toEarlierSearch(withLocalDays(last));
  } catch (error) {
    logFailure('The recent searches were not read', error);
    return undefined;
  }
}
