import { readCookie } from '../../common/deviceCookies';
import { getFsdFromSearchCriteria, getSearchCriteria } from '../../flight/webcommon/flightSearch';
import { pushHistory } from '../client/history';
import { getDataFromLocalStorage, saveInLocalStorage } from '../client/widgetStorage';
import type { Criteria, FlightSearchDetails } from '../form/flightForm';
import { withLocalDays } from '../form/localDays';
import { LAST_FLIGHT_SEARCH, LAST_TAB } from './storedSearches';

export type AffiliateCookies = { currAffVal: string | null; vqsubVal: string | null };

const PREMIUM_ECONOMY = 5;

/** How the host numbers and names what it is told of a search; other numbers than the criteria's. */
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

/** Keeps a search that starts on the device and hands it to the host's recent searches. */
export function saveSearch(form: FlightSearchDetails): void {
  void saveInLocalStorage(LAST_FLIGHT_SEARCH, form);
  void saveInLocalStorage(LAST_TAB, 'FLIGHTS');
  globalThis.saveForRecentSearch?.(recentSearchRecord(form));
}

/** Keeps a search whose results are shown, wherever it started: the form begins with it next time. */
export function saveListedSearch(criteria: Criteria): void {
  void saveInLocalStorage(LAST_FLIGHT_SEARCH, criteria);
}

/**
 * Opens the results of a search: through the host, else inside the home screen, else as a page of the web site at
 * the whole address.
 */
export function openDeeplink(query: string, address: string): void {
  const listing = { pathname: '/air/listing', search: query };
  if (globalThis.pushAirHistory) globalThis.pushAirHistory(listing);
  else if (globalThis.isHomeReactNative) pushHistory(listing);
  else globalThis.openLink?.(address);
}

/** Shows a page of the web site that lists what was searched: in the home screen's own web view, else outside the app. */
export function openSearchPage(pathname: string, address: string): void {
  if (globalThis.isHomeReactNative) pushHistory({ pathname, search: address });
  else globalThis.openLink?.(address);
}

/** What the device knows of the last search, to be laid over a whole form. Rejects when it cannot be read. */
export async function getDataFromLS(): Promise<Partial<FlightSearchDetails> | null> {
  const stored = await getDataFromLocalStorage<FlightSearchDetails | Criteria>(LAST_FLIGHT_SEARCH);
  if (!stored) return null;
  return 'segments' in stored ? withLocalDays(stored) : getFsdFromSearchCriteria(stored);
}

export async function getAffliatesFromCookie(): Promise<AffiliateCookies> {
  const [currAffVal, vqsubVal] = await Promise.all([readCookie('CurrAff'), readCookie('vqsub3')]);
  return { currAffVal, vqsubVal };
}
