import { useMemo, useRef } from 'react';
import { getTripsFromData } from '../../domain/booking/tripLists';
import { resetTrips } from '../../services/lists/tripListCalls';
import { useTripsSelector } from '../../shell/store/hooks';
import { hasNextPage, type ListKind } from './listKinds';

const nothing = () => undefined;

/** One of the lists, as it stands, and how it grows, begins anew or is tried again. */
export function useTripList(kind: ListKind) {
  const { type, load } = kind;
  const { trips, loader, error, page = nothing, lastPageCount = nothing } = kind.selectors();
  const answer = useTripsSelector(trips);
  const isLoading = useTripsSelector(loader) ?? false;
  const failure = useTripsSelector(error);
  const pages = useTripsSelector(page) ?? 0;
  const lastCount = useTripsSelector(lastPageCount);

  // A state would reach the screen after the store's change, and the emptied list make way for the loader meanwhile.
  const pulled = useRef(false);
  if (!isLoading) pulled.current = false;
  const refreshing = pulled.current;

  return {
    list: useMemo(() => getTripsFromData({ data: answer, type }), [answer, type]),
    // Also before the first request: nobody has been told yet that there are no trips.
    loader: pages === 0 && (isLoading || !(answer || failure)),
    paginating: isLoading && pages > 0,
    refreshing,
    error: failure,
    onReload: () => load(),
    onRefresh() {
      pulled.current = true;
      resetTrips(type);
      load({});
    },
    onFetchNextPage() {
      if (!isLoading && hasNextPage(lastCount)) load({ pageNumber: pages + 1 });
    },
  };
}
