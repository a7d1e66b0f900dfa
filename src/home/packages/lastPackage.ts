import { datesOf } from '../../search/form/legs';
import { newestSearch } from '../fields/lastSearch';
import { type PackageKind, withDaysToCome } from './packageRules';

/**
 * What a package form begins with: the last search of this device, when it was for such a package. A day that has passed
 * is not chosen.
 */
export async function lastPackage(key: string, kinds: readonly PackageKind[]) {
  const last = await newestSearch(key);
  if (!last?.segments || !kinds.some((kind) => kind === last.tripType)) return undefined;
  const { serviceClass = '1', item = null } = last;
  const segments = withDaysToCome(last.segments);
  const form = {
    segments,
    selectedDates: datesOf(segments),
    ...(last.rooms && { rooms: last.rooms }),
  };
  return { form, serviceClass, item };
}
