import { addDays, todayStamp } from '../../common/dates';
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
 * Calls back with the saved searches for future dates. If all dates have passed, the searches are moved to the coming
 * days.
 */
export async function getSearchData(
  key: string,
  callback: (searches: StoredSearch[]) => void,
): Promise<void> {
  const searches = await getDatafromStorage(key);
  if (!searches?.length) return;
  const today = todayStamp();
  let shown = searches.filter(({ selectedDates }) => (selectedDates?.[0] ?? 0) >= today);
  if (shown.length === 0) {
    shown = searches.map(updateDate);
    void saveInLocalStorage(key, shown);
  }
  callback(shown.slice(0, MOST_SEARCHES));
}

/** Stored lists by the tab of the home screen. Both kinds of packages share one list. */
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
