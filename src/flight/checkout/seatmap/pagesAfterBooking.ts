import { airHistory } from '../../config/airHistory';

const isAt = (page: string) => airHistory.location.pathname.toLowerCase().includes(page);

/** Right after the booking, seats can still be bought on this page … */
export const isAtBookingNext = (): boolean => isAt('bookingnext');
/** … and later on this one. */
export const isAtConfirmationSeatMap = (): boolean => isAt('confirmationseatmap');
