import { readCookieNow } from '../../common/storage/deviceCookies';
import { LONGEST_STAY, MOST_GROWN_UPS_PER_ROOM } from '../../common/tables/searchLimits';
import { wholeNumber } from '../../common/text/wholeNumber';
import { daysBetween, fromStamp } from '../../common/time/dates';
import { childAgeText } from '../../flight/webcommon/flightDeeplink';
import { get } from '../client/widgetClient';
import type { FlightSearchDetails } from '../form/flightForm';
import { logFormStep } from '../form/logFormStep';

/** Age sent for a child without one. Package searches need an age for every child. */
const ASSUMED_CHILD_AGE = 7;

export const date_diff_indays = daysBetween;

/**
 * Returns the ages of minors for search links, such as "c0-5c1-9c2-1L". Links for packages list children, but not
 * infants.
 */
export function getChildAgeDetails(form: Pick<FlightSearchDetails, 'travelers'>, isVacation = false): string {
  if (!isVacation) return childAgeText(form);
  const ages = form.travelers.childAge ?? [];
  // The list of ages may still be one shorter than the number of children.
  const count = Math.min(wholeNumber(form.travelers.child), ages.length + 1);
  return Array.from(
    { length: count },
    (_, index) => `c${index}-${encodeURIComponent(ages[index] || ASSUMED_CHILD_AGE)}`,
  ).join('');
}

/** Returns whether a partner serves the route, in either direction. */
export function isOnDExistInDeltaOnDList(
  { segments, tripType, isOpenJaw }: FlightSearchDetails,
  list = globalThis.FEATURES?.deltaOnDList,
): boolean {
  const [first] = segments;
  if (!list || !first || tripType === 'MULTICITY' || (tripType === 'ROUNDTRIP' && isOpenJaw)) return false;
  const { origin, destination } = first;
  return list.includes(origin + destination) || list.includes(destination + origin);
}

export const isCurrAfltExistInDeltaAfltList = (
  affiliateId?: string | null,
  list?: string[] | null,
): boolean => Boolean(affiliateId && list?.includes(affiliateId));

/** Returns whether a package with a hotel may be offered before the flight results. */
export function isVacationSearchCriteria(form: FlightSearchDetails): boolean {
  const [outbound, inbound] = form.segments;
  const isRoundTrip = form.tripType === 'ROUNDTRIP';
  if (isRoundTrip && outbound?.date && inbound?.date) {
    if (date_diff_indays(fromStamp(outbound.date), fromStamp(inbound.date)) > LONGEST_STAY) return false;
  }
  if (outbound?.destination && readCookieNow('pgpopup') === outbound.destination) return false;
  const grownUps = form.travelers.adults + form.travelers.seniors;
  return (
    (form.tripType === 'ONEWAYTRIP' || (isRoundTrip && !form.isOpenJaw)) &&
    grownUps >= 1 &&
    grownUps <= MOST_GROWN_UPS_PER_ROOM
  );
}

/** Starts the search on the service. Resolves to the address of its results, and rejects with null if there is none. */
export async function startBackendSearch(query: string): Promise<string> {
  const visitor = encodeURIComponent(readCookieNow('uid') ?? '');
  const answer = await get<{ RedirectURL?: string } | null>({
    name: 'parseDeepLink',
    url: `?${query}&nodeuid=${visitor}`,
  });
  const address = answer?.data?.RedirectURL;
  return address ? `/air/${address}` : Promise.reject(null);
}

export function changeFSDToOnewayTrip(form: FlightSearchDetails): FlightSearchDetails {
  logFormStep('change_search_to_oneway');
  return { ...form, segments: form.segments.slice(0, 1), tripType: 'ONEWAYTRIP' };
}
