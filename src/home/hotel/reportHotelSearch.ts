import { quietly } from '../../common/reportEvent';
import type { StoredSegment } from '../../search/links/storedSearches';

const SEARCHED = 'hotel_search_initiated';

/** Types of places that the experiment SDK counts, with their names in events. */
const placeNames: Readonly<Record<string, string>> = {
  City: 'city',
  Airport: 'airport',
  PointOfInterest: 'poi',
  ZipCode: 'zipcode',
};

export function reportHotelSearch({ item, floctype }: StoredSegment): void {
  const type = item?.Type || floctype;
  const toHost = (name: string) => quietly(() => globalThis.NativeUtility?.sendEvent?.(name));
  const toSdk = (name: string) => quietly(() => globalThis.Ombrix?.logEvent?.(name));
  toHost(SEARCHED);
  toSdk(SEARCHED);
  if (!type) return;
  const name = `${SEARCHED}_${placeNames[type] ?? type}`;
  if (placeNames[type]) toSdk(name);
  toHost(name);
}
