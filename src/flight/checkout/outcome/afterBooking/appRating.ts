import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { airHistory } from '../../../config/airHistory';

declare global {
  /** The timer of this visit to the confirmation has been started. */
  var confirmationPageAlreadyLoaded: boolean | undefined;
}

// One set for the app: a timer may outlive the page that started it.
let startedAt: number | undefined;
let isCardDeclined = false;

/** Some time after a booking the traveller is asked to rate the app, unless the card was declined by then. */
export function startRating(): void {
  const { DelayTimeAppRatingPop: delay } = globalThis.torvikSetting.ApplicationSettings;
  const isOff = delay !== undefined && Number(delay) <= 0;
  if (isOff || globalThis.confirmationPageAlreadyLoaded) return;
  if (!airHistory.location.search.includes('&source=payment')) return;
  startedAt = Date.now();
  setTimeout(() => {
    if (!isCardDeclined) globalThis.showNativeAppStoreRatingPopup?.();
  }, Number(delay) || 0);
  globalThis.confirmationPageAlreadyLoaded = true;
}

export function noteDeclinedCard(): void {
  if (startedAt !== undefined) {
    const Value = JSON.stringify({ ccdPopupShownAfterMilliseconds: Date.now() - startedAt });
    logEvent({ ...analyticsEvents.ccdPopupShownAfter, Value });
  }
  isCardDeclined = true;
}

export function endRatingVisit(): void {
  globalThis.confirmationPageAlreadyLoaded = false;
  isCardDeclined = false;
}
