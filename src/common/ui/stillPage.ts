import { createContext, useContext } from 'react';

/**
 * Set around the copies of checkout pages that are drawn only to be photographed. In them listeners, timers, events
 * and session entries rest; what is drawn stays the same.
 */
const StillPage = createContext(false);
export const StillPageProvider = StillPage.Provider;

export const useIsStill = (): boolean => useContext(StillPage);

/**
 * Whether a field hides what stands in it, as the pictures go to the agency. No page has to hand that on to its fields;
 * one that is told so itself does it anywhere.
 */
export const useIsPicture = (isCapture = false): boolean => useContext(StillPage) || isCapture;
