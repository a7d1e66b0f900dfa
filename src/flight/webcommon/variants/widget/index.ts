import { gtmSnippets } from '../../createGtmSnippets';
import { createLoginHelpers } from '../../createLoginHelpers';
import { createWebCommon } from '../../createWebCommon';
import { helpers } from '../../helpers';
import { createGA4EventLog } from '../../login/ga4Logger';
import { loginProfiles } from '../../login/profiles';
import { widgetConstants } from './widgetConstants';

const library = createWebCommon({
  constants: widgetConstants,
  helpers,
  searchRules: { airportTransfer: true, needsNight: true },
  gtmSnippets,
  loginHelpers: createLoginHelpers(loginProfiles.widget, {
    trackCommonEvent: gtmSnippets.TrackGACommonEvent,
  }),
});

/**
 * Instance of the library for the web site's search widget. Its flight messages stay empty, since the checks use those
 * of `webCommonAir`.
 */
export const webCommonWidget = library.index;
export const webCommonWidgetInternal = library.internalIndex;

export const { TIME_VALUES } = widgetConstants;

export const logGA4Event = createGA4EventLog((event) => ({ ...event.extraTrackEvents }));

export default webCommonWidget;
