import { siteEvents } from './events/siteEvents';
import { analyticsEvents as appEvents } from './flightEvents';

/** The whole table: with what only the web site's pages report, so that the phone need not carry it. */
export const analyticsEvents = { ...appEvents, ...siteEvents };
