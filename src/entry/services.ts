import { addAttribute, addEventScopeProp, logEvent } from '../flight/analytics/logEvent';
import { initApiClient } from '../flight/analytics/profileClient';
import { parseDeeplink } from '../flight/app/clientHandler/searchLinks';
import { storeFront } from '../flight/app/storeFront';
import { getAncillaryData } from '../flight/checkout/payment/getAncillaryData';
import { getPaxDataFromStorage } from '../flight/checkout/travellers/paxStorage';
import { getSeniorPaxTollFreeNumber } from '../flight/checkout/travellers/supportNumber';
import type { ServiceTable } from '../flight/config/appServices';
import { ModifySearch } from '../flight/listing/screen/header/ModifySearch';
import { SearchingLoader } from '../flight/listing/screen/loaders/SearchingLoader';
import { callListing } from '../flight/listing/search/initListing';
import { signUp } from '../flight/listing/signUp';
import { updateCulture } from '../flight/ui/platformValues';
import { updatePortalStyles } from '../flight/ui/skins/airSkin';
import { updatePortalStyles as updateWidgetStyles } from '../flight/ui/skins/widgetSkin';
import { spinner } from '../flight/ui/spinner';
import { setProfileSettings } from '../flight/webcommon/login/profileSettings';
import { initApiClient as initWidgetClient } from '../search/client/widgetClient';

/** What lower modules ask of higher ones; `AppServices` tells what each is. An import runs when it is first used. */
export const services: ServiceTable = {
  store: () => storeFront,
  updateCulture: () => updateCulture,
  updatePortalStyles: () => updatePortalStyles,
  updateWidgetStyles: () => updateWidgetStyles,
  initApiClient: () => initApiClient,
  initWidgetClient: () => initWidgetClient,
  setProfileSettings: () => setProfileSettings,
  spinner: () => spinner,
  addAttribute: () => addAttribute,
  addEventScopeProp: () => addEventScopeProp,
  logEvent: () => logEvent,
  getRedemptionData: () => undefined,
  getAncillaryData: () => getAncillaryData,
  checkSeatMapAvailability: () => undefined,
  getAmenities: () => undefined,
  getSeniorPaxTollFreeNumber: () => getSeniorPaxTollFreeNumber,
  getHotelAddonAvailabilty: () => undefined,
  getPaxDataFromStorage: () => getPaxDataFromStorage,
  clearAll: () => undefined,
  sendScreenOnBooking: () => undefined,

  ModifySearch: () => ModifySearch,
  NetworkDetector: () => undefined,
  RiskifiedLoader: () => undefined,
  AnimateRoute: () => undefined,
  FilterScreen: () => undefined,
  SearchingLoader: () => SearchingLoader,
  parseDeeplink: () => parseDeeplink,
  callListing: () => callListing,
  signUp: () => signUp,
};
