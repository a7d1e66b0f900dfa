import type { HistoryLocation } from '../../../common/createMemoryHistory';
import { latestOnly } from '../../../common/latestOnly';
import { airHistory } from '../../config/airHistory';

/** A link that is opened while an earlier one is still being resolved takes its place. */
export const openedLinks = latestOnly();

/**
 * Opens the route that a service names by a relative address, such as "listing?sid=1". A target with a second "?"
 * keeps its path and loses its query; without a target the traveller lands on the home route. The link's own entry
 * goes: a step back to it would resolve the link once more, and so lead here again.
 */
export function redirectTo(target: string | null | undefined, link: HistoryLocation): void {
  const [path = '', ...queries] = (target ?? '').split('?');
  // A traveller who has stepped back from the link in the meantime stays on the present page.
  const open = airHistory.location === link ? airHistory.replace : airHistory.push;
  open({
    pathname: path === '' || path === '/' ? '/' : `/air/${path}`,
    search: queries.length === 1 ? queries[0] : '',
  });
}
