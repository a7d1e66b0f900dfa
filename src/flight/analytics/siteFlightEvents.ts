import { siteEvents } from './events/siteEvents';
import { analyticsEvents as appEvents } from './flightEvents';

/**
 * All events, including those that only the web site reports. Kept in a separate module so that the phone does not load
 * them.
 */
export const analyticsEvents = { ...appEvents, ...siteEvents };
