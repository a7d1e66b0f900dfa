import { useEffect, useRef, useState } from 'react';
import { useAppDispatch } from '../store/hooks';
import type { FilterType } from './filterTables';
import { sendFilter } from './sendFilter';

type Values = readonly number[];

/** Returns where the thumbs move when the selection in the store has changed. */
export type Follow = (positions: Values, selected: Values, before: Values) => Values;

const RESET_MS = 100;

/**
 * Holds the positions of slider thumbs. The traveller moves them, and `follow` updates them when the selection in the
 * store changes. `reset` is briefly true whenever the new selection filters nothing.
 */
export function useSliderValues(selected: Values, isFullRange: boolean, follow: Follow) {
  const dispatch = useAppDispatch();
  const [positions, setPositions] = useState(selected);
  const [reset, setReset] = useState(false);
  const before = useRef(selected);
  const latest = useRef(selected);
  latest.current = selected;

  // biome-ignore lint/correctness/useExhaustiveDependencies: compares the values, since the array may be a new one
  useEffect(() => {
    const last = before.current;
    before.current = selected;
    setPositions((thumbs) => follow(thumbs, selected, last));
    if (!isFullRange) return;
    setReset(true);
    const timer = setTimeout(() => setReset(false), RESET_MS);
    return () => {
      clearTimeout(timer);
      setReset(false);
    };
  }, [selected.join()]);

  /** Takes over the values that a slider reports for the thumbs from index `place` on. */
  const moveThumbs = (place: number, values: Values) =>
    setPositions((thumbs) => thumbs.map((value, index) => values[index - place] ?? value));
  /** Filters by the new thumb positions. If that fails, the thumbs return to the current selection. */
  const apply = async (kind: FilterType, values: unknown[]): Promise<void> => {
    if (!(await dispatch(sendFilter(kind, values)))) setPositions(latest.current);
  };
  return { positions, moveThumbs, reset, apply };
}
