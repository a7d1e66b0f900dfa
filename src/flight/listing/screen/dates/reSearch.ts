import { type DateStamp, startOfDay, toStamp } from '../../../../common/dates';
import { logFailure } from '../../../../common/safeLog';
import { airHistory } from '../../../config/airHistory';
import { validateSearch } from '../../../fare/registerSearch';
import type { Criteria, FlightSearchDetails, Segment } from '../../../store/types';
import { spinner } from '../../../ui/spinner';
import { getFsdFromSearchCriteria } from '../../../webcommon/flightSearch';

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

/** Searches again and opens the new results; resolves with whether that worked. */
export async function search(criteria: Criteria, departure: Date, back?: Date): Promise<boolean> {
  const { location } = airHistory;
  spinner.toggleAnimation(true);
  try {
    const { data } = await validateSearch(formWithDates(criteria, departure, back));
    if (!data?.SID) throw new Error('The search got no number');
    // Whoever has gone on to another page in the meantime stays there.
    if (airHistory.location.pathname !== location.pathname) return true;
    airHistory.push({ pathname: '/air/listing', search: `sid=${data.SID}` });
    globalThis.isEditSearch = true;
    return true;
  } catch (error) {
    logFailure('The dates were not changed', error);
    return false;
  } finally {
    spinner.toggleAnimation(false);
  }
}
