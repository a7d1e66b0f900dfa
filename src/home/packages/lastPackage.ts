import type { WidgetSegment } from '../../search/form/legs';
import type { HotelRoom } from '../fields/rooms';
import { newestSearch } from '../fields/savedSearches';
import { type PackageKind, toCome } from './packageRules';

/**
 * What a package form begins with: the last search of this device, when it was for such a package. A day that has passed
 * is shown as not chosen.
 */
export async function lastPackage(key: string, kinds: readonly PackageKind[]) {
  const last = await newestSearch(key);
  if (!last?.segments || !kinds.some((kind) => kind === last.tripType)) return undefined;
  const { serviceClass = '1', item = null } = last;
  const form = {
    segments: last.segments as WidgetSegment[],
    selectedDates: (last.selectedDates ?? []).map(toCome),
    rooms: last.rooms as HotelRoom[],
  };
  return { form, serviceClass, item };
}
