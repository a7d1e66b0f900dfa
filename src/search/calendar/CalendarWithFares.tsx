import { useEffect, useMemo, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import type { FlightState } from '../../flight/store';
import type { NormalizedDeal } from '../deals/deals';
import type { FlightSearchDetails } from '../form/flightForm';
import Calendar, { type CalendarProps } from './Calendar';
import { type DayFares, type FareQuestion, fareQuestion, lowestFares, requestDeals } from './dayFares';

type WithExtremeSearchProps = Omit<CalendarProps, 'fares'> & {
  /** Loads the lowest fare of each day. */
  loadExtremeSearch?: boolean;
  form: FlightSearchDetails;
};

/** Every question is sent only once, and a late response is kept for its own question. */
function useDayFares(question?: FareQuestion): DayFares | undefined {
  const currencies = useSelector((state: Partial<FlightState>) => state.currencyDetails?.currencies);
  const [answers, setAnswers] = useState<Readonly<Record<string, NormalizedDeal[]>>>({});
  const asked = useRef(new Set<string>()).current;
  const key = question && JSON.stringify(question);

  useEffect(() => {
    if (!key || asked.has(key)) return;
    asked.add(key);
    requestDeals(JSON.parse(key)).then(
      (deals) => setAnswers((before) => ({ ...before, [key]: deals })),
      // The days have no prices until the same question comes up again.
      () => asked.delete(key),
    );
  }, [key, asked]);

  const deals = key ? answers[key] : undefined;
  const leave = question?.leave;
  return useMemo(() => deals && lowestFares(deals, leave, currencies), [deals, leave, currencies]);
}

/** `Calendar` with the lowest fare of each day. */
export function WithExtremeSearch({ loadExtremeSearch, form, ...calendar }: WithExtremeSearchProps) {
  const fares = useDayFares(loadExtremeSearch ? fareQuestion(form, calendar.calIndex) : undefined);
  return <Calendar {...calendar} fares={fares} />;
}
