import type { TripListItem } from '../../domain/records/tripListItem';
import { PortalID } from '../../domain/vocabulary/bookingKinds';
import type { ChangeTable } from '../frame/createTripsReducer';

export const DEFAULT_TRIPS_PAGE_SIZE = 5;
export const DEFAULT_INITIAL_PAGE_NUMBER = 1;
export const DEFAULT_PORTAL_LIST: readonly number[] = [PortalID.ZTR, PortalID.ZTR_CA];

/** A response with one page of trips, or all pages loaded so far. Other fields of the response are kept as received. */
export type TripPages = {
  Trips?: TripListItem[];
  CanceledTripDetails?: TripListItem[];
  Count?: number;
};

type Types = Readonly<Record<'GET' | 'FETCH' | 'UPDATE' | 'SUCCESS' | 'FAILED' | 'RESET', string>>;

type PagedList<State> = {
  /** Prefix of the slice's field names. */
  name: 'upcoming' | 'cancelled';
  types: Types;
  /** Response field that contains the trips. */
  key: 'Trips' | 'CanceledTripDetails';
  init: State;
  /** Returns what a further page changes besides adding trips. */
  later?: (page: TripPages) => TripPages;
};

/**
 * Returns the reducer table of a list that grows page by page. The page field counts only pages that contain trips, so
 * the next page to request is that number plus one. A page that is already loaded changes nothing, unless the list is
 * reloaded. A failure keeps the loaded trips, which may be a traveller's only access to them without a connection.
 */
export function pagedList<State extends object>({ name, types, key, init, later }: PagedList<State>) {
  const [trips, page, loader, error] = [`${name}Trips`, `${name}Page`, `${name}Loader`, `${name}Error`];
  const reset = () => init;
  const settled = { [loader]: false, [error]: undefined };

  const table: ChangeTable<Record<string, unknown>> = {
    [types.GET]: ({ payload }) => ({ isLaterPage: (payload?.pageNumber ?? 1) > 1 }),
    [types.FETCH]: () => ({ [loader]: true, [error]: undefined }),
    [types.UPDATE]: (payload, state) => {
      const count = payload.isReload ? 0 : Number(state[page] ?? 0);
      if (payload.pageNumber <= count) return settled;
      const loadedPages = payload.isReload ? undefined : (state[trips] as TripPages | undefined);
      const answer: TripPages = payload[trips] ?? {};
      const added = answer[key] ?? [];
      return {
        [trips]: loadedPages
          ? { ...loadedPages, [key]: [...(loadedPages[key] ?? []), ...added], ...later?.(answer) }
          : answer,
        [page]: added.length ? count + 1 : count,
        lastPageCount: payload.lastPageCount ?? 0,
        ...settled,
      };
    },
    [types.SUCCESS]: () => settled,
    [types.FAILED]: (payload) => ({ [loader]: false, [error]: payload.error }),
    [types.RESET]: reset,
    RESET_TRIPS: reset,
    RESET_STORE: reset,
  };
  return table as ChangeTable<State>;
}
