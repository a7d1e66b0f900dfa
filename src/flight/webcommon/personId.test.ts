/*
 * Checks where the person id comes from on the phone and on the web: the host's global value, the
 * visitor cookie, or neither. Each test replaces the global cookie reader, and the setup restores
 * the platform and clears the host's id.
 */
import { updatePortal } from '../config/startup';
import { cookieManager } from './cookieManager';
import { getPersonGuid, getPGuid } from './personId';

beforeEach(() => {
  updatePortal(92);
  globalThis.platform = 'native';
  globalThis.pguid = undefined;
});

test.each([
  ['VQUserId=1&ProfileUserId="g-1"', 'g-1'],
  ["ProfileUserId='g-1'&ProfileUserId=g-2&x=1", 'g-2'],
  ['VQUserId=1', null],
  [null, null],
])('the person id in the visitor cookie %s is %s', async (cookie, guid) => {
  // The phone reads through this global function, while the web part below needs a real cookie.
  globalThis.readCookie = async () => cookie;
  expect(await getPersonGuid()).toBe(guid);

  globalThis.platform = 'web';
  cookieManager.createCookie('ZUVedoravad', cookie ?? '', 1);
  expect(getPGuid()).toBe(guid);
});

test('the host\'s person id takes precedence over the cookie, unless it is the text "undefined"', async () => {
  globalThis.readCookie = async () => 'ProfileUserId=g-1';
  globalThis.pguid = 'g-9';
  expect([await getPersonGuid(), getPGuid()]).toEqual(['g-9', 'g-9']);
  globalThis.pguid = 'undefined';
  // Only the call that can wait falls back to the cookie.
  expect([await getPersonGuid(), getPGuid()]).toEqual(['g-1', undefined]);
});

test('the person id is an empty string when the cookie store fails', async () => {
  globalThis.readCookie = () => Promise.reject(new Error('locked'));
  expect(await getPersonGuid()).toBe('');
});
