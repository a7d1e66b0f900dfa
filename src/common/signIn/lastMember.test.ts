import { settled } from '../../../test/waiting';
import { cookieStore } from '../../platform/cookieStore';
import { createCookie, readCookieNow } from '../deviceCookies';
import { tellWhoIsSignedIn } from '../person';
import { followMember } from './lastMember';

const { get } = cookieStore;
const site = DOMAIN;
afterEach(() => {
  globalThis.DOMAIN = site;
});

test.each([
  ['on the same site', site],
  ['on the next one', 'https://next.example'],
])('an id that is noted late is not that of whoever has signed in since, %s', async (_, next) => {
  await createCookie('ZUVedoravad', 'VQUserId=1');
  let read = () => {};
  const late = new Promise<void>((done) => (read = done));
  jest.spyOn(cookieStore, 'get').mockImplementation((from) => late.then(() => get(from)));
  tellWhoIsSignedIn({ PersonId: 7 });
  void followMember('P-7');
  globalThis.DOMAIN = next;
  tellWhoIsSignedIn({ PersonId: 8 });
  void followMember();
  read();
  await settled();
  expect(String(readCookieNow('ZUVedoravad'))).not.toContain('P-7');
});
