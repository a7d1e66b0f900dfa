import { addToDate, formatStamp, fromStamp } from '../../common/time/dates';
import type { FlightSearchDetails } from '../../search/form/flightForm';
import {
  freeText,
  text,
  writeDay,
  writeGuests,
  writeHotelRooms,
  writeStayRooms,
} from '../../search/links/productSearches';
import { logToHost } from '../../search/utils/hostLog';
import type { HotelRoom } from '../fields/rooms';
import { addressOrEmpty, type HotelSegment, partnerAddress, settings } from './partnerHotelLinks';

const TEN_O_CLOCK = ' 10:00 AM';

/** Returns the address of a search on the hotel partner's site for the destination of a flight search. */
export const createHotelDeeplinkFromFSD = (form: FlightSearchDetails): string =>
  addressOrEmpty(() => {
    const [outbound, inbound] = form.segments;
    const { adults, seniors, child, infantsOnLap, infantsOnSeat, childAge } = form.travelers;
    const isForTwo = Boolean(globalThis.FEATURES.isRecentSearchBanner);
    const children = isForTwo ? 0 : child + infantsOnLap + infantsOnSeat;
    const infants: number[] = Array(infantsOnLap + infantsOnSeat).fill(1);
    const checkIn = fromStamp(outbound!.date || 0);
    const address = partnerAddress({
      place: outbound!.destinationText,
      checkIn,
      checkOut: inbound ? fromStamp(inbound.date || 0) : addToDate(checkIn, 2, 'day'),
      adults: isForTwo ? 2 : adults + seniors,
      children,
      ages: children ? [...(childAge ?? []), ...infants] : [],
      rooms: 1,
    });
    const visitor = globalThis.hotelSearchIdentifierQS || 'label=DESKTOP_ZENTARO_HOME';
    return `${address}&${visitor}&Source=Home_Widget`;
  });

/** Returns the code by which the site identifies a place. Places found by postal code have a separate ID for hotels. */
const placeCode = ({ item }: HotelSegment, isNewSuggest = false) => {
  if (item?.Source === 'ZIP_CODES') return item.HotelLocationID ?? item.Code;
  return (isNewSuggest && item?.LocationID) || item?.Code;
};

/** Returns the query of a hotel search on the web site. */
export function createHotelDeeplink(
  segments: HotelSegment[],
  rooms: HotelRoom[],
  rating = '',
  hotelName = '',
  isNewSuggest = false,
): string {
  const [stay = {}, checkOut] = segments;
  const place = stay.isfsdSegment
    ? `&airportcitycode=${text(stay.origin)}`
    : `&dest=${text(placeCode(stay, isNewSuggest))}`;
  return (
    `${writeHotelRooms(rooms)}&ht=1&fromDt=${writeDay(stay)}&toDt=${writeDay(checkOut)}${writeGuests(rooms)}` +
    `&hotelName=${freeText(hotelName)}&rating=${rating || '0'}${place}` +
    `&Source=Home_Widget&locSource=${text(stay.item?.Source)}${isNewSuggest ? '&tavoloc=true' : ''}`
  );
}

/** Returns the address of a search for a hotel and a rental car at the same place. */
export function createHotelCarDeeplink(
  segments: HotelSegment[],
  rooms: HotelRoom[],
  rating = '',
  hotelName = '',
): string {
  const [stay = {}, checkOut] = segments;
  const place = stay.isfsdSegment
    ? text(stay.origin)
    : `${text(placeCode(stay))}|${text(stay.item?.Type)}|${text(stay.item?.Source)}`;
  const [from, to] = [writeDay(stay), writeDay(checkOut)];
  const hotelCarDeepLink =
    `${writeStayRooms(rooms)}&rt=1&fromDt=${from}&toDt=${to}&hotelName=${freeText(hotelName)}&rating=${rating || '0'}` +
    `&to=${place}&PickUpLocation=${place}&PickUpDateTime=${from}${TEN_O_CLOCK}&DropOffDateTime=${to}${TEN_O_CLOCK}` +
    '&fromTm=1100&toTm=1100&pkgtype=3&crosssellv2=true&IsNS=true&type=dp&ctyp=Default&class=0&airpref=&preftyp=1' +
    '&DropOffLocation=&source=Hotel_STA&Source=Home_Widget';
  logToHost('hotelwidget', 'addcar_search', { hotelCarDeepLink });
  return `${settings()?.VacationFlightHotelRemoteSearch}${hotelCarDeepLink}`;
}

/** Returns the address of one hotel that the traveller has chosen. The days are dates or timestamps in ms. */
export const createExploreHotelDeeplink = (
  fromDate: Date | number,
  toDate: Date | number,
  hotelId: string | number,
  eid: string,
  to: string,
): string =>
  `${settings()?.HotelRemoteSearch}ht=1&dt=1&hid=${hotelId}&to=${to}&eid=${eid}` +
  `&fromDt=${writeDate(fromDate)}&toDt=${writeDate(toDate)}`;

const writeDate = (date: Date | number) => formatStamp(Number(date) / 1000, 'mm/dd/yyyy');
