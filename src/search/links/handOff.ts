import isNil from 'lodash/isNil';
import mapValues from 'lodash/mapValues';
import omitBy from 'lodash/omitBy';
import { quietly } from '../../common/reportEvent';
import { readCookie } from '../../common/storage/deviceCookies';
import { wholeNumber } from '../../common/text/wholeNumber';
import type { Travelers } from '../../flight/store/types';
import { getFsdFromSearchCriteria, getSearchCriteria } from '../../flight/webcommon/flightSearch';
import { pushHistory } from '../client/history';
import { getDataFromLocalStorage, saveInLocalStorage } from '../client/widgetStorage';
import type { Criteria, FlightSearchDetails, Segment } from '../form/flightForm';
import { withLocalDays } from '../form/localDays';
import { LAST_FLIGHT_SEARCH, LAST_TAB } from './storedSearches';

type LastFlightSearch = Partial<Omit<FlightSearchDetails, 'travelers'>> & { travelers: Partial<Travelers> };

export type AffiliateCookies = { currAffVal: string | null; vqsubVal: string | null };

const PREMIUM_ECONOMY = 5;

/** Names and numbers of trip types in the host's records. The search criteria use other numbers. */
const hostTrips = {
  ROUNDTRIP: { flightType: 'ROUND_TRIP', tripType: 0 },
  ONEWAYTRIP: { flightType: 'ONE_WAY', tripType: 1 },
  MULTICITY: { flightType: 'MULTI_CITY', tripType: 2 },
};

function recentSearchRecord(form: FlightSearchDetails) {
  const criteria = getSearchCriteria(form);
  const { adults, children, lapInfants, seatInfants, seniors } = criteria.numTravelers;
  const seatClass = Number(criteria.seatClass);
  return {
    ...criteria,
    ...(hostTrips[form.tripType] ?? hostTrips.MULTICITY),
    adultPax: adults,
    childrenPax: children,
    infantInLapPax: lapInfants,
    infantOnSeatPax: seatInfants,
    seniorsPax: seniors,
    travelClass: seatClass === PREMIUM_ECONOMY ? 3 : seatClass - 1,
  };
}

/** Saves a search that is started on the device, and adds it to the host's recent searches. */
export function saveSearch(form: FlightSearchDetails): void {
  void saveInLocalStorage(LAST_FLIGHT_SEARCH, form);
  void saveInLocalStorage(LAST_TAB, 'FLIGHTS');
  quietly(() => globalThis.saveForRecentSearch?.(recentSearchRecord(form)));
}

/** Saves a search whose results are shown, wherever it was started. The form is filled with that search next time. */
export function saveListedSearch(criteria: Criteria): void {
  void saveInLocalStorage(LAST_FLIGHT_SEARCH, criteria);
}

/**
 * Opens the results of a search: through the host if possible, otherwise inside the home screen, otherwise on the web
 * site at `address`.
 */
export function openDeeplink(query: string, address: string): void {
  const listing = { pathname: '/air/listing', search: query };
  if (globalThis.pushAirHistory) globalThis.pushAirHistory(listing);
  else if (globalThis.isHomeReactNative) pushHistory(listing);
  else globalThis.openLink?.(address);
}

/** Opens a results page of the web site: in the home screen's web view if there is one, otherwise outside the app. */
export function openSearchPage(pathname: string, address: string): void {
  if (globalThis.isHomeReactNative) pushHistory({ pathname, search: address });
  else globalThis.openLink?.(address);
}

const isText = (value: unknown) => typeof value === 'string';

/** Clears every place that lacks its code or its name. */
const clearPartialPlaces = (leg: Segment): Segment => ({
  ...leg,
  ...(!(isText(leg.origin) && isText(leg.originText)) && { origin: '', originText: '' }),
  ...(!(isText(leg.destination) && isText(leg.destinationText)) && { destination: '', destinationText: '' }),
});

/** Converts the traveller counts to numbers. Missing counts are left out, so that the form's defaults apply. */
const withCounts = ({ childAge, ...counts }: Partial<Travelers>): Partial<Travelers> => ({
  ...mapValues(omitBy(counts, isNil), wholeNumber),
  ...(Array.isArray(childAge) && { childAge }),
});

/**
 * Loads the last search from the device, to be merged into a complete form. Another version of the app may have saved
 * the search, so fields can be missing. Rejects if the search cannot be read.
 */
export async function getDataFromLS(): Promise<LastFlightSearch | null> {
  const stored = await getDataFromLocalStorage<FlightSearchDetails | Criteria>(LAST_FLIGHT_SEARCH);
  if (!stored) return null;
  const form = 'segments' in stored ? withLocalDays(stored) : getFsdFromSearchCriteria(stored);
  const { segments, travelers } = form;
  return {
    ...form,
    segments: (segments ?? []).map(clearPartialPlaces),
    travelers: withCounts(travelers ?? {}),
  };
}

export async function getAffliatesFromCookie(): Promise<AffiliateCookies> {
  const [currAffVal, vqsubVal] = await Promise.all([readCookie('CurrAff'), readCookie('vqsub3')]);
  return { currAffVal, vqsubVal };
}
