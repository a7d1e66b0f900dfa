import { logFailure } from '../../common/safeLog';
import { wholeNumber } from '../../common/text/wholeNumber';
import { fromStamp } from '../../common/time/dates';
import { freeText } from '../../search/links/productSearches';
import type { StoredLocation, StoredSegment } from '../../search/links/storedSearches';
import type { HotelRoom } from '../fields/rooms';

/** Leg of a hotel search. With `isfsdSegment`, its place comes from a flight search and has an airport or city code. */
export type HotelSegment = Omit<StoredSegment, 'item'> & {
  isfsdSegment?: boolean;
  item?: (StoredLocation & { HotelLocationID?: string | number }) | null;
};

export const settings = () => globalThis.torvikSetting?.ApplicationSettings;

const writeParts = (end: 'checkin' | 'checkout', date: Date) =>
  `&${end}_month=${date.getMonth() + 1}&${end}_monthday=${date.getDate()}&${end}_year=${date.getFullYear()}`;

type PartnerSearch = {
  place: unknown;
  checkIn: Date;
  checkOut: Date;
  adults: number;
  children: number;
  ages: (number | string)[];
  rooms: number;
};

export const partnerAddress = ({ place, checkIn, checkOut, adults, children, ages, rooms }: PartnerSearch) =>
  `${settings()!.HotelWhiteLableSearchURL}${freeText(place)}${writeParts('checkin', checkIn)}` +
  `${writeParts('checkout', checkOut)}&group_adults=${adults}&group_children=${children}` +
  `${ages.map((age) => `&age=${age}`).join('')}&no_rooms=${rooms}`;

/** Returns the address, or an empty string if data for the address is missing. */
export function addressOrEmpty(write: () => string): string {
  try {
    return write();
  } catch (error) {
    logFailure('Failed to build the link to the hotel partner', error);
    return '';
  }
}

/** Returns the address of a search on the hotel partner's site. */
export const createBooingDotComDeeplink = (segments: HotelSegment[], rooms: HotelRoom[]): string =>
  addressOrEmpty(() => {
    const sum = (field: 'adults' | 'child') =>
      rooms.reduce((total, room) => total + wholeNumber(room[field]), 0);
    const address = partnerAddress({
      place: segments[0]!.originText,
      checkIn: fromStamp(segments[0]!.date || 0),
      checkOut: fromStamp(segments[1]!.date || 0),
      adults: sum('adults'),
      children: sum('child'),
      // Without a list of ages there must be no address: spreading a missing list throws.
      ages: rooms.flatMap(({ childAge }) => [...childAge]),
      rooms: rooms.length,
    });
    return `${address}&Source=Home_Widget`;
  });
