import { todayStamp } from '../../common/dates';
import { logFailure } from '../../common/safeLog';
import { saveInLocalStorage } from '../../search/client/widgetStorage';
import {
  getKey,
  readSearches,
  type StoredSearch,
  type StoredSegment,
} from '../../search/links/storedSearches';
import type { FormState } from './useSearchForm';

/** A search as the person's profile keeps it. */
export type ProfileSearch = Pick<StoredSearch, 'segments' | 'rooms'> & {
  /** The place as it is shown. */
  location?: string;
};

export type HomeTab = 'FLIGHTS' | 'VACATIONS' | 'HOTELS' | 'CARS';

/** A form as the lists keep it. */
export const asStored = (state: FormState) => ({ ...state }) as StoredSearch & { segments: StoredSegment[] };

/** The last search of a list; nothing when there is none or it cannot be read. */
export async function newestSearch(key: string): Promise<StoredSearch | undefined> {
  try {
    return (await readSearches(key))[0];
  } catch (error) {
    logFailure('The last search was not read', error);
    return undefined;
  }
}

/** Puts a search in front of its list, where it stands once, and takes those out whose day has passed. */
export async function keepSearch(key: string, tab: HomeTab, search: StoredSearch): Promise<void> {
  const entry: StoredSearch = { ...search, searchDate: new Date().toISOString() };
  try {
    const today = todayStamp();
    const stored = await readSearches(key);
    const kept = stored.filter(({ selectedDates }) => (selectedDates?.[0] ?? 0) >= today);
    const same = kept.findIndex((earlier) => getKey(earlier) === getKey(entry));
    if (same >= 0) kept.splice(same, 1);
    await saveInLocalStorage(key, [entry, ...kept]);
    await saveInLocalStorage('lastSearch', tab);
  } catch (error) {
    logFailure('Err: ', error);
  }
}

/** How long the profile's recent searches may take to be asked for. */
const ASKED_WITHIN_MS = 2000;

/** What the profile knows of the last search for a product, where somebody asks for it. */
export async function recentSearchOf(product: 'CARS' | 'HOTELS'): Promise<ProfileSearch | undefined> {
  const wait = globalThis.recentSearchPromise?.[product] ? 1 : ASKED_WITHIN_MS;
  await new Promise((resolve) => setTimeout(resolve, wait));
  try {
    const searches = await globalThis.recentSearchPromise?.[product];
    return (searches?.[0] as { searchDetails?: ProfileSearch } | undefined)?.searchDetails;
  } catch (error) {
    logFailure('The recent searches were not read', error);
    return undefined;
  }
}
