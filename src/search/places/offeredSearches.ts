import { addDays, todayStamp } from '../../common/dates';
import { saveInLocalStorage } from '../client/widgetStorage';
import { carSearch, flightHotelSearch, hotelSearch } from '../links/productSearches';
import { getDatafromStorage, type StoredSearch } from '../links/storedSearches';

/** As many earlier searches of a product are offered. */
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

/** Hands on the searches whose day is still to come. When all have passed they move ahead instead of vanishing. */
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

/** By the tab of the home screen. Both kinds of packages stand in one list. */
const products: Partial<Record<string, { key: string }>> = {
  cars: carSearch,
  hotels: hotelSearch,
  vacations: flightHotelSearch,
};

/** The earlier searches of a tab that this device keeps. */
export async function offeredSearches(tab = ''): Promise<StoredSearch[]> {
  const product = products[tab];
  let found: StoredSearch[] = [];
  if (product) await getSearchData(product.key, (searches) => (found = searches));
  return found;
}
