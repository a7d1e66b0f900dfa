import { startTransition, useEffect, useState } from 'react';
import type { Marks, MonthRecord } from './months';

type Fares = Marks['fares'];

const MONTHS_AT_ONCE = 2;
const NEXT_MONTHS_MS = 60;

/** The same fares, but for those of some months. Where these have not changed it is the same record. */
function withMonths(shown: Fares, fares: Fares, months: readonly MonthRecord[]): Fares {
  const days = months.flatMap(({ dates }) => dates.map(({ stamp }) => stamp));
  if (days.every((stamp) => shown?.[stamp] === fares?.[stamp])) return shown;
  const next = { ...shown };
  for (const stamp of days) {
    const fare = fares?.[stamp];
    if (fare === undefined) delete next[stamp];
    else next[stamp] = fare;
  }
  return next;
}

/**
 * Gives the months their fares one after the other, from the one in view on: a whole year drawn at once would hold up
 * the next press. Months that wait when new fares come are drawn once for both.
 */
export function useFaresInTurn(
  fares: Fares,
  months: readonly MonthRecord[],
  monthInView: () => number,
): Fares {
  const [shown, setShown] = useState<Fares>();
  useEffect(() => {
    const first = monthInView();
    const waiting = [...months.slice(first), ...months.slice(0, first).reverse()];
    let timer: ReturnType<typeof setTimeout>;
    const goOn = () => {
      const next = waiting.splice(0, MONTHS_AT_ONCE);
      startTransition(() => setShown((before) => withMonths(before, fares, next)));
      if (waiting.length) timer = setTimeout(goOn, NEXT_MONTHS_MS);
    };
    goOn();
    return () => clearTimeout(timer);
  }, [fares, months, monthInView]);
  return shown;
}
