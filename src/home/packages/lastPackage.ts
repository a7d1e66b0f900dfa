import { datesOf } from '../../search/form/legs';
import { newestSearch } from '../fields/lastSearch';
import { type PackageKind, withoutPastDates } from './packageRules';

/**
 * Returns the initial values of a package form: the last search on this device, if it was for one of `kinds`. Dates
 * that have passed are cleared.
 */
export async function lastPackage(key: string, kinds: readonly PackageKind[]) {
  const last = await newestSearch(key);
  if (!last?.segments || !kinds.some((kind) => kind === last.tripType)) return undefined;
  const { serviceClass = '1', item = null } = last;
  const segments = withoutPastDates(last.segments);
  const form = {
    segments,
    selectedDates: datesOf(segments),
    ...(last.rooms && { rooms: last.rooms }),
  };
  return { form, serviceClass, item };
}
