import { useEffect, useState } from 'react';
import { askExperiment } from '../../../../common/askExperiment';
import { logFailure } from '../../../../common/safeLog';

const SHOWN = 'listing_coachmark_shown';
const HAND_OVER_MS = 1000;

/**
 * Decides whether to offer the tour. The tour is offered once per installation, to travellers whom the experiment
 * selects.
 */
async function decideOnTour(): Promise<boolean> {
  if (await globalThis.getDataFromLocalStorage(SHOWN)) return false;
  void globalThis.saveInLocalStorage(SHOWN, true);
  return (await askExperiment('coachmark_listing_popup')) === 'variation';
}

/** Returns whether the tour is shown, and whether the page may show its usual loader. */
export function useCoachmark() {
  const [decision, setDecision] = useState<boolean>();
  const [showCoachmark, setShowCoachmark] = useState(false);
  useEffect(() => {
    let isShown = true;
    decideOnTour()
      .catch((error) => {
        logFailure('Failed to check whether to show the tour', error);
        return false;
      })
      .then((showTour) => isShown && setDecision(showTour));
    return () => {
      isShown = false;
    };
  }, []);
  useEffect(() => {
    if (!decision) return;
    setShowCoachmark(true);
    const timer = setTimeout(() => setDecision(false), HAND_OVER_MS);
    return () => clearTimeout(timer);
  }, [decision]);
  return { showCoachmark, setShowCoachmark, mayShowLoader: decision === false };
}
