import { useEffect, useRef, useState } from 'react';
import { useAppDispatch } from '../store/hooks';
import type { FilterType } from './filterTables';
import { sendFilter } from './sendFilter';

type Values = readonly number[];

/** Returns where the thumbs move when the selection in the store has changed. */
export type Follow = (held: Values, selected: Values, before: Values) => Values;

const RESET_MS = 100;

/**
 * Holds the positions of slider thumbs. The traveller moves them, and `follow` updates them when the selection in the
 * store changes. `reset` is briefly true whenever the new selection filters nothing.
 */
export function useSliderValues(selected: Values, isWhole: boolean, follow: Follow) {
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

  /** Takes over the values that a slider reports for the thumbs from index `place` on. */
  const hold = (place: number, values: Values) =>
    setHeld((now) => now.map((value, index) => values[index - place] ?? value));
  /** Filters by the new thumb positions. If that fails, the thumbs return to the current selection. */
  const apply = async (kind: FilterType, values: unknown[]): Promise<void> => {
    if (!(await dispatch(sendFilter(kind, values)))) setHeld(latest.current);
  };
  return { held, hold, reset, apply };
}
