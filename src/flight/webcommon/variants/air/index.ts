import { airConstants } from '../../../config/options';
import { gtmSnippets } from '../../createGtmSnippets';
import { createLoginHelpers } from '../../createLoginHelpers';
import { createWebCommon } from '../../createWebCommon';
import { flightValidation } from '../../flightValidation';
import { helpers } from '../../helpers';
import { createGA4EventLog } from '../../login/ga4Logger';
import { loginProfiles } from '../../login/profiles';

const library = createWebCommon({
  constants: airConstants,
  helpers,
  searchRules: { airportTransfer: true, needsNight: true },
  gtmSnippets,
  loginHelpers: createLoginHelpers(loginProfiles.air, { trackCommonEvent: gtmSnippets.TrackGACommonEvent }),
  flightValidation,
});

/**
 * Instance of the library for the web site's flight pages. It uses the same `flightValidation` as this app's search
 * form, which sets the messages.
 */
export const webCommonAir = library.index;
export const webCommonAirInternal = library.internalIndex;

export const { validateFromAndToFields } = webCommonAir.validateFlightSearchDetails;
export const { TIME_VALUES } = airConstants;

export const logGA4Event = createGA4EventLog();

export default webCommonAir;
