import { isAxiosError } from 'axios';
import { logFailure } from '../../common/safeLog';
import { alertDialog } from '../../platform/alertDialog';
import { airHistory } from '../config/airHistory';

/** A phone may know of a lost connection so long after the first request has failed of it. */
const LOSS_KNOWN_AFTER_MS = 5000;

let isLossShown = false;
let toldAt = Number.NEGATIVE_INFINITY;

/** The notice of a lost connection and those of failed requests tell the same: whichever comes first is enough. */
export const lossNotice = {
  isNeeded: () => Date.now() - toldAt > LOSS_KNOWN_AFTER_MS,
  show(isShown: boolean): void {
    isLossShown = isShown;
  },
};

/** For what did not go through, and can be tried again. */
export function tellFailure(...notice: Parameters<typeof alertDialog>): void {
  if (isLossShown) return;
  toldAt = Date.now();
  alertDialog(...notice);
}

/**
 * For a choice that the service did not take: the results stay as they were, and the traveller hears of it, unless
 * another page is open by then.
 */
export function tellNotTaken(
  what: string,
  text = globalThis.iLn.ListingResources.FilterNotApplied,
): (error: unknown) => void {
  const { pathname } = airHistory.location;
  return (error) => {
    logFailure(what, error);
    if (airHistory.location.pathname === pathname) tellFailure('', text);
  };
}

/** Whether a failed request brought an answer, though an error: then the connection is not to blame. */
export const isErrorAnswer = (failure: unknown): boolean =>
  isAxiosError(failure) && Boolean(failure.response);

/** For a booking that came to nothing. The pages of recommended fares tell it themselves. */
export const tellSoldOut = (): void => alertDialog('', globalThis.iLn.PaymentResources.FareSoldOut);

/**
 * For a search that ends on the search form, which shows what was searched. Where it was to replace a lost fare, nobody has
 * told of the loss yet.
 */
export function tellSearchFailed(isAnswered: boolean, isForLostFare = false): void {
  if (isForLostFare) {
    tellSoldOut();
    return;
  }
  const { HomeResources, ListingResources } = globalThis.iLn;
  tellFailure(
    HomeResources.Sorry,
    isAnswered ? ListingResources.SearchFailed : ListingResources.SearchNoAnswer,
  );
}

const NO_ANSWER = /XMLERROR|XMLCALLEXCEPTION|XMLTIMEOUT/;

/** For a search that the service ended with an error: why it brought nothing, and what to do next. */
export function tellSearchError(searchError: string): void {
  const { HomeResources, ListingResources } = globalThis.iLn;
  const buttons = [{ text: 'OK' }];
  if (NO_ANSWER.test(searchError)) {
    const { Sorry, HighSearchVolume, CallMsg } = HomeResources;
    const number = globalThis.appSettings.dynamicPhoneNumber;
    alertDialog(Sorry, `${HighSearchVolume}! \n\n${CallMsg} ${number}`, buttons);
    return;
  }
  const known = (ListingResources as Record<string, string>)[searchError];
  // A single word is a code of the service, which says nothing to a traveller.
  const isCode = !/\s/.test(searchError.trim());
  alertDialog('', known ?? (isCode ? ListingResources.SearchFailed : searchError), buttons);
}

/** For a page of fares that did not come, at the end of a list that goes on. */
export function offerMoreAgain(tryAgain: () => void): (error: unknown) => void {
  const { pathname } = airHistory.location;
  return (error) => {
    logFailure('No more fares were loaded', error);
    if (airHistory.location.pathname !== pathname) return;
    const { ListingResources, HomeResources } = globalThis.iLn;
    tellFailure('', ListingResources.MoreNotLoaded, [
      { text: HomeResources.Close, style: 'cancel' },
      { text: ListingResources.TryAgain, onPress: tryAgain },
    ]);
  };
}
