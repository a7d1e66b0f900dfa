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

/** The main brand's sites, for what is the same on every portal. */
const site = (name: 'm' | 'www' | 'staging' | 'test') => withServiceOrigin(`https://${name}.zentaro.example`);

/** Which application asks, and from where in it. A tablet counts as a phone. */
export const ApplicationId = isAndroid ? ApplicationType.AndroidApp : ApplicationType.IPhoneApp;
export const Source = 'trip_attach';

/** The site that the car services take for the page that asks. */
export const requestOrigin = (): string => site('m');

/** Where services begin. The car add-on itself asks only "TAVO". */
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

/** Pages that a screen may open. A link whose setting is missing is absent. */
export const getUrls = () => ({
  ...omit(tripsPages(), ['CCD_URL', 'KNOW_BEFORE_YOU_GO', 'IMAGE_URL']),
  SEAT_ASSIGNMENT: `${site('www')}/travel/SeatAssignment/`,
});
