import * as formatting from './helpers/formatting';
import * as itinerary from './helpers/itinerary';
import * as links from './helpers/links';
import * as payOverTime from './helpers/payOverTime';
import * as portalRules from './helpers/portalRules';
import * as segments from './helpers/userSegments';
import * as viewedContracts from './helpers/viewedContracts';

export * from './helpers/formatting';
export * from './helpers/itinerary';
export * from './helpers/links';
export * from './helpers/payOverTime';
export * from './helpers/portalRules';
export * from './helpers/userSegments';
export * from './helpers/viewedContracts';

/** The general helpers of the flight screens as one record. */
export const airHelpers = {
  ...viewedContracts,
  ...segments,
  ...links,
  ...portalRules,
  ...itinerary,
  ...formatting,
  ...payOverTime,
};
