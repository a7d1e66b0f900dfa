import { BRITISH_PORTAL } from '../../common/tables/portals';
import { wholeNumber } from '../../common/text/wholeNumber';
import { formatStamp } from '../../common/time/dates';
import { remoteSearch, searchLanguage } from './remoteSearch';
import type { StoredLocation, StoredRoom, StoredSearch, StoredSegment } from './storedSearches';

/** Time sent with the dates of a package search. The form has no time fields for them. */
const ANY_TIME = '1100';
/** Area types that a package search sends to the web site, alone or joined together. */
const SENT_AREA_TYPES = /^(ct|pi|ga|on|municipal)+$/i;

export const text = (value: unknown): string => (value === undefined || value === null ? '' : String(value));
/** Encodes free text, such as the name of a place, so that it cannot end the parameter it is in. */
export const freeText = (value: unknown) => encodeURIComponent(text(value));
export const writeDay = (segment?: StoredSegment) => formatStamp(segment?.date, 'mm/dd/yyyy');

/** Returns the address for car and hotel searches. The British portal uses that of the main site. */
const productSite = () =>
  (globalThis.appSettings?.portalId === BRITISH_PORTAL &&
    globalThis.torvikSetting?.ApplicationSettings?.MobileRemoteSearch) ||
  remoteSearch();
/** Returns the site with the package pages: the address of the search page, which a host may set, without its path. */
export const packageSite = () =>
  (globalThis.RSHUrl || globalThis.URL_PREFIX).replace(/\/remotesearch\/?$/, '');

/** Returns ages in the form "c0-5c1-8". A missing age is left out together with its number. */
export const writeAges = (ages: StoredRoom['childAge'], firstNumber = 0) =>
  (ages ?? []).map((age, index) => (text(age) === '' ? '' : `c${index + firstNumber}-${age}`)).join('');

/** Returns one parameter per room: "&R1=A2Ch0&R2=A1Ch0". */
export const writeRooms = (rooms: StoredRoom[] | undefined, writeRoom: (room: StoredRoom) => string) =>
  (rooms ?? []).map((room, index) => `&R${index + 1}=${writeRoom(room)}`).join('');

const total = (rooms: StoredRoom[] | undefined, field: 'adults' | 'child') =>
  (rooms ?? []).reduce((sum, room) => sum + wholeNumber(room[field]), 0);

/** Returns the rooms of a hotel search. Children are numbered from 1. */
export const writeHotelRooms = (rooms?: StoredRoom[]) =>
  writeRooms(
    rooms,
    ({ adults, child, childAge }) => `A${text(adults)}Ch${text(child)}${child ? writeAges(childAge, 1) : ''}`,
  );

export const writeGuests = (rooms?: StoredRoom[]) =>
  `&ad=${total(rooms, 'adults')}&childs=${total(rooms, 'child')}&rooms=${rooms?.length ?? 0}`;

/** Returns the rooms and guests of a hotel search: `&R1=A2Ch1c1-7&ad=2&childs=1&rooms=1`. */
export const getPaxQS = (rooms?: StoredRoom[]) => writeHotelRooms(rooms) + writeGuests(rooms);

/** Returns the rooms of a search for a hotel with a car. Children are numbered from 0. */
export const writeStayRooms = (rooms?: StoredRoom[]) =>
  writeRooms(
    rooms,
    ({ adults, child, childAge }) =>
      `A${text(adults)}S0Ch${text(child)}${writeAges(childAge?.slice(0, wholeNumber(child)))}`,
  );

function writePackageRoom({ adults, senior, childAge }: StoredRoom): string {
  const entries = (childAge ?? []).map(text);
  const ages = entries.filter((entry) => /^\d+$/.test(entry));
  const count = (place: string) => entries.filter((entry) => entry.includes(place)).length;
  return `A${wholeNumber(adults)}S${wholeNumber(senior)}Ch${ages.length}${writeAges(ages)}IL${count('lap')}IS${count('seat')}`;
}

export const getLocationQS = (item?: StoredLocation | null) =>
  item ? `${text(item.LocationID)}|${text(item.Type)}|${text(item.Source)}` : 'null';

/** Converts "1000A" to "10:00AM". */
const writeHour = (time?: string) => text(time).replace(/^(\d{1,2})\d{2}([AP])$/, '$1:00$2M');
/**
 * Returns the city of a place. A place filled in by the host has a suggestion without a text, so the text in the form
 * is used.
 */
