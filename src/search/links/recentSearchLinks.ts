import { addDays, todayStamp } from '../../common/dates';
import { logFailure } from '../../common/safeLog';
import { ANY_TIME } from '../../flight/store/searchForm/segments';
import type { FlightSearchDetails } from '../../flight/store/types';
import { formatStamp } from '../../flight/webcommon/dateExtensions';
import { getSearchDeeplink } from '../../flight/webcommon/flightSearch';
import { wholeNumber } from '../../flight/webcommon/helpers/text';
import { pushHistory } from '../client/history';
import { getDataFromLocalStorage, saveInLocalStorage } from '../client/widgetStorage';
import { openDeeplink } from './handOff';
import { flightSearchAddress, remoteSearch, searchLanguage } from './remoteSearch';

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

const MOST_SHOWN = 5;
const DAYS_AHEAD = [7, 10];
/** Area types that a package search tells the web site about, alone or run together. */
const TOLD_AREA = /^(ct|pi|ga|on|municipal)+$/i;

/** A missing value leaves its place in a link empty. */
const text = (value: unknown): string => (value === undefined || value === null ? '' : String(value));
/** Names of places are free text, which must not end the value that holds it. */
const freeText = (value: unknown) => encodeURIComponent(text(value));
const writeDay = (segment?: StoredSegment) => formatStamp(segment?.date, 'mm/dd/yyyy');
const packageSite = () => globalThis.RSHUrl || globalThis.URL_PREFIX;
const isStored = (value: unknown) => text(value) !== '';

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

type Product = {
  key: string;
  pathname: string;
  /** The part of the address by which a search is found again in its list. */
  linkText(search: StoredSearch): string;
  address(search: StoredSearch, linkText: string): string;
};

/** Opens a stored search on the web site and puts it in front of its list. */
const opener =
  ({ key, pathname, linkText, address }: Product) =>
  async (search: StoredSearch): Promise<void> => {
    const link = linkText(search);
    const searches = [...((await getDatafromStorage<StoredSearch[]>(key)) ?? [])];
    const earlier = searches.findIndex((stored) => linkText(stored) === link);
    if (earlier >= 0) searches.splice(earlier, 1);
    search.searchDate = new Date().toISOString();
    void saveInLocalStorage(key, [search, ...searches]);

    const target = address(search, link);
    if (globalThis.isHomeReactNative) pushHistory({ pathname, search: target });
    else globalThis.openLink?.(target);
  };

/** Opens the listing of a flight search. */
export function flightDeeplink(form: FlightSearchDetails): void {
  const query = getSearchDeeplink(form);
  globalThis.updateRecentSearchProfile?.(form);
  openDeeplink(query, flightSearchAddress(query));
}

/** Ages as "c0-5c1-8"; a place without an age is left out and its number with it. */
const writeAges = (ages: StoredRoom['childAge'], firstNumber = 0) =>
  (ages ?? []).map((age, index) => (isStored(age) ? `c${index + firstNumber}-${age}` : '')).join('');

const writeRooms = (rooms: StoredRoom[] | undefined, writeRoom: (room: StoredRoom) => string) =>
  (rooms ?? []).map((room, index) => `&R${index + 1}=${writeRoom(room)}`).join('');

const total = (rooms: StoredRoom[] | undefined, field: 'adults' | 'child') =>
  (rooms ?? []).reduce((sum, room) => sum + wholeNumber(room[field]), 0);

export const hotelDeeplink = opener({
  key: 'search_criteria_hotel_en',
  pathname: '/webview/hotel',
  linkText({ segments: [checkIn, checkOut] = [], rooms }) {
    const roomTexts = writeRooms(
      rooms,
      ({ adults, child, childAge }) =>
        `A${text(adults)}Ch${text(child)}${child ? writeAges(childAge, 1) : ''}`,
    );
    return (
      `fromDt=${writeDay(checkIn)}&toDt=${writeDay(checkOut)}&dest=${text(checkIn?.origin)}${roomTexts}` +
      `&ad=${total(rooms, 'adults')}&childs=${total(rooms, 'child')}&rooms=${rooms?.length ?? 0}&Source=Home_Widget`
    );
  },
  address: (_, link) => `${remoteSearch()}?t=h&${link}`,
});

const writeLocation = (item?: StoredLocation | null) =>
  item ? `${text(item.LocationID)}|${text(item.Type)}|${text(item.Source)}` : 'null';

