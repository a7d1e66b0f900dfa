import type { HistoryLocation } from '../../../common/createMemoryHistory';
import { getKeyValQueryString } from '../../webcommon/queryStringHelper';
import { getSearchKey } from '../../webcommon/searchKey';

export type FollowUp = 'newSearch' | 'undoEachWay' | 'closeFilter';

const NO_SID = '-1';
const namedSearch = (query: string) => ({
  sid: getKeyValQueryString(query).sid || NO_SID,
  key: getSearchKey(query),
});

/** The entries that a step back takes away, and what each undoes. */
function handleHashChange(before: string, now: string): FollowUp | undefined {
  const isLeft = (entry: string) => before.includes(entry) && !now.includes(entry);
  if (isLeft('eachway')) return 'undoEachWay';
  return isLeft('filter') ? 'closeFilter' : undefined;
}

/** What a change of the page's address asks for. */
export function propUpdate(before: HistoryLocation, now: HistoryLocation): FollowUp[] {
  const asked = namedSearch(now.search);
  const earlier = namedSearch(before.search);
  const isSame = asked.sid === earlier.sid && asked.key === earlier.key;
  // A running search has been written out in full.
  if (!isSame && earlier.sid !== NO_SID && asked.sid === NO_SID && asked.key) return [];
  const entry = handleHashChange(before.hash, now.hash);
  return [...(isSame ? [] : (['newSearch'] as const)), ...(entry ? [entry] : [])];
}
