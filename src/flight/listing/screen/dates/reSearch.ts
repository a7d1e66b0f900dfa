import isEqual from 'lodash/isEqual';
import { sessionHasEnded } from '../../../../common/http/createHttpHooks';
import { logFailure } from '../../../../common/safeLog';
import { type DateStamp, startOfDay, toStamp } from '../../../../common/time/dates';
import { airHistory } from '../../../config/airHistory';
import { airStorage } from '../../../config/airStorage';
import { validateSearch } from '../../../fare/registerSearch';
import type { FlightThunk } from '../../../store';
import { selectCriteria } from '../../../store/listing/listingSelectors';
import type { Criteria, FlightSearchDetails, Segment } from '../../../store/types';
import { spinner } from '../../../ui/spinner';
import { getFsdFromSearchCriteria, getSearchDeeplink } from '../../../webcommon/flightSearch';

declare global {
  /** Set when the traveller searches again with other dates. Read and cleared when the search has finished. */
  var isEditSearch: boolean | undefined;
}

export const getTimestampByDate = (date: Date): DateStamp => toStamp(startOfDay(date));

const reversed = (segment: Segment): Segment => ({
  ...segment,
  origin: segment.destination,
  originCountoryCode: segment.destinationCountoryCode,
  originText: segment.destinationText,
  destination: segment.origin,
  destinationCountoryCode: segment.originCountoryCode,
  destinationText: segment.originText,
});

/** The search is a round trip only if there is a return date. */
export function formWithDates(criteria: Criteria, departure: Date, returnDate?: Date): FlightSearchDetails {
  const form = getFsdFromSearchCriteria(criteria);
  const [first, second] = form.segments;
  const outbound: Segment = { ...first!, date: getTimestampByDate(departure) };
  const airline = criteria.PreferredAirlines;
  return {
    ...form,
    tripType: returnDate ? 'ROUNDTRIP' : 'ONEWAYTRIP',
    segments: returnDate
      ? [outbound, { ...(second ?? reversed(outbound)), date: getTimestampByDate(returnDate) }]
      : [outbound],
    preferredAirline: airline ? { code: airline, value: airline } : null,
  } as FlightSearchDetails;
}

/**
 * Searches again and opens the new results. Resolves to whether that worked, or to undefined if the results are no
 * longer wanted.
 */
export const search =
  (criteria: Criteria, departure: Date, returnDate?: Date): FlightThunk<Promise<boolean | undefined>> =>
  async (_dispatch, getState) => {
    const { pathname } = airHistory.location;
    const listed = selectCriteria(getState());
    // A traveller who has moved on to another page or to other results stays there. URLs are not compared, because the
    // URL of the same results may change by itself.
    const isStillWanted = () =>
      airHistory.location.pathname === pathname && isEqual(selectCriteria(getState()), listed);
    spinner.toggleAnimation(true);
    try {
      const form = formWithDates(criteria, departure, returnDate);
      const { data } = await validateSearch(form);
      const isSessionOver = sessionHasEnded(data);
      if (!data?.SID && !isSessionOver) throw new Error('The search returned no search id');
      if (!isStillWanted()) return undefined;
      // Leads back to this search if the session ends before the first response.
      const link = getSearchDeeplink(form);
      void airStorage.saveInLocalStorage('listing_deeplink', link);
      // An ended session returns no search id. The page then searches by the link, which starts a new session.
      airHistory.push({ pathname: '/air/listing', search: isSessionOver ? link : `sid=${data.SID}` });
      globalThis.isEditSearch = true;
      return true;
    } catch (error) {
      logFailure('The dates were not changed', error);
      return isStillWanted() ? false : undefined;
    } finally {
      spinner.toggleAnimation(false);
    }
  };
