import type { Criteria } from './types';

let lastCriteria: Criteria | null = null;

/** Keeps the criteria of the last search, even while the app is not mounted. */
export function setLastSearchCriteria(criteria: Criteria | null): void {
  lastCriteria = criteria;
}

export const getLastSearchCriteria = (): Criteria | undefined => lastCriteria || undefined;
