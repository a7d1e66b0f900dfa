import type { Currency } from '../../platform/globals';

/**
 * Returns what one unit of `from` is worth in `to`, by the host's list of rates, whatever its base currency. Undefined
 * if unknown: an unconverted amount would be mistaken for another price.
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
