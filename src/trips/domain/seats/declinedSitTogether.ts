import { isBookingRemembered, rememberBooking } from '../state/rememberedBookings';

const KEY = 'sit-together';

/** Remembers that the traveller declined seats side by side. Resolves to false if that could not be saved. */
export const setNoThanksForSitTogetherModal = (guid: string): Promise<boolean> => rememberBooking(KEY, guid);

export const checkNoThanksForSitTogetherModal = (guid: string): Promise<boolean> =>
  isBookingRemembered(KEY, guid);
