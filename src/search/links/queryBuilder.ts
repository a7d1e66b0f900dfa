import { daysBetween, fromStamp } from '../../common/dates';
import { readCookieNow } from '../../common/deviceCookies';
import { LONGEST_STAY, MOST_GROWN_UPS } from '../../common/tables/searchLimits';
import { wholeNumber } from '../../common/wholeNumber';
import { childAgeText } from '../../flight/webcommon/flightDeeplink';
import { get } from '../client/widgetClient';
import type { FlightSearchDetails } from '../form/flightForm';
import { noteStep } from '../form/noteStep';

/** The package that is offered beside a flight needs an age for each child: this one, where the traveller gave none. */
const ASSUMED_CHILD_AGE = 7;

/** Whole calendar days from one date to another, negative when the second is earlier. */
export const date_diff_indays = daysBetween;

/** The travellers' ages as the web site's searches write them, such as "c0-5c1-9c2-1L". Packages list children only. */
export function getChildAgeDetails(form: Pick<FlightSearchDetails, 'travelers'>, isVacation = false): string {
  if (!isVacation) return childAgeText(form);
  const ages = form.travelers.childAge ?? [];
  // The list may still be one short of the number of children.
  const count = Math.min(wholeNumber(form.travelers.child), ages.length + 1);
  return Array.from(
    { length: count },
    (_, index) => `c${index}-${encodeURIComponent(ages[index] || ASSUMED_CHILD_AGE)}`,
  ).join('');
}

/** Whether a partner serves the pair of places, in either direction. */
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

/** Whether a package with a hotel may be offered on the way to the flights. */
export function isVacationSearchCriteria(form: FlightSearchDetails): boolean {
  const [out, back] = form.segments;
  const isRoundTrip = form.tripType === 'ROUNDTRIP';
  if (isRoundTrip && out?.date && back?.date) {
    if (date_diff_indays(fromStamp(out.date), fromStamp(back.date)) > LONGEST_STAY) return false;
  }
  if (out?.destination && readCookieNow('pgpopup') === out.destination) return false;
  const grownUps = form.travelers.adults + form.travelers.seniors;
  return (
    (form.tripType === 'ONEWAYTRIP' || (isRoundTrip && !form.isOpenJaw)) &&
    grownUps >= 1 &&
    grownUps <= MOST_GROWN_UPS
  );
}

/** Starts the search on the service and gives the address of its results; rejects with null when there is none. */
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
  noteStep('change_search_to_oneway');
  return { ...form, segments: form.segments.slice(0, 1), tripType: 'ONEWAYTRIP' };
}
