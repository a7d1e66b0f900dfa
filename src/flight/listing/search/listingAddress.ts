import { getKeyValQueryString } from '../../../common/queryString';
import { airHistory } from '../../config/airHistory';
import { getSearchKey, updateSearchDeeplink } from '../../webcommon/searchKey';

/** Another query for the page on show; marks such as "#eachway" stay, since a step back is to close what they stand for. */
export const replaceQuery = (search: string): void =>
  airHistory.replace({ search, hash: airHistory.location.hash });

/** The current query after a redirect of the service. */
export const redirectedQuery = (redirectUrl: string, ext?: string): string =>
  updateSearchDeeplink(redirectUrl, airHistory.location.search, ext);

const queryOf = (url: string) => url.slice(url.indexOf('?') + 1);

/** Writes the search that the link service found into the address. */
export function updateLocationUrl({ ext }: { ext?: string }, redirectUrl?: string): void {
  if (!redirectUrl) return;
  const { search } = airHistory.location;
  if (redirectUrl.includes('sid=')) {
    const own = Object.entries(getKeyValQueryString(search)).filter(([key, value]) => key !== 'sid' && value);
    replaceQuery(queryOf(redirectUrl) + own.map(([key, value]) => `&${key}=${value}`).join(''));
  } else if (ext || !getSearchKey(search)) replaceQuery(redirectedQuery(redirectUrl, ext));
  else if (getSearchKey(redirectUrl) !== getSearchKey(search)) {
    airHistory.push({ search: redirectedQuery(redirectUrl) });
  }
}
