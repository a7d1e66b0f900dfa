import { formatStamp } from '../../common/dates';
import { BRITISH_PORTAL } from '../../common/tables/portals';
import { wholeNumber } from '../../common/wholeNumber';
import { remoteSearch, searchLanguage } from './remoteSearch';
import type { StoredLocation, StoredRoom, StoredSearch, StoredSegment } from './storedSearches';

/** Packages are searched without hours. */
const ANY_TIME = '1100';
/** Area types that a package search tells the web site about, alone or run together. */
const TOLD_AREA = /^(ct|pi|ga|on|municipal)+$/i;

/** A missing value leaves its place in a link empty. */
export const text = (value: unknown): string => (value === undefined || value === null ? '' : String(value));
/** Names of places are free text, which must not end the value that holds it. */
export const freeText = (value: unknown) => encodeURIComponent(text(value));
export const writeDay = (segment?: StoredSegment) => formatStamp(segment?.date, 'mm/dd/yyyy');

/** Where cars and hotels are searched; the British site leaves that to the main one. */
const productSite = () =>
  (globalThis.appSettings?.portalId === BRITISH_PORTAL &&
    globalThis.torvikSetting?.ApplicationSettings?.MobileRemoteSearch) ||
  remoteSearch();
/** Packages have pages of their own beside the one that takes searches, which a host may name. */
export const packageSite = () =>
  (globalThis.RSHUrl || globalThis.URL_PREFIX).replace(/\/remotesearch\/?$/, '');

/** Ages as "c0-5c1-8"; a place without an age is left out and its number with it. */
export const writeAges = (ages: StoredRoom['childAge'], firstNumber = 0) =>
  (ages ?? []).map((age, index) => (text(age) === '' ? '' : `c${index + firstNumber}-${age}`)).join('');

/** Each room under a name of its own: "&R1=A2Ch0&R2=A1Ch0". */
export const writeRooms = (rooms: StoredRoom[] | undefined, writeRoom: (room: StoredRoom) => string) =>
  (rooms ?? []).map((room, index) => `&R${index + 1}=${writeRoom(room)}`).join('');

const total = (rooms: StoredRoom[] | undefined, field: 'adults' | 'child') =>
  (rooms ?? []).reduce((sum, room) => sum + wholeNumber(room[field]), 0);

/** The rooms of a hotel alone; its first child is number 1. */
export const writeHotelRooms = (rooms?: StoredRoom[]) =>
  writeRooms(
    rooms,
    ({ adults, child, childAge }) => `A${text(adults)}Ch${text(child)}${child ? writeAges(childAge, 1) : ''}`,
  );

export const writeGuests = (rooms?: StoredRoom[]) =>
  `&ad=${total(rooms, 'adults')}&childs=${total(rooms, 'child')}&rooms=${rooms?.length ?? 0}`;

/** Everybody who stays in a hotel: `&R1=A2Ch1c1-7&ad=2&childs=1&rooms=1`. */
export const getPaxQS = (rooms?: StoredRoom[]) => writeHotelRooms(rooms) + writeGuests(rooms);

/** The rooms of a hotel with a car; its first child is number 0. */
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

/** "1000A" as "10:00AM". */
const writeHour = (time?: string) => text(time).replace(/^(\d{1,2})\d{2}([AP])$/, '$1:00$2M');
/** A place that the host has filled in is known by what the form shows. */
const cityOf = (segment?: StoredSegment) =>
  freeText((segment?.item?.Text || segment?.originText)?.split(' - ')[0]);

const writeCar = ({ segments: [pickUp, dropOff] = [], isSameDropoffLocation }: StoredSearch) =>
  `&PickUpLocation=${cityOf(pickUp)}&DropOffLocation=${isSameDropoffLocation ? '' : cityOf(dropOff)}` +
  `&PickUpDateTime=${writeDay(pickUp)}${writeHour(pickUp?.time)}` +
  `&DropOffDateTime=${writeDay(dropOff)}${writeHour(dropOff?.time)}`;

export type ProductSearch = {
  /** Where the device keeps the product's searches. */
  key: string;
  /** Where the home screen shows the results. */
  pathname: string;
  /** The part of the address by which a search is found again in its list. */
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
    const area = TOLD_AREA.test(to?.areaType ?? '')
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
