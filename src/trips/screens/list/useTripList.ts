import { useMemo, useRef } from 'react';
import { getTripsFromData } from '../../domain/booking/tripLists';
import { useTripsSelector } from '../../shell/store/hooks';
import { hasNextPage, type ListKind } from './listKinds';

const nothing = () => undefined;

export function useTripList(kind: ListKind) {
  const { type, load } = kind;
  const selectors = kind.selectors();
  const { trips, loader, error, page = nothing, lastPageCount = nothing, isLaterPage = nothing } = selectors;
  const answer = useTripsSelector(trips);
  const isLoading = useTripsSelector(loader) ?? false;
  const failure = useTripsSelector(error);
  const pages = useTripsSelector(page) ?? 0;
  const lastCount = useTripsSelector(lastPageCount);
  const isLater = useTripsSelector(isLaterPage) ?? false;

  // A ref rather than a state, which would update later than the store. An empty list would then be replaced by the
  // loader for a moment.
  const pulled = useRef(false);
  if (!isLoading) pulled.current = false;

  // In the order in which the services send the trips, page after page. To change the order or filter the trips, start
  // here.
  const list = useMemo(() => getTripsFromData({ data: answer, type }), [answer, type]);
  const hasTrips = list.length > 0;
  const refresh = () => {
    pulled.current = true;
    load({ isReload: true });
  };
  const loadNextPage = () => {
    if (isLoading || !hasNextPage(lastCount)) return;
    load({ pageNumber: pages + 1 });
  };
  const retry = isLater ? loadNextPage : refresh;
  return {
    list,
    // Also true before the first request, so that the list does not claim that there are no trips.
    loader: !hasTrips && (isLoading || !(answer || failure)),
    paginating: isLoading && isLater && hasTrips,
    refreshing: pulled.current || (isLoading && !isLater && hasTrips),
    error: failure,
    isLaterPage: isLater,
    onReload: hasTrips ? retry : () => load(),
    onRefresh: refresh,
    /** After a failure, only the traveller can start another try. */
    onFetchNextPage: failure ? undefined : loadNextPage,
  };
}
