import { createContext, useContext } from 'react';

/**
 * Set around the copies of checkout pages that are drawn only to be photographed. In them listeners, timers, events
 * and session entries rest; what is drawn stays the same.
 */
const StillPage = createContext(false);
export const StillPageProvider = StillPage.Provider;

export const useIsStill = (): boolean => useContext(StillPage);

/** Whether something personal has to be hidden here, because the picture goes to the agency. No page needs to hand it on. */
export const useIsPicture = (isCapture = false): boolean => useContext(StillPage) || isCapture;
