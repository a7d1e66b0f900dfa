import * as formatting from './helpers/formatting';
import * as itinerary from './helpers/itinerary';
import * as links from './helpers/links';
import { getMonthList } from './helpers/monthList';
import * as payOverTime from './helpers/payOverTime';
import * as portalRules from './helpers/portalRules';
import * as listingHelpers from './helpers/siteListing';
import * as payLater from './helpers/sitePayLater';
import * as listingReports from './helpers/siteReports';
import * as expiringStorage from './helpers/siteStorage';
import * as advisories from './helpers/travelAdvisories';
import * as segments from './helpers/userSegments';
import * as viewedContracts from './helpers/viewedContracts';

export * from './helpers/formatting';
export * from './helpers/itinerary';
export * from './helpers/links';
export * from './helpers/monthList';
export * from './helpers/payOverTime';
export * from './helpers/portalRules';
export * from './helpers/siteListing';
export * from './helpers/sitePayLater';
export * from './helpers/siteReports';
export * from './helpers/siteStorage';
export * from './helpers/travelAdvisories';
export * from './helpers/userSegments';
export * from './helpers/viewedContracts';

export const airHelpers = {
  ...viewedContracts,
  ...expiringStorage,
  ...segments,
  ...links,
  ...portalRules,
  ...itinerary,
  ...advisories,
  ...formatting,
  getMonthList,
  ...listingHelpers,
  ...listingReports,
  ...payOverTime,
  ...payLater,
};
