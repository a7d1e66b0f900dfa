import omit from 'lodash/omit';
import pick from 'lodash/pick';
import { buildEnvironment } from '../common/buildEnvironment';
import { isAndroid } from '../common/platformValues';
import { withServiceOrigin } from '../common/tables/addresses';
import { ApplicationType } from '../common/tables/applicationTypes';
import {
  getDomain,
  getUrls as tripsPages,
  getBaseUrls as tripsServices,
} from '../kit/addresses/siteAddresses';

/** Returns a site of the main brand, for services and pages that are the same on every portal. */
const site = (name: 'm' | 'www' | 'staging' | 'test') => withServiceOrigin(`https://${name}.zentaro.example`);

/** Identify the app, and the part of it that sends the requests. Tablets count as phones. */
export const ApplicationId = isAndroid ? ApplicationType.AndroidApp : ApplicationType.IPhoneApp;
export const Source = 'trip_attach';

/** Returns the site that the car services expect as the origin of a request. */
export const requestOrigin = (): string => site('m');

/** Returns the base URLs of the services. The car add-on itself only uses `TAVO`. */
export function getBaseUrls() {
  const domain = getDomain();
  const isLive = buildEnvironment() === 'production';
  return {
    ...pick(tripsServices(), [
      'KESTROVA_V1',
      'KESTROVA_V2',
      'CONFIRMATION',
      'CONFIRMATION2',
      'CONFIRMATION_HOME',
      'VQNAP',
      'ADDITIONAL_SERVICES',
      'BAGGAGE_POSTBOOKING',
      'BOARDING_PASS',
      'NEED_HELP',
    ]),
    PROFILES_V1: `${domain}/profiles/api/v1`,
    CONFIRMATION_PAGE: `${domain}/confirmation`,
    TAVO: `${isLive ? domain : site('staging')}/tavo/api`,
    SEAT: `${isLive ? domain : site('test')}/seatapi/api`,
  };
}

/** Returns the pages that a screen may open. Links without a setting are undefined. */
export const getUrls = () => ({
  ...omit(tripsPages(), ['CCD_URL', 'KNOW_BEFORE_YOU_GO', 'IMAGE_URL']),
  SEAT_ASSIGNMENT: `${site('www')}/travel/SeatAssignment/`,
});
