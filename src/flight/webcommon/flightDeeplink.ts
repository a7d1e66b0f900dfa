import { wholeNumber } from '../../common/text/wholeNumber';
import { formatStamp } from '../../common/time/dates';
import { ANY_TIME } from '../store/searchForm/segments';
import type { FlightSearchDetails, Segment } from '../store/types';

/** Returns the ages of the children, as far as known, followed by the infants, such as "c0-7c1-12c2-1L". */
export function childAgeText({ travelers }: Pick<FlightSearchDetails, 'travelers'>): string {
  const ages = (travelers.childAge ?? []).slice(0, wholeNumber(travelers.child)).filter(Boolean);
  return [
    ...ages,
    ...Array<string>(wholeNumber(travelers.infantsOnLap)).fill('1L'),
    ...Array<string>(wholeNumber(travelers.infantsOnSeat)).fill('1S'),
  ]
    .map((age, index) => `c${index}-${encodeURIComponent(age)}`)
    .join('');
}

const writeQuery = (pairs: [key: string, value: unknown][]) =>
  pairs.map(([key, value]) => `&${key}=${value}`).join('');

/** Returns the query of the web site's search link for a form. */
export function createFlightDeeplink(form: FlightSearchDetails): string {
  const { travelers, segments, isOpenJaw } = form;
  const day = (segment?: Segment) => formatStamp(segment?.date, 'mm/dd/yyyy');
  const place = (code?: string) => encodeURIComponent(code ?? '');
  const airline = place(form.preferredAirline?.code ?? '');
  const ages = childAgeText(form);
  const agePairs: [string, unknown][] = ages ? [['childAge', ages]] : [];

  if (form.tripType === 'MULTICITY') {
    return writeQuery([
      ...segments.flatMap((segment, index): [string, unknown][] => [
        [`d${index + 1}`, place(segment.origin)],
        [`r${index + 1}`, place(segment.destination)],
        [`dt${index + 1}`, day(segment)],
        [`tm${index + 1}`, ANY_TIME],
      ]),
      ['ad', travelers.adults],
      ['sr', travelers.seniors],
      ['ch', travelers.child],
      ['il', travelers.infantsOnLap],
      ['is', travelers.infantsOnSeat],
      ['class', form.serviceClass],
      ['al', airline],
      ['ns', form.isDirectFlight],
      ...agePairs,
    ]);
  }

  const isRoundTrip = form.tripType === 'ROUNDTRIP';
  const [outbound, inbound] = segments;
  return writeQuery([
    ['from', place(outbound?.origin)],
    ['to', place(isRoundTrip && !isOpenJaw ? inbound?.origin : outbound?.destination)],
    ['fromDt', day(outbound)],
    ['toDt', isRoundTrip ? day(inbound) : null],
    ['fromTm', outbound?.departureTime || ANY_TIME],
    ['toTm', (isRoundTrip && inbound?.departureTime) || ANY_TIME],
    ['rt', isRoundTrip],
    ['ad', travelers.adults],
    ['se', travelers.seniors],
    ['ch', travelers.child],
    ['infl', travelers.infantsOnLap],
    ['infs', travelers.infantsOnSeat],
    ['class', form.serviceClass],
    ['airpref', airline],
    ['preftyp', 1],
    ['daan', ''],
    ['raan', ''],
    ['dst', ''],
    ['rst', ''],
    ['IsNS', form.isDirectFlight],
    ...(isOpenJaw
      ? ([
          ['rfrom', place(inbound?.origin)],
          ['rto', place(inbound?.destination)],
        ] as [string, unknown][])
      : []),
    ...agePairs,
  ]);
}
