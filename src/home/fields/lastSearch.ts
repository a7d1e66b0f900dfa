import { addDays, todayStamp } from '../../common/dates';
import { pause } from '../../common/pause';
import { logFailure } from '../../common/safeLog';
import { wholeNumber } from '../../common/wholeNumber';
import { withoutNulls } from '../../common/withoutNulls';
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

/** An earlier search as a form can take it: with both legs, and with rooms only where they are whole. */
export type EarlierSearch = Omit<StoredSearch, 'segments' | 'rooms'> & {
  segments?: WidgetSegment[];
  rooms?: HotelRoom[];
  /** The place as it is shown, where the person's profile tells the search. */
  location?: string;
};

function wholeRooms(rooms: StoredSearch['rooms']): HotelRoom[] | undefined {
  const read = (rooms ?? []).map(({ adults, senior, child, childAge, ...room }) => ({
    ...room,
    adults: wholeNumber(adults),
    ...(senior !== undefined && { senior: wholeNumber(senior) }),
    child: wholeNumber(child),
    childAge: (childAge ?? []).filter((age) => age !== null),
  }));
  const isWhole = read.length > 0 && read.every(({ child, childAge }) => child === childAge.length);
  return isWhole ? read : undefined;
}

/** A place without a name would be searched although the form looks empty. */
function wholeLeg(leg: StoredSegment | undefined, location?: string): WidgetSegment {
  const read = { ...blankLeg(), ...withoutNulls(leg) } as WidgetSegment;
  const name: unknown = read.originText || location;
  return name && typeof name === 'string' ? read : { ...read, origin: '', originText: '', item: {} };
}

/** Another version of the app may have written the search. */
function asEarlier(search: StoredSearch & { location?: string }): EarlierSearch {
  const { segments, rooms, location } = search;
  const legs = segments && [wholeLeg(segments[0], location), wholeLeg(segments[1])];
  return { ...search, segments: legs, rooms: wholeRooms(rooms) };
}

export type HomeTab = 'FLIGHTS' | 'VACATIONS' | 'HOTELS' | 'CARS';

/** A form as the lists keep it. */
export const asStored = (state: FormState) => ({ ...state }) as StoredSearch & { segments: StoredSegment[] };

/** The last search of a list; nothing when there is none or it cannot be read. */
export async function newestSearch(key: string): Promise<EarlierSearch | undefined> {
  try {
    const [newest] = await readSearches(key);
    return newest && asEarlier(newest);
  } catch (error) {
    logFailure('The last search was not read', error);
    return undefined;
  }
}

/** The days of the last stay. One that has begun is proposed anew: from tomorrow on, for a night. */
export function daysToStay([checkIn, checkOut]: WidgetSegment[]): [
  WidgetSegment['date'],
  WidgetSegment['date'],
] {
  const today = todayStamp();
  const isPast = Boolean(checkIn?.date) && Number(checkIn!.date) < today;
  return isPast ? [addDays(today, 1), addDays(today, 2)] : [checkIn?.date ?? null, checkOut?.date ?? null];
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

/** For a form that can't be drawn: it begins empty then, and not with what it failed on. */
export const forgetSearches = (tab: HomeTab): Promise<void> => saveInLocalStorage(lists[tab], null);

/** How long the profile's recent searches may take to be asked for. */
const ASKED_WITHIN_MS = 2000;

/** What the profile knows of the last search for a product, where somebody asks for it. */
export async function recentSearchOf(product: 'CARS' | 'HOTELS'): Promise<EarlierSearch | undefined> {
  const wait = globalThis.recentSearchPromise?.[product] ? 1 : ASKED_WITHIN_MS;
  await pause(wait);
  try {
    const searches = await globalThis.recentSearchPromise?.[product];
    const last = (searches?.[0] as { searchDetails?: StoredSearch } | undefined)?.searchDetails;
    return last && asEarlier(withLocalDays(last));
  } catch (error) {
    logFailure('The recent searches were not read', error);
    return undefined;
  }
}
