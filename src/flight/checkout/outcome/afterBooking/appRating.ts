import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { airHistory } from '../../../config/airHistory';

declare global {
  /** True once the rating timer has been started for the current visit to the confirmation page. */
  var confirmationPageAlreadyLoaded: boolean | undefined;
}

// Module state, because the timer may outlive the page that started it.
let startedAt: number | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
let isCardDeclined = false;

/** Asks the traveller to rate the app some time after a booking, unless the card has been declined by then. */
export function scheduleRatingRequest(): void {
  const { DelayTimeAppRatingPop: delay } = globalThis.torvikSetting.ApplicationSettings;
  const isOff = delay !== undefined && Number(delay) <= 0;
  if (isOff || isCardDeclined || globalThis.confirmationPageAlreadyLoaded) return;
  if (!airHistory.location.search.includes('&source=payment')) return;
  startedAt = Date.now();
  timer = setTimeout(() => {
    if (!isCardDeclined) globalThis.showNativeAppStoreRatingPopup?.();
  }, Number(delay) || 0);
  globalThis.confirmationPageAlreadyLoaded = true;
}

export function suppressRatingRequest(): void {
  if (startedAt !== undefined) {
    const Value = JSON.stringify({ ccdPopupShownAfterMilliseconds: Date.now() - startedAt });
    logEvent({ ...analyticsEvents.ccdPopupShownAfter, Value });
  }
  isCardDeclined = true;
  clearTimeout(timer);
}

export function resetRatingRequest(): void {
  globalThis.confirmationPageAlreadyLoaded = false;
  isCardDeclined = false;
}
