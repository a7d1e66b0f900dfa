import { isBookingRemembered, rememberBooking } from '../state/rememberedBookings';

const KEY = 'sit-together';

/** The traveller has declined seats side by side. Whether it could be noted. */
export const setNoThanksForSitTogetherModal = (guid: string): Promise<boolean> => rememberBooking(KEY, guid);

/** Whether not to ask again. */
export const checkNoThanksForSitTogetherModal = (guid: string): Promise<boolean> =>
  isBookingRemembered(KEY, guid);
