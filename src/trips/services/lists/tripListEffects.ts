import { call, put } from 'redux-saga/effects';
import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { takeLatest } from '../../../kit/store/guardedRuns';
import type { TripListAnswer } from '../../domain/booking/tripLists';
import { Id } from '../../shell/elementIds';
import { createRequestEffect, type EffectInput, type RequestRow } from '../frame/createRequestEffect';
import { endedBy } from '../frame/endedBy';
import { DEFAULT_INITIAL_PAGE_NUMBER, DEFAULT_PORTAL_LIST, DEFAULT_TRIPS_PAGE_SIZE } from './pagedList';
import {
  CancelledActionTypes,
  CompletedActionTypes,
  type ListRequest,
  TripsActionTypes,
  UpComingActionTypes,
  UpComingActionTypesV2,
} from './tripListActions';
import {
  FilterType,
  getFilteredCancelledTrips,
  getFilteredCompletedTrips,
  getFilteredUpcomingTrips,
  ProductType,
} from './tripListFilters';

const upcomingBase = () => {
  const { KESTROVA_V1, KESTROVA_V4 } = getBaseUrls();
  const settings = globalThis.torvikSetting?.ServiceModeConfigurationSettings;
  return settings?.EnableUpcomingTripsListingEndpointV4 ? KESTROVA_V4 : KESTROVA_V1;
};

const pageOf = ({ pageNumber }: ListRequest) => pageNumber || DEFAULT_INITIAL_PAGE_NUMBER;

/** Returns the paging part of the query. The services spell the key of the page number differently. */
const pageQuery = (request: ListRequest, pageKey = 'PageNumber') =>
  `Type=${ProductType.All}&PageSize=${request.pageSize || DEFAULT_TRIPS_PAGE_SIZE}&${pageKey}=${pageOf(request)}`;

const portalQuery = ({ portalList = DEFAULT_PORTAL_LIST }: ListRequest) =>
  `&PortalList=${encodeURIComponent(portalList.join())}`;

type ListRow = RequestRow<ListRequest, TripListAnswer>;

/**
 * Treats a response without the list, such as an error with a body, as a failure. Otherwise the traveller would read
 * that there are no trips.
 */
const inList = (key: 'Trips' | 'CanceledTripDetails'): Pick<ListRow, 'readOptions' | 'isFailure'> => ({
  readOptions: { lists: [key] },
  isFailure: ({ response }) => !(response && key in response),
});

/** Ignores the response if the request names another list as the one on the screen. */
const forAnotherTab =
  (tab: string, type: string) =>
  ({ activeTabId }: ListRequest) =>
    activeTabId && activeTabId !== tab ? { type, payload: {} } : undefined;

const upcomingRow = (types: typeof UpComingActionTypes | typeof UpComingActionTypesV2) => ({
  start: types.FETCH,
  needsSession: true,
  actionsIfOutdated: forAnotherTab(Id.UPCOMING_TRIP_LIST, types.SUCCESS),
  empty: [],
  ...inList('Trips'),
  noAnswerError: 'Cannot get upcoming trips at the moment.',
  done: ((answer, request, { response }) => {
    const Trips = getFilteredUpcomingTrips(answer);
    const page = {
      upcomingTrips: { ...answer, Trips },
      pageNumber: pageOf(request),
      lastPageCount: Trips.length,
    };
    const { isReload } = request;
    return { type: types.UPDATE, payload: { ...(response ? page : { upcomingTrips: [] }), isReload } };
  }) satisfies ListRow['done'],
  failed: types.FAILED,
  defaultError: 'Upcoming API failure.',
});

export const GetUpComingTrips = createRequestEffect<ListRequest, TripListAnswer>({
  ...upcomingRow(UpComingActionTypes),
  call: (request) => ({ method: 'POST', url: `${upcomingBase()}/trips/upcoming?${pageQuery(request)}` }),
  result: 'UPCOMING_API_RESULT',
  error: 'UPCOMING_API_ERROR',
});

