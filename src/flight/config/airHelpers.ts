import * as formatting from './helpers/formatting';
import * as itinerary from './helpers/itinerary';
import * as links from './helpers/links';
import * as payOverTime from './helpers/payOverTime';
import * as portalTests from './helpers/portalTests';
import * as segments from './helpers/segments';
import * as viewedContracts from './helpers/viewedContracts';

export * from './helpers/formatting';
export * from './helpers/itinerary';
export * from './helpers/links';
export * from './helpers/payOverTime';
export * from './helpers/portalTests';
export * from './helpers/segments';
export * from './helpers/viewedContracts';

/** The general helpers of the flight screens as one record. */
export const airHelpers = {
  ...viewedContracts,
  ...segments,
  ...links,
  ...portalTests,
  ...itinerary,
  ...formatting,
  ...payOverTime,
};
