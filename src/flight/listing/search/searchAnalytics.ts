/*
 * Reports a finished listing search to analytics: how long it took, and how it ended. The times
 * pass through globals, so a start time has to be set before sendPageTimeEvents runs, and that
 * function clears it again once it has reported. sendEvents describes the search with attributes,
 * logs its completion, and then adds the cookie-based score and the event for an edited search.
 * Both log a failure in their own work instead of passing it on to the caller.
 */
import { logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { gaViewItemList } from '../../analytics/ga4';
import { setFamilyType, setFlightResult, setIntDom } from '../../analytics/ga4/labels';
import { addAttribute, addEventScopeProp, logEvent, logGA4Event } from '../../analytics/logEvent';
import { readCookie } from '../../webcommon/personId';
import type { ListingData } from '../listingData';

declare global {
  /** Start of the running search. All times here are in ms. */
  var startListingSearchTime: number | null | undefined;
  /** Time from the press on "search" to the results. An empty text if the search started in another way. */
  var searchResultsLoadTime: number | '' | undefined;
  // The host may set `searchClickTime` and `appLoadTime`.
  var searchClickTime: number | null | undefined;
  var appLoadTime: number | undefined;
}

const ROUND_TRIP = 2;

export const connectionType = (): string | undefined =>
  (globalThis.navigator as { connection?: { effectiveType?: string } } | undefined)?.connection
    ?.effectiveType;

/**
 * On a round trip the last flight goes back to the origin, so the destination comes from the first
 * one: for A-B and B-A it is B. Other trips take the destination of the last flight. A missing
 * city falls back to the airport code, then to an empty text.
 */
function cityPair({ criteria }: ListingData) {
  const flights = criteria?.flights ?? [];
  const [first] = flights;
  const goal = criteria?.tripType === ROUND_TRIP ? first : flights.at(-1);
  return {
    orgCity: first?.originCity || first?.originAirportCode || '',
    desCity: goal?.destinationCity || goal?.destinationAirportCode || '',
  };
}

export function sendPageTimeEvents(answer: ListingData): void {
  const start = globalThis.startListingSearchTime;
  // The start is cleared after a report, so a second call for the same search ends here.
  if (!start) return;
  try {
    const end = Date.now();
    const search_completed_time = end - start;
    const { isEditSearch: editsearch, searchClickTime } = globalThis;
    // With a press at 1000, a start at 1200 and results at 4200, this gives 3200 while
    // search_completed_time is 3000. An edited search does not count from the press.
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
    logFailure('Failed to report the search duration to analytics', error);
  } finally {
    // Cleared even if the report failed, so that the next search is not measured from an old
    // start.
    globalThis.startListingSearchTime = null;
    globalThis.searchClickTime = null;
  }
}

/** Returns the range that a score belongs to, such as "10-20". Each range includes its upper bound. */
export function propensityBand(score: string | null | undefined): string {
  // A missing score and an empty text both count as 0. Text that is not a number gives "-1".
  const value = Number(score ?? 0);
  if (Number.isNaN(value)) return '-1';
  // A score of 10 gives "0-10" and 10.5 gives "10-20". The limits put 0 and negative scores in
  // "0-10", and scores above 100 in "90-100".
  const upper = Math.min(Math.max(Math.ceil(value / 10), 1), 10) * 10;
  return `${upper - 10}-${upper}`;
}

export async function setPropensityAttribute(): Promise<void> {
  addAttribute('Propensity_Score_Range', propensityBand(await readCookie('imp_ld_imp_onp')));
}

export function trackNoContractsOnSearchCompleted({ contracts }: ListingData): void {
  // A response without a contract list is not reported as "no result"; only an empty list is.
  if (contracts?.length !== 0) return;
  logEvent({ ...analyticsEvents.noResultFoundOnSearchComplted });
  logGA4Event('listing', 'no_result');
}

/** Reports the outcome of a finished search. Never rejects. */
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
      // Reset so that the edit is reported once. sendPageTimeEvents reads the same flag, so it has
      // to run before this point to see an edited search.
      globalThis.isEditSearch = false;
    }
  } catch (error) {
    logFailure('Failed to report the completed search to analytics', error);
  }
}

export const callListingGtm = (answer: ListingData): void =>
  void gaViewItemList({ ...answer, criteria: answer.criteria ?? undefined });
