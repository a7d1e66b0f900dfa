/*
 * Assembles the library instance of the find-my-booking pages. Its own constants, tag snippets,
 * login profile and search rules go into createWebCommon, whose result is split into a public and
 * an internal index.
 */
import { createGtmSnippets } from '../../createGtmSnippets';
import { createLoginHelpers } from '../../createLoginHelpers';
import { createWebCommon } from '../../createWebCommon';
import { commonHelpers } from '../../helpers';
import { loginProfiles } from '../../login/profiles';
import { myTripsConstants } from './myTripsConstants';

/**
 * One set of snippets serves both the library and the login helpers, so login events go through
 * the same tracker.
 */
const gtmSnippets = createGtmSnippets('mytrips');

const library = createWebCommon({
  constants: myTripsConstants,
  helpers: commonHelpers,
  searchRules: { airportTransfer: false, needsNight: false },
  gtmSnippets,
  loginHelpers: createLoginHelpers(loginProfiles.mytrips, {
    trackCommonEvent: gtmSnippets.TrackGACommonEvent,
  }),
});

/** Instance of the library for the web site's find-my-booking pages. */
export const webCommonMyTrips = library.index;
export const webCommonMyTripsInternal = library.internalIndex;

export default webCommonMyTrips;
