import type { TripListAnswer } from '../../domain/booking/tripLists';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';

export const UpComingActionTypes = {
  GET: 'GET_UPCOMING_TRIPS',
  FETCH: 'FETCH_UPCOMING_TRIPS',
  UPDATE: 'UPDATE_UPCOMING_TRIPS',
  SUCCESS: 'UPCOMING_TRIPS_SUCCESS',
  FAILED: 'FAILED_UPCOMING_TRIPS',
  RESET: 'RESET_UPCOMING_TRIPS',
} as const;

/** For the list with the upcoming trips of several portals. */
export const UpComingActionTypesV2 = {
  GET: 'GET_UPCOMING_TRIPS_V2',
  FETCH: 'FETCH_UPCOMING_TRIPS_V2',
  UPDATE: 'UPDATE_UPCOMING_TRIPS_V2',
  SUCCESS: 'UPCOMING_TRIPS_SUCCESS_V2',
  FAILED: 'FAILED_UPCOMING_TRIPS_V2',
  RESET: 'RESET_UPCOMING_TRIPS_V2',
} as const;

export const CancelledActionTypes = {
  GET: 'GET_CANCELLED_TRIPS',
  FETCH: 'FETCH_CANCELLED_TRIPS',
  UPDATE: 'UPDATE_CANCELLED_TRIPS',
  SUCCESS: 'CANCELLED_TRIPS_SUCCESS',
  FAILED: 'FAILED_CANCELLED_TRIPS',
  RESET: 'RESET_CANCELLED_TRIPS',
} as const;

export const CompletedActionTypes = {
  GET: 'GET_COMPLETED_TRIPS',
  FETCH: 'FETCH_COMPLETED_TRIPS',
  UPDATE: 'UPDATE_COMPLETED_TRIPS',
  FAILED: 'FAILED_COMPLETED_TRIPS',
  RESET: 'RESET_COMPLETED_TRIPS',
} as const;

export const TripsActionTypes = { GET_TRIPS: 'GET_TRIPS' } as const;

/** By default, requests the first page in the usual size. */
export type ListRequest = {
  pageNumber?: number;
  pageSize?: number;
  /**
   * Id of the list on the screen. If it is set, a response with upcoming or cancelled trips is ignored unless it
   * belongs to this list.
   */
  activeTabId?: string;
  portalList?: readonly number[];
  /** The response replaces the loaded trips. */
  isReload?: boolean;
};

export type ListCallback = AnswerCallback<TripListAnswer>;

export const getUpComingTrips = (callback?: ListCallback, payload: ListRequest = {}) =>
  requestAction(UpComingActionTypes.GET, payload, callback);
export const updateUpcomingTrips = (upcomingTrips: unknown) => ({
  type: UpComingActionTypes.UPDATE,
  payload: { upcomingTrips },
});
export const resetUpcomingTrips = () => ({ type: UpComingActionTypes.RESET, payload: {} });

export const getUpComingTripsV2 = (callback?: ListCallback, payload: ListRequest = {}) =>
  requestAction(UpComingActionTypesV2.GET, payload, callback);
export const updateUpcomingTripsV2 = (upcomingTrips: unknown) => ({
  type: UpComingActionTypesV2.UPDATE,
  payload: { upcomingTrips },
});
export const resetUpcomingTripsV2 = () => ({ type: UpComingActionTypesV2.RESET, payload: {} });

export const getCompletedTrips = (payload?: ListRequest, callback?: ListCallback) =>
  requestAction(CompletedActionTypes.GET, payload, callback);
export const resetCompletedTrips = () => ({ type: CompletedActionTypes.RESET, payload: {} });

export const getCancelledTrips = (payload?: ListRequest, callback?: ListCallback) =>
  requestAction(CancelledActionTypes.GET, payload, callback);
export const resetCancelledTrips = () => ({ type: CancelledActionTypes.RESET, payload: {} });
