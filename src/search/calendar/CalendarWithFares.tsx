import { useEffect, useMemo, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import type { FlightState } from '../../flight/store';
import type { NormalizedDeal } from '../deals/deals';
import type { FlightSearchDetails } from '../form/flightForm';
import Calendar, { type CalendarProps } from './Calendar';
import { type DayFares, type FareRequest, getFareRequest, lowestFares, requestDeals } from './dayFares';

type WithExtremeSearchProps = Omit<CalendarProps, 'fares'> & {
  /** Loads the lowest fare of each day. */
  loadExtremeSearch?: boolean;
  form: FlightSearchDetails;
};

/**
 * Sends each request only once, unless it fails. Deals are kept by request, so a late response never shows prices of
 * another search.
 */
function useDayFares(request?: FareRequest): DayFares | undefined {
  const currencies = useSelector((state: Partial<FlightState>) => state.currencyDetails?.currencies);
  const [dealsByRequest, setDealsByRequest] = useState<Readonly<Record<string, NormalizedDeal[]>>>({});
  const requested = useRef(new Set<string>()).current;
  const key = request && JSON.stringify(request);

  useEffect(() => {
    if (!key || requested.has(key)) return;
    requested.add(key);
    requestDeals(JSON.parse(key)).then(
      (deals) => setDealsByRequest((before) => ({ ...before, [key]: deals })),
      // The days have no prices until the same request is made again.
      () => requested.delete(key),
    );
  }, [key, requested]);

  const deals = key ? dealsByRequest[key] : undefined;
  const leave = request?.leave;
  return useMemo(() => deals && lowestFares(deals, leave, currencies), [deals, leave, currencies]);
}

/** `Calendar` with the lowest fare of each day. */
export function WithExtremeSearch({ loadExtremeSearch, form, ...calendar }: WithExtremeSearchProps) {
  const fares = useDayFares(loadExtremeSearch ? getFareRequest(form, calendar.calIndex) : undefined);
  return <Calendar {...calendar} fares={fares} />;
}
