import { fieldsOf } from '../../domain/state/tripsSelectors';

const card = fieldsOf('UpcomingBookingCardReducer');
export const getUpcomingConfirmationSelector = card('upcomingConfirmationTrip');
