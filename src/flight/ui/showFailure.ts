import { isAxiosError } from 'axios';
import { logFailure } from '../../common/safeLog';
import { alertDialog } from '../../platform/alertDialog';
import { airHistory } from '../config/airHistory';

/** Longest time that a phone may take to detect a lost connection after the first request has failed, in ms. */
const OFFLINE_KNOWN_AFTER_MS = 5000;

let isOfflineNoticeShown = false;
let failureShownAt = Number.NEGATIVE_INFINITY;

/**
 * Coordinates the notice of a lost connection with the notices of failed requests. Both report the same problem, so
 * only the first one is shown.
 */
export const offlineNotice = {
  isNeeded: () => Date.now() - failureShownAt > OFFLINE_KNOWN_AFTER_MS,
  show(isShown: boolean): void {
    isOfflineNoticeShown = isShown;
  },
};

export function showFailure(...notice: Parameters<typeof alertDialog>): void {
  if (isOfflineNoticeShown) return;
  failureShownAt = Date.now();
  alertDialog(...notice);
}

/**
 * Returns an error handler that logs the error and informs the traveller, unless another page is open by then. The
 * default text says that the last choice on the results page was not applied.
 */
export function logAndShowFailure(
  what: string,
  text = globalThis.iLn.ListingResources.FilterNotApplied,
): (error: unknown) => void {
  const { pathname } = airHistory.location;
  return (error) => {
    logFailure(what, error);
    if (airHistory.location.pathname === pathname) showFailure('', text);
  };
}

/** True if a failed request received an error response, so that the connection is not the cause. */
export const isErrorAnswer = (failure: unknown): boolean =>
  isAxiosError(failure) && Boolean(failure.response);

/**
 * Informs the traveller that a fare has sold out. Not needed on the pages with recommended fares, which say so
 * themselves.
 */
export const showSoldOut = (): void => alertDialog('', globalThis.iLn.PaymentResources.FareSoldOut);

/**
 * Informs the traveller that a search has failed. If the search was to replace a sold-out fare, the notice reports that
 * loss instead, because nothing else has.
 */
export function showSearchFailure(isAnswered: boolean, isForLostFare = false): void {
  if (isForLostFare) {
    showSoldOut();
    return;
  }
  const { HomeResources, ListingResources } = globalThis.iLn;
  showFailure(
    HomeResources.Sorry,
    isAnswered ? ListingResources.SearchFailed : ListingResources.SearchNoAnswer,
  );
}

const NO_ANSWER = /XMLERROR|XMLCALLEXCEPTION|XMLTIMEOUT/;

export function explainSearchError(searchError: string): void {
  const { HomeResources, ListingResources } = globalThis.iLn;
  const buttons = [{ text: 'OK' }];
  if (NO_ANSWER.test(searchError)) {
    const { Sorry, HighSearchVolume, CallMsg } = HomeResources;
    const number = globalThis.appSettings.dynamicPhoneNumber;
    alertDialog(Sorry, `${HighSearchVolume}! \n\n${CallMsg} ${number}`, buttons);
    return;
  }
  const message = (ListingResources as Record<string, string>)[searchError];
  // A single word is an error code of the service, which means nothing to a traveller.
  const isCode = !/\s/.test(searchError.trim());
  alertDialog('', message ?? (isCode ? ListingResources.SearchFailed : searchError), buttons);
}

/**
 * Returns an error handler for the end of the list, if no more fares could be loaded there. The notice offers to try
 * again.
 */
export function offerToRetryLoading(tryAgain: () => void): (error: unknown) => void {
  const { pathname } = airHistory.location;
  return (error) => {
    logFailure('Failed to load more fares', error);
    if (airHistory.location.pathname !== pathname) return;
    const { ListingResources, HomeResources } = globalThis.iLn;
    showFailure('', ListingResources.MoreNotLoaded, [
      { text: HomeResources.Close, style: 'cancel' },
      { text: ListingResources.TryAgain, onPress: tryAgain },
    ]);
  };
}
