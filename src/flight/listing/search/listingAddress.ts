import { getKeyValQueryString } from '../../../common/links/queryString';
import { airHistory } from '../../config/airHistory';
import { getSearchKey, updateSearchDeeplink } from '../../webcommon/searchKey';

/**
 * Replaces the query of the current page. A hash such as "#eachway" is kept, because the back button has to undo what
 * the hash stands for.
 */
export const replaceQuery = (search: string): void =>
  airHistory.replace({ search, hash: airHistory.location.hash });

export const redirectedQuery = (redirectUrl: string, ext?: string): string =>
  updateSearchDeeplink(redirectUrl, airHistory.location.search, ext);

const queryOf = (url: string) => url.slice(url.indexOf('?') + 1);

/** Updates the page's URL with the search that the link service found. */
export function updateLocationUrl({ ext }: { ext?: string }, redirectUrl?: string): void {
  if (!redirectUrl) return;
  const { search } = airHistory.location;
  if (redirectUrl.includes('sid=')) {
    const pageParameters = Object.entries(getKeyValQueryString(search)).filter(
      ([key, value]) => key !== 'sid' && value,
    );
    replaceQuery(queryOf(redirectUrl) + pageParameters.map(([key, value]) => `&${key}=${value}`).join(''));
  } else if (ext || !getSearchKey(search)) replaceQuery(redirectedQuery(redirectUrl, ext));
  else if (getSearchKey(redirectUrl) !== getSearchKey(search)) {
    airHistory.push({ search: redirectedQuery(redirectUrl) });
  }
}
