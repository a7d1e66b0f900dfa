import { bagsStillSold, seatsStillSold } from '../../domain/offers/flownFlights';
import { stillSold } from '../../domain/state/stillSold';
import { fieldsOf } from '../../domain/state/tripsSelectors';

const card = fieldsOf('UpcomingBookingCardReducer');
export const getUpcomingConfirmationSelector = card('upcomingConfirmationTrip');
export const getUpcomingConfirmationLoaderSelector = card('upcomingConfirmationLoader');
export const getUpcomingSeatMapSelector = stillSold(
  card('upcomingSeatMap'),
  getUpcomingConfirmationSelector,
  seatsStillSold,
);
export const getUpcomingSeatMapLoaderSelector = card('upcomingSeatMapLoader');
export const getUpcomingBaggageDataSelector = stillSold(
  card('upcomingBaggageData'),
  getUpcomingConfirmationSelector,
  bagsStillSold,
);
export const getUpcomingBaggageDataLoaderSelector = card('upcomingBaggageDataLoader');
export const getUpcomingPropensityReferenceSelector = card('upcomingPropensityReference');
/** Logged events of the home screen's card. The open booking has its own list. */
export const getLoggedEventsSelector = card('loggedEvents');
