import { latestOnly } from '../../../common/async/latestOnly';
import type { HistoryLocation } from '../../../common/links/createMemoryHistory';
import { airHistory } from '../../config/airHistory';
import { saveInLocalStorage } from '../../config/airStorage';

/** A newly opened link replaces one that is still being resolved. */
export const openedLinks = latestOnly();

const linkKeys: Partial<Record<string, string>> = { listing: 'listing_deeplink', review: 'payment_deeplink' };

/**
 * Opens the route that a service returns as a relative address, such as "listing?sid=1". A target with a second "?"
 * loses its query, and without a target the home route opens. Replaces the link's own history entry, because going back
 * to it would resolve the link again.
 */
export function redirectTo(target: string | null | undefined, link: HistoryLocation): void {
  const [path = '', ...queries] = (target ?? '').split('?');
  // Saved here, because the page itself only does so with its first response. If the session ended before that, the
  // traveller would be taken back to the previous search or fare.
  const storageKey = linkKeys[path];
  if (storageKey) void saveInLocalStorage(storageKey, link.search.slice(1));
  // If the traveller has gone back from the link in the meantime, the current page stays in the history.
  const open = airHistory.location === link ? airHistory.replace : airHistory.push;
  open({
    pathname: path === '' || path === '/' ? '/' : `/air/${path}`,
    search: queries.length === 1 ? queries[0] : '',
  });
}
