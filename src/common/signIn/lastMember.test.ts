import { settled } from '../../../test/waiting';
import { cookieStore } from '../../platform/cookieStore';
import { setSignedInPerson } from '../person';
import { createCookie, readCookieNow } from '../storage/deviceCookies';
import { updateLastMember } from './lastMember';

const { get } = cookieStore;
const site = DOMAIN;
afterEach(() => {
  globalThis.DOMAIN = site;
});

test.each([
  ['on the same site', site],
  ['on another site', 'https://next.example'],
])('a member id that is read late is not stored for the next member, %s', async (_, next) => {
  await createCookie('ZUVedoravad', 'VQUserId=1');
  let read = () => {};
  const late = new Promise<void>((done) => (read = done));
  jest.spyOn(cookieStore, 'get').mockImplementation((from) => late.then(() => get(from)));
  setSignedInPerson({ PersonId: 7 });
  void updateLastMember('P-7');
  globalThis.DOMAIN = next;
  setSignedInPerson({ PersonId: 8 });
  void updateLastMember();
  read();
  await settled();
  expect(String(readCookieNow('ZUVedoravad'))).not.toContain('P-7');
});
