import isEqual from 'lodash/isEqual';
import { sessionHasEnded } from '../../../../common/createHttpHooks';
import { type DateStamp, startOfDay, toStamp } from '../../../../common/dates';
import { logFailure } from '../../../../common/safeLog';
import { airHistory } from '../../../config/airHistory';
import { airStorage } from '../../../config/airStorage';
import { validateSearch } from '../../../fare/registerSearch';
import type { FlightThunk } from '../../../store';
import { selectCriteria } from '../../../store/listing/listingSelectors';
import type { Criteria, FlightSearchDetails, Segment } from '../../../store/types';
import { spinner } from '../../../ui/spinner';
import { getFsdFromSearchCriteria, getSearchDeeplink } from '../../../webcommon/flightSearch';

declare global {
  /** The running search came out of a change to an earlier one; read and cleared when it has finished. */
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

/** The listed search on other days. Whether it returns follows from the return day alone. */
export function formWithDates(criteria: Criteria, departure: Date, back?: Date): FlightSearchDetails {
  const form = getFsdFromSearchCriteria(criteria);
  const [first, second] = form.segments;
  const out: Segment = { ...first!, date: getTimestampByDate(departure) };
  const airline = criteria.PreferredAirlines;
  return {
    ...form,
    tripType: back ? 'ROUNDTRIP' : 'ONEWAYTRIP',
    segments: back ? [out, { ...(second ?? reversed(out)), date: getTimestampByDate(back) }] : [out],
    preferredAirline: airline ? { code: airline, value: airline } : null,
  } as FlightSearchDetails;
}

/** Searches again and opens the new results; resolves with whether that worked, or nothing where they are not wanted any more. */
export const search =
  (criteria: Criteria, departure: Date, back?: Date): FlightThunk<Promise<boolean | undefined>> =>
  async (_dispatch, getState) => {
    const { pathname } = airHistory.location;
    const listed = selectCriteria(getState());
    // Whoever has gone on to another page, or to other results, stays there. The address of these may change by itself.
    const isWanted = () =>
      airHistory.location.pathname === pathname && isEqual(selectCriteria(getState()), listed);
    spinner.toggleAnimation(true);
    try {
      const form = formWithDates(criteria, departure, back);
      const { data } = await validateSearch(form);
      const isOver = sessionHasEnded(data);
      if (!data?.SID && !isOver) throw new Error('The search got no number');
      if (!isWanted()) return undefined;
      // The way back, should the session end before the first answer.
      const link = getSearchDeeplink(form);
      void airStorage.saveInLocalStorage('listing_deeplink', link);
      // The results of a link have a session of their own.
      airHistory.push({ pathname: '/air/listing', search: isOver ? link : `sid=${data.SID}` });
      globalThis.isEditSearch = true;
      return true;
    } catch (error) {
      logFailure('The dates were not changed', error);
      return isWanted() ? false : undefined;
    } finally {
      spinner.toggleAnimation(false);
    }
  };
