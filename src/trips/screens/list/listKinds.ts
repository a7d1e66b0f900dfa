import type { TripListAnswer } from '../../domain/booking/tripLists';
import type { TripsState } from '../../domain/state/tripsState';
import { DEFAULT_TRIPS_PAGE_SIZE } from '../../services/lists/pagedList';
import type { ListCallback, ListRequest } from '../../services/lists/tripListActions';
import {
  callCancelledTrips,
  callCompletedTrips,
  callUpcomingTrips,
} from '../../services/lists/tripListCalls';
import * as read from '../../services/lists/tripListSelectors';
import { listTabs } from '../../shell/header/listTabs';
import type { ListType } from './card/cardState';
import { showsOtherPortals } from './regions';

type Texts = typeof globalThis.iLn.SelfServeResources;
type Selector<Value> = (state: TripsState) => Value;

type ListSelectors = {
  trips: Selector<TripListAnswer>;
  loader: Selector<boolean | undefined>;
  error: Selector<string | undefined>;
  /**
   * Number of loaded pages. `lastPageCount` is the number of trips on the last one. A list without pages has neither.
   */
  page?: Selector<number | undefined>;
  lastPageCount?: Selector<number | undefined>;
  /** Whether the last request was for a further page, not for a reload of the list. */
  isLaterPage?: Selector<boolean | undefined>;
};

export type ListKind = {
  id: string;
  type: ListType;
  /** Name in page analytics. */
  gaTab: string;
  title: (texts: Texts) => string;
  none: (texts: Texts) => string;
  failed: (texts: Texts) => string;
  load: (payload?: ListRequest, callback?: ListCallback) => void;
  selectors: () => ListSelectors;
};

const ownUpcoming: ListSelectors = {
  trips: read.getUpComingTripsSelector,
  loader: read.getUpComingLoaderSelector,
  error: read.getUpComingErrorSelector,
  page: read.getUpComingPageSelector,
  lastPageCount: read.getUpComingTripsLastPageCountSelector,
  isLaterPage: read.getUpComingIsLaterPageSelector,
};
const allUpcoming: ListSelectors = {
  trips: read.getUpComingTripsV2Selector,
  loader: read.getUpComingLoaderV2Selector,
  error: read.getUpComingErrorV2Selector,
  page: read.getUpComingPageV2Selector,
  lastPageCount: read.getUpComingTripsLastPageCountV2Selector,
  isLaterPage: read.getUpComingIsLaterPageV2Selector,
};
const completed: ListSelectors = {
  trips: read.getCompletedTripsSelector,
  loader: read.getCompletedLoaderSelector,
  error: read.getCompletedErrorSelector,
};
const cancelled: ListSelectors = {
  trips: read.getCancelledTripsSelector,
  loader: read.getCancelledLoaderSelector,
  error: read.getCancelledErrorSelector,
  page: read.getCancelledPageSelector,
  lastPageCount: read.getCancelledTripsLastPageCountSelector,
  isLaterPage: read.getCancelledIsLaterPageSelector,
};

const kinds: Readonly<Record<ListType, Omit<ListKind, 'id' | 'type' | 'title'>>> = {
  UPCOMING: {
    gaTab: 'upcmg',
    none: ({ FallbackForNoUpcomingTrips }) => FallbackForNoUpcomingTrips,
    failed: ({ FallbackForUpcomingTripsFailure }) => FallbackForUpcomingTripsFailure,
    load: callUpcomingTrips,
    selectors: () => (showsOtherPortals() ? allUpcoming : ownUpcoming),
  },
  COMPLETED: {
    gaTab: 'cmpltd',
    none: ({ FallbackForNoCompletedTrips }) => FallbackForNoCompletedTrips,
    failed: ({ FallbackForCompletedTripsFailure }) => FallbackForCompletedTripsFailure,
    load: callCompletedTrips,
    selectors: () => completed,
  },
  CANCELLED: {
    gaTab: 'cnclld',
    none: ({ FallbackForNoCancelledTrips }) => FallbackForNoCancelledTrips,
    failed: ({ FallbackForCancelledTripsFailure }) => FallbackForCancelledTripsFailure,
    load: callCancelledTrips,
    selectors: () => cancelled,
  },
};

/** In the order in which they are shown. */
export const listKinds: readonly ListKind[] = listTabs.map((tab) => ({ ...tab, ...kinds[tab.type] }));

/** A page that is not full was the last one. */
export const hasNextPage = (lastPageCount = 0): boolean => lastPageCount >= DEFAULT_TRIPS_PAGE_SIZE;
