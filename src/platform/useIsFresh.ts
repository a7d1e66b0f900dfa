import { useEffect, useState } from 'react';

/** How soon the second tap of a double tap falls. */
export const DOUBLE_TAP_MS = 400;

/** Whether a page has been there for a moment only: the second tap of a double tap was meant for what led to it. */
export function useIsFresh(page = 'page'): boolean {
  const [settled, setSettled] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled(page), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [page]);
  return settled !== page;
}
