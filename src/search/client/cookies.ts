/** Cookies of the current portal's site, shared with the phone's web views. */
export { cookieDomain as getDomain, createCookie, readCookie } from '../../common/deviceCookies';
