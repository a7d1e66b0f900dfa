import { logFailure } from '../../common/safeLog';
import { getDataFromLocalStorage } from '../client/widgetStorage';
import { withLocalDays } from '../form/localDays';

/** Where the device keeps the last flight search: the form as a search leaves it, or the criteria as the listing does. */
export const LAST_FLIGHT_SEARCH = 'search_criteria_en_0';

/** Where the device keeps the tab that the home screen opens with: that of the last press or search. */
export const LAST_TAB = 'lastSearch';

/** A place as it was suggested. */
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
  /** Infants of a package stand here as texts that name the lap or the seat. */
  childAge?: (number | string | null)[] | null;
};
/** A search that a home widget started, of any product; `searchType` tells which fields it has. */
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

/** What makes two stored searches the same one. */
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

/** The searches of a product that the device keeps, newest first, by the days of this place. */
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

/** The same, or nothing when they cannot be read. */
export async function getDatafromStorage(key: string): Promise<StoredSearch[] | undefined> {
  try {
    return await readSearches(key);
  } catch (error) {
    logFailure('Fetch recent search error: ', error);
    return undefined;
  }
}
