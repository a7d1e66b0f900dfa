/*
 * Checks that a cookie stored before rootGlobals loads can then be read synchronously.
 */
import { readCookieNow } from '../../common/deviceCookies';
import { cookieStore } from '../../platform/cookieStore';
import '../config/startup';

test("the device's cookies can be read without waiting once the app has started", async () => {
  await cookieStore.set(DOMAIN, { name: 'uid', value: 'u1', path: '/' });
  // Loaded here because an import would run before the cookie is set.
  require('./rootGlobals');
  await new Promise((resolve) => setTimeout(resolve, 0));
  expect(readCookieNow('uid')).toBe('u1');
});
