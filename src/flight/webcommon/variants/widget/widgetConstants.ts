/*
 * Builds the search widget's constants from the shared factory, adding map values. The map token
 * is read once, when the module loads, so a later setting has no effect.
 */
import { createConstants } from '../../createConstants';
import { EMAIL_REGEX } from '../../siteConstants';

export const widgetConstants = createConstants({
  emailRegex: EMAIL_REGEX,
  extra: {
    CLUSTER_DUMMY_DATA: 'urn:ogc:def:crs:OGC:1.3:CRS84',
    DEFAULT_MAP_STYLE: 'mapbox://styles/mapbox/light-v11',
    MAP_ACCESS_TOKEN: globalThis.torvikSetting?.ApplicationSettings?.MapAccessToken ?? '',
  },
});
