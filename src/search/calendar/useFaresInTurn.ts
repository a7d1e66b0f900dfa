import { startTransition, useEffect, useState } from 'react';
import type { Marks, MonthRecord } from './months';

type Fares = Marks['fares'];

const MONTHS_AT_ONCE = 2;
const NEXT_MONTHS_MS = 60;
/** Within this time the next fares mostly come, so that the last ones need not be taken away first. */
const AWAITED_MS = 400;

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
 * the next press. While the other months are not drawn yet, all get them at once.
 */
export function useFaresInTurn(
  fares: Fares,
  months: readonly MonthRecord[],
  monthInView: () => number,
  areDrawn: boolean,
): Fares {
  const [shown, setShown] = useState<Fares>();
  useEffect(() => {
    const first = monthInView();
    const waiting = [...months.slice(first), ...months.slice(0, first).reverse()];
    let timer: ReturnType<typeof setTimeout>;
    const goOn = () => {
      const next = waiting.splice(0, areDrawn ? MONTHS_AT_ONCE : months.length);
      startTransition(() => setShown((before) => withMonths(before, fares, next)));
      if (waiting.length) timer = setTimeout(goOn, fares ? NEXT_MONTHS_MS : AWAITED_MS);
    };
    goOn();
    return () => clearTimeout(timer);
  }, [fares, months, monthInView, areDrawn]);
  return shown;
}
