import { formatDate, readDate } from '../../common/time/dates';
import { ANY_TIME } from '../../flight/store/searchForm/segments';
import { createFlightDeeplink as createSearchQuery } from '../../flight/webcommon/flightDeeplink';
import type { FlightSearchDetails, Segment } from '../form/flightForm';
import { type FallbackDeal, type GeoDeal, MASK, settings, writeQuery } from './deepLinks';

export const isEmptyField = (value: unknown): boolean =>
  value === undefined || value === null || (value as { length?: number }).length === 0;

/** Returns whether the last flight of a multi-city search is incomplete, with neither a destination nor a date. */
export const isMulticityLastSegmentPartialyFilled = (
  segment: Pick<Segment, 'destinationText' | 'date'>,
): boolean => isEmptyField(segment.destinationText) && isEmptyField(segment.date);

/** Returns the parameters that the surrounding web page adds to flight searches. */
export function pageParams(): string {
  const more = globalThis.gcms_PageConfig?.widgetOtherParam;
  return more ? `&${more}` : '';
}

/** Returns the query for a flight search on the web site. */
export function createFlightDeeplink(form: FlightSearchDetails): string {
  const { segments, tripType } = form;
  const last = segments.at(-1);
  const isUnfinished = tripType === 'MULTICITY' && last && isMulticityLastSegmentPartialyFilled(last);
  const flightSearchQuery = createSearchQuery(
    isUnfinished ? { ...form, segments: segments.slice(0, -1) } : form,
  );
  const language = globalThis.torvikSetting?.ApplicationSettings?.CultureName ?? 'en-US';
  return `${flightSearchQuery}${pageParams()}&lang=${language}`;
}

const ONE_ADULT = '&ad=1&se=0&ch=0&infl=0&infs=0';
const NO_PREFERENCES = '&class=1&airpref=&preftyp=1&daan=&raan=&dst=&rst=&IsNS=false';

const writeDealDay = (text: string) => formatDate(readDate(text), MASK);

const dealQuery = (trip: { from: string; to: string; fromDt: string; toDt: string }, isRoundTrip: boolean) =>
  writeQuery({
    ...trip,
    fromDt: writeDealDay(trip.fromDt),
    toDt: writeDealDay(trip.toDt),
    fromTm: ANY_TIME,
    toTm: ANY_TIME,
    rt: isRoundTrip,
  }) +
  ONE_ADULT +
  NO_PREFERENCES;

export function createFlightDealDeeplink(deal: GeoDeal): string {
  const trip = {
    from: deal.origin,
    to: deal.destination,
    fromDt: deal.departure_date,
    toDt: deal.return_date,
  };
  return `${dealQuery(trip, true)}${pageParams()}&lang=${settings()?.CultureName || 'en-US'}`;
}

/** Returns the query for a deal that is shown instead of recent searches, with the given dates or the deal's own. */
export function createRSDealDeepLink(deal: FallbackDeal, departDate?: string, returnDate?: string): string {
  const trip = {
    from: deal.originCityCode,
    to: deal.destCityCode,
    fromDt: departDate || deal.fromDate,
    toDt: returnDate || deal.toDate,
  };
  const query = dealQuery(trip, deal.tripType === 'ROUNDTRIP');
  return `${query}&dealreference=${deal.pricingReferenceId}${pageParams()}`;
}
