import { logFailure } from '../../common/safeLog';
import { getDataFromLocalStorage } from '../client/widgetStorage';
import { withLocalDays } from '../form/localDays';

/** Storage key of the last flight search: a form if the search form saved it, or criteria if the results page did. */
export const LAST_FLIGHT_SEARCH = 'search_criteria_en_0';

/** Storage key of the tab that the home screen opens with: the one that was last pressed or searched. */
export const LAST_TAB = 'lastSearch';

/** The suggestion that the traveller chose. */
export type StoredLocation = {
  LocationID?: string | number;
  Type?: string;
  Source?: string;
  Text?: string;
  Code?: string;
  code?: string;
  IATACode?: string;
};
export type StoredSegment = {
  date?: number | null | '';
  /** Such as "1000A". */
  time?: string;
  origin?: string;
  originText?: string;
  floctype?: string;
  tloctype?: string;
  LocationID?: string | number;
  subText?: string;
  areaType?: string;
  item?: StoredLocation | null;
};
export type StoredRoom = {
  adults?: number;
  senior?: number;
  child?: number;
  /** In package searches, infants are in this list, too, as texts that contain "lap" or "seat". */
  childAge?: (number | string | null)[] | null;
};
/** A search started by a home widget, for any product. `searchType` determines which fields are set. */
export type StoredSearch = {
  searchType?: string;
  selectedDates?: (number | null)[];
  searchDate?: string;
  segments?: StoredSegment[];
  rooms?: StoredRoom[];
  isSameDropoffLocation?: boolean;
  tripType?: string;
  serviceClass?: number | string;
  item?: StoredLocation | null;
  showCars?: boolean;
  carData?: StoredSearch | null;
  uniqueSearchValue?: string;
};

const text = (value: unknown): string => (value === undefined || value === null ? '' : String(value));

/** Returns a key that is the same for two searches that count as equal. */
export function getKey(search: StoredSearch): string {
  const { searchType = 'flight', segments = [], tripType, item, rooms } = search;
  const [first, second] = segments;
  const identities: Record<string, unknown[]> = {
    cars: [first?.date, first?.origin, first?.time, search.isSameDropoffLocation, second?.origin],
    hotels: [first?.date, first?.origin, rooms?.length],
    vacationsfh: [tripType, first?.date, first?.origin, second?.date, second?.origin],
    vacationshc: [tripType, item?.code ?? item?.Code, item?.IATACode],
  };
  const identity = identities[searchType];
  return identity ? [searchType, ...identity].map(text).join('|') : text(search.uniqueSearchValue);
}

/** Loads a product's searches from the device, newest first, with their dates in the local time zone. */
export async function readSearches(key: string): Promise<StoredSearch[]> {
  const searches = await getDataFromLocalStorage<(StoredSearch | null)[]>(key);
  if (!Array.isArray(searches)) return [];
  return searches
    .filter((search) => search !== null)
    .map((search) => {
      const { carData } = search;
      return withLocalDays(carData ? { ...search, carData: withLocalDays(carData) } : search);
    });
}

/** Like `readSearches`, but resolves to undefined if the searches cannot be read. */
export async function getDatafromStorage(key: string): Promise<StoredSearch[] | undefined> {
  try {
    return await readSearches(key);
  } catch (error) {
    logFailure('Fetch recent search error: ', error);
    return undefined;
  }
}
