import { addAttribute, addEventScopeProp, logEvent } from '../flight/analytics/logEvent';
import { initApiClient } from '../flight/analytics/profileClient';
import { parseDeeplink } from '../flight/app/clientHandler/searchLinks';
import { storeFront } from '../flight/app/storeFront';
import { RiskifiedLoader } from '../flight/checkout/fraud/RiskifiedLoader';
import { getAmenities } from '../flight/checkout/getAmenities';
import { getHotelAddonAvailabilty } from '../flight/checkout/hotel/hotelChoice';
import { AnimateRoute } from '../flight/checkout/outcome/frame/AnimateRoute';
import { NetworkDetector } from '../flight/checkout/outcome/frame/NetworkDetector';
import { sendScreenOnBooking } from '../flight/checkout/outcome/pictures/sendScreenOnBooking';
import { getAncillaryData } from '../flight/checkout/payment/getAncillaryData';
import { getRedemptionData } from '../flight/checkout/price/redemptionFlow';
import { clearAll } from '../flight/checkout/seatmap/seatChoice';
import { checkSeatMapAvailability } from '../flight/checkout/seatmap/updateSeatMap';
import { getPaxDataFromStorage } from '../flight/checkout/travellers/paxStorage';
import { getSeniorPaxTollFreeNumber } from '../flight/checkout/travellers/supportNumber';
import type { ServiceTable } from '../flight/config/appServices';
import { FilterScreen } from '../flight/filters/FilterScreen';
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
  getRedemptionData: () => getRedemptionData,
  getAncillaryData: () => getAncillaryData,
  checkSeatMapAvailability: () => checkSeatMapAvailability,
  getAmenities: () => getAmenities,
  getSeniorPaxTollFreeNumber: () => getSeniorPaxTollFreeNumber,
  getHotelAddonAvailabilty: () => getHotelAddonAvailabilty,
  getPaxDataFromStorage: () => getPaxDataFromStorage,
  clearAll: () => clearAll,
  sendScreenOnBooking: () => sendScreenOnBooking,

  ModifySearch: () => ModifySearch,
  NetworkDetector: () => NetworkDetector,
  RiskifiedLoader: () => RiskifiedLoader,
  AnimateRoute: () => AnimateRoute,
  FilterScreen: () => FilterScreen,
  SearchingLoader: () => SearchingLoader,
  parseDeeplink: () => parseDeeplink,
  callListing: () => callListing,
  signUp: () => signUp,
};
