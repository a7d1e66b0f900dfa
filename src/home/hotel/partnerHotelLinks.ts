import { fromStamp } from '../../common/dates';
import { logFailure } from '../../common/safeLog';
import { wholeNumber } from '../../common/wholeNumber';
import { freeText } from '../../search/links/productSearches';
import type { StoredLocation, StoredSegment } from '../../search/links/storedSearches';
import type { HotelRoom } from '../fields/rooms';

/** A leg whose place came from a flight search is known by its airport or city code. */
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

/** An address, or the empty text where something is missing for it. */
export function orNothing(write: () => string): string {
  try {
    return write();
  } catch (error) {
    logFailure("The hotel partner's address was not written", error);
    return '';
  }
}

/** The search on the hotel partner's site. */
export const createBooingDotComDeeplink = (segments: HotelSegment[], rooms: HotelRoom[]): string =>
  orNothing(() => {
    const sum = (field: 'adults' | 'child') =>
      rooms.reduce((total, room) => total + wholeNumber(room[field]), 0);
    const address = partnerAddress({
      place: segments[0]!.originText,
      checkIn: fromStamp(segments[0]!.date || 0),
      checkOut: fromStamp(segments[1]!.date || 0),
      adults: sum('adults'),
      children: sum('child'),
      // Without a list of ages there is no address: the copy fails.
      ages: rooms.flatMap(({ childAge }) => [...childAge]),
      rooms: rooms.length,
    });
    return `${address}&Source=Home_Widget`;
  });
