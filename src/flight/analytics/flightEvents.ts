import { afterBookingEvents } from './events/afterBookingEvents';
import { checkoutEvents } from './events/checkoutEvents';
import { listingEvents } from './events/listingEvents';
import { shellEvents } from './events/shellEvents';

/**
 * The flight app's events by name, for `logEvent`. Copy a record to change it: what is set on a record itself
 * stays for every later use. Events without an action get theirs from the caller.
 */
export const analyticsEvents = { ...shellEvents, ...listingEvents, ...checkoutEvents, ...afterBookingEvents };
