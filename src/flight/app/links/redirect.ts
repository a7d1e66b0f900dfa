import type { HistoryLocation } from '../../../common/createMemoryHistory';
import { latestOnly } from '../../../common/latestOnly';
import { airHistory } from '../../config/airHistory';
import { saveInLocalStorage } from '../../config/airStorage';

/** A link that is opened while an earlier one is still being resolved takes its place. */
export const openedLinks = latestOnly();

const waysBack: Partial<Record<string, string>> = { listing: 'listing_deeplink', review: 'payment_deeplink' };

/**
 * Opens the route that a service names by a relative address, such as "listing?sid=1". A target with a second "?"
 * keeps its path and loses its query; without a target the traveller lands on the home route. The link's own entry
 * goes: a step back to it would resolve the link once more, and so lead here again.
 */
export function redirectTo(target: string | null | undefined, link: HistoryLocation): void {
  const [path = '', ...queries] = (target ?? '').split('?');
  // Until the page has its first answer the way back after an ended session would lead to the search or fare before.
  const wayBack = waysBack[path];
  if (wayBack) void saveInLocalStorage(wayBack, link.search.slice(1));
  // A traveller who has stepped back from the link in the meantime stays on the present page.
  const open = airHistory.location === link ? airHistory.replace : airHistory.push;
  open({
    pathname: path === '' || path === '/' ? '/' : `/air/${path}`,
    search: queries.length === 1 ? queries[0] : '',
  });
}
