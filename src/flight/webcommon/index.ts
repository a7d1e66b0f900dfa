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

/** Instance of the library for thunks, services and shared modules. Screens use the one in `variants/air`. */
export const webCommon = library.index;
export const webCommonInternal = library.internalIndex;

export const logGA4Event = createGA4EventLog();

export default webCommon;
