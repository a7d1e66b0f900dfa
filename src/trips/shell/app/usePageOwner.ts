import { useSignOutCount } from '../../../common/person';
import { useRefresh } from '../../../common/ui/mountedRoots';
import { tripsSite } from '../../services/lists/tripListCalls';

/**
 * Returns a key for the current traveller and site. When the key changes, the pages above the lists close, because
 * another traveller or site has other bookings.
 */
export function usePageOwner(): string {
  useRefresh();
  return `${useSignOutCount()} ${tripsSite()}`;
}
