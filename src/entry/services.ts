import { addAttribute, addEventScopeProp, logEvent } from '../flight/analytics/logEvent';
import { initApiClient } from '../flight/analytics/profileClient';
import { deferredStore } from '../flight/app/deferredStore';
import { parseDeeplink } from '../flight/app/links/searchLinks';
import { followBookingInBackground } from '../flight/checkout/outcome/followBooking';
import { getBookingMidscreenData } from '../flight/checkout/outcome/pollBookingStatus';
import { requestNewCard } from '../flight/checkout/outcome/unpaidBookings';
import { rejectRebook } from '../flight/checkout/outcome/waitRedirections';
import { getRedemptionData } from '../flight/checkout/price/points/pointsOffered';
import { clearAll } from '../flight/checkout/seatmap/seatChoice';
import type { ServiceTable } from '../flight/config/appServices';
import { updatePortalStyles } from '../flight/ui/skins/airSkin';
import { spinner } from '../flight/ui/spinner';
import { setProfileSettings } from '../flight/webcommon/login/profileSettings';
import { initApiClient as initWidgetClient } from '../search/client/widgetClient';
import { updatePortalStyles as updateWidgetStyles } from '../search/skins/widgetSkin';

/**
 * Functions that lower-level modules need from higher-level ones, as described in `AppServices`. Imports are evaluated
 * on first use.
 */
export const services: ServiceTable = {
  store: () => deferredStore,
  updatePortalStyles: () => updatePortalStyles,
  updateWidgetStyles: () => updateWidgetStyles,
  initApiClient: () => initApiClient,
  initWidgetClient: () => initWidgetClient,
  setProfileSettings: () => setProfileSettings,
  spinner: () => spinner,
  addAttribute: () => addAttribute,
  addEventScopeProp: () => addEventScopeProp,
  logEvent: () => logEvent,
  getRedemptionData: () => getRedemptionData,
  clearSeats: () => clearAll,
  rejectRebook: () => rejectRebook,
  waitForBooking: () => getBookingMidscreenData,
  followBooking: () => followBookingInBackground,
  requestNewCard: () => requestNewCard,
  parseDeeplink: () => parseDeeplink,
};
