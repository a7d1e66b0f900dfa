import { afterBookingEvents } from './events/afterBookingEvents';
import { checkoutEvents } from './events/checkoutEvents';
import { listingEvents } from './events/listingEvents';
import { shellEvents } from './events/shellEvents';

/**
 * The flight app's events by name, for `logEvent`. Copy an event before changing it, because changes to the shared
 * object affect all later uses. Events without an action get it from the caller.
 */
export const analyticsEvents = { ...shellEvents, ...listingEvents, ...checkoutEvents, ...afterBookingEvents };
