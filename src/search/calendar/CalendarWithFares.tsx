import { useEffect, useMemo, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import type { FlightState } from '../../flight/store';
import type { NormalizedDeal } from '../deals/deals';
import type { FlightSearchDetails } from '../form/flightForm';
import Calendar, { type CalendarProps } from './Calendar';
import { askDeals, type DayFares, type FareQuestion, fareQuestion, lowestFares } from './dayFares';

type WithExtremeSearchProps = Omit<CalendarProps, 'fares'> & {
  /** Fares of single days are wanted. */
  loadExtremeSearch?: boolean;
  /** The search whose days are chosen. */
  form: FlightSearchDetails;
};

/** Asks each question once. An answer stays with its own question, however late it comes. */
function useDayFares(question?: FareQuestion): DayFares | undefined {
  const currencies = useSelector((state: Partial<FlightState>) => state.currencyDetails?.currencies);
  const [answers, setAnswers] = useState<Readonly<Record<string, NormalizedDeal[]>>>({});
  const asked = useRef(new Set<string>()).current;
  const key = question && JSON.stringify(question);

  useEffect(() => {
    if (!key || asked.has(key)) return;
    asked.add(key);
    askDeals(JSON.parse(key)).then(
      (deals) => setAnswers((before) => ({ ...before, [key]: deals })),
      // The days stay without prices until they are asked for again.
      () => asked.delete(key),
    );
  }, [key, asked]);

  const deals = key ? answers[key] : undefined;
  const leave = question?.leave;
  return useMemo(() => deals && lowestFares(deals, leave, currencies), [deals, leave, currencies]);
}

/** The calendar with the lowest fare of each day, for searches that offer them. */
export function WithExtremeSearch({ loadExtremeSearch, form, ...calendar }: WithExtremeSearchProps) {
  const fares = useDayFares(loadExtremeSearch ? fareQuestion(form, calendar.calIndex) : undefined);
  return <Calendar {...calendar} fares={fares} />;
}