const cityOf = (segment?: StoredSegment) =>
  freeText((segment?.item?.Text || segment?.originText)?.split(' - ')[0]);

const writeCar = ({ segments: [pickUp, dropOff] = [], isSameDropoffLocation }: StoredSearch) =>
  `&PickUpLocation=${cityOf(pickUp)}&DropOffLocation=${isSameDropoffLocation ? '' : cityOf(dropOff)}` +
  `&PickUpDateTime=${writeDay(pickUp)}${writeHour(pickUp?.time)}` +
  `&DropOffDateTime=${writeDay(dropOff)}${writeHour(dropOff?.time)}`;

export type ProductSearch = {
  /** Storage key of the product's searches on the device. */
  key: string;
  /** Path of the results page inside the home screen. */
  pathname: string;
  /** Returns the part of the address that identifies a search in the stored list. */
  linkText(search: StoredSearch): string;
  address(search: StoredSearch, linkText: string): string;
};

export const hotelSearch: ProductSearch = {
  key: 'search_criteria_hotel_en',
  pathname: '/webview/hotel',
  linkText: ({ segments: [checkIn, checkOut] = [], rooms }) =>
    `fromDt=${writeDay(checkIn)}&toDt=${writeDay(checkOut)}&dest=${text(checkIn?.origin)}` +
    `${getPaxQS(rooms)}&Source=Home_Widget`,
  address: (_, link) => `${productSite()}?t=h&${link}`,
};

export const carSearch: ProductSearch = {
  key: 'search_criteria_car_en',
  pathname: '/webview/car',
  linkText: ({ segments: [pickUp, dropOff] = [] }) =>
    `fromDt=${writeDay(pickUp)}&toDt=${writeDay(dropOff)}&fromTm=${text(pickUp?.time)}&toTm=${text(dropOff?.time)}` +
    `&cr=Default&ctyp=Default&isApt=${text(pickUp?.item?.Type)}&to=${getLocationQS(pickUp?.item)}` +
    `&toname=${freeText(pickUp?.originText)}`,
  address({ segments: [, dropOff] = [], isSameDropoffLocation }, link) {
    const elsewhere =
      isSameDropoffLocation === false
        ? `&rc=${getLocationQS(dropOff?.item)}&rcname=${freeText(dropOff?.originText)}`
        : '';
    return `${productSite()}?t=c&${link}${elsewhere}&lang=${searchLanguage()}&Source=Home_Widget`;
  },
};

const ANY_TIMES = `&fromTm=${ANY_TIME}&toTm=${ANY_TIME}`;
const PACKAGE_LIST = { key: 'search_criteria_pkg_en', pathname: '/webview/vacation' };

export const flightHotelSearch: ProductSearch = {
  ...PACKAGE_LIST,
  linkText: ({ segments: [from, to] = [], serviceClass, rooms }) =>
    `&fromDt=${writeDay(from)}&toDt=${writeDay(to)}` +
    `${ANY_TIMES}&pkgtype=2&hotelName=&rating=0&rt=1&crosssellv2=true&IsNS=true&type=dp&ctyp=Default&airpref=&preftyp=1` +
    `&class=${wholeNumber(serviceClass)}${writeRooms(rooms, writePackageRoom)}` +
    `&from=${text(from?.origin)}&to=${text(to?.origin)}`,
  address({ segments: [, to] = [] }, link) {
    const area = SENT_AREA_TYPES.test(to?.areaType ?? '')
      ? `&hto=${freeText(to?.subText)}&areaType=${to?.areaType}`
      : '';
    return `${packageSite()}/vacationpackages/?${link}${area}`;
  },
};

export const hotelCarSearch: ProductSearch = {
  ...PACKAGE_LIST,
  linkText: ({ segments: [checkIn, checkOut] = [], item, rooms, showCars, carData }) =>
    `&fromDt=${writeDay(checkIn)}&toDt=${writeDay(checkOut)}` +
    `&to=${text(item?.Code)}|${text(item?.Type)}|${text(item?.Source)}&tloctype=${text(checkIn?.floctype)}` +
    `${writeStayRooms(rooms)}${ANY_TIMES}&pkgtype=3&hotelName=&rating=&rt=1&crosssellv2=true&IsNS=true&type=dp` +
    `&ctyp=Default&class=1&airpref=&preftyp=1&source=${globalThis.isGCMS ? 'Vac_Landing' : 'Vac_widget'}&t=pkg` +
    (showCars && carData ? writeCar(carData) : ''),
  address: (_, link) => `${packageSite()}/remotesearch/?${link}`,
};
