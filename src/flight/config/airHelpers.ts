import * as expiringStorage from './helpers/expiringStorage';
import * as formatting from './helpers/formatting';
import * as itinerary from './helpers/itinerary';
import * as links from './helpers/links';
import * as listingHelpers from './helpers/listingHelpers';
import * as listingReports from './helpers/listingReports';
import { getMonthList } from './helpers/monthList';
import * as payLater from './helpers/payLater';
import * as payOverTime from './helpers/payOverTime';
import * as portalRules from './helpers/portalRules';
import * as segments from './helpers/userSegments';
import * as viewedContracts from './helpers/viewedContracts';

export * from './helpers/expiringStorage';
export * from './helpers/formatting';
export * from './helpers/itinerary';
export * from './helpers/links';
export * from './helpers/listingHelpers';
export * from './helpers/listingReports';
export * from './helpers/monthList';
export * from './helpers/payLater';
export * from './helpers/payOverTime';
export * from './helpers/portalRules';
export * from './helpers/userSegments';
export * from './helpers/viewedContracts';

/** The general helpers of the flight screens as one record. */
export const airHelpers = {
  ...viewedContracts,
  ...expiringStorage,
  ...segments,
  ...links,
  ...portalRules,
  ...itinerary,
  ...formatting,
  getMonthList,
  ...listingHelpers,
  ...listingReports,
  ...payOverTime,
  ...payLater,
};
