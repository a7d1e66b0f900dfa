import { fieldsOf } from '../../domain/state/tripsSelectors';

const upcoming = fieldsOf('UpComingReducer');
export const getUpComingTripsSelector = upcoming('upcomingTrips');
export const getUpComingTripsLastPageCountSelector = upcoming('lastPageCount');
export const getUpComingPageSelector = upcoming('upcomingPage');
export const getUpComingIsLaterPageSelector = upcoming('isLaterPage');
export const getUpComingLoaderSelector = upcoming('upcomingLoader');
export const getUpComingErrorSelector = upcoming('upcomingError');

/** Selectors for the list with the trips of several portals. */
const upcomingV2 = fieldsOf('UpComingReducerV2');
export const getUpComingTripsV2Selector = upcomingV2('upcomingTrips');
export const getUpComingTripsLastPageCountV2Selector = upcomingV2('lastPageCount');
export const getUpComingPageV2Selector = upcomingV2('upcomingPage');
export const getUpComingIsLaterPageV2Selector = upcomingV2('isLaterPage');
export const getUpComingLoaderV2Selector = upcomingV2('upcomingLoader');
export const getUpComingErrorV2Selector = upcomingV2('upcomingError');

const completed = fieldsOf('CompletedReducer');
export const getCompletedTripsSelector = completed('completedTrips');
export const getCompletedLoaderSelector = completed('completedLoader');
export const getCompletedErrorSelector = completed('completedError');

const cancelled = fieldsOf('CancelledReducer');
export const getCancelledTripsSelector = cancelled('cancelledTrips');
export const getCancelledTripsLastPageCountSelector = cancelled('lastPageCount');
export const getCancelledPageSelector = cancelled('cancelledPage');
export const getCancelledIsLaterPageSelector = cancelled('isLaterPage');
export const getCancelledLoaderSelector = cancelled('cancelledLoader');
export const getCancelledErrorSelector = cancelled('cancelledError');
