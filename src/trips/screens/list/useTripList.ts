import { useMemo, useRef } from 'react';
import { getTripsFromData } from '../../domain/booking/tripLists';
import { useTripsSelector } from '../../shell/store/hooks';
import { hasNextPage, type ListKind } from './listKinds';

const nothing = () => undefined;

/** One of the lists, as it stands, and how it grows, begins anew or is tried again. */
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

  // A state would reach the screen after the store's change, and an empty list make way for the loader meanwhile.
  const pulled = useRef(false);
  if (!isLoading) pulled.current = false;

  // As the services send them, page after page. Whoever wants another order, or fewer trips, begins here.
  const list = useMemo(() => getTripsFromData({ data: answer, type }), [answer, type]);
  const hasTrips = list.length > 0;
  const refresh = () => {
    pulled.current = true;
    load({ isAnew: true });
  };
  const loadNextPage = () => {
    if (isLoading || !hasNextPage(lastCount)) return;
    load({ pageNumber: pages + 1 });
  };
  const again = isLater ? loadNextPage : refresh;
  return {
    list,
    // Also before the first request: nobody has been told yet that there are no trips.
    loader: !hasTrips && (isLoading || !(answer || failure)),
    paginating: isLoading && isLater && hasTrips,
    refreshing: pulled.current || (isLoading && !isLater && hasTrips),
    error: failure,
    isLaterPage: isLater,
    onReload: hasTrips ? again : () => load(),
    onRefresh: refresh,
    /** After a failure only whoever asks for it gets another try. */
    onFetchNextPage: failure ? undefined : loadNextPage,
  };
}
