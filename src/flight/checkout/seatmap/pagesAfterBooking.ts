import { airHistory } from '../../config/airHistory';

const isAt = (page: string) => airHistory.location.pathname.toLowerCase().includes(page);

/** True on the page right after the booking, where seats can still be bought. */
export const isAtBookingNext = (): boolean => isAt('bookingnext');
/** True on the page where seats can be bought later. */
export const isAtConfirmationSeatMap = (): boolean => isAt('confirmationseatmap');
