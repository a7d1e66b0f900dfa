import type { Currency } from '../platform/globals';

/**
 * How much of one currency another buys, by the host's list, whichever it counts from. Nothing while that is not known: the
 * amount would be taken for another sum.
 */
export function rateBetween(
  from: string,
  to: string,
  currencies: readonly Currency[] | null | undefined = globalThis.appSettings?.currencies,
): number | undefined {
  if (from === to) return 1;
  const [start, end] = [from, to].map((wanted) => currencies?.find(({ code }) => code === wanted)?.ratio);
  return start && end ? end / start : undefined;
}
