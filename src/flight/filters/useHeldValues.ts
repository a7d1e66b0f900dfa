import { useEffect, useRef, useState } from 'react';
import { useAppDispatch } from '../store/hooks';
import type { FilterType } from './filterTables';
import { sendFilter } from './sendFilter';

type Values = readonly number[];

/** Where the thumbs go when the selection in the store has changed. */
export type Follow = (held: Values, selected: Values, before: Values) => Values;

const RESET_MS = 100;

/**
 * The places of thumbs. The traveller moves them; when the store has another selection they follow it as the filter
 * wants it. `reset` is true for a moment whenever that selection filters nothing.
 */
export function useHeldValues(selected: Values, isWhole: boolean, follow: Follow) {
  const dispatch = useAppDispatch();
  const [held, setHeld] = useState(selected);
  const [reset, setReset] = useState(false);
  const before = useRef(selected);
  const latest = useRef(selected);
  latest.current = selected;

  // biome-ignore lint/correctness/useExhaustiveDependencies: follows the values, whichever list they come in
  useEffect(() => {
    const last = before.current;
    before.current = selected;
    setHeld((now) => follow(now, selected, last));
    if (!isWhole) return;
    setReset(true);
    const timer = setTimeout(() => setReset(false), RESET_MS);
    return () => {
      clearTimeout(timer);
      setReset(false);
    };
  }, [selected.join()]);

  /** Takes what a slider reports of the thumbs from a place on. */
  const hold = (place: number, values: Values) =>
    setHeld((now) => now.map((value, index) => values[index - place] ?? value));
  /** Filters by what a thumb was moved to. When that is refused, the thumbs go back to what holds. */
  const apply = async (kind: FilterType, values: unknown[]): Promise<void> => {
    if (!(await dispatch(sendFilter(kind, values)))) setHeld(latest.current);
  };
  return { held, hold, reset, apply };
}
