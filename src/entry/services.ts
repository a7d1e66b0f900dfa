import { addAttribute, addEventScopeProp, logEvent } from '../flight/analytics/logEvent';
import { initApiClient } from '../flight/analytics/profileClient';
import { parseDeeplink } from '../flight/app/links/searchLinks';
import { storeFront } from '../flight/app/storeFront';
import { getBookingMidscreenData } from '../flight/checkout/outcome/askForStatus';
import { wantCard } from '../flight/checkout/outcome/cardsWanted';
import { followLeft } from '../flight/checkout/outcome/followBooking';
import { rejectRebook } from '../flight/checkout/outcome/waysFromWait';
import { getRedemptionData } from '../flight/checkout/price/points/pointsOffered';
import { clearAll } from '../flight/checkout/seatmap/seatChoice';
import type { ServiceTable } from '../flight/config/appServices';
import { updatePortalStyles } from '../flight/ui/skins/airSkin';
import { spinner } from '../flight/ui/spinner';
import { setProfileSettings } from '../flight/webcommon/login/profileSettings';
import { initApiClient as initWidgetClient } from '../search/client/widgetClient';
import { updatePortalStyles as updateWidgetStyles } from '../search/skins/widgetSkin';

/** What lower modules ask of higher ones; `AppServices` tells what each is. An import runs when it is first used. */
export const services: ServiceTable = {
  store: () => storeFront,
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
  followBooking: () => followLeft,
  wantCard: () => wantCard,
  parseDeeplink: () => parseDeeplink,
};