export const carDeeplink = opener({
  key: 'search_criteria_car_en',
  pathname: '/webview/car',
  linkText: ({ segments: [pickUp, dropOff] = [] }) =>
    `fromDt=${writeDay(pickUp)}&toDt=${writeDay(dropOff)}&fromTm=${text(pickUp?.time)}&toTm=${text(dropOff?.time)}` +
    `&cr=Default&ctyp=Default&isApt=${text(pickUp?.item?.Type)}&to=${writeLocation(pickUp?.item)}` +
    `&toname=${freeText(pickUp?.originText)}`,
  address({ segments: [, dropOff] = [], isSameDropoffLocation }, link) {
    const elsewhere =
      isSameDropoffLocation === false
        ? `&rc=${writeLocation(dropOff?.item)}&rcname=${freeText(dropOff?.originText)}`
        : '';
    return `${remoteSearch()}?t=c&${link}${elsewhere}&lang=${searchLanguage()}&Source=Home_Widget`;
  },
});

function writePackageRoom({ adults, senior, childAge }: StoredRoom): string {
  const entries = (childAge ?? []).map(text);
  const ages = entries.filter((entry) => /^\d+$/.test(entry));
  const count = (place: string) => entries.filter((entry) => entry.includes(place)).length;
  return `A${text(adults)}S${text(senior)}Ch${ages.length}${writeAges(ages)}IL${count('lap')}IS${count('seat')}`;
}

const ANY_TIMES = `&fromTm=${ANY_TIME}&toTm=${ANY_TIME}`;
const PACKAGE_LIST = { key: 'search_criteria_pkg_en', pathname: '/webview/vacation' };

export const vacationFHDeeplink = opener({
  ...PACKAGE_LIST,
  linkText: ({ segments: [from, to] = [], serviceClass, rooms }) =>
    `&fromDt=${writeDay(from)}&toDt=${writeDay(to)}` +
    `${ANY_TIMES}&pkgtype=2&hotelName=&rating=0&rt=1&crosssellv2=true&IsNS=true&type=dp&ctyp=Default&airpref=&preftyp=1` +
    `&class=${wholeNumber(serviceClass)}${writeRooms(rooms, writePackageRoom)}` +
    `&from=${text(from?.origin)}&to=${text(to?.origin)}`,
  address({ segments: [, to] = [] }, link) {
    const area = TOLD_AREA.test(to?.areaType ?? '')
      ? `&hto=${freeText(to?.subText)}&areaType=${to?.areaType}`
      : '';
    return `${packageSite()}/vacationpackages/?${link}${area}`;
  },
});

/** "1000A" as "10:00AM". */
const writeHour = (time?: string) => text(time).replace(/^(\d{1,2})\d{2}([AP])$/, '$1:00$2M');
const cityOf = (segment?: StoredSegment) => freeText(segment?.item?.Text?.split(' - ')[0]);

const writeCar = ({ segments: [pickUp, dropOff] = [] }: StoredSearch) =>
  `&PickUpLocation=${cityOf(pickUp)}&DropOffLocation=${cityOf(dropOff)}` +
  `&PickUpDateTime=${writeDay(pickUp)}${writeHour(pickUp?.time)}` +
  `&DropOffDateTime=${writeDay(dropOff)}${writeHour(dropOff?.time)}`;

export const vacationHCDeeplink = opener({
  ...PACKAGE_LIST,
  linkText({ segments: [checkIn, checkOut] = [], item, rooms, showCars, carData }) {
    const roomTexts = writeRooms(
      rooms,
      ({ adults, child, childAge }) =>
        `A${text(adults)}S0Ch${text(child)}${writeAges(childAge?.slice(0, wholeNumber(child)))}`,
    );
    return (
      `&fromDt=${writeDay(checkIn)}&toDt=${writeDay(checkOut)}` +
      `&to=${text(item?.Code)}|${text(item?.Type)}|${text(item?.Source)}&tloctype=${text(checkIn?.floctype)}${roomTexts}` +
      `${ANY_TIMES}&pkgtype=3&hotelName=&rating=&rt=1&crosssellv2=true&IsNS=true&type=dp&ctyp=Default&class=1&airpref=&preftyp=1` +
      `&source=${globalThis.isGCMS ? 'Vac_Landing' : 'Vac_widget'}&t=pkg${showCars && carData ? writeCar(carData) : ''}`
    );
  },
  address: (_, link) => `${packageSite()}/remotesearch/?${link}`,
});
