import { fieldsOf } from '../../domain/state/tripsSelectors';

const card = fieldsOf('UpcomingBookingCardReducer');
export const getUpcomingConfirmationSelector = card('upcomingConfirmationTrip');
export const getUpcomingConfirmationLoaderSelector = card('upcomingConfirmationLoader');
export const getUpcomingSeatMapSelector = card('upcomingSeatMap');
export const getUpcomingSeatMapLoaderSelector = card('upcomingSeatMapLoader');
export const getUpcomingBaggageDataSelector = card('upcomingBaggageData');
export const getUpcomingBaggageDataLoaderSelector = card('upcomingBaggageDataLoader');
export const getUpcomingPropensityReferenceSelector = card('upcomingPropensityReference');
/** Of the card; the open booking has such a list too. */
export const getLoggedEventsSelector = card('loggedEvents');
