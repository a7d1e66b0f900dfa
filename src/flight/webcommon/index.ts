import { gtmSnippets } from './createGtmSnippets';
import { createWebCommon } from './createWebCommon';
import { helpers } from './helpers';
import { createGA4EventLog } from './login/ga4Logger';
import { loginHelpers } from './login/loginHelpers';
import { airConstants } from './siteConstants';

const library = createWebCommon({
  constants: airConstants,
  helpers,
  searchRules: { airportTransfer: true, needsNight: true },
  gtmSnippets,
  loginHelpers,
});

/**
 * Main instance of the library, for the web site and other apps. Code in this app imports functions from their own
 * modules instead.
 */
export const webCommon = library.index;
export const webCommonInternal = library.internalIndex;

export const logGA4Event = createGA4EventLog();

export default webCommon;
