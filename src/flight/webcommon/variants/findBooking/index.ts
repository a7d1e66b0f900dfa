import { createGtmSnippets } from '../../createGtmSnippets';
import { createWebCommon } from '../../createWebCommon';
import { commonHelpers } from '../../helpers';
import { loginProfiles } from '../../login/profiles';
import { myTripsConstants } from './myTripsConstants';

const library = createWebCommon({
  constants: myTripsConstants,
  helpers: commonHelpers,
  searchRules: { airportTransfer: false, sameDayStay: false },
  gtmSnippets: createGtmSnippets('mytrips'),
  loginProfile: loginProfiles.mytrips,
});

/** The library as the find-my-booking screens read it. */
export const webCommonMyTrips = library.index;
export const webCommonMyTripsInternal = library.internalIndex;

export default webCommonMyTrips;
