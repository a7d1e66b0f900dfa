import { useRefresh } from '../../../common/mountedRoots';
import { useDepartures } from '../../../common/person';
import { tripsSite } from '../../services/lists/tripListCalls';

/** For whom the pages over the lists are open: another person, or another site, has other bookings. */
export function usePageOwner(): string {
  useRefresh();
  return `${useDepartures()} ${tripsSite()}`;
}
