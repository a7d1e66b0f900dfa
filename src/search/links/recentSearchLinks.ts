import type { FlightSearchDetails } from '../../flight/store/types';
import { getSearchDeeplink } from '../../flight/webcommon/flightSearch';
import { saveInLocalStorage } from '../client/widgetStorage';
import { openDeeplink, openSearchPage } from './handOff';
import {
  carSearch,
  flightHotelSearch,
  hotelCarSearch,
  hotelSearch,
  type ProductSearch,
} from './productSearches';
import { flightSearchAddress } from './remoteSearch';
import { getDatafromStorage, type StoredSearch } from './storedSearches';

/** Returns a function that opens a stored search on the web site and moves it to the front of its list. */
const opener =
  ({ key, pathname, linkText, address }: ProductSearch) =>
  async (search: StoredSearch): Promise<void> => {
    const link = linkText(search);
    const searches = [...((await getDatafromStorage(key)) ?? [])];
    const earlier = searches.findIndex((stored) => linkText(stored) === link);
    if (earlier >= 0) searches.splice(earlier, 1);
    search.searchDate = new Date().toISOString();
    void saveInLocalStorage(key, [search, ...searches]);
    openSearchPage(pathname, address(search, link));
  };

/** Opens the results of a flight search. */
export function flightDeeplink(form: FlightSearchDetails): void {
  const query = getSearchDeeplink(form);
  globalThis.updateRecentSearchProfile?.(form);
  openDeeplink(query, flightSearchAddress(query));
}

export const hotelDeeplink = opener(hotelSearch);
export const carDeeplink = opener(carSearch);
export const vacationFHDeeplink = opener(flightHotelSearch);
export const vacationHCDeeplink = opener(hotelCarSearch);
