import { startTransition, useEffect, useState } from 'react';
import type { Marks, MonthRecord } from './months';

type Fares = Marks['fares'];

const MONTHS_AT_ONCE = 2;
const NEXT_MONTHS_MS = 60;
/**
 * Delay before further months lose their old fares, in ms. The new fares usually arrive earlier and simply replace
 * them.
 */
const CLEAR_DELAY_MS = 400;

/** Returns `shown` with the new fares of the given months, or the same object if none of these fares changed. */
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
 * Returns the fares, updated a few months at a time from the visible month on. Rendering a whole year at once would
 * delay the response to the next press. While the other months are not rendered yet, all fares are updated at once.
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
    const showNextFares = () => {
      const next = waiting.splice(0, areDrawn ? MONTHS_AT_ONCE : months.length);
      startTransition(() => setShown((before) => withMonths(before, fares, next)));
      if (waiting.length) timer = setTimeout(showNextFares, fares ? NEXT_MONTHS_MS : CLEAR_DELAY_MS);
    };
    showNextFares();
    return () => clearTimeout(timer);
  }, [fares, months, monthInView, areDrawn]);
  return shown;
}
