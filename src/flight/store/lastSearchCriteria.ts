import type { Criteria } from './types';

let kept: Criteria | null = null;

/** Keeps the criteria of the last search, even while the app is not mounted. */
export function setLastSearchCriteria(criteria: Criteria | null): void {
  kept = criteria;
}

export const getLastSearchCriteria = (): Criteria | undefined => kept || undefined;
