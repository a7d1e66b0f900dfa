import { isBookingRemembered, rememberBooking } from '../state/rememberedBookings';

const KEY = 'sit-together';

/** Remembers that the traveller declined seats side by side. Resolves to the result of `rememberBooking`. */
export const setNoThanksForSitTogetherModal = (guid: string): Promise<boolean> => rememberBooking(KEY, guid);

export const checkNoThanksForSitTogetherModal = (guid: string): Promise<boolean> =>
  isBookingRemembered(KEY, guid);
