import { useEffect, useState } from 'react';

export const DOUBLE_TAP_MS = 400;

/** True for a moment after a page has appeared, when a tap may still belong to a double tap on the previous page. */
export function useHasJustAppeared(page = 'page'): boolean {
  const [settled, setSettled] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled(page), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [page]);
  return settled !== page;
}