export const GetUpComingTripsV2 = createRequestEffect<ListRequest, TripListAnswer>({
  ...upcomingRow(UpComingActionTypesV2),
  call: (request) => ({
    method: 'POST',
    url: `${upcomingBase()}/Trips/GetAllUpcomingBookingsPaginated?${pageQuery(request)}${portalQuery(request)}`,
  }),
  result: 'UPCOMING_API_V2_RESULT',
  error: 'UPCOMING_API_V2_ERROR',
});

export const GetCancelledTrips = createRequestEffect<ListRequest, TripListAnswer>({
  start: CancelledActionTypes.FETCH,
  needsSession: true,
  call: (request) => ({
    method: 'POST',
    url: `${getBaseUrls().KESTROVA_V1}/trips/canceled?${pageQuery(request, 'pageNumber')}`,
  }),
  actionsIfOutdated: forAnotherTab(Id.CANCELLED_TRIP_LIST, CancelledActionTypes.SUCCESS),
  result: 'CANCELLED_API_RESULT',
  error: 'CANCELLED_API_ERROR',
  empty: [],
  ...inList('CanceledTripDetails'),
  noAnswerError: 'Cannot get cancelled trips at the moment.',
  done: (answer, request, { response }) => {
    const CanceledTripDetails = getFilteredCancelledTrips(answer);
    const page = { pageNumber: pageOf(request), lastPageCount: CanceledTripDetails.length };
    const cancelledTrips = { ...answer, CanceledTripDetails };
    return {
      type: CancelledActionTypes.UPDATE,
      payload: { cancelledTrips, ...(response ? page : {}), isReload: request.isReload },
    };
  },
  failed: CancelledActionTypes.FAILED,
  defaultError: 'Cancelled API failure.',
});

export const GetCompletedTrips = createRequestEffect<ListRequest, TripListAnswer>({
  start: CompletedActionTypes.FETCH,
  needsSession: true,
  call: () => ({ url: `${getBaseUrls().KESTROVA_V1}/Trips/CompletedTrips` }),
  result: 'COMPLETED_API_RESULT',
  error: 'COMPLETED_API_ERROR',
  empty: [],
  isFailure: ({ response }) => !Array.isArray(response),
  noAnswerError: 'Cannot get completed trips at the moment.',
  done: (answer) => ({
    type: CompletedActionTypes.UPDATE,
    payload: { completedTrips: getFilteredCompletedTrips(answer, FilterType.NONE) },
  }),
  failed: CompletedActionTypes.FAILED,
  defaultError: 'Completed API failure.',
});

/** Loads all three lists, one after the other. The callback runs once for each list. */
export function* GetTrips(action: EffectInput<ListRequest, TripListAnswer>) {
  if (!action.payload) return;
  for (const { FETCH } of [UpComingActionTypes, CompletedActionTypes, CancelledActionTypes])
    yield put({ type: FETCH, payload: {} });
  yield call(GetUpComingTrips, action);
  yield call(GetCompletedTrips, action);
  yield call(GetCancelledTrips, action);
}

const untilReset = (effect: (action: EffectInput<ListRequest, TripListAnswer>) => Generator) =>
  endedBy('RESET_TRIPS', effect);

export function* UpComingTripSaga() {
  yield takeLatest(UpComingActionTypes.GET, untilReset(GetUpComingTrips));
}
export function* UpComingTripSagaV2() {
  yield takeLatest(UpComingActionTypesV2.GET, untilReset(GetUpComingTripsV2));
}
export function* CancelledTripSaga() {
  yield takeLatest(CancelledActionTypes.GET, untilReset(GetCancelledTrips));
}
export function* CompletedTripSaga() {
  yield takeLatest(CompletedActionTypes.GET, untilReset(GetCompletedTrips));
}
export function* TripsSaga() {
  yield takeLatest(TripsActionTypes.GET_TRIPS, untilReset(GetTrips));
}
