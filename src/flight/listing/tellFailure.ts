import { logFailure } from '../../common/safeLog';
import { alertDialog } from '../../platform/alertDialog';
import { airHistory } from '../config/airHistory';

/**
 * For a choice that the service did not take: the results stay as they were, and the traveller hears of it, unless
 * another page is open by then.
 */
export function tellNotTaken(what: string): (error: unknown) => void {
  const { pathname } = airHistory.location;
  return (error) => {
    logFailure(what, error);
    if (airHistory.location.pathname === pathname) {
      alertDialog('', globalThis.iLn.ListingResources.FilterNotApplied);
    }
  };
}

/** For a search that ends on the search form, which shows what was searched. */
export function tellSearchFailed(isAnswered: boolean): void {
  const { HomeResources, ListingResources } = globalThis.iLn;
  alertDialog(
    HomeResources.Sorry,
    isAnswered ? ListingResources.SearchFailed : ListingResources.SearchNoAnswer,
  );
}

/** For a page of fares that did not come, at the end of a list that goes on. */
export function offerMoreAgain(tryAgain: () => void): (error: unknown) => void {
  const { pathname } = airHistory.location;
  return (error) => {
    logFailure('No more fares were loaded', error);
    if (airHistory.location.pathname !== pathname) return;
    const { ListingResources, HomeResources } = globalThis.iLn;
    alertDialog('', ListingResources.MoreNotLoaded, [
      { text: HomeResources.Close, style: 'cancel' },
      { text: ListingResources.TryAgain, onPress: tryAgain },
    ]);
  };
}
