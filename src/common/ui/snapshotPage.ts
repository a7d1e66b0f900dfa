import { createContext, useContext } from 'react';

/**
 * True inside copies of checkout pages that are rendered only to take a picture of them. These copies look the same,
 * but have no active listeners, timers, events or session entries.
 */
const SnapshotPage = createContext(false);
export const SnapshotProvider = SnapshotPage.Provider;

export const useIsSnapshot = (): boolean => useContext(SnapshotPage);

/**
 * True if personal data must be hidden because a picture of the page goes to the agency. Pages need not pass
 * `isCapture` on.
 */
export const useIsPicture = (isCapture = false): boolean => useContext(SnapshotPage) || isCapture;
