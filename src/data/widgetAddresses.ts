import { CONTENT_SERVICE, withServiceOrigin } from '../common/tables/addresses';
import { SITE } from './settings/ProfileSettings';

const addresses = {
  mainSite: SITE,
  content: CONTENT_SERVICE,
  packageSavings: 'https://savings.zentaro.example',
  packageSavingsStaging: 'https://staging-savings.zentaro.example',
  locations: 'https://locations.zentaro.example',
  resources: 'https://resources.zentaro.example',
  geocoding: 'https://api.mapbox.com',
};

/** Returns the address of a service of the search widgets that is the same for all portals. */
export const widgetAddress = (service: keyof typeof addresses): string =>
  withServiceOrigin(addresses[service]);
