import { addAttribute, addEventScopeProp, logEvent } from '../flight/analytics/logEvent';
import { initApiClient } from '../flight/analytics/profileClient';
import { store } from '../flight/app/store';
import type { ServiceTable } from '../flight/config/appServices';
import { updateCulture } from '../flight/ui/platformValues';
import { updatePortalStyles } from '../flight/ui/skins/airSkin';
import { updatePortalStyles as updateWidgetStyles } from '../flight/ui/skins/widgetSkin';
import { spinner } from '../flight/ui/spinner';
import { setProfileSettings } from '../flight/webcommon/login/profileSettings';
import { HomePage } from '../flight/widget/HomePage';
import { initApiClient as initWidgetClient } from '../search/client/widgetClient';

/** What lower modules ask of higher ones; `AppServices` tells what each is. An import runs when it is first used. */
export const services: ServiceTable = {
  store: () => store,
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

  ModifySearch: () => HomePage,
  NetworkDetector: () => undefined,
  RiskifiedLoader: () => undefined,
  AnimateRoute: () => undefined,
  SearchingLoader: () => undefined,
  callListing: () => undefined,
  signUp: () => undefined,
};
