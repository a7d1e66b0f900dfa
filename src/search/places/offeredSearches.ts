import { addDays, todayStamp } from '../../common/time/dates';
import { saveInLocalStorage } from '../client/widgetStorage';
import { carSearch, flightHotelSearch, hotelSearch } from '../links/productSearches';
import { getDatafromStorage, type StoredSearch } from '../links/storedSearches';

/** Maximum number of earlier searches to suggest per product. */
export const MOST_SEARCHES = 5;
const DAYS_AHEAD = [7, 10];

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

/**
 * Calls back with the saved searches that begin today or later. If there are none, all saved searches get new dates in
 * the coming days.
 */
export async function getSearchData(
  key: string,
  callback: (searches: StoredSearch[]) => void,
): Promise<void> {
  const searches = await getDatafromStorage(key);
  if (!searches?.length) return;
  const today = todayStamp();
  let upcomingSearches = searches.filter(({ selectedDates }) => (selectedDates?.[0] ?? 0) >= today);
  if (upcomingSearches.length === 0) {
    upcomingSearches = searches.map(updateDate);
    void saveInLocalStorage(key, upcomingSearches);
  }
  callback(upcomingSearches.slice(0, MOST_SEARCHES));
}

/** Stored lists by the tab of the home screen. All kinds of packages share one list. */
const products: Partial<Record<string, { key: string }>> = {
  cars: carSearch,
  hotels: hotelSearch,
  vacations: flightHotelSearch,
};

export async function offeredSearches(tab = ''): Promise<StoredSearch[]> {
  const product = products[tab];
  let found: StoredSearch[] = [];
  if (product) await getSearchData(product.key, (searches) => (found = searches));
  return found;
}
