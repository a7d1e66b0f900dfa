import { logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { gaViewItemList } from '../../analytics/ga4';
import { setFamilyType, setFlightResult, setIntDom } from '../../analytics/ga4/labels';
import { addAttribute, addEventScopeProp, logEvent, logGA4Event } from '../../analytics/logEvent';
import { readCookie } from '../../webcommon/personId';
import type { ListingData } from '../listingData';

declare global {
  /** When the running search was asked for; the times are in milliseconds. */
  var startListingSearchTime: number | null | undefined;
  /** From the press on "search" to the results; an empty text when it was not pressed. */
  var searchResultsLoadTime: number | '' | undefined;
  // Set by the host.
  var searchClickTime: number | null | undefined;
  var appLoadTime: number | undefined;
}

const ROUND_TRIP = 2;

export const connectionType = (): string | undefined =>
  (globalThis.navigator as { connection?: { effectiveType?: string } } | undefined)?.connection
    ?.effectiveType;

function cityPair({ criteria }: ListingData) {
  const flights = criteria?.flights ?? [];
  const [first] = flights;
  const goal = criteria?.tripType === ROUND_TRIP ? first : flights.at(-1);
  return {
    orgCity: first?.originCity || first?.originAirportCode || '',
    desCity: goal?.destinationCity || goal?.destinationAirportCode || '',
  };
}

/** Reports how long the search took. */
export function sendPageTimeEvents(answer: ListingData): void {
  const start = globalThis.startListingSearchTime;
  if (!start) return;
  try {
    const end = Date.now();
    const search_completed_time = end - start;
    const { isEditSearch: editsearch, searchClickTime } = globalThis;
    const searchclick_loadtime = searchClickTime && !editsearch ? end - searchClickTime : '';
    globalThis.endSearchTime = end;
    globalThis.searchResultsLoadTime = searchclick_loadtime;
    addEventScopeProp('load_time_ms', search_completed_time);
    addEventScopeProp('page_load_time', search_completed_time / 1000);
    logEvent({
      ...analyticsEvents.listingTimeLoaded,
      Label: '',
      Value: {
        search_completed_time,
        editsearch,
        ...cityPair(answer),
        isInternationalSearch: answer.criteria?.isInternationalSearch,
        appLoadTime: globalThis.appLoadTime,
        networkConnection: connectionType(),
        searchclick_loadtime,
      },
    });
  } catch (error) {
    logFailure('The time of the search was not reported', error);
  } finally {
    globalThis.startListingSearchTime = null;
    globalThis.searchClickTime = null;
  }
}

/** Each band includes its upper bound. */
export function propensityBand(score: string | null | undefined): string {
  const value = Number(score ?? 0);
  if (Number.isNaN(value)) return '-1';
  const upper = Math.min(Math.max(Math.ceil(value / 10), 1), 10) * 10;
  return `${upper - 10}-${upper}`;
}

export async function setPropensityAttribute(): Promise<void> {
  addAttribute('Propensity_Score_Range', propensityBand(await readCookie('imp_ld_imp_onp')));
}

export function trackNoContractsOnSearchCompleted({ contracts }: ListingData): void {
  if (contracts?.length !== 0) return;
  logEvent({ ...analyticsEvents.noResultFoundOnSearchComplted });
  logGA4Event('listing', 'no_result');
}

/** Reports that a search has finished, and with what. Never fails. */
export async function sendEvents(answer: ListingData): Promise<void> {
  try {
    const { criteria, SearchError, sid } = answer;
    logGA4Event('listing', 'search_completed');
    if (criteria) {
      addAttribute('int_dom', setIntDom(criteria));
      addAttribute('family_type', setFamilyType(criteria));
      addAttribute('flight_result', setFlightResult(answer));
    }
    logEvent({ ...analyticsEvents.searchCompleteEvent, Label: SearchError || '' });
    trackNoContractsOnSearchCompleted(answer);
    await setPropensityAttribute();
    if (sid > 1 && globalThis.isEditSearch) {
      addAttribute('sid', sid);
      logEvent({ ...analyticsEvents.editSearchCompleteEvent });
      logGA4Event('listing', 'modify_search');
      globalThis.isEditSearch = false;
    }
  } catch (error) {
    logFailure('The end of the search was not reported', error);
  }
}

export const callListingGtm = (answer: ListingData): void =>
  void gaViewItemList({ ...answer, criteria: answer.criteria ?? undefined });
