import type { TripListItem } from '../../domain/records/tripListItem';
import { PortalID } from '../../domain/vocabulary/bookingKinds';
import type { ChangeTable } from '../frame/createTripsReducer';

/** How many trips come at a time. */
export const DEFAULT_TRIPS_PAGE_SIZE = 5;
export const DEFAULT_INITIAL_PAGE_NUMBER = 1;
/** Whose trips are asked for. */
export const DEFAULT_PORTAL_LIST: readonly number[] = [PortalID.ZTR, PortalID.ZTR_CA];

/** An answer with one page of trips, or all pages so far. Its other fields stay as the service sent them. */
export type TripPages = {
  Trips?: TripListItem[];
  CanceledTripDetails?: TripListItem[];
  Count?: number;
};

type Types = Readonly<Record<'GET' | 'FETCH' | 'UPDATE' | 'SUCCESS' | 'FAILED' | 'RESET', string>>;

type PagedList<State> = {
  /** What the slice's fields begin with. */
  name: 'upcoming' | 'cancelled';
  types: Types;
  /** Where an answer holds its trips. */
  key: 'Trips' | 'CanceledTripDetails';
  init: State;
  /** What a later page changes beside the trips. */
  later?: (page: TripPages) => TripPages;
};

/**
 * A list that grows page by page. Only pages with trips count, so the next one to ask for is the count and one; a page
 * that is there already changes nothing, however often it comes, unless the list begins anew with it. What is there
 * outlives a failure: without a signal it may be the only way to a trip.
 */
export function pagedList<State extends object>({ name, types, key, init, later }: PagedList<State>) {
  const [trips, page, loader, error] = [`${name}Trips`, `${name}Page`, `${name}Loader`, `${name}Error`];
  const reset = () => init;
  const settled = { [loader]: false, [error]: undefined };

  const table: ChangeTable<Record<string, unknown>> = {
    [types.GET]: ({ payload }) => ({ isLaterPage: (payload?.pageNumber ?? 1) > 1 }),
    [types.FETCH]: () => ({ [loader]: true, [error]: undefined }),
    [types.UPDATE]: (payload, state) => {
      const count = payload.isAnew ? 0 : Number(state[page] ?? 0);
      if (payload.pageNumber <= count) return settled;
      const held = payload.isAnew ? undefined : (state[trips] as TripPages | undefined);
      const answer: TripPages = payload[trips] ?? {};
      const added = answer[key] ?? [];
      return {
        [trips]: held ? { ...held, [key]: [...(held[key] ?? []), ...added], ...later?.(answer) } : answer,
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
