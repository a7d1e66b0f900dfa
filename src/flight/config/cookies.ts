/** The cookies of the site, shared with the web views. The flight app's root publishes both for the whole app. */
export { createCookie, readCookie } from '../../common/deviceCookies';
