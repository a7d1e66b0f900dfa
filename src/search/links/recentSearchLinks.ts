import { addDays, todayStamp } from '../../common/dates';
import { logFailure } from '../../common/safeLog';
import type { FlightSearchDetails } from '../../flight/store/types';
import { getSearchDeeplink } from '../../flight/webcommon/flightSearch';
import { getDataFromLocalStorage, saveInLocalStorage } from '../client/widgetStorage';
import { openDeeplink, openSearchPage } from './handOff';
import {
  carSearch,
  flightHotelSearch,
  hotelCarSearch,
  hotelSearch,
  type ProductSearch,
} from './productSearches';
import { flightSearchAddress } from './remoteSearch';
import type { StoredSearch } from './storedSearches';

export { getKey, type StoredSearch } from './storedSearches';

const MOST_SHOWN = 5;
const DAYS_AHEAD = [7, 10];

/** The value on the device, or nothing when it cannot be read. */
export async function getDatafromStorage<Value = unknown>(key: string): Promise<Value | null | undefined> {
  try {
    return await getDataFromLocalStorage<Value>(key);
  } catch (error) {
    logFailure('Fetch recent search error: ', error);
    return undefined;
  }
}

function updateDate(search: StoredSearch): StoredSearch {
  const selectedDates = DAYS_AHEAD.map((days) => addDays(todayStamp(), days));
  return {
    ...search,
    selectedDates,
    segments: search.segments?.map((segment, index) =>
      index < selectedDates.length ? { ...segment, date: selectedDates[index] } : segment,
    ),
  };
}

/** Hands on the searches whose day is still to come. When all have passed they move ahead instead of vanishing. */
export async function getSearchData(
  key: string,
  callback: (searches: StoredSearch[]) => void,
): Promise<void> {
  const searches = await getDatafromStorage<StoredSearch[]>(key);
  if (!searches?.length) return;
  const today = todayStamp();
  let shown = searches.filter(({ selectedDates }) => (selectedDates?.[0] ?? 0) >= today);
  if (shown.length === 0) {
    shown = searches.map(updateDate);
    void saveInLocalStorage(key, shown);
  }
  callback(shown.slice(0, MOST_SHOWN));
}

/** Opens a stored search on the web site and puts it in front of its list. */
const opener =
  ({ key, pathname, linkText, address }: ProductSearch) =>
  async (search: StoredSearch): Promise<void> => {
    const link = linkText(search);
    const searches = [...((await getDatafromStorage<StoredSearch[]>(key)) ?? [])];
    const earlier = searches.findIndex((stored) => linkText(stored) === link);
    if (earlier >= 0) searches.splice(earlier, 1);
    search.searchDate = new Date().toISOString();
    void saveInLocalStorage(key, [search, ...searches]);
    openSearchPage(pathname, address(search, link));
  };

/** Opens the listing of a flight search. */
export function flightDeeplink(form: FlightSearchDetails): void {
  const query = getSearchDeeplink(form);
  globalThis.updateRecentSearchProfile?.(form);
  openDeeplink(query, flightSearchAddress(query));
}

export const hotelDeeplink = opener(hotelSearch);
export const carDeeplink = opener(carSearch);
export const vacationFHDeeplink = opener(flightHotelSearch);
export const vacationHCDeeplink = opener(hotelCarSearch);
